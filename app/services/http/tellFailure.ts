import { t } from '@/i18n/i18n';
import type { ApiResponse } from './ApiResponse';
import { isSuccess } from './isSuccess';
import { ownWords } from './ownWords';
import { showError, wasTold } from './ResponseHandlers';

const NO_CONNECTION = 503;

/** The user has been asked to log in again. */
export const hasEndedSession = ({ errors, data }: ApiResponse) => errors?.length === 0 && !data;

/** What to tell the user of a failed reply; null when the end of the session has been told already. */
export function failureText(reply: ApiResponse): string | null {
  if (hasEndedSession(reply)) return null;
  const { answered, code } = reply;
  if (answered === false) return t(code === NO_CONNECTION ? 'network_error' : 'server_error');
  return ownWords(reply) || t('server_error');
}

/** Says why a quiet call (`notShowError`) has failed, in the dialog that all other calls open by themselves. */
export function tellFailure(reply: ApiResponse) {
  const text = failureText(reply);
  if (text) showError({ text, dismissable: true });
}

/**
 * Tells what the call hasn't told by itself: the failure of a quiet one, and what it had no words for, such as a success
 * without its data.
 */
export function tellUntold(reply: ApiResponse, otherwise = 'Chưa thực hiện được. Bạn thử lại nhé!') {
  if (wasTold(reply) || hasEndedSession(reply)) return;
  showError({ text: (!isSuccess(reply) && ownWords(reply)) || otherwise, dismissable: true });
}
