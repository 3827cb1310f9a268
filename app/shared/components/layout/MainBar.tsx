import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_SHORT } from '@/constants/Const';
import { SIGN_ROOM } from './useGoesOn';

/** Two buttons with short names: on short phones they stand beside each other, and more of the page is seen. */
export function SideBySide({ children }: { children: ReactNode }) {
  if (!IS_SHORT) return children;
  return (
    <View style={styles.row}>
      {Children.toArray(children)
        .reverse()
        .map((one, i) => (
          <View key={i} style={styles.half}>
            {one}
          </View>
        ))}
    </View>
  );
}

interface Props {
  /** All of it is two such buttons. */
  beside?: boolean;
  /** On the night sky it has no ground of its own. */
  onBlue?: boolean;
  children: ReactNode;
}

/** Keeps a long form's next step under the thumb: what must be seen before it, and the button. */
export default function MainBar({ beside = false, onBlue = false, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, !onBlue && styles.white, { paddingBottom: Math.max(bottom + 8, 16) }]}>
      {beside ? <SideBySide>{children}</SideBySide> : children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  bar: {
    gap: 10,
    paddingTop: SIGN_ROOM,
    paddingHorizontal: 20,
  },
  white: {
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 -8px 20px rgba(20,24,126,0.1)',
  },
});
