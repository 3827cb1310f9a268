import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { hardEdge } from '@/theme/hardEdge';

interface Props {
  /** Gives it its width. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const OUTER = ['#FFF3B8', '#FFC93F', '#E0861A'] as const;
const INNER = ['#E0861A', '#FFD95C'] as const;
const FIELD = ['#15929A', '#0E7088', '#0A4A70'] as const;

/** The board on which a question stands: a teal field in two frames of gold. */
export default function Board({ style, children }: Props) {
  return (
    <LinearGradient colors={OUTER} style={[styles.outer, style]}>
      <LinearGradient colors={INNER} style={styles.inner}>
        <LinearGradient
          colors={FIELD}
          start={Const.startGradient}
          end={Const.endGradient}
          style={styles.field}
        >
          <View style={styles.content}>{children}</View>
        </LinearGradient>
      </LinearGradient>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  outer: { borderRadius: 24, padding: 6, ...hardEdge('#7A3A08', 6) },
  inner: { borderRadius: 19, padding: 4 },
  field: { borderRadius: 16, overflow: 'hidden' },
  content: { alignItems: 'center', padding: 14 },
});
