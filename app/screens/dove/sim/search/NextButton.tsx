import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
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
/** From a row's upper edge down to below its words. */
const WORDS = 38;
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };
const ASIDE = [0, 0.35] as const;

const useFoot = () => Math.max(useSafeAreaInsets().bottom, SPACE);

/** So much room the list leaves at its end: its last row stands clear above the button. */
export const useCovered = () => THIN + SIZE + EDGE + useFoot();

interface MistProps {
  height: number;
  opacity?: Animated.AnimatedInterpolation<number>;
  children?: ReactNode;
}

const Mist = ({ height, opacity, children }: MistProps) => (
  <Animated.View style={[styles.mist, { height, opacity }]}>
    <LinearGradient colors={MIST} locations={[0, THIN / height]} style={styles.fill} />
    {children}
  </Animated.View>
);

interface Props {
  /** From the first row down to the screen's lower edge. */
  room: number;
  rows: number;
  /** How far the list has gone. */
  passed: Animated.Value;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The round button floats in a mist: no price is half there beside it. At first sight that begins below the next number,
 * which can still be read and shows that there are more, and takes its price alone.
 */
export default function NextButton({ room, rows, passed, disabled, onPress }: Props) {
  const { icons } = useAppTheme();
  const foot = useFoot();
  const covered = useCovered();
  const whole = Math.floor((room - covered + THIN + SLACK) / ROW);
  const showsNext = whole > 0 && whole < rows;
  const after = (outputRange: number[]) =>
    passed.interpolate({ inputRange: [0, 12], outputRange, extrapolate: 'clamp' });
  return (
    <>
      {showsNext && (
        <Mist height={room - whole * ROW - WORDS} opacity={after([1, 0])}>
          <LinearGradient colors={MIST} start={LEFT} end={RIGHT} locations={ASIDE} style={styles.price} />
        </Mist>
      )}
      <Mist height={covered} opacity={showsNext ? after([0, 1]) : undefined} />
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
  fill: { flex: 1 },
  price: { position: 'absolute', top: -WORDS - 2, left: '50%', right: 0, height: WORDS + THIN },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});
