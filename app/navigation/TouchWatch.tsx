import type { ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { secondTap } from '@/platform/secondTap';
import { appBridge } from '@/services/appBridge';
import { beginInteraction } from '@/utils/afterInteractions';
import { rootNavigation } from './rootNavigation';

let end: (() => void) | undefined;

const onLift = ({ nativeEvent }: GestureResponderEvent) => {
  if (nativeEvent.touches?.length) return;
  end?.();
  end = undefined;
};
/** The screen, and whether a dialog lies over it: that keeps the others closed. */
const inView = () => {
  const route = rootNavigation.isReady() ? rootNavigation.getCurrentRoute() : undefined;
  return JSON.stringify([route?.key, appBridge.store?.getState().modal.forceClose]);
};

const touches = {
  ...secondTap(inView),
  onTouchStart: () => void (end ??= beginInteraction()),
  onTouchEnd: onLift,
  onTouchCancel: onLift,
};

/** What is drawn later waits until no finger is on the screen, and a second tap presses nothing that has just opened. */
export default function TouchWatch({ children }: { children: ReactNode }) {
  return (
    <View style={styles.whole} {...touches}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
