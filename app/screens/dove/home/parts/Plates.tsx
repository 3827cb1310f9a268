import { StyleSheet, View } from 'react-native';
import { SIDE } from './layout';

/** Holds the place of a card on the night sky until that is drawn. */
export const Pane = (size: { width: number; height: number }) => <View style={[styles.plate, size]} />;

/** Hold the places of a row of cards on the night sky until they are drawn. */
export default function Plates({ width, height }: { width: number; height: number }) {
  return (
    <View accessible={false} style={styles.row}>
      {[0, 1, 2].map((i) => (
        <Pane key={i} width={width} height={height} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: SIDE, overflow: 'hidden' },
  plate: {
    flexShrink: 0,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
    backgroundColor: 'rgba(16,22,106,0.35)',
  },
});
