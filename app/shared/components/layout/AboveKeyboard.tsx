import { View, type ViewProps } from 'react-native';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';

/**
 * Keeps its content above the keyboard, on both phones: neither makes room by itself. It must reach down to the
 * screen's lower edge, and may begin anywhere: the toolkit's own view only knows those that begin at the top.
 */
export default function AboveKeyboard({ style, ...props }: ViewProps) {
  const covered = useKeyboardHeight();
  return <View {...props} style={[style, covered > 0 && { paddingBottom: covered }]} />;
}
