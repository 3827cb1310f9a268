import { useEffect, useState, type ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { nativeDriver } from '@/platform/animation';

interface Props {
  index?: number;
  length: number;
  width: number;
  animationDuration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A bar that glides to the slot of the page in view; the caller draws its track. */
export default function DoveBarIndicator({
  index = 0,
  length,
  width,
  animationDuration,
  style,
  children,
}: Props) {
  const [position] = useState(() => new Animated.Value(index));
  const [target, setTarget] = useState(index);
  if (index !== target && index < length) setTarget(index);

  useEffect(() => {
    const glide = Animated.timing(position, {
      toValue: target,
      duration: animationDuration || 300,
      useNativeDriver: nativeDriver,
    });
    glide.start();
    return () => glide.stop();
  }, [position, target, animationDuration]);

  return (
    <Animated.View
      style={[style, { width, transform: [{ translateX: Animated.multiply(position, width) }] }]}
    >
      {children}
    </Animated.View>
  );
}
