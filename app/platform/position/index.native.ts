import { Accuracy, getLastKnownPositionAsync, watchPositionAsync, type LocationObject } from 'expo-location';
import type { Position } from './types';

/** Metres between two reports, and ms on phones that count those. */
const STEPS = 10;
const PAUSE = 5000;
/** A place of so long ago (ms) still says which street it is. */
const RECENT = 5 * 60_000;

export const position: Position = {
  follow(tell, lost) {
    let isWanted = true;
    let isKnown = false;
    let stop = () => {};
    const report = ({ coords }: LocationObject) => {
      isKnown = true;
      if (isWanted) tell({ latitude: coords.latitude, longitude: coords.longitude });
    };
    // The satellites take a while: until then the last known place serves.
    void getLastKnownPositionAsync({ maxAge: RECENT })
      .then((last) => last && !isKnown && report(last))
      .catch(() => {});
    watchPositionAsync(
      { accuracy: Accuracy.Balanced, distanceInterval: STEPS, timeInterval: PAUSE },
      report,
      () => isWanted && !isKnown && lost(),
    )
      .then((watch) => {
        stop = () => watch.remove();
        if (!isWanted) stop();
      })
      .catch(() => isWanted && !isKnown && lost());
    return () => {
      isWanted = false;
      stop();
    };
  },
};
