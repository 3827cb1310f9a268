import { useCallback } from 'react';
import { t } from '@/i18n/i18n';
import { appBridge } from '@/services/appBridge';
import { AuthApi } from '@/services/api/AuthApi';
import type { ApiError, ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { openCodeDialog } from '@/services/openCodeDialog';
import { whileBusy } from '@/services/whileBusy';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { updateOtpToken, type OtpPurpose } from '@/store/otp/OtpSlice';
import { once } from '@/utils/once';
import { msSince } from '@/utils/msSince';
import { sameLogin } from '@/utils/sameLogin';

/** The typed code itself is what their request sends. */
const TYPED = [
  'smartOTP',
  'OTP3G4G',
  'RechargeCardOTP',
  'esimOTP',
  'Transfer',
  'changePhysicSim',
  'Biometric',
  'deleteAccount',
] as const;

export type TypedAction = (typeof TYPED)[number];
/** The others exchange the code for a token, which serves for an hour. */
export type OtpAction = TypedAction | OtpPurpose;

/** The token for the caller's request, or why there is none. */
export type OtpAnswer = { otpToken: string; errors?: null } | { otpToken?: undefined; errors: ApiError[] };

/** Hears each typed code; a text in `error` keeps the dialog open. */
type CheckCode = (code: string) => unknown;

const isTyped = (action: OtpAction): action is TypedAction => (TYPED as readonly string[]).includes(action);

const failure = ({ errors }: ApiResponse): OtpAnswer => ({
  errors: errors?.length ? errors : [{ message: 'Unknown error' }],
});

const HOUR = 3600_000;

/** What an earlier code brought, unless it is an hour old. A clock that was set back ages nothing. */
function heldToken(action: OtpPurpose) {
  const otp = appBridge.store?.getState().otp;
  const since = otp?.expiration[action];
  return since && msSince(since) >= HOUR ? null : otp?.[action];
}

const screenInView = () => appBridge.rootNavigation?.getCurrentRoute()?.key;

/** The number as a bystander may read it. */
const masked = (phone: string) => phone.slice(0, -3).replace(/./g, 'x') + phone.slice(-3);

async function retrieve(
  phone: string | null,
  action: OtpAction,
  checkCode?: CheckCode,
): Promise<OtpAnswer | null> {
  if (!phone) return { errors: [{ message: 'Not logged in' }] };
  const held = isTyped(action) ? null : heldToken(action);
  if (held) return { errors: null, otpToken: held };

  const isSameUser = sameLogin();
  const here = screenInView();
  const send = () => (isTyped(action) ? AuthApi.getOtp(phone, action) : AuthApi.getOtpFactor(phone, action));
  const sendVisibly = async (isAwaited: () => boolean) => {
    const reply = await send();
    return isAwaited() ? reply : null;
  };
  // Whoever has left the busy sign, or followed a notice or a link, would wonder what a code is for.
  const sent = await once(`code for ${action}`, () => whileBusy(sendVisibly));
  if (!sent || !isSameUser() || screenInView() !== here) return null;
  if (!isSuccess(sent) || !sent.data) return failure(sent);

  return new Promise((answer) => {
    // The caller goes on once the dialog has gone: as long as it is there, no busy sign can show.
    let found: OtpAnswer | null = null;
    const exchange = async (code: string, purpose: OtpPurpose) => {
      const reply = await AuthApi.verifyOtpFactor(code);
      // It stands under the code, if that still stands there.
      explainMyself(reply);
      if (!isSameUser()) return null;
      const otpToken = reply.data;
      if (!isSuccess(reply) || !otpToken) return reply.errors?.[0]?.message || t('wrong_otp');
      found = { otpToken };
      appBridge.store?.dispatch(updateOtpToken({ [purpose]: otpToken }));
      return null;
    };
    const hand = async (code: string) => {
      found = { otpToken: code };
      if (!checkCode) return null;
      answer(found);
      const result = (await checkCode(code)) as { error?: string | null } | null | undefined;
      return result?.error;
    };
    openCodeDialog({
      phone: masked(phone),
      onResendPress: send,
      check: (code) => (isTyped(action) ? hand(code) : exchange(code, action)),
      onHidden: () => answer(found),
    });
  });
}

/**
 * Confirms a sensitive action by a code to the user's own number. Three outcomes: `otpToken` for the caller's own
 * request; `errors`, which the user has read; null when the user closed the dialog, and then nothing is to follow.
 * `checkCode` is asked for typed codes only ("Biometric" and the like), after the answer. Without it, and for tokens,
 * the answer comes when the dialog has gone.
 */
export function useDoveOtpRetreiver() {
  const phone = useMyPhoneNumber();
  return useCallback(
    (action: OtpAction, checkCode?: CheckCode) => retrieve(phone, action, checkCode),
    [phone],
  );
}
