import { GlobalSettings } from '@/constants/GlobalSettings';
import { network } from '@/platform/network';
import type { NetworkType } from '@/platform/network/types';
import { explainBusy } from '@/services/whileBusy';
import { withDialogs } from '@/services/withDialogs';
import { elapsed } from '@/utils/elapsed';
import { once } from '@/utils/once';
import { sameLogin } from '@/utils/sameLogin';
import { sameValue } from '@/utils/sameValue';
import { sleep } from '@/utils/sleep';
import type { ApiResponse } from './ApiResponse';
import { isAtWork, noteBegun, noteEnded, ownKey, SLOWLY_SETTLED, whenCutOff } from './begun';
import { dropCachedReplies } from './dropCachedReplies';
import { isSuccess } from './isSuccess';
import { explainMyself } from './ResponseHandlers';

interface Plain<Reply extends ApiResponse, Wish> {
  /**
   * Names what it is about, the same at each try: "package/12". `useBusy` shows it running under this key. What `spends`
   * is stored under it, so it holds no secret.
   */
  key: string;
  /** All that is sent and that the user could have changed since the last try; null where the key says everything. */
  wish: Wish;
  /**
   * It spends, or can be done only once. What became of a lost try is then found out before anything is sent,
   * whatever has been changed since. Else a changed wish is sent at once: the lost answer was for another one.
   * 'again': it can be had more than once, so `isDone` compares with what there was before.
   */
  spends: boolean | 'again';
  send: () => Promise<Reply>;
  /** The screen's own handler. The dialogs' buttons "try again" and "look again" press it. */
  again: () => void;
  /** For a wish that another one may replace meanwhile: then nobody asks what became of it, or is told. */
  isWanted?: () => boolean;
  /** What the user is doing, in the middle of a sentence: "đăng ký gói ST30K". */
  what?: string;
  /** What a second one would take once more; money unless it says so. */
  costs?: string;
}

interface Question<Answer extends ApiResponse> {
  /** Asks the server for what shows whether it has been done: the orders, the packages, the balance. */
  ask: () => Promise<Answer>;
  /** Reads that answer. What can be bought twice compares it with what the user had before. */
  isDone: (answer: Answer) => boolean;
}

/**
 * Without a question nothing but another try tells what became of a lost one: for what the server takes once by itself,
 * such as a card.
 */
export type Sending<Reply extends ApiResponse, Answer extends ApiResponse, Wish> = Plain<Reply, Wish> &
  (Question<Answer> | { ask?: undefined; spends: false });

export type Outcome<Reply, Answer = unknown, Wish = unknown> =
  /** `reply` is null when it was lost and the server told later, with `answer`: load what the reply would have said. */
  | { is: 'done'; reply: Reply | null; answer?: Answer }
  /**
   * Not this one, but an earlier try had been done, and nothing else has been sent. `answer` tells what the server holds
   * now; what was wished then is gone after a restart.
   */
  | { is: 'earlier'; answer: Answer; wish?: Wish }
  /** The server said no. Unless the call was quiet, the user has been told why. */
  | { is: 'refused'; reply: Reply }
  /** Not done, or (`isUnclear`) nobody can say yet. The user has been told, and offered to go on. */
  | { is: 'lost'; isUnclear: boolean }
  /** A second tap while the first is under way, or has just been answered: nothing was sent. */
  | { is: 'busy' };

/** How long the server may take to finish what was under way: only then its "no" counts. */
const SETTLED = 3000;
const PAUSE = 3000;
const PATIENCE = 20_000;

/** The answer that shows it, or false. 'untold': the server answers, but not to the question: patience brings no more. */
type Found = ApiResponse | false | 'untold' | null;

interface LostTry {
  wish: unknown;
  find: () => Promise<Found>;
  wasUntold?: boolean;
}

/** What nobody could say yet: the next try for the same wish looks there first and sends nothing. */
const open = new Map<string, LostTry>();

