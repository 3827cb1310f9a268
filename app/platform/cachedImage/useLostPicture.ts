import { useEffect, useState } from 'react';
import { onNewLine } from '../network/onNewLine';
import { privately } from '../privately';
import type { CachedImageProps } from './types';

/** So long after a picture has failed it is asked for once more, in ms. After each further failure twice as long. */
const PAUSE = 3000;
/** Timers that wait for weeks end at once, and each return of the line counts as a try, too. */
const LONGEST_PAUSE = 3600_000;

/** Calls once, when a lost picture may come: after the pause, or as soon as the line is back. Gives what calls that off. */
function whenWorthTrying(pause: number, again: () => void) {
  const stop = () => {
    clearTimeout(timer);
    ignore();
  };
  const go = () => {
    stop();
    again();
  };
  const timer = setTimeout(go, pause);
  const ignore = onNewLine(go);
  return stop;
}

/**
 * Packaged pictures have none on phones; in browsers they are records with their address. Over http an iPhone would ask
 * any machine of its own network that a friend names as their picture.
 */
export function addressOf(source: CachedImageProps['source']) {
  const uri = typeof source === 'string' ? source : (source as { uri?: string } | undefined)?.uri;
  // An iPhone ends the app over an address of these two kinds that holds nothing.
  return uri && privately(String(uri)).replace(/^(?:blur|thumb)hash:/i, 'none:');
}

/** Whether a picture has failed, and how often it was asked for again: each time by an element of its own. */
export function useLostPicture(uri: string | undefined) {
  const [last, setLast] = useState<{ uri?: string; retries: number; isLost: boolean }>();
  const { retries, isLost } = uri && last?.uri === uri ? last : { retries: 0, isLost: false };
  useEffect(() => {
    if (!isLost) return;
    const pause = Math.min(PAUSE * 2 ** retries, LONGEST_PAUSE);
    return whenWorthTrying(pause, () => setLast({ uri, retries: retries + 1, isLost: false }));
  }, [uri, isLost, retries]);
  return { isLost, retries, lose: () => setLast({ uri, retries, isLost: true }) };
}
