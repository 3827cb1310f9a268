import type { ComponentProps } from 'react';
import { Animated } from 'react-native';
import Svg, { Circle, LinearGradient, Stop } from 'react-native-svg';

interface Props {
  size: number;
  width: number;
  /** 0 to 1, still or running. */
  progress: number | Animated.Value;
  /** One colour, or two that run along the ring. */
  colors: [string, string?];
  track: string;
}

/** Animated adds a word for phones, which a browser's circle doesn't know. */
const PLAIN = { collapsable: undefined };
const AnimatedCircle = Animated.createAnimatedComponent((props: ComponentProps<typeof Circle>) => (
  <Circle {...props} {...PLAIN} />
));

/** A ring that is filled as far as something has come. */
export default function ProgressRing({ size, width, progress, colors: [from, to], track }: Props) {
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const common = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: width };
  const offset =
    typeof progress === 'number'
      ? length * (1 - progress)
      : progress.interpolate({ inputRange: [0, 1], outputRange: [length, 0] });
  return (
    <Svg width={size} height={size}>
      {to && (
        <LinearGradient id="ring" x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      )}
      <Circle {...common} stroke={track} />
      <AnimatedCircle
        {...common}
        stroke={to ? 'url(#ring)' : from}
        strokeLinecap="round"
        strokeDasharray={length}
        strokeDashoffset={offset}
      />
    </Svg>
  );
}
