import { AuthApi } from '@/services/api/AuthApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';

/** Under this key `useBusy` shows a password on its way. */
export const SENDING = 'password';

/**
 * Sends a new password's digest. When the answer gets lost, the server is asked whether it holds: it only lets who
 * knows the present password change it, here into itself.
 */
export async function sendPassword(digest: string, send: () => Promise<ApiResponse>, again: () => void) {
  const outcome = await sendForSure({
    key: SENDING,
    wish: digest,
    spends: false,
    send,
    ask: async (): Promise<ApiResponse<boolean>> => {
      const reply = await AuthApi.changePassword(digest, digest, true);
      return reply.answered === false ? { ...reply, data: false } : { errors: null, data: isSuccess(reply) };
    },
    isDone: ({ data }) => data === true,
    again,
    what: 'đặt mật khẩu',
  });
  return outcome.is === 'done' ? { reply: outcome.reply } : null;
}
