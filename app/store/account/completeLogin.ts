import type { Session } from '@/services/api/AuthApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { AccountActions, type UserInfo } from './AccountSlice';
import { store } from '@/store/store';

const isText = (value: unknown) => typeof value === 'string' && value !== '';

/** The user record of a login reply; null when the reply opened no session. */
export const sessionOf = ({ data }: ApiResponse<Session>): UserInfo | null =>
  isText(data?.apiSecret) && isText(data?.refreshKey) ? (data as UserInfo) : null;

/**
 * Takes over a session. No login screen navigates afterwards: the auth listener sees the new secret and goes home.
 * Whoever logs in with a number is a subscriber, also when the same person was here with a social account.
 */
export const completeLogin = (session: UserInfo) =>
  void store.dispatch(AccountActions.enter({ ...session, gafType: session.gafType || 'VELKOR' }));

/** For a login that neither opened a session nor said why. */
export const NOT_IN = 'Chưa đăng nhập được. Bạn thử lại nhé!';

/** For a request that brought no code and didn't say why. */
export const NO_CODE = 'Chưa gửi được mã OTP. Bạn thử lại nhé!';

/** What a code dialog shows for a reply that opened no session: it must never close as if it had. */
export const refusalOf = (reply: ApiResponse): string =>
  reply.errors?.[0]?.message || 'Chưa kiểm tra được mã. Bạn thử lại, hoặc bấm gửi lại mã nhé.';
