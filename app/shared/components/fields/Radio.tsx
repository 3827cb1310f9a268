import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

/** The circle of one choice among several. It is only drawn: the row around it takes the tap. */
export default function Radio({ checked = false }: { checked?: boolean }) {
  const { primary, secondary1 } = useAppTheme().colors;
  return (
    <View style={[styles.ring, { borderColor: primary }]}>
      <View style={[styles.dot, { backgroundColor: checked ? secondary1 : 'transparent' }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, padding: 3, marginLeft: 4 },
  dot: { flex: 1, borderRadius: 10 },
});
