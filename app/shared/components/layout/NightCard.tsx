import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { hardEdge } from '@/theme/hardEdge';

interface Props {
  colors?: readonly [string, string, ...string[]];
  /** The hard edge below. */
  edge?: string;
  /** Sideways light: up to the right, as on banners. */
  tilted?: boolean;
  /** Of what lies on the card. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const INDIGO = ['#4256CC', '#2E3CA6'] as const;
const START = { x: 0, y: 1 };
const END = { x: 1, y: 0 };

/** A lit card on the dark; its words are white. */
export default function NightCard({ colors = INDIGO, edge = '#10166A', tilted, style, children }: Props) {
  return (
    <View style={[styles.card, { ...hardEdge(edge, 4), backgroundColor: edge }]}>
      <LinearGradient
        colors={colors}
        {...(tilted && { start: START, end: END })}
        style={[styles.face, style]}
      >
        {children}
      </LinearGradient>
      <View style={styles.rim} />
    </View>
  );
}

const RADIUS = 20;

const styles = StyleSheet.create({
  card: { borderRadius: RADIUS, marginBottom: 4 },
  face: { borderRadius: RADIUS, overflow: 'hidden' },
  rim: {
    position: 'absolute',
    inset: 0,
    borderRadius: RADIUS,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.3)',
    pointerEvents: 'none',
  },
});
