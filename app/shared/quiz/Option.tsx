import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';
import { useSaid } from '@/shared/components/text/useSaid';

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
  /** As small as can still be read and pressed. */
  isTight?: boolean;
  /** In place of the words. */
  children?: ReactNode;
}

/** `face`: lit from within, in these two colours. */
const REST = { face: undefined, row: {}, badge: {}, letter: '#FFFFFF', kind: 'primary' } as const;
const lit = <Edge extends string>(face: readonly [string, string], edge: Edge, light: string) => ({
  face,
  row: { boxShadow: `0 4px 0 ${edge}, 0 0 18px ${light}99`, borderColor: '#FFFFFFCC' },
  badge: { backgroundColor: '#FFE07A' },
  letter: edge,
  kind: 'titleS14' as const,
});
const LOOKS = {
  idle: REST,
  out: { ...REST, row: { opacity: 0.3 } },
  chosen: lit(['#B58CFF', '#7136EF'], '#3C1896', '#E3A0FF'),
  right: lit(['#3FD9B8', '#0C8F8A'], '#07545C', '#8FFFE0'),
  wrong: lit(['#FF7A8A', '#D0284E'], '#7A0F34', '#FF9AA8'),
};

/** What the colours tell. */
const VERDICTS: Partial<Record<OptionState, string>> = { right: 'đúng', wrong: 'sai' };

/** Letters of an answer that needs a line of its own on a short phone. */
const LONG = 26;

const letterOf = (place: number) => (place + 10).toString(36).toUpperCase();

/** One answer: its letter, and what it says. A wrong one shakes. */
export default function Option({
  place,
  label,
  state,
  onPress,
  face,
  style,
  ground,
  isTight,
  children,
}: Props) {
  const still = useReducedMotion();
  const [shake] = useState(() => new Animated.Value(0));
  const look = LOOKS[state];
  const verdict = VERDICTS[state];
  const isOpen = state === 'idle' || state === 'chosen';

  useSaid(verdict ?? '');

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
        aria-checked={Boolean(look.face)}
        aria-label={`${letterOf(place)}. ${label}${verdict ? `, ${verdict}` : ''}`}
        aria-disabled={state === 'out'}
        // What is chosen stays a stop for the keys, on the way to another one.
        disabled={!onPress || !isOpen}
        activeOpacity={state === 'chosen' ? 1 : undefined}
        onPress={state === 'chosen' ? undefined : onPress}
        style={[
          styles.row,
          isTight && styles.tight,
          ground !== undefined && { backgroundColor: ground },
          look.row,
        ]}
      >
        {look.face && (
          <LinearGradient
            colors={(state === 'chosen' && face) || look.face}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View style={[styles.letter, look.badge, children !== undefined && styles.letterInCorner]}>
          <AppText kind="titleS14" color={look.letter}>
            {letterOf(place)}
          </AppText>
        </View>
        {children ?? (
          <AppText kind={look.kind} color="#FFFFFF" style={[styles.words, isTight && styles.smallWords]}>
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
  tight: { minHeight: 40, gap: 8, paddingHorizontal: 8, paddingVertical: 2 },
  letter: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  letterInCorner: { position: 'absolute', left: 10, top: 10, zIndex: 1 },
  words: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  smallWords: { fontSize: 14, lineHeight: 18 },
  // Two short answers share a line there, a long one takes its own.
  beside: { flexGrow: 1, flexBasis: '46%', minWidth: 0 },
  alone: { flexBasis: '100%' },
});

/** Of the answers' group. */
export const answersStyle: ViewStyle = IS_SHORT
  ? { flexDirection: 'row', flexWrap: 'wrap', gap: 8 }
  : { gap: 12 };
export const tightAnswers: ViewStyle = { gap: 6 };
