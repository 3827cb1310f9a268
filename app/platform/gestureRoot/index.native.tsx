import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { GestureRootProps } from './types';

/** Phones recognise the swipes of rows below this view only. */
export const GestureRoot = ({ children }: GestureRootProps) => (
  <GestureHandlerRootView style={styles.full}>{children}</GestureHandlerRootView>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
