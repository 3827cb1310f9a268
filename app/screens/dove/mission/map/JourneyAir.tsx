import { Animated, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useLoop } from '@/hooks/useLoop';
import type { PlaceName } from './JourneyMap';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;

/** Snow falls fast, petals sail, the lights over the fields rise. */
const AIR: Record<PlaceName, { colors: string[]; size: number; pace: number; rises?: true; petal?: true }> = {
  ice: { colors: ['#FFFFFF'], size: 6, pace: 11_000 },
  festival: { colors: ['#FFD95C', '#FF9BDD'], size: 9, pace: 15_000, petal: true },
  culture: { colors: ['#FFFBD6'], size: 5, pace: 17_000, rises: true },
};
const COUNT = 8;

function Mote({ place, index }: { place: PlaceName; index: number }) {
  const { colors, size, pace, rises, petal } = AIR[place];
  const fall = useLoop(pace + index * 900, { delay: index * 1300 });
  const big = size * (0.7 + (index % 3) * 0.3);
  const way = rises ? [H, -20] : [-20, H];
  return (
    <Animated.View
      style={{
        position: 'absolute',
        left: ((index * 137) % 100) * (W / 100),
        width: big,
        height: petal ? big * 1.5 : big,
        borderRadius: big,
        backgroundColor: colors[index % colors.length],
        // None beside the header's words: there it would read as an accent.
        opacity: fall.interpolate({
          inputRange: [0, 0.1, 0.16, 0.88, 0.92],
          outputRange: [0, 0, 0.75, 0.75, 0],
        }),
        transform: [
          { translateY: fall.interpolate({ inputRange: [0, 1], outputRange: way }) },
          {
            translateX: fall.interpolate({
              inputRange: [0, 0.25, 0.5, 0.75, 1],
              outputRange: [0, 16, 0, -16, 0],
            }),
          },
          {
            rotate: fall.interpolate({
              inputRange: [0, 1],
              outputRange: ['0deg', petal ? '540deg' : '0deg'],
            }),
          },
        ],
      }}
    />
  );
}

/** What is in the air of a season's map, over the part in view. */
export default function JourneyAir({ place }: { place: PlaceName }) {
  return (
    <View aria-hidden style={styles.air}>
      {Array.from({ length: COUNT }, (_, index) => (
        <Mote key={index} place={place} index={index} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  air: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