async function look<Answer extends ApiResponse>(
  { ask, isDone }: Question<Answer>,
  isSettled: () => boolean,
  isWaiting: () => boolean,
): Promise<Found> {
  const from = elapsed();
  let isUntold = false;
  explainBusy('Chưa có kết quả, đang kiểm tra lại…');
  while (isWaiting() && elapsed() - from < PATIENCE) {
    dropCachedReplies('');
    const answer = await ask();
    explainMyself(answer);
    if (isSuccess(answer) && isWaiting()) {
      if (isDone(answer)) return answer;
      if (isSettled()) return false;
    }
    isUntold = !isSuccess(answer) && answer.answered !== false && isSettled();
    await sleep(PAUSE);
  }
  return isUntold ? 'untold' : null;
}

let line: NetworkType | undefined;
network.listen((type) => (line = type));

/** No answer proves the phone wrong that it has no line: whatever is sent now doesn't leave it. */
async function isOffline(ask: () => Promise<ApiResponse>) {
  dropCachedReplies('');
  const answer = await ask();
  explainMyself(answer);
  return answer.answered === false;
}

function tell(isUnclear: boolean, again: () => void, what: string, why = 'Có trục trặc giữa chừng') {
  const dialog = {
    title: isUnclear ? 'Chưa rõ kết quả' : 'Chưa thực hiện được',
    message: isUnclear
      ? `Velkor chưa nhận được kết quả ${what}. Có thể đã xong rồi, bạn bấm Kiểm tra lại trước nhé!`
      : `${why} nên chưa ${what} được. Bạn thử lại nhé!`,
    options: [
      { title: isUnclear ? 'Kiểm tra lại' : 'Thử lại', type: 'default', onPress: again },
      { title: 'Để sau', type: 'cancel' },
    ],
  };
  withDialogs(({ dialogs }) => dialogs.showDoveConfirmDialog(dialog));
}

/**
 * Only the user can tell whether it came: the app was closed in the middle, so that nobody knows what there was before,
 * or the server keeps it to itself.
 */
function letUserJudge(again: () => void, why: string) {
  const dialog = {
    title: 'Chưa rõ kết quả lần trước',
    message: `${why}, bạn xem lại trước nhé!`,
    options: [
      { title: 'Xem lại trước', type: 'default' },
      { title: 'Vẫn làm lại', type: 'cancel', onPress: again },
    ],
  };
  withDialogs(({ dialogs }) => dialogs.showDoveConfirmDialog(dialog));
}

/** An operation of the store may break off instead of answering, with the reply as its reason or with none at all. */
const whatIsKnown = <Reply extends ApiResponse>(error: unknown): Reply => {
  const isReply = typeof error === 'object' && error !== null && !('name' in error);
  return (isReply ? error : { status: 'error', answered: false }) as Reply;
};

