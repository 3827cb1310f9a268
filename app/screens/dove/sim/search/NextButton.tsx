import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';

const SIZE = 60;
const EDGE = 4;
const SPACE = 12;
const MIST = ['rgba(255,255,255,0)', '#FFFFFF'] as const;
/** The mist thickens above the button: none of the words beside it is half there. */
const THIN = 16;

const useFoot = () => Math.max(useSafeAreaInsets().bottom, SPACE);

/** So much room the list leaves at its end: its last row stands clear above the button. */
export const useCovered = () => THIN + SIZE + EDGE + useFoot();

/** The round button floats in a mist: no number loses its price to it. */
export default function NextButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { icons } = useAppTheme();
  const foot = useFoot();
  const height = useCovered();
  return (
    <>
      <LinearGradient colors={MIST} locations={[0, THIN / height]} style={[styles.mist, { height }]} />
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
