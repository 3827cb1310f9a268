import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAppState } from '@/hooks/useAppState';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatToMMss } from '@/utils/formatToMMss';
import { serverNow } from '@/utils/serverTime';
import type { QuestionLike, QuizView } from './QuizRun';

interface Props {
  quiz: QuizView<unknown, QuestionLike>;
  /** Of the bar. */
  width: number;
  style?: StyleProp<ViewStyle>;
}

/** From here on every second is felt. */
export const HURRY = 5;

/** The time of a question: a bar that runs down without a jolt, and its figures, which beat at the end. */
export default function Clock({ quiz, width, style }: Props) {
  const { seconds, deadline, question } = quiz;
  const limit = question?.limitTime ?? 0;
  const { icons, colors } = useAppTheme();
  const still = useReducedMotion();
  const app = useAppState();
  const [part] = useState(() => new Animated.Value(1));
  const [beat] = useState(() => new Animated.Value(0));
  const hurries = deadline !== null && seconds !== null && seconds > 0 && seconds <= HURRY;

  useEffect(() => {
    if (deadline === null || app !== 'active') return undefined;
    const left = Math.max(0, deadline - serverNow());
    part.setValue(Math.min(1, left / (limit * 1000 || 1)));
    const run = Animated.timing(part, {
      toValue: 0,
      duration: left,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [part, deadline, limit, app]);

  useEffect(() => {
    if (!hurries) return;
    haptics.impactLight();
    if (still) return;
    beat.setValue(1);
    Animated.timing(beat, { toValue: 0, duration: 400, useNativeDriver: nativeDriver }).start();
  }, [beat, hurries, seconds, still]);

  if (seconds === null) return null;
  const x = part.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  const scale = beat.interpolate({ inputRange: [0, 1], outputRange: [1, 1.25] });
  return (
    <View role="timer" aria-label={`Còn ${seconds} giây`} style={[styles.row, style]}>
      <Animated.View style={[styles.figures, { transform: [{ scale }] }]}>
        <Image source={icons.icClock} style={[styles.icon, { tintColor: hurries ? HOT : '#FFFFFF' }]} />
        <AppText kind="titleS16" color={hurries ? HOT : '#FFFFFF'}>
          {formatToMMss(seconds)}
        </AppText>
      </Animated.View>
      <View style={[styles.track, { width }]}>
        <Animated.View style={[styles.fill, { width, transform: [{ translateX: x }] }]}>
          <LinearGradient
            colors={[colors.bts2024NavGradient[0], colors.bts2024NavGradient[1]]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.bar}
          />
          <View style={styles.head} />
        </Animated.View>
      </View>
    </View>
  );
}

const HOT = '#FFB3C4';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  figures: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 20, height: 20 },
  track: { height: 12, borderRadius: 6, overflow: 'hidden', backgroundColor: 'rgba(6,11,69,0.6)' },
  fill: { height: 12, justifyContent: 'center' },
  bar: { ...StyleSheet.absoluteFill, borderRadius: 6 },
  head: {
    position: 'absolute',
    right: 2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 0 8px #FFB8E6',
  },
});
