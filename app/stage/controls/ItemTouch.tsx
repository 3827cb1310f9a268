/*
 * Wraps any content in a touchable that acts as a button only when it has a handler.
 */
import type { ReactNode } from 'react';
import { TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  onPress?: () => void;
  label?: string;
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The surface of a tile or card, inert without `onPress`. */
export default function ItemTouch({ onPress, label, selected, style, children }: Props) {
  // Decides both the role and the disabled state, so a screen reader hears of a button just when a
  // tap has something to call.
  const inert = typeof onPress !== 'function';
  return (
    <TouchableOpacity
      accessibilityRole={inert ? undefined : 'button'}
      accessibilityLabel={label}
      aria-selected={selected}
      disabled={inert}
      style={style}
      onPress={() => onPress?.()}
    >
      {children}
    </TouchableOpacity>
  );
}
