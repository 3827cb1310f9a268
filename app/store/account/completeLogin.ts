import { GlobalSettings } from '@/constants/GlobalSettings';
import type { Session } from '@/services/api/AuthApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { AccountActions, type UserInfo } from './AccountSlice';
import { store } from '@/store/store';

/** The user record of a login reply; null when the reply opened no session. */
export const sessionOf = ({ data }: ApiResponse<Session>): UserInfo | null =>
  typeof data?.refreshKey === 'string' && data.refreshKey ? data : null;

/**
 * Takes over a session. No login screen navigates afterwards: the auth listener sees the new secret and goes home.
 */
export function completeLogin(session: UserInfo) {
  const { userId } = store.getState().account.userInfo ?? {};
  // Another person's login starts from a clean record instead of inheriting fields the reply lacks.
  if (userId && session.userId && String(userId) !== String(session.userId)) {
    store.dispatch(AccountActions.logout());
  }
  GlobalSettings.RefreshToken = session.refreshKey ?? '';
  GlobalSettings.ApiSecret = session.apiSecret ?? '';
  store.dispatch(AccountActions.updateUserInfo(session));
}

/** What a code dialog shows for a reply that opened no session: it must never close as if it had. */
export const refusalOf = (reply: ApiResponse): string =>
  reply.errors?.[0]?.message || 'Chưa kiểm tra được mã. Bạn xem lại kết nối mạng rồi thử lại nhé.';
