import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import AboveKeyboard from './AboveKeyboard';

const NONE = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * What stands on a screen's ground, above the keyboard while that is open. Once `safe` keeps it clear of the system
 * bars, a header in it adds no second gap.
 */
export default function ScreenContent({ safe = false, children }: { safe?: boolean; children?: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <AboveKeyboard style={[styles.ground, safe && { paddingTop: top, paddingBottom: bottom }]}>
      {/* What floats at its lower edge rises, too. */}
      <View style={styles.content}>
        {safe ? <SafeAreaInsetsContext value={NONE}>{children}</SafeAreaInsetsContext> : children}
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, zIndex: 0 },
  content: { flex: 1 },
});
