import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

/** The morning's two lights. */
const LIGHT = ['#D7EEFF', '#EFE9FF'] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** The bright ground under what a step is about: the digits, the number, the cart, the sum. */
export default function GlowCard({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    <LinearGradient colors={LIGHT} start={START} end={END} style={[styles.card, style]}>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ card: { borderRadius: 20, padding: 16 } });
