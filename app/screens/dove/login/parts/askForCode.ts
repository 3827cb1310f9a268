import { AuthApi } from '@/services/api/AuthApi';
import { openCodeDialog } from '@/services/openCodeDialog';
import { isInReview } from './isInReview';
import { completeLogin, refusalOf, sessionOf } from '@/store/account/completeLogin';

/** Asks for the code that was sent to `phone` and logs in with it. */
export const askForLoginCode = (phone: string, onLoggedIn?: () => void) =>
  openCodeDialog({
    phone,
    review: isInReview(),
    onResendPress: () => AuthApi.getLoginOtp(phone),
    check: async (code) => {
      const reply = await AuthApi.loginWithOtp(phone, code);
      const session = sessionOf(reply);
      if (!session) return refusalOf(reply);
      completeLogin(session);
      onLoggedIn?.();
      return null;
    },
  });
