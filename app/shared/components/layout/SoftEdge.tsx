import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const MIST = ['#FFFFFF', 'rgba(255,255,255,0)'] as const;

/**
 * A list begins so far below its fade. On screens with one and a half pixels to a point, browsers draw both a hair
 * apart: a row of cut letters stood above the fade.
 */
export const HAIR = 1;

/** Over the upper edge of what scrolls on white. */
export const Mist = () => <LinearGradient colors={MIST} style={styles.mist} />;

/** What scrolls away under tabs on a white page fades instead of being cut off by them. */
export default function SoftEdge({ children }: { children: ReactNode }) {
  return (
    <View style={styles.page}>
      {children}
      <Mist />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: HAIR },
  mist: { position: 'absolute', top: 0, left: 0, right: 0, height: 14, pointerEvents: 'none' },
});
