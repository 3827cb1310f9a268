import { AppState } from 'react-native';
import { sleep } from '@/utils/sleep';

const PAUSE = 300;
const TRIES = 5;

/**
 * Until its first unlock after a restart a phone keeps the safe and the files shut, and a call starts the app all the
 * same: only a start that somebody sees gives up. What counts as `nothing` is written over soon.
 */
export async function whenUnlocked<Found>(read: () => Promise<Found>, nothing: Found): Promise<Found> {
  for (let tries = 0; tries < TRIES; await sleep(PAUSE)) {
    try {
      return await read();
    } catch {
      if (AppState.currentState !== 'background') tries++;
    }
  }
  return nothing;
}
