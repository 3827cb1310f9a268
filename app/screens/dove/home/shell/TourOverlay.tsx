import { useState } from 'react';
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
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { onBackKey } from '@/platform/backKey';
import { useSaid } from '@/shared/components/text/useSaid';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { TOUR_WORDS } from './tourWords';
import { HOME_STEPS, PASSPORT_STEPS, useTourRecord, type StepLayout } from './useTour';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const WIDTH = W - 40;

const GAP = 8;
/** The ground around a target: one border, wider than the screen. */
const SHADE = 1000;
const ROUND = 16;
const PAD = 4;

/** These pictures bring their tab along: it lies in the bar, which has no places of its own to measure. */
const COVERING = ['Step_7', 'Step_8'];
/** Its target begins at the screen's top: Pako speaks below it. */
const BELOW = 'Step_9';

interface Places {
  picture: ViewStyle;
  /** Where the target shines through. */
  hole: ViewStyle | null;
}

function placesOf(step: string, layout: StepLayout): Places {
  const { x, y, width, height, direction, horizontal } = layout;
  if (COVERING.includes(step)) return { picture: { left: x, bottom: H - y - height }, hole: null };
  const side = horizontal === 'left' ? { left: Math.max(20, x) } : { right: Math.max(20, W - x - width) };
  const isBelow = direction === 'down' || step === BELOW;
  return {
    picture: {
      ...(width >= WIDTH / 3 ? { left: 20 } : side),
      ...(isBelow ? { top: y + height + PAD + GAP } : { bottom: H - y + PAD + GAP }),
    },
    hole: {
      left: x - PAD - SHADE,
      top: y - PAD - SHADE,
      width: width + 2 * (PAD + SHADE),
      height: height + 2 * (PAD + SHADE),
    },
  };
}

const neighbour = (step = '', by: number) => `Step_${Number(step.split('_')[1]) + by}`;

/** One step of the guided tour over everything else. A tap goes on, the pill ends the tour. */
export default function TourOverlay({ step, layout }: { step: string; layout: StepLayout }) {
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const themeName = useThemeName();
  const { bottom } = useSafeAreaInsets();
  const record = useTourRecord();
  // Nothing goes dark before Pako has something to say.
  const [isReady, setIsReady] = useState(false);
  const words = TOUR_WORDS[step].join(' ');
  useSaid(words);

  // Back shows the last word again; before the first one it ends the tour.
  const before = neighbour(step, -1);
  const returns = Boolean(record[before]) && step !== PASSPORT_STEPS[0];
  useWhileOnTop(
    () =>
      onBackKey(() => {
        dispatch(DoveActions.showTooltipTutorial(returns ? before : 'skip'));
        return true;
      }),
    [returns, before],
  );

  const goOn = () => {
    const next = neighbour(step, 1);
    const leaves = next === PASSPORT_STEPS[0] || !record[next];
    dispatch(DoveActions.showTooltipTutorial(leaves ? undefined : next));
  };
  const isLast = step === HOME_STEPS.at(-1) || step === PASSPORT_STEPS.at(-1);
  const pictureOf = (name: string) =>
    images[`img_festival_tooltip_${name.toLowerCase()}` as keyof typeof images] as number | undefined;
  const picture = pictureOf(step)!;
  const following = pictureOf(neighbour(step, 1));
  const places = placesOf(step, layout);

  return (
    <View style={[styles.ground, !isReady && styles.unseen]}>
      {/* Beside the button that has the focus: its name would be read anew with each step. */}
      <View accessible role="img" aria-label={words} style={StyleSheet.absoluteFill} />
      <TouchableWithoutFeedback
        accessibilityRole="button"
        accessibilityLabel="Tiếp tục hướng dẫn"
        onPress={goOn}
      >
        <View style={[StyleSheet.absoluteFill, !places.hole && styles.dark]}>
          {places.hole && <View style={[styles.shade, places.hole]} />}
          <ErrorableImage
            source={picture}
            width={WIDTH}
            style={[styles.picture, places.picture]}
            onLoadEnd={() => setIsReady(true)}
          />
          {/* The next word is there as soon as it is asked for. */}
          <ErrorableImage source={following} width={WIDTH} style={styles.following} />
        </View>
      </TouchableWithoutFeedback>
      {/* Beside it: no reader of the screen finds a button within a button. */}
      {!isLast && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Bỏ qua hướng dẫn"
          style={[styles.skip, { bottom: bottom + 20 }]}
          onPress={() => dispatch(DoveActions.showTooltipTutorial('skip'))}
        >
          <Text style={[Styles.Text.titleS14(themeName), styles.white]}>Bỏ qua</Text>
          <Image source={icons.icSkipForward} style={styles.skipIcon} />
        </TouchableOpacity>
      )}
    </View>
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
    overflow: 'hidden',
  },
  dark: { backgroundColor: 'rgba(0,0,0,0.7)' },
  unseen: { opacity: 0 },
  shade: {
    position: 'absolute',
    borderWidth: SHADE,
    borderRadius: SHADE + ROUND,
    borderColor: 'rgba(0,0,0,0.7)',
  },
  following: { position: 'absolute', top: 0, left: 0, opacity: 0 },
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
