import type { StyleProp, TextStyle } from 'react-native';
import GradientText from '@/platform/gradientText';
import type { Point } from '@/platform/gradientText/types';

interface Props {
  text: string;
  colors: readonly string[];
  style?: StyleProp<TextStyle>;
  start?: Point;
  end?: Point;
  /** One for each colour. */
  locations?: readonly number[];
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
const LOCATIONS = [0, 1];

/** A text whose letters hold a gradient: the contest's point totals. */
export default function TextGradient({ start = START, end = END, locations = LOCATIONS, ...text }: Props) {
  return <GradientText {...text} start={start} end={end} locations={locations} />;
}
