import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useLoop } from '@/hooks/useLoop';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import type { Frame, PlaceName } from './JourneyMap';
import { WAITS } from './layouts';

const UNIT = Const.fullScreenWidth / 375;
const SCROLL = 1500;

const middle = ({ left, top, width, height }: Frame) => ({ x: left + width / 2, y: top + height / 2 });

interface Props {
  place: PlaceName;
  frames: Frame[];
  /** Missions done: he stands at the next one. */
  finished: number;
}

/** Rings of light breathe around the current node, and Pako waits beside it. A new one is reached by a spark, then by him. */
export default function JourneyPako({ place, frames, finished }: Props) {
  const { images } = useAppTheme();
  const still = useReducedMotion();
  const breath = useLoop(1400, { back: true });
  const glow = useLoop(2200);
  const before = useRef(finished);
  const [travel] = useState(() => new Animated.Value(1));
  const [hop] = useState(() => new Animated.Value(1));
  const [from, setFrom] = useState(finished);

  useEffect(() => {
    const last = before.current;
    before.current = finished;
    if (finished <= last || still) return undefined;
    setFrom(last);
    travel.setValue(0);
    hop.setValue(0);
    const run = Animated.sequence([
      Animated.delay(SCROLL),
      Animated.timing(travel, {
        toValue: 1,
        duration: 400,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: nativeDriver,
      }),
      Animated.timing(hop, {
        toValue: 1,
        duration: 450,
        easing: Easing.out(Easing.quad),
        useNativeDriver: nativeDriver,
      }),
    ]);
    run.start(({ finished: landed }) => {
      if (landed) haptics.impactLight();
    });
    return () => run.stop();
  }, [finished, still, travel, hop]);

  const node = frames[finished];
  if (!node) return null;
  const here = middle(node);
  const there = middle(frames[from] ?? node);
  const [width, aside, down] = WAITS[place][finished].map((units) => units * UNIT);
  const size = node.width * 1.9;
  const picture = images[`img_journey_pako_${place}`];

  return (
    <View aria-hidden style={styles.layer}>
      {[0, 0.5].map((phase) => (
        <Animated.View
          key={phase}
          style={[
            styles.ring,
            {
              width: size,
              height: size,
              borderRadius: size,
              left: here.x - size / 2,
              top: here.y - size / 2,
            },
            {
              opacity: glow.interpolate(
                phase
                  ? { inputRange: [0, 0.5, 0.5001, 1], outputRange: [0.4, 0, 0.8, 0.4] }
                  : { inputRange: [0, 1], outputRange: [0.8, 0] },
              ),
              transform: [
                {
                  scale: glow.interpolate(
                    phase
                      ? { inputRange: [0, 0.5, 0.5001, 1], outputRange: [0.9, 1.15, 0.65, 0.9] }
                      : { inputRange: [0, 1], outputRange: [0.65, 1.15] },
                  ),
                },
              ],
            },
          ]}
        />
      ))}
      {from !== finished && (
        <Animated.View
          style={[
            styles.spark,
            {
              opacity: travel.interpolate({ inputRange: [0, 0.05, 0.95, 1], outputRange: [0, 1, 1, 0] }),
              transform: [
                {
                  translateX: travel.interpolate({
                    inputRange: [0, 1],
                    outputRange: [there.x - 8, here.x - 8],
                  }),
                },
                {
                  translateY: travel.interpolate({
                    inputRange: [0, 1],
                    outputRange: [there.y - 8, here.y - 8],
                  }),
                },
              ],
            },
          ]}
        />
      )}
      <View style={[styles.feet, { left: here.x + aside - width / 2, top: here.y + down }]}>
        <Animated.View
          style={[
            styles.pako,
            {
              opacity: hop.interpolate({ inputRange: [0, 0.2], outputRange: [0, 1], extrapolate: 'clamp' }),
              transform: [
                { translateY: hop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, -40, 0] }) },
                { scaleY: breath.interpolate({ inputRange: [0, 1], outputRange: [1, 1.03] }) },
              ],
            },
          ]}
        >
          <ErrorableImage source={picture} width={width} style={aside > 0 && styles.mirrored} />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  ring: {
    position: 'absolute',
    borderWidth: 3,
    borderColor: '#FFFFFF',
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
  spark: {
    position: 'absolute',
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: '#FFE476',
    boxShadow: '0 0 14px 6px rgba(255,228,118,0.8)',
  },
  feet: { position: 'absolute', height: 0 },
  pako: { position: 'absolute', bottom: 0, transformOrigin: 'bottom' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
