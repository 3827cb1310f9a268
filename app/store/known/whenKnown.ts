import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { failureText } from '@/services/http/tellFailure';
import { whileBusy } from '@/services/whileBusy';
import { withDialogs } from '@/services/withDialogs';
import { sameLogin, whileHere } from '@/utils/sameLogin';
import { isSure } from './KnownSlice';
import { mayAsk, type Asking } from './questions';

/** What the user is being asked now. The same words are shown once, so their answer is for all who wait for it. */
const offers = new Map<string, Promise<boolean>>();

/** True when the user wants to try once more. Whoever has left meanwhile doesn't. */
function offerAgain(message: string): Promise<boolean> {
  const isHere = sameLogin();
  const key = `${GlobalSettings.UserId} ${message}`;
  let stop: (() => void) | undefined;
  const offer =
    offers.get(key) ??
    new Promise<boolean>((choose) => {
      stop = appBridge.store?.subscribe(() => isHere() || choose(false));
      const dialog = {
        title: 'Chưa thực hiện được',
        message,
        onDimiss: () => choose(false),
        options: [
          { title: 'Thử lại', type: 'default', onPress: () => choose(true) },
          { title: 'Để sau', type: 'cancel', onPress: () => choose(false) },
        ],
      };
      withDialogs(({ dialogs }) => dialogs.showDoveConfirmDialog(dialog));
    }).finally(() => {
      stop?.();
      offers.delete(key);
    });
  offers.set(key, offer);
  return offer;
}

/**
 * Asks until there is an answer, below the busy sign: whoever saw nothing happen would go on, and what they had pressed
 * would open over that. Without an answer the user reads why and may try again; null when they leave it.
 */
async function whenAnswered<Reply extends ApiResponse>(ask: () => Promise<Reply>): Promise<Reply | null> {
  const askVisibly = async (isAwaited: () => boolean) => {
    const reply = await ask();
    return isAwaited() ? reply : null;
  };
  for (;;) {
    const reply = await whileHere(whileBusy(askVisibly));
    if (!reply || isSuccess(reply)) return reply;
    explainMyself(reply);
    const text = failureText(reply);
    if (!text || !(await offerAgain(text))) return null;
  }
}

/**
 * For a handler that sells, sends or shares: true once the server has answered the question since this start. Else it
 * is asked now. Without an answer the user reads why and may try again; false when they leave it, so just return.
 */
export async function whenKnown<Asked = void>(
  operation: Asking<Asked>,
  ...[asked]: Asked[]
): Promise<boolean> {
  const { store } = appBridge;
  if (!store) return false;
  const type = operation.typePrefix;
  if (isSure(store.getState(), type, asked)) return true;
  if (!mayAsk(store.getState(), type)) {
    withDialogs(({ dialogs }) => dialogs.showDoveLoginRequireDialog());
    return false;
  }
  const answer = await whenAnswered(async () => {
    const run = operation(asked as Asked) as Parameters<typeof store.dispatch>[0];
    const { payload } = await (store.dispatch(run) as unknown as Promise<{ payload?: ApiResponse }>);
    return payload ?? { status: 'error', answered: false };
  });
  return answer !== null;
}
