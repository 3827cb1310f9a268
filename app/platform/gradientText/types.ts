import type { StyleProp, TextStyle } from 'react-native';

/** A point of the text's box, in fractions of its width and height. */
export interface Point {
  x: number;
  y: number;
}

export interface GradientTextProps {
  text: string;
  colors: readonly string[];
  /** Where each colour stands between start and end, from 0 to 1. */
  locations: readonly number[];
  start: Point;
  end: Point;
  style?: StyleProp<TextStyle>;
}
