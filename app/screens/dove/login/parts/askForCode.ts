import { t } from '@/i18n/i18n';
import { AuthApi } from '@/services/api/AuthApi';
import { showDoveOTPDialog } from '@/shared/components/dialog/dialogs';
import { isInReview } from './isInReview';
import { completeLogin, refusalOf, sessionOf } from '@/store/account/completeLogin';

interface CodeDialog {
  phone: string;
  onResendPress: () => void;
  /** Checks the code: a text keeps the dialog open and stands in it. */
  check: (code: string) => Promise<string | null>;
  review?: boolean;
}

/** The code dialog as every path of this feature shows it. */
export const openCodeDialog = ({ phone, onResendPress, check, review = false }: CodeDialog) =>
  showDoveOTPDialog({
    title: review ? 'OTP Authentication' : t('confirm_otp'),
    message: t(review ? 'phone_otp_message_en' : 'phone_otp_message', { phone }),
    closeTitle: t('Close'),
    confirmTitle: t('Confirm'),
    timeoutRemindPlaceholder: t(review ? 'timeoutRemindPlaceholderEn' : 'timeoutRemindPlaceholder'),
    resendMessage: t(review ? 'resend_otp_message_en' : 'resend_otp_message'),
    timeout: 60,
    onResendPress,
    onConfirm: async (code: string) => ({ error: await check(code) }),
  });

/** Asks for the code that was sent to `phone` and logs in with it. */
export const askForLoginCode = (phone: string, onLoggedIn?: () => void) =>
  openCodeDialog({
    phone,
    review: isInReview(),
    onResendPress: () => void AuthApi.getLoginOtp(phone),
    check: async (code) => {
      const reply = await AuthApi.loginWithOtp(phone, code);
      const session = sessionOf(reply);
      if (!session) return refusalOf(reply);
      completeLogin(session);
      onLoggedIn?.();
      return null;
    },
  });
