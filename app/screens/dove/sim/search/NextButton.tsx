import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';

const SIZE = 60;
const EDGE = 4;
const SPACE = 12;
/** With the last number's own distance, as far as the mist reaches over the button. */
const AIR = 18;

const useFoot = () => Math.max(useSafeAreaInsets().bottom, SPACE);

/** So much room the list leaves at its end: its last price stands clear above the button. */
export const useCovered = () => AIR + SIZE + EDGE + useFoot();

/**
 * The round button floats over the numbers, which run on beside it down to the foot. Only around it they fade: half a
 * price would be read wrongly.
 */
export default function NextButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { icons } = useAppTheme();
  const foot = useFoot();
  return (
    <View style={[styles.corner, { bottom: foot + EDGE }]}>
      <View style={styles.mist} />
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
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 20 },
  // A price begins left of the button. The mist's soft edge reaches some 24 further; below and at the right it lies
  // outside the screen.
  mist: {
    position: 'absolute',
    top: -6,
    left: -14,
    right: -32,
    bottom: -60,
    borderRadius: 30,
    backgroundColor: 'white',
    boxShadow: '0 0 12px 12px white',
  },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});
