import { useEffect } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { keyboard } from '../keyboard';
import type { TopLayerProps } from './types';

/**
 * An iPhone presents one thing at a time above the app: beside a sheet, or a screen that is one, a `Modal` is never
 * seen. So this one is presented by nobody and drawn in the window itself, where only the keyboard would cover it.
 */
function InWindow({ children }: Pick<TopLayerProps, 'children'>) {
  useEffect(() => keyboard.dismiss(), []);
  return (
    <FullWindowOverlay>
      <View style={styles.full}>{children}</View>
    </FullWindowOverlay>
  );
}

export default function TopLayer({ visible, onBack, ...props }: TopLayerProps) {
  if (!visible) return null;
  if (Platform.OS === 'ios') return <InWindow {...props} />;
  return <Modal transparent statusBarTranslucent onRequestClose={onBack} {...props} />;
}

const styles = StyleSheet.create({ full: { flex: 1 } });
