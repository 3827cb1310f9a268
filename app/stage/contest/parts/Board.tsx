import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A panel in a golden frame. */
export default function Board({ style, children }: Props) {
  return (
    <View style={style}>
      <LinearGradient colors={['#FFF2A8', '#C98A12']} style={styles.frame}>
        <LinearGradient colors={['#D99A1C', '#FFE98A']} style={styles.inner}>
          <LinearGradient colors={['#19D3C5', '#007D86']} style={styles.body}>
            {children}
          </LinearGradient>
        </LinearGradient>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 4, borderRadius: 12 },
  inner: { padding: 4, borderRadius: 9 },
  body: { padding: 20, borderRadius: 6 },
});
