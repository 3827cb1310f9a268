import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { Look } from './Look';
import { placeAt, RATE, type DriftingProps, type DriftingThing } from './types';

const PARTS = Array.from({ length: 33 }, (_, i) => i / 32);
const [ACROSS, DOWN] = [0, 1].map((axis) => PARTS.map((part) => placeAt(part)[axis]));

function Drift({ thing, moving }: { thing: DriftingThing; moving: boolean }) {
  const { look, reach, period, ...place } = thing;
  const [part] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!moving) return undefined;
    const steps = period * RATE;
    const run = Animated.loop(
      Animated.timing(part, {
        toValue: 1,
        duration: period * 1000,
        // Between two steps nothing changes, so nothing is drawn.
        easing: (time) => Math.round(time * steps) / steps,
        useNativeDriver: true,
      }),
    );
    run.start();
    return () => run.stop();
  }, [part, period, moving]);
  const along = (shares: number[], far: number) =>
    part.interpolate({ inputRange: PARTS, outputRange: shares.map((share) => share * far) });
  return (
    <Animated.View
      style={{
        position: 'absolute',
        ...place,
        transform: [{ translateX: along(ACROSS, reach[0]) }, { translateY: along(DOWN, reach[1]) }],
      }}
    >
      <Look look={look} />
    </Animated.View>
  );
}

const Drifting = ({ things, moving }: DriftingProps) =>
  things.map((thing) => <Drift key={`${thing.left} ${thing.top}`} thing={thing} moving={moving} />);

export default Drifting;
