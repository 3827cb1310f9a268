import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Keeps a long form's next step under the thumb: what must be seen before it, and the button. */
export default function MainBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.bar, { paddingBottom: Math.max(bottom, 16) }]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    gap: 10,
    paddingTop: 14,
    paddingHorizontal: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 -8px 20px rgba(20,24,126,0.1)',
  },
});
