import { t } from '@/i18n/i18n';
import type { ApiResponse } from './ApiResponse';
import { showError } from './ResponseHandlers';

const NO_CONNECTION = 503;

/** What to tell the user of a failed reply; null when the end of the session has been told already. */
export function failureText(reply: ApiResponse): string | null {
  const { errors, detail, reason, message, answered, code } = reply;
  if (errors?.length === 0 && !reply.data) return null;
  if (answered === false) return t(code === NO_CONNECTION ? 'network_error' : 'server_error');
  return errors?.[0]?.message || detail || reason || message || t('server_error');
}

/** Says why a quiet call (`notShowError`) has failed, in the dialog that all other calls open by themselves. */
export function tellFailure(reply: ApiResponse) {
  const text = failureText(reply);
  if (text) showError({ text, dismissable: true });
}
