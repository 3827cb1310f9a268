import type { CallFrame } from '@/services/calls/frames';
import { handleWSMessage } from '@/services/calls/receiveCall';
import { store } from '@/store/store';
import { sleep } from '@/utils/sleep';
import { holdSocket } from '../socket/holdSocket';

/** How long the last word on a call may need to leave (ms). */
const LAST_WORD = 5000;

const isOver = () => !store.getState().webRTC.callId;

/**
 * A signal for an app that nobody sees. Ends after the call that it may begin: the phone lets the app work no longer.
 * Its screens may not run, but its socket must: there the caller gives up, and hears that the user has declined.
 */
export async function ringBehind(signal: CallFrame) {
  handleWSMessage(signal);
  if (isOver()) return;
  const release = holdSocket();
  await new Promise<void>((done) => {
    const stop = store.subscribe(() => {
      if (!isOver()) return;
      stop();
      done();
    });
  });
  await sleep(LAST_WORD);
  release();
}
