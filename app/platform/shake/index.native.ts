import { AppState } from 'react-native';
import type { Shake } from './types';

/** More than twice the pull of the earth, three times within a second. */
const FORCE = 2.2;
const TIMES = 3;
const WITHIN = 1000;
const INTERVAL = 100;

const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

let sensor: { remove: () => void } | undefined;
let turns = 0;

/** The sensor rests while nobody listens or nobody looks at the app. */
async function follow() {
  const turn = ++turns;
  sensor?.remove();
  sensor = undefined;
  if (!listeners.size || AppState.currentState !== 'active') return;
  const { Accelerometer } = await import('expo-sensors');
  if (turn !== turns) return;
  let hits: number[] = [];
  Accelerometer.setUpdateInterval(INTERVAL);
  sensor = Accelerometer.addListener(({ x, y, z }) => {
    if (Math.hypot(x, y, z) < FORCE) return;
    hits = [...hits.filter((time) => performance.now() - time < WITHIN), performance.now()];
    if (hits.length < TIMES) return;
    hits = [];
    tell();
  });
}

export const shake: Shake = {
  listen(listener) {
    listeners.add(listener);
    const app = AppState.addEventListener('change', () => void follow());
    void follow();
    return () => {
      listeners.delete(listener);
      app.remove();
      void follow();
    };
  },
  pretend: tell,
};
