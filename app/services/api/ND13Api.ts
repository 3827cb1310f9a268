import { EndpointConfig } from '@/services/http/EndpointConfig';
import { own, post, quiet, unread } from './send';
import { withoutErrors } from './withoutErrors';

const base = `${EndpointConfig.baseApiUrl}/nd13`;

/** The consent to personal-data processing that the decree asks of every subscriber. */
export const ND13Api = {
  /** "ACCEPTED" and "NOT_REQUIRE" need no consent, "LATER" was put off; anything else asks for it. */
  checkPhone: () => post<{ status: string; updatedAt: string | null }>(`${base}/check-phone`, null, own),
  requestOtp: () => withoutErrors(post(`${base}/otp`, null, quiet)),
  verifyOtp: (otp: string) => withoutErrors(post(`${base}/verify-otp`, { otp })),
  updateStatus: (status: string) => post(`${base}/update-status`, { status }, unread),
};
