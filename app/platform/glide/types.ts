import type { ReactNode } from 'react';
import type { ScrollView, StyleProp, ViewStyle } from 'react-native';

export interface GlideProps {
  /** How far right of its place it stands; it glides to each new one. */
  to: number;
  /** How long that takes (ms). */
  duration: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Turns a row of pages until `x` is at the left. */
export type TurnPages = (pages: ScrollView | null, x: number, animated: boolean) => void;
