import { useEffect, useState } from 'react';

/** So long after a picture has failed it is asked for once more, in ms; from then on, whenever the line is back. */
const PAUSE = 3000;

/** Calls once, when a picture that has failed so often may come. Gives what calls that off. */
function whenWorthTrying(failures: number, again: () => void) {
  const stop = () => {
    clearTimeout(timer);
    window.removeEventListener('online', go);
  };
  const go = () => {
    stop();
    again();
  };
  const timer = failures === 1 ? setTimeout(go, PAUSE) : undefined;
  window.addEventListener('online', go);
  return stop;
}

/** Whether a picture has failed, and how often it was asked for again: each time by an element of its own. */
export function useLostPicture(uri: string | undefined) {
  const [failed, setFailed] = useState<string>();
  const [retries, setRetries] = useState(0);
  const isLost = Boolean(uri) && failed === uri;
  useEffect(() => {
    if (!isLost) return;
    return whenWorthTrying(retries + 1, () => {
      setFailed(undefined);
      setRetries(retries + 1);
    });
  }, [isLost, retries]);
  return { isLost, retries, lose: () => setFailed(uri) };
}
