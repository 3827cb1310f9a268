import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** What must be known before a step begins, on a ground of its own. */
export default function NoteBox({ children }: { children: ReactNode }) {
  return <View style={styles.box}>{children}</View>;
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: 14, paddingVertical: 12, gap: 8, borderRadius: 16, backgroundColor: '#FFEAF1' },
});
