import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BAR } from './layout';

const NIGHT = '#10166A';
/** The fall begins so far above the tab bar, and is over so far below its upper edge. */
const ABOVE = 12;
const BELOW = 22;

/** The foot of a tab sinks into its ground, so that nothing looks out in slices beside the bar or below it. */
export default function Dusk({ ground = NIGHT }: { ground?: string }) {
  const height = useSafeAreaInsets().bottom + BAR + ABOVE;
  return (
    <LinearGradient
      colors={[`${ground}00`, `${ground}99`, ground, ground]}
      locations={[0, ABOVE / height, (ABOVE + BELOW) / height, 1]}
      style={[styles.dusk, { height }]}
    />
  );
}

const styles = StyleSheet.create({
  dusk: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
