import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import TextGradient from '@/shared/components/contest/TextGradient';
import { face } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { points } from './points';

const GOLD = ['#FFF5D3', '#DEAA26'];
const DOWN = { x: 0, y: 1 };

/** The student's sum. What has come since it was last seen is counted up: one sees it arrive. */
export default function MyPoints({ value }: { value: unknown }) {
  const themeName = useThemeName();
  const still = useReducedMotion();
  const sum = Number(value) || 0;
  const [shown, setShown] = useState(sum);
  const seen = useRef(sum);
  useEffect(() => {
    const from = seen.current;
    seen.current = sum;
    // Nobody has seen a sum before the first one came.
    if (still || !from || sum <= from) {
      setShown(sum);
      return undefined;
    }
    const climb = new Animated.Value(from);
    climb.addListener((now) => setShown(Math.round(now.value)));
    const run = Animated.timing(climb, {
      toValue: sum,
      duration: 900,
      delay: 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    run.start();
    return () => {
      run.stop();
      climb.removeAllListeners();
      setShown(sum);
    };
  }, [sum, still]);
  return (
    <TextGradient
      text={points(shown)}
      colors={GOLD}
      end={DOWN}
      style={[Styles.Text.title(themeName), styles.points]}
    />
  );
}

const styles = StyleSheet.create({
  points: { fontSize: 32, lineHeight: 44, textAlign: 'center', ...face('bold') },
});
