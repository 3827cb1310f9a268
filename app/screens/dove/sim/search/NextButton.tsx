import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';

const SIZE = 60;
const EDGE = 4;
const SPACE = 12;
/** Between the rows and the button. */
const AIR = 6;
const FADE = ['rgba(255,255,255,0)', 'white'] as const;

/** So much of the list's end lies below the button. */
export const useCovered = () => AIR + SIZE + EDGE + SPACE + Math.max(useSafeAreaInsets().bottom, SPACE);

/** The round button floats over the numbers, on a light ground: it would hide the price of the one below it. */
export default function NextButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { icons } = useAppTheme();
  const covered = useCovered();
  return (
    <View style={[styles.ground, { height: covered - SPACE }]}>
      <LinearGradient colors={FADE} style={styles.fade} />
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
  ground: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'flex-end',
    paddingTop: AIR,
    paddingHorizontal: 20,
    backgroundColor: 'white',
  },
  fade: { position: 'absolute', left: 0, right: 0, top: -28, height: 28, pointerEvents: 'none' },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});
