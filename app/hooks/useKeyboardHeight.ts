import { useContext, useEffect, useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import { keyboard } from '@/platform/keyboard';

/** How much of the screen the keyboard covers, from the lower edge. */
export function useKeyboardHeight() {
  const { bottom } = useContext(SafeAreaInsetsContext) ?? { bottom: 0 };
  const [height, setHeight] = useState(0);
  useEffect(
    // An iPhone says so before it moves, an Android phone when it has moved.
    () => keyboard.listen((moment, now) => setHeight(moment.endsWith('Show') ? now : 0)),
    [],
  );
  // Android counts from the bar with its own buttons, over which the app draws, too.
  return height && device.os === 'android' ? height + bottom : height;
}
