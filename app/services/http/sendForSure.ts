import { GlobalSettings } from '@/constants/GlobalSettings';
import { withDialogs } from '@/services/withDialogs';
import { once } from '@/utils/once';
import { sleep } from '@/utils/sleep';
import type { ApiResponse } from './ApiResponse';
import { dropCachedReplies } from './dropCachedReplies';
import { isSuccess } from './isSuccess';
import { explainMyself } from './ResponseHandlers';

export interface Sending<Reply extends ApiResponse, Answer extends ApiResponse> {
  /** Names what is sent, the same at each try: "package/12". `useBusy` shows it running under this key. */
  key: string;
  send: () => Promise<Reply>;
  /** Asks the server for what shows whether it has been done: the orders, the packages, the balance. */
  ask: () => Promise<Answer>;
  /** Reads that answer. What can be bought twice compares it with what the user had before. */
  isDone: (answer: Answer) => boolean;
  /** The screen's own handler. The dialogs' buttons "try again" and "look again" press it. */
  again: () => void;
  /** What the user is doing, in the middle of a sentence: "đăng ký gói ST30K". */
  what?: string;
}

export type Outcome<Reply> =
  /** `reply` is null when it was lost and the server told later: load what it would have said. */
  | { is: 'done'; reply: Reply | null }
  /** The server said no. Unless the call was quiet, the user has been told why. */
  | { is: 'refused'; reply: Reply }
  /** Not done, or nobody can say yet. The user has been told, and offered to go on. */
  | { is: 'lost' }
  /** A second tap while the first is under way: nothing was sent. */
  | { is: 'busy' };

/** How long the server may take to finish what was under way: only then its "no" counts. */
const SETTLED = 3000;
const PAUSE = 3000;
const PATIENCE = 20_000;

/** What nobody could say yet: the next try under the same key looks there first and sends nothing. */
const open = new Map<string, () => Promise<boolean | null>>();

async function look<Answer extends ApiResponse>(
  { ask, isDone }: Pick<Sending<ApiResponse, Answer>, 'ask' | 'isDone'>,
  lostAt: number,
  isSameUser: () => boolean,
): Promise<boolean | null> {
  const from = Date.now();
  while (isSameUser() && Date.now() - from < PATIENCE) {
    dropCachedReplies('');
    const answer = await ask();
    explainMyself(answer);
    if (isSuccess(answer) && isSameUser()) {
      if (isDone(answer)) return true;
      if (Date.now() - lostAt >= SETTLED) return false;
    }
    await sleep(PAUSE);
  }
  return null;
}

function tell(done: false | null, again: () => void, what = 'thực hiện yêu cầu') {
  const isUndone = done === false;
  const dialog = {
    title: isUndone ? 'Chưa thực hiện được' : 'Chưa rõ kết quả',
    message: isUndone
      ? `Mất kết nối giữa chừng nên chưa ${what} được. Bạn thử lại nhé!`
      : `Mất kết nối trước khi có kết quả ${what}. Có thể đã xong rồi, bạn kiểm tra lại trước khi làm lại nhé!`,
    options: [
      { title: isUndone ? 'Thử lại' : 'Kiểm tra lại', type: 'default', onPress: again },
      { title: 'Để sau', type: 'cancel' },
    ],
  };
  withDialogs(({ dialogs }) => dialogs.showDoveConfirmDialog(dialog));
}

/** An operation of the store may break off instead of answering, with the reply as its reason or with none at all. */
const whatIsKnown = <Reply extends ApiResponse>(error: unknown): Reply => {
  const isReply = typeof error === 'object' && error !== null && !('name' in error);
  return (isReply ? error : { status: 'error', answered: false }) as Reply;
};

async function settle<Reply extends ApiResponse, Answer extends ApiResponse>(
  sending: Sending<Reply, Answer>,
): Promise<Outcome<Reply>> {
  const { send, again, what } = sending;
  const user = GlobalSettings.UserId;
  const isSameUser = () => GlobalSettings.UserId === user;
  const key = `${user} ${sending.key}`;

  let find = open.get(key);
  if (!find) {
    const reply = await send().catch((error: unknown) => whatIsKnown<Reply>(error));
    dropCachedReplies('');
    if (isSuccess(reply)) return { is: 'done', reply };
    if (reply.answered !== false) return { is: 'refused', reply };
    explainMyself(reply);
    const lostAt = Date.now();
    find = () => look(sending, lostAt, isSameUser);
    open.set(key, find);
  }

  const done = await find();
  if (done !== null) open.delete(key);
  if (done) return { is: 'done', reply: null };
  // Somebody else is here now: the question stays open for the one who asked it.
  if (isSameUser()) tell(done, () => isSameUser() && again(), what);
  return { is: 'lost' };
}

/**
 * Sends what costs or counts, one at a time for each key, and makes sure what became of it. A lost reply is no
 * refusal: the server is asked what happened, the user is told, and only then may try again. Nothing is ever sent
 * twice on a guess.
 */
export const sendForSure = async <Reply extends ApiResponse, Answer extends ApiResponse>(
  sending: Sending<Reply, Answer>,
): Promise<Outcome<Reply>> => (await once(sending.key, () => settle(sending))) ?? { is: 'busy' };