async function settle<Reply extends ApiResponse, Answer extends ApiResponse, Wish>(
  sending: Sending<Reply, Answer, Wish>,
): Promise<Outcome<Reply, Answer, Wish>> {
  const { wish, spends, send, again, isWanted = () => true } = sending;
  const { what = 'thực hiện yêu cầu', costs = 'tiền' } = sending;
  const paidTwice = `Làm lại thì có thể bị trừ ${costs} hai lần`;
  const isHere = sameLogin();
  /** Whoever wished it is still here, and still wants it. */
  const isWaiting = () => isHere() && isWanted();
  const goOn = () => isWaiting() && again();
  /** Who has left is told nothing. */
  const lose = (isUnclear: boolean, why?: string) => {
    if (isWaiting()) tell(isUnclear, goOn, what, why);
    return { is: 'lost' as const, isUnclear };
  };
  const key = ownKey(sending.key);
  const close = () => {
    open.delete(key);
    noteEnded(key);
  };

  /** What became of a lost try, as its user is told. */
  const conclude = (lost: LostTry, found: Found): Outcome<Reply, Answer, Wish> => {
    if (found === false) {
      close();
      return lose(false);
    }
    if (found && found !== 'untold') {
      close();
      const answer = found as Answer;
      if (sameValue(lost.wish, wish)) return { is: 'done', reply: null, answer };
      return { is: 'earlier', answer, wish: lost.wish as Wish | undefined };
    }
    const isUntold = found === 'untold';
    const isUntoldAgain = isUntold && lost.wasUntold;
    lost.wasUntold = isUntold;
    if (!isUntoldAgain) return lose(true);
    const goOnAnyway = () => {
      if (!isWaiting()) return;
      close();
      again();
    };
    const mayBeDone = spends === 'again' ? paidTwice : 'Có thể đã xong rồi';
    if (isWaiting()) letUserJudge(goOnAnyway, `Velkor không tra được kết quả ${what}. ${mayBeDone}`);
    return { is: 'lost', isUnclear: true };
  };

  const before = open.get(key);
  const earlier = before && (spends || sameValue(before.wish, wish)) ? before : null;
  const cutOffAt = before ? null : whenCutOff(key);
  if (cutOffAt !== null && spends === 'again') {
    noteEnded(key);
    letUserJudge(goOn, `Lần trước, việc ${what} bị ngắt giữa chừng và có thể đã xong. ${paidTwice}`);
    return { is: 'lost', isUnclear: true };
  }
  // Who has a line waits for nothing here: somebody else might log in before it leaves. What left before stays as
  // unclear as it is.
  if (line === 'none' && sending.ask && ((await isOffline(sending.ask)) || !isHere()))
    return lose(Boolean(earlier) || cutOffAt !== null, 'Điện thoại đang không có mạng');
  if (earlier) return conclude(earlier, await earlier.find());
  if (cutOffAt !== null && sending.ask) {
    const isSettled = () => !isAtWork(cutOffAt);
    // What was wished then isn't stored: only where there was no choice is it the same.
    const cutOff = {
      wish: wish === null ? null : undefined,
      find: () => look(sending, isSettled, isWaiting),
    };
    const found = await cutOff.find();
    // If that try came to nothing, this one is the first that counts.
    if (found !== false || !isWaiting()) {
      open.set(key, cutOff);
      return conclude(cutOff, found);
    }
  }

  if (spends) noteBegun(key);
  const reply = await send().catch((error: unknown) => whatIsKnown<Reply>(error));
  dropCachedReplies('');
  if (isSuccess(reply)) {
    close();
    return { is: 'done', reply };
  }
  if (reply.answered !== false) {
    // It was kept from whoever is here now, and may have said that it is done.
    if (!reply.isWithheld) noteEnded(key);
    return { is: 'refused', reply };
  }
  explainMyself(reply);
  if (reply.isUndone) noteEnded(key);
  if (reply.isUndone || !sending.ask) return lose(!reply.isUndone);
  const lostAt = elapsed();
  const isSettled = () => elapsed() - lostAt >= (reply.isSlow ? SLOWLY_SETTLED : SETTLED);
  const lost = { wish, find: () => look(sending, isSettled, isWaiting) };
  open.set(key, lost);
  return conclude(lost, await lost.find());
}

/**
 * A tap that follows the answer so soon (ms) is the impatient second one: on a good line the answer is there before it,
 * and what tells of it has yet to come into view.
 */
const IMPATIENT = 600;
let latest: { key: string; wish: unknown; login: string; doneAt: number } | undefined;

/**
 * Sends what costs or counts, one at a time for each key, and makes sure what became of it. A lost reply is no
 * refusal: the server is asked what happened, the user is told, and only then may try again. Nothing is ever sent
 * twice on a guess, or for a double tap.
 */
export async function sendForSure<Reply extends ApiResponse, Answer extends ApiResponse, Wish>(
  sending: Sending<Reply, Answer, Wish>,
): Promise<Outcome<Reply, Answer, Wish>> {
  const { key, wish } = sending;
  const isSecond =
    latest?.key === key &&
    latest.login === GlobalSettings.ApiSecret &&
    elapsed() - latest.doneAt < IMPATIENT &&
    sameValue(latest.wish, wish);
  const outcome = isSecond ? undefined : await once(key, () => settle(sending));
  if (outcome?.is === 'done' || outcome?.is === 'earlier')
    latest = { key, wish, login: GlobalSettings.ApiSecret, doneAt: elapsed() };
  return outcome ?? { is: 'busy' };
}
