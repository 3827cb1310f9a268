import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { onDrawn } from '../beat.web';
import { placeAt, RATE, type DriftProps } from './types';

type Move = (seconds: number) => void;

/** All that drifts moves at the same moments: the page is drawn once for all of them. */
const moving = new Set<Move>();
/** Seconds that anything has moved for: who rests goes on from where it was. */
let seconds = 0;
let last = 0;
let stop: (() => void) | undefined;

function move(pause: number) {
  const now = performance.now();
  if (document.hidden || now - last < pause) return;
  seconds += Math.min(now - last, LONGEST) / 1000;
  last = now;
  moving.forEach((one) => one(seconds));
}

/** Mostly a film is drawn anyway; without one, this is how long things wait, in ms. */
const LONGEST = 400;
function start() {
  const leave = onDrawn(() => move(1000 / RATE));
  const clock = setInterval(() => move(LONGEST - 20), LONGEST);
  stop = () => {
    leave();
    clearInterval(clock);
    stop = undefined;
  };
}

function join(one: Move) {
  moving.add(one);
  if (!stop) start();
  return () => {
    moving.delete(one);
    if (!moving.size) stop?.();
  };
}

export default function Drift({ reach: [x, y], period, moving: on, style, children }: DriftProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!on || !element) return undefined;
    return join((now) => {
      const [right, down] = placeAt(now / period);
      element.style.transform = `translate(${(right * x).toFixed(2)}px, ${(down * y).toFixed(2)}px)`;
    });
  }, [on, x, y, period]);
  return (
    <View ref={view} style={[style, { willChange: 'transform' } as object]}>
      {children}
    </View>
  );
}
