import { Image, StyleSheet, View } from 'react-native';
import type { DriftingThing } from './types';

export const Look = ({ look }: Pick<DriftingThing, 'look'>) =>
  typeof look === 'string' ? (
    <View style={[styles.bar, { backgroundColor: look }]} />
  ) : (
    <Image source={look} style={styles.picture} />
  );

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  bar: { flex: 1, borderRadius: 1 },
});
