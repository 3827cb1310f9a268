import { t } from '@/i18n/i18n';
import { translateInReviewMode } from '@/i18n/translate';
import type { ApiResponse } from './http/ApiResponse';
import { isSuccess } from './http/isSuccess';
import { failureText } from './http/tellFailure';
import { withDialogs } from './withDialogs';

interface CodeDialog {
  /** Where the code was sent, as the user may see it. */
  phone: string;
  /** Sends another code. Why that has failed stands in the dialog. */
  onResendPress: () => Promise<ApiResponse | void>;
  /** Checks the code: a text keeps the dialog open and stands in it. */
  check: (code: string) => Promise<string | null | undefined>;
  /** It has gone, whatever closed it. */
  onHidden?: () => void;
  /** The wording for a store's reviewers. */
  review?: boolean;
}

/** The code dialog as all features show it. Gives what takes it back. */
export const openCodeDialog = ({ phone, onResendPress, check, onHidden, review = false }: CodeDialog) => {
  let hide = () => {};
  withDialogs(({ dialogs }) => {
    hide = dialogs.showDoveOTPDialog({
      title: review ? 'OTP Authentication' : t('confirm_otp'),
      message: t(review ? 'phone_otp_message_en' : 'phone_otp_message', { phone }),
      closeTitle: translateInReviewMode(review, t, 'Close'),
      confirmTitle: translateInReviewMode(review, t, 'Confirm'),
      timeoutRemindPlaceholder: t(review ? 'timeoutRemindPlaceholderEn' : 'timeoutRemindPlaceholder'),
      resendMessage: t(review ? 'resend_otp_message_en' : 'resend_otp_message'),
      timeout: 60,
      onResendPress: async () => {
        const reply = await onResendPress();
        return { error: reply && !isSuccess(reply) ? failureText(reply) : null };
      },
      onHidden,
      onConfirm: async (code: string) => ({ error: await check(code) }),
    });
  });
  return () => hide();
};
