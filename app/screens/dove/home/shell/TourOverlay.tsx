import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { HOME_STEPS, PASSPORT_STEPS, useTourRecord, type StepLayout } from './useTour';

const { fullScreenWidth: W, fullScreenHeight: H, fullWindowHeight } = Const;
const WIDTH = W - 40;

/** The picture covers its target: aligned to the edges that the step names. */
const placeOf = ({ x, y, width, height, direction, horizontal }: StepLayout, top: number): ViewStyle => {
  const shift = device.os === 'android' ? top : 0;
  return {
    ...(horizontal === 'left' ? { left: x } : { right: W - x - width }),
    ...(direction === 'down' ? { top: y + shift } : { bottom: H - y - height - shift }),
  };
};

/** One step of the guided tour over everything else. A tap goes on, the pill ends the tour. */
export default function TourOverlay({ current }: { current: string }) {
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const themeName = useThemeName();
  const { top, bottom } = useSafeAreaInsets();
  const record = useTourRecord();
  const step = record.showingTooltip;
  const layout = step && (record[step] as StepLayout | undefined);
  const tab = PASSPORT_STEPS.includes(step ?? '') ? 'DovePassportScreen' : 'DoveHomeScreen';
  if (!step || !layout || tab !== current) return null;

  const goOn = () => {
    const next = `Step_${Number(step.split('_')[1]) + 1}`;
    const leaves = next === PASSPORT_STEPS[0] || !record[next];
    dispatch(DoveActions.showTooltipTutorial(leaves ? undefined : next));
  };
  const isLast = step === HOME_STEPS.at(-1) || step === PASSPORT_STEPS.at(-1);
  const picture = images[`img_festival_tooltip_${step.toLowerCase()}` as keyof typeof images] as number;

  return (
    <TouchableWithoutFeedback
      accessibilityRole="button"
      accessibilityLabel="Tiếp tục hướng dẫn"
      onPress={goOn}
    >
      <View style={styles.ground}>
        <ErrorableImage source={picture} width={WIDTH} style={[styles.picture, placeOf(layout, top)]} />
        {!isLast && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Bỏ qua hướng dẫn"
            style={[
              styles.skip,
              { bottom: device.os === 'android' ? H - fullWindowHeight + 20 : bottom + 20 },
            ]}
            onPress={() => dispatch(DoveActions.showTooltipTutorial('skip'))}
          >
            <Text style={[Styles.Text.titleS14(themeName), styles.white]}>Bỏ qua</Text>
            <Image source={icons.icSkipForward} style={styles.skipIcon} />
          </TouchableOpacity>
        )}
      </View>
    </TouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: W,
    height: H,
    zIndex: 10,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  picture: { position: 'absolute' },
  skip: {
    position: 'absolute',
    right: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,0.38)',
  },
  white: { color: Colors.white },
  skipIcon: { width: 20, height: 20, tintColor: Colors.white },
});
