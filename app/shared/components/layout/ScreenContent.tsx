import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

const NONE = { top: 0, right: 0, bottom: 0, left: 0 };

/** What stands on a screen's ground. Once `safe` keeps it clear of the system bars, a header in it adds no second gap. */
export default function ScreenContent({ safe = false, children }: { safe?: boolean; children?: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  const content = { flex: 1, zIndex: 0 };
  if (!safe) return <View style={content}>{children}</View>;
  return (
    <View style={[content, { paddingTop: top, paddingBottom: bottom }]}>
      <SafeAreaInsetsContext value={NONE}>{children}</SafeAreaInsetsContext>
    </View>
  );
}
