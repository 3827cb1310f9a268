import { AppState } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { onNewLine } from '@/platform/network/onNewLine';
import { chance } from '@/utils/chance';
import { sameLogin } from '@/utils/sameLogin';
import type { ApiResponse } from './ApiResponse';
import { isSuccess } from './isSuccess';
import { explainMyself, TOO_MANY } from './ResponseHandlers';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;
/** So many questions may each wait no longer than that. More share the same number of requests a minute. */
const FEW = 4;
/** While somebody waits for the answer: never more than ten seconds, whatever chance adds (ms). */
const URGENT_PAUSE = 6500;
/** No answer came, or the server had no time to look at it: no word on what was asked. */
export const isUnheard = ({ answered, code }: ApiResponse) => answered === false || Number(code) === TOO_MANY;
/** So soon all others are asked again when the first one has been answered (ms). */
const SOON = 5000;

interface Question {
  /** Something has changed since it left: it has to be asked once more. */
  isOutdated: boolean;
  /** No answer came to its last try. */
  hasFailed: boolean;
  isWanted: () => boolean;
  isUrgent?: () => boolean;
  /** It waits for its next try, which this begins at once. */
  wake?: () => void;
  /** The same, within some seconds. */
  wakeSoon?: () => void;
}

/**
 * When the pause is over, the connection changes, the user comes back to the app, or somebody asks anew. No two phones
 * take the same pause.
 */
export const nextChance = (pause: number, question: Partial<Question> = {}) =>
  new Promise<void>((done) => {
    const { isUrgent, isWanted } = question;
    const ends: (() => void)[] = [];
    const end = () => {
      for (const stop of ends.splice(0)) stop();
      question.wake = question.wakeSoon = undefined;
      done();
    };
    const after = (ms: number, then: () => void) => {
      const timer = setTimeout(then, ms);
      ends.push(() => clearTimeout(timer));
    };
    // Questions that fail together would else stay together, and leave minutes without any.
    const spread = 0.5 + chance();
    /** It may become urgent at any moment. */
    const rest = (left: number) => {
      const step = isUrgent ? Math.min(left, URGENT_PAUSE) : left;
      after(step * spread, () => (step < left && !isUrgent?.() && isWanted?.() ? rest(left - step) : end()));
    };
    rest(pause);
    question.wake = end;
    question.wakeSoon = () => {
      question.wakeSoon = undefined;
      after(chance() * SOON, end);
    };
    const watch = AppState.addEventListener('change', (state) => state === 'active' && end());
    ends.push(() => watch.remove(), onNewLine(end));
  });

/** What is being loaded. */
const asking = new Map<string, Question>();

const longestPause = () => {
  const waiting = [...asking.values()].filter((one) => one.hasFailed && one.isWanted());
  return LONGEST_PAUSE * Math.max(1, waiting.length / FEW);
};

interface Options {
  /** Content with the answer that is on its way. */
  join?: boolean;
  /** Nobody is asked any more once this is false. */
  isOn?: () => boolean;
  /** Somebody waits for the answer, or may do so soon. */
  isUrgent?: () => boolean;
}

/**
 * Loads something again until the server has answered, or somebody else has logged in. One at a time for each key:
 * who asks meanwhile gets a fresh answer after this one, unless they `join` it. A server in trouble hears less and less
 * of us, and the first answer after that brings all others.
 */
export async function untilAnswered(
  key: string,
  load: () => Promise<ApiResponse>,
  { join = false, isOn = () => true, isUrgent }: Options = {},
): Promise<void> {
  const isHere = sameLogin();
  const id = `${GlobalSettings.UserId} ${key}`;
  const running = asking.get(id);
  if (running) {
    if (running.wake) running.wake();
    else if (!join) running.isOutdated = true;
    return;
  }
  const isWanted = () => isHere() && isOn();
  const question: Question = { isOutdated: false, hasFailed: false, isWanted, isUrgent };
  asking.set(id, question);
  try {
    for (let pause = FIRST_PAUSE; isWanted(); pause = Math.min(2 * pause, longestPause())) {
      const reply = await load().catch(() => null);
      const wasLost = question.hasFailed;
      question.hasFailed = !reply || isUnheard(reply);
      if (question.hasFailed) {
        // The first failure has been told, if the call tells any: nobody wants to close the same dialog again and again.
        if (reply && wasLost) explainMyself(reply);
        if (isWanted()) await nextChance(pause, question);
      } else {
        if (wasLost) for (const other of asking.values()) other.wakeSoon?.();
        if (!question.isOutdated) return;
      }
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
  const load = async () => {
    const reply = await ask();
    if (isWanted) take(reply);
    return reply as ApiResponse;
  };
  void untilAnswered(`asker ${++askers}`, load, { isOn: () => isWanted });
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
