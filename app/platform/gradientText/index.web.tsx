/*
 * Paints the text with a CSS gradient that shows through its transparent letters. CSS takes a side
 * or corner, so the two points become a direction and the stops are shifted to match.
 */
import { Text, type TextStyle } from 'react-native';
import type { GradientTextProps, Point } from './types';

/** The side or corner that the colours run to, and how far along that way a point lies. */
function wayOf(start: Point, end: Point) {
  const [dx, dy] = [Math.sign(end.x - start.x), Math.sign(end.y - start.y)];
  const to = [dy && (dy > 0 ? 'bottom' : 'top'), dx && (dx > 0 ? 'right' : 'left')].filter(Boolean);
  const along = ({ x, y }: Point) => {
    // An axis without movement is dropped, or its 0 would halve the average. From y 0.25 to 0.75,
    // `from` is 0.25 and `length` 0.5, so location 0.5 lands at 50%.
    const parts = [dx && (dx > 0 ? x : 1 - x), dy && (dy > 0 ? y : 1 - y)].filter((_, i) => [dx, dy][i]);
    return parts.reduce((sum, part) => sum + part, 0) / (parts.length || 1);
  };
  return { to: to.join(' ') || 'bottom', from: along(start), length: along(end) - along(start) };
}

export default function GradientText({ text, colors, locations, start, end, style }: GradientTextProps) {
  const { to, from, length } = wayOf(start, end);
  const stops = colors.map((color, i) => `${color} ${Math.round((from + locations[i] * length) * 100)}%`);
  const letters = {
    backgroundImage: `linear-gradient(to ${to}, ${stops.join(', ')})`,
    backgroundClip: 'text',
    color: 'transparent',
  };
  return <Text style={[style, letters as TextStyle]}>{text}</Text>;
}
