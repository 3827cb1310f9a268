import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

const LIGHT = ['#FFFFFF', 'rgba(255,255,255,0)'] as const;

/** Below what stands still: what scrolls away fades there instead of being cut off. */
export default function Mist() {
  return (
    <View style={styles.edge}>
      <LinearGradient colors={LIGHT} style={styles.mist} />
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { zIndex: 1 },
  mist: { position: 'absolute', top: 0, left: 0, right: 0, height: 16, pointerEvents: 'none' },
});
