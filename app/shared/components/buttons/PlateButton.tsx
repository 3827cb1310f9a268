import { useState } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

/** As deep as a plate's edge is high. */
const SUNK = { transform: [{ translateY: 3 }], boxShadow: '0 0 0 transparent' };

/** A light plate that can be pressed: it gives way under the finger, down onto its own edge. */
export default function PlateButton({ style, onPressIn, onPressOut, ...more }: TouchableOpacityProps) {
  const [pressed, setPressed] = useState(false);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.85}
      {...more}
      style={[style, pressed && SUNK]}
      onPressIn={(event) => {
        setPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setPressed(false);
        onPressOut?.(event);
      }}
    />
  );
}
