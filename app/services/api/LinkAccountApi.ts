import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post } from './send';

const at = (path: string) => `${EndpointConfig.baseApiUrl}/game/${path}`;

/** Binds a social account to a subscriber's number. */
export const LinkAccountApi = {
  /** `transaction` names this attempt. The number goes without its prefix. */
  linkAccount: (phone: string, gafId: unknown, type: unknown) =>
    post<unknown, { transaction: string }>(at('link-account'), { phone, partnerId: '', gafId, type }),
  /** `token` and `refreshToken` open the subscriber's session. */
  verifyLinkAccount: (transaction: string, otp: string) =>
    post<unknown, { token: string; refreshToken: string }>(at('verify-link-account'), { transaction, otp }),
};
