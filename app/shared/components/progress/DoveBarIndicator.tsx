import { useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Glide } from '@/platform/glide';

interface Props {
  index?: number;
  length: number;
  width: number;
  /** Between the slots. */
  gap?: number;
  animationDuration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A bar that glides to the slot of the page in view; the caller draws its track. */
export default function DoveBarIndicator({
  index = 0,
  length,
  width,
  gap = 0,
  animationDuration,
  style,
  children,
}: Props) {
  const [target, setTarget] = useState(index);
  if (index !== target && index < length) setTarget(index);

  return (
    <Glide to={target * (width + gap)} duration={animationDuration || 300} style={[style, { width }]}>
      {children}
    </Glide>
  );
}
