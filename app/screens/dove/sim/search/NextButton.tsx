import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';

const SIZE = 60;
const EDGE = 4;
const SPACE = 12;
/** A white ring as wide as this parts the button from the numbers behind it. */
const RING = 7;

const useFoot = () => Math.max(useSafeAreaInsets().bottom, SPACE);

/** So much room the list leaves at its end: its last price stands clear above the button. */
export const useCovered = () => RING + SIZE + EDGE + useFoot();

/** The round button floats over the numbers, which run on beside it down to the foot. */
export default function NextButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { icons } = useAppTheme();
  const foot = useFoot();
  return (
    <View style={[styles.corner, { bottom: foot + EDGE }]}>
      <View style={styles.ring} />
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
  ring: {
    position: 'absolute',
    top: -RING,
    left: -RING,
    right: -RING,
    bottom: -RING,
    borderRadius: SIZE,
    backgroundColor: 'white',
  },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});
