import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';

export type OptionState = 'idle' | 'chosen' | 'right' | 'wrong' | 'out';

interface Props {
  /** Its place: 0 is A. */
  place: number;
  /** What it says, also for who can't see it. */
  label: string;
  state: OptionState;
  /** Without it nothing can be chosen now. */
  onPress?: () => void;
  /** The two colours of a chosen one. */
  face?: readonly [string, string];
  style?: StyleProp<ViewStyle>;
  /** Of one that isn't chosen, where something bright passes behind it. */
  ground?: string;
  /** In place of the words. */
  children?: ReactNode;
}

const LIT = {
  chosen: { face: ['#B58CFF', '#7136EF'], edge: '#3C1896', light: '#E3A0FF' },
  right: { face: ['#3FD9B8', '#0C8F8A'], edge: '#07545C', light: '#8FFFE0' },
  wrong: { face: ['#FF7A8A', '#D0284E'], edge: '#7A0F34', light: '#FF9AA8' },
} as const;

/** Letters of an answer that needs a line of its own on a short phone. */
const LONG = 26;

const letterOf = (place: number) => (place + 10).toString(36).toUpperCase();

/** One answer: its letter, and what it says. A wrong one shakes. */
export default function Option({ place, label, state, onPress, face, style, ground, children }: Props) {
  const still = useReducedMotion();
  const [shake] = useState(() => new Animated.Value(0));
  const lit = state === 'idle' || state === 'out' ? null : LIT[state];

  useEffect(() => {
    if (state !== 'wrong' || still) return undefined;
    const run = Animated.timing(shake, { toValue: 1, duration: 360, useNativeDriver: nativeDriver });
    run.start();
    return () => {
      run.stop();
      shake.setValue(0);
    };
  }, [shake, state, still]);

  const x = shake.interpolate({ inputRange: [0, 0.25, 0.5, 0.75, 1], outputRange: [0, -8, 8, -4, 0] });
  return (
    <Animated.View
      style={[
        IS_SHORT && (label.length > LONG ? styles.alone : styles.beside),
        style,
        { transform: [{ translateX: x }] },
      ]}
    >
      <TouchableOpacity
        role="radio"
        aria-checked={Boolean(lit)}
        aria-label={`${letterOf(place)}. ${label}`}
        aria-disabled={state === 'out'}
        disabled={!onPress || state !== 'idle'}
        onPress={onPress}
        style={[
          styles.row,
          ground !== undefined && { backgroundColor: ground },
          state === 'out' && styles.out,
          lit && { boxShadow: `0 4px 0 ${lit.edge}, 0 0 18px ${lit.light}99`, borderColor: '#FFFFFFCC' },
        ]}
      >
        {lit && (
          <LinearGradient colors={(state === 'chosen' && face) || lit.face} style={StyleSheet.absoluteFill} />
        )}
        <View
          style={[styles.letter, lit && styles.letterLit, children !== undefined && styles.letterInCorner]}
        >
          <AppText kind="titleS14" color={lit ? lit.edge : '#FFFFFF'}>
            {letterOf(place)}
          </AppText>
        </View>
        {children ?? (
          <AppText kind={lit ? 'titleS14' : 'primary'} color="#FFFFFF" style={styles.words}>
            {label}
          </AppText>
        )}
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: IS_SHORT ? 42 : 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 16,
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: 'rgba(169,212,255,0.4)',
    backgroundColor: 'rgba(6,11,69,0.56)',
  },
  out: { opacity: 0.3 },
  letter: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  letterLit: { backgroundColor: '#FFE07A' },
  letterInCorner: { position: 'absolute', left: 10, top: 10, zIndex: 1 },
  words: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  // Two short answers share a line there, a long one takes its own.
  beside: { flexGrow: 1, flexBasis: '46%', minWidth: 0 },
  alone: { flexBasis: '100%' },
});

/** Of the answers' group. It stands below what scrolls: no answer may hide while the time runs. */
export const answersStyle: ViewStyle = IS_SHORT
  ? { flexDirection: 'row', flexWrap: 'wrap', gap: 8 }
  : { gap: 12 };
