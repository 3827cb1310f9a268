import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_SHORT } from '@/constants/Const';

interface Props {
  /** Two buttons with short names: on short phones they stand beside each other, and more of the page is seen. */
  beside?: boolean;
  children: ReactNode;
}

/** Keeps a long form's next step under the thumb: what must be seen before it, and the button. */
export default function MainBar({ beside = false, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const inRow = beside && IS_SHORT;
  return (
    <View style={[styles.bar, inRow && styles.row, { paddingBottom: Math.max(bottom, IS_SHORT ? 12 : 16) }]}>
      {inRow
        ? Children.toArray(children)
            .reverse()
            .map((one, i) => (
              <View key={i} style={styles.half}>
                {one}
              </View>
            ))
        : children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  bar: {
    gap: IS_SHORT ? 8 : 10,
    paddingTop: IS_SHORT ? 12 : 14,
    paddingHorizontal: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 -8px 20px rgba(20,24,126,0.1)',
  },
});
