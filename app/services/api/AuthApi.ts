import type { UserInfo } from '@/store/account/AccountSlice';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { settings } from '@/constants/settings';
import type { RequestHeaders } from '@/services/http/axiosSendRequest';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post, type SendOptions } from './send';
import { withoutErrors } from './withoutErrors';

const { baseApiUrl } = EndpointConfig;

/**
 * Calls of nobody in particular: they carry the application's secret even while a user is signed in. Nobody's login
 * stands behind what the start has asked for on a line that is dead by now.
 */
const asApp = (more?: SendOptions): SendOptions => ({
  ...more,
  skipLimit: true,
  headers: { apisecret: GlobalSettings.AppSecret },
});

/** `data` of a login: the user's record with the secret and the key that renews it. */
export type Session = Partial<UserInfo>;

/** Every way into a session, and the codes that guard sensitive actions. Passwords come as SHA-256 digests. */
export const AuthApi = {
  getLoginOtp: (phone: string) => post<boolean>(`${baseApiUrl}/auth/getloginotp`, { phone }, asApp()),

  /** `prefix`: the purpose of the code, one of `Const.otpPrefix`. */
  getOtp: (phone: string, prefix = 'OTP') =>
    post<boolean>(`${baseApiUrl}/auth/getotp`, { phone, prefix }, asApp()),

  getOtpFactor: (phone: string, function_name: string) =>
    post(`${baseApiUrl}/auth/getotpfactor2`, { phone, function_name }),

  /** `data`: the second-factor token. */
  verifyOtpFactor: (otp: string) => post<string>(`${baseApiUrl}/auth/verifyotpfactor2`, { otp, type: 2 }),

  loginWithOtp: (phone: string, otp: string) =>
    post<Session>(`${baseApiUrl}/auth/otplogin`, { phone, otp }, asApp({ notShowError: true })),

  /** `status` 2 instead of a session: a one-time code is needed first. */
  loginWithBiometrics: (token_login: string, biometric_id: number | string) =>
    post<Session>(`${baseApiUrl}/auth/login-with-biometrics`, { token_login, biometric_id }),

  updateStatusBiometrics: (public_key: string, status: number, otp: string, headers?: RequestHeaders) =>
    post<{ biometric_id?: number }>(
      `${baseApiUrl}/userbiometrics/update-status-biometrics`,
      { public_key, status, otp },
      { headers },
    ),

  /** `data`: the challenge that this phone signs. */
  getChallengeBiometrics: (biometric_id: number | string) =>
    post<string>(`${baseApiUrl}/userbiometrics/getchallenge`, { biometric_id }),

  /** `status` 2 instead of a session: a one-time code is needed first. */
  loginPassword: (phone: string, password: string) =>
    post<Session>(`${baseApiUrl}/auth/passwordlogin`, { phone, password }, asApp()),

  logout: () => post(`${baseApiUrl}/auth/logout`),
  /** The reply is the caller's: it renews nothing by itself. */
  refreshToken: (user_id: string, refresh_key: string) =>
    post(`${baseApiUrl}/auth/refreshlogin`, { user_id, refresh_key }),
  changePassword: (password: string, old_password: string, notShowError = false) =>
    withoutErrors(post(`${baseApiUrl}/auth/changepassword2`, { password, old_password }, { notShowError })),

  forgetPassword: (password: string, phone: string, otp: string) =>
    post<boolean>(`${baseApiUrl}/auth/recoverpass`, { password, phone, otp }, asApp({ notShowError: true })),

  /** The first password of an account that has none. */
  setPassword: (password: string) => post<boolean>(`${baseApiUrl}/auth/changePassword`, { password }),

  /**
   * The network itself names the subscriber of a cellular connection, which only works over plain HTTP. Nothing
   * that tells the user apart may travel there.
   */
  getTokenLoginLTE: () =>
    post<{ phone: string; tokenLogin: string }>(
      `http://${settings.apiHost}/api/auth/detectheader`,
      {},
      { notShowError: true, anonymous: true },
    ),

  loginWith3G4G: (phone: string, tokenLogin: string) =>
    post<Session>(`${baseApiUrl}/auth/loginwith3g4g`, { phone, tokenLogin }),
};
