import type { ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { beginInteraction } from '@/utils/afterInteractions';

let end: (() => void) | undefined;

const onLift = ({ nativeEvent }: GestureResponderEvent) => {
  if (nativeEvent.touches?.length) return;
  end?.();
  end = undefined;
};
const touches = {
  onTouchStart: () => void (end ??= beginInteraction()),
  onTouchEnd: onLift,
  onTouchCancel: onLift,
};

/** What is drawn later waits until no finger is on the screen. */
export default function TouchWatch({ children }: { children: ReactNode }) {
  return (
    <View style={styles.whole} {...touches}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
