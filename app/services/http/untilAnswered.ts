import { AppState } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { network } from '@/platform/network';
import { sameLogin } from '@/utils/sameLogin';
import type { ApiResponse } from './ApiResponse';
import { isSuccess } from './isSuccess';
import { explainMyself } from './ResponseHandlers';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

interface Question {
  /** Something has changed since it left: it has to be asked once more. */
  isOutdated: boolean;
  /** It waits for its next try, which this begins at once. */
  wake?: () => void;
}

/** When the pause is over, the connection changes, the user comes back to the app, or somebody asks anew. */
export const nextChance = (pause: number, question: Pick<Question, 'wake'> = {}) =>
  new Promise<void>((done) => {
    const ends: (() => void)[] = [];
    const end = () => {
      for (const stop of ends.splice(0)) stop();
      question.wake = undefined;
      done();
    };
    question.wake = end;
    const timer = setTimeout(end, pause);
    const watch = AppState.addEventListener('change', (state) => state === 'active' && end());
    // The first report is how things are.
    let isNews = false;
    const ignore = network.listen((type) => {
      if (isNews && type !== 'none') end();
      isNews = true;
    });
    ends.push(
      () => clearTimeout(timer),
      () => watch.remove(),
      ignore,
    );
  });

/** What is being loaded. */
const asking = new Map<string, Question>();

/**
 * Loads something again until the server has answered, or somebody else has logged in. One at a time for each key:
 * who asks meanwhile gets a fresh answer after this one, unless they `join` it.
 */
export async function untilAnswered(
  key: string,
  load: () => Promise<ApiResponse>,
  join = false,
): Promise<void> {
  const isHere = sameLogin();
  const id = `${GlobalSettings.UserId} ${key}`;
  const running = asking.get(id);
  if (running) {
    if (running.wake) running.wake();
    else if (!join) running.isOutdated = true;
    return;
  }
  const question: Question = { isOutdated: false };
  asking.set(id, question);
  try {
    for (let pause = FIRST_PAUSE; isHere(); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      const reply = await load().catch(() => null);
      const isAnswered = reply && reply.answered !== false;
      // The first failure has been told, if the call tells any: nobody wants to close the same dialog again and again.
      if (reply && !isAnswered && pause > FIRST_PAUSE) explainMyself(reply);
      if (!isAnswered) await nextChance(pause, question);
      else if (!question.isOutdated) return;
      question.isOutdated = false;
    }
  } finally {
    asking.delete(id);
  }
}

let askers = 0;

/**
 * For what a component keeps itself: `take` gets each reply until one is an answer. An effect returns what this gives:
 * nobody waits for the answer any more.
 */
export function keepAsking<Reply extends Pick<ApiResponse, 'answered'>>(
  ask: () => Promise<Reply>,
  take: (reply: Reply) => void,
) {
  let isWanted = true;
  void untilAnswered(`asker ${++askers}`, async () => {
    const reply = isWanted ? await ask() : null;
    if (!isWanted || !reply) return { answered: true };
    take(reply);
    return reply as ApiResponse;
  });
  return () => {
    isWanted = false;
  };
}

/**
 * For whatever the user sees before the server has agreed: `await orReload(send(), 'mascot', load)`. When the server
 * refuses or can't be reached, `load` brings what is really so, as soon as there is an answer.
 */
export async function orReload<Reply extends ApiResponse>(
  sent: Promise<Reply>,
  key: string,
  load: () => Promise<ApiResponse>,
): Promise<Reply> {
  const reply = await sent;
  if (!isSuccess(reply)) void untilAnswered(key, load);
  return reply;
}
