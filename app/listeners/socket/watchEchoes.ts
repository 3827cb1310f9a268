import { ChatActions } from '@/store/chat/actions';
import { metadataOf } from '@/store/chat/conversations';
import { waitingIn } from '@/store/chat/sending';
import { store } from '@/store/store';
import { sleep } from '@/utils/sleep';
import { catchUp } from './catchUp';

/** An echo comes in a moment. After this long somebody asks what became of the message (ms). */
const PATIENCE = 10_000;
/** No line that works again keeps back for longer what was said while it paused (ms). */
const BACKLOG = 60_000;

/** The messages for which a line has been given up. */
const doubted = new Set<string>();

/**
 * A line can be dead without saying so: phones notice it after a quarter of an hour. So whoever gets no echo asks the
 * server by another way. A line that only paused still delivers what was said on it, and sending that again would double
 * it: it gets as long again as it was silent. Then it is given up, and the next one carries the message. What two lines
 * have lost reads "not sent", and the user may try again.
 *
 * One for each login, for as long as `isOn`. Call what it gives with each message that leaves.
 */
export function watchEchoes(isOn: () => boolean, giveUp: () => void) {
  const left = new Set<string | undefined>();
  const missing = () =>
    isOn() ? waitingIn(store.getState()).find((one) => left.has(metadataOf(one).tempChatId)) : undefined;
  let isWatching = false;

  async function watch() {
    for (let own = missing(); own; own = missing()) {
      const { bubbleId = '' } = own;
      const isMissing = () => missing()?.bubbleId === bubbleId;
      const from = Date.now();
      await sleep(PATIENCE);
      if (isMissing()) await catchUp(isMissing);
      if (isMissing()) await sleep(Math.min(Date.now() - from, BACKLOG));
      if (!isMissing()) continue;
      if (doubted.delete(bubbleId))
        store.dispatch(ChatActions.changeOwn({ bubbleId, change: { sendStatus: 'failed' } }));
      else doubted.add(bubbleId);
      giveUp();
    }
  }

  return (tempChatId: string | undefined) => {
    left.add(tempChatId);
    if (isWatching) return;
    isWatching = true;
    void watch().finally(() => (isWatching = false));
  };
}
