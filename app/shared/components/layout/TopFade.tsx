import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

interface Props {
  height?: number;
  /** The ground's colour there, in six digits. */
  color?: `#${string}`;
}

/** At the upper edge of a list, over it: what scrolls out fades instead of being cut. */
export default function TopFade({ height = 12, color = '#FFFFFF' }: Props) {
  return <LinearGradient colors={[color, `${color}00`]} style={[styles.fade, { height }]} />;
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
