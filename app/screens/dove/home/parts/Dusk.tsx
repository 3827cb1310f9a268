import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const FALL = ['rgba(16,22,106,0)', 'rgba(16,22,106,0.72)', '#10166A'] as const;

/** Night falls over the foot of a tab: what goes on below the bar sinks into it instead of looking out in slices. */
export default function Dusk() {
  return <LinearGradient colors={FALL} style={styles.dusk} />;
}

const styles = StyleSheet.create({
  dusk: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 96, pointerEvents: 'none' },
});
