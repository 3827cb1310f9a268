import { View, type ViewProps } from 'react-native';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { device } from '@/platform/device';

interface Props extends ViewProps {
  /** For web pages, and lists with `automaticallyAdjustKeyboardInsets`: an iPhone makes room in them by itself. */
  onAndroid?: boolean;
}

/**
 * Keeps its content above the keyboard, on both phones: neither makes room by itself. It must reach down to the
 * screen's lower edge, and may begin anywhere: the toolkit's own view only knows those that begin at the top.
 */
export default function AboveKeyboard({ onAndroid = false, style, ...props }: Props) {
  const covered = useKeyboardHeight();
  const makesRoom = covered > 0 && !(onAndroid && device.os === 'ios');
  return <View {...props} style={[style, makesRoom && { paddingBottom: covered }]} />;
}
