import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

interface Props {
  /** Between two of them. */
  gap?: number;
  /** Room for their shadows, or up to what follows. */
  below?: number;
  ref?: Ref<ScrollView>;
  children: ReactNode;
}

/** Cards or chips in one row, which runs off both edges of the page. */
export default function Strip({ gap = 12, below = 0, ref, children }: Props) {
  return (
    <ScrollView
      ref={ref}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={{ gap, paddingHorizontal: EDGE, paddingBottom: below }}
    >
      {children}
    </ScrollView>
  );
}

const EDGE = 20;

const styles = StyleSheet.create({ strip: { flexGrow: 0, marginHorizontal: -EDGE } });
