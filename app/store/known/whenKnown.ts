import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { failureText } from '@/services/http/tellFailure';
import { withDialogs } from '@/services/withDialogs';
import { isSure } from './KnownSlice';
import { mayAsk, type Asking } from './questions';

/** True when the user wants to try once more. */
const offerAgain = (message: string) =>
  new Promise<boolean>((choose) => {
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
  });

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
  const user = GlobalSettings.UserId;
  while (!isSure(store.getState(), type, asked)) {
    if (!mayAsk(store.getState(), type)) {
      withDialogs(({ dialogs }) => dialogs.showDoveLoginRequireDialog());
      return false;
    }
    const run = operation(asked as Asked) as Parameters<typeof store.dispatch>[0];
    const reply = (await (store.dispatch(run) as unknown as Promise<{ payload?: ApiResponse }>)).payload;
    if (GlobalSettings.UserId !== user) return false;
    if (isSuccess(reply)) continue;
    if (reply) explainMyself(reply);
    const text = failureText(reply ?? { answered: false });
    if (!text || !(await offerAgain(text))) return false;
  }
  return true;
}
