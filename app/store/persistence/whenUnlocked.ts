import { AppState } from 'react-native';
import { sleep } from '@/utils/sleep';

const PAUSE = 300;
const TRIES = 5;

/**
 * Until its first unlock after a restart a phone keeps the safe and the files shut, and a call starts the app all the
 * same: only a start that somebody sees gives up, and fails. What can't be read is not empty.
 */
export async function whenUnlocked<Found>(read: () => Promise<Found>): Promise<Found> {
  for (let tries = 1; ; await sleep(PAUSE)) {
    try {
      return await read();
    } catch (error) {
      if (tries >= TRIES) throw error;
      if (AppState.currentState !== 'background') tries++;
    }
  }
}
