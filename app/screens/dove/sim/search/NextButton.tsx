import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';
import { ROW } from './NumberRow';

const SIZE = 60;
const EDGE = 4;
const SPACE = 12;
const MIST = ['rgba(255,255,255,0)', '#FFFFFF'] as const;
/** The mist thickens above the words of the row that it begins with: none of them is half there. */
const THIN = 16;
/** Below a row nothing is lost to the button. */
const SLACK = 8;

const useFoot = () => Math.max(useSafeAreaInsets().bottom, SPACE);

/**
 * So much is covered at the list's end, where its last row stands clear above the button. At first sight the mist begins
 * with a row's upper edge, which shows that there are more. `room`: from the first row down to the screen's lower edge.
 */
export function useCovered(room: number, rows: number) {
  const least = SIZE + EDGE + useFoot();
  const whole = Math.floor((room - least + SLACK) / ROW);
  return whole > 0 && whole < rows ? room - whole * ROW : THIN + least;
}

interface Props {
  /** What `useCovered` gives. */
  covered: number;
  disabled: boolean;
  onPress: () => void;
}

/** The round button floats in a mist: no number loses its price to it. */
export default function NextButton({ covered, disabled, onPress }: Props) {
  const { icons } = useAppTheme();
  const foot = useFoot();
  return (
    <>
      <LinearGradient
        colors={MIST}
        locations={[THIN / 2 / covered, THIN / covered]}
        style={[styles.mist, { height: covered }]}
      />
      <View style={[styles.corner, { bottom: foot + EDGE }]}>
        <DovePrimaryButton
          accessibilityLabel={t('Next')}
          width={SIZE}
          height={SIZE}
          borderRadius={SIZE / 2}
          delta={EDGE}
          disabled={disabled}
          onPress={onPress}
        >
          <Image source={icons.icArrowRight} style={styles.arrow} />
        </DovePrimaryButton>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 20 },
  mist: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});
