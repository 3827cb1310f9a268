import { useNavigation } from '@react-navigation/native';
import { useBusy } from '@/hooks/useBusy';
import { AuthApi } from '@/services/api/AuthApi';
import { isSuccess } from '@/services/http/isSuccess';
import { tellUntold } from '@/services/http/tellFailure';
import { openCodeDialog } from '@/services/openCodeDialog';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import { goodNews, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import NewPasswordForm from '@/shared/components/fields/NewPasswordForm';
import { NO_CODE, refusalOf } from '@/store/account/completeLogin';
import { useCurrentPhone } from '@/store/account/selectors';
import { once } from '@/utils/once';
import { sha256Hex } from '@/utils/sha256Hex';

const PURPOSE = 'forgetOTP';
const SENDING = 'forgot password';
const PAUSE = 500;
const MAYBE_SET = 'Có thể mật khẩu mới đã được đặt rồi. Bạn thử đăng nhập, hoặc gửi lại mã nhé!';

/** A new password for the number that the login screens remember, confirmed by a code. */
export default function DoveForgotPasswordScreen() {
  const navigation = useNavigation();
  const phone = useCurrentPhone() ?? '';
  const busy = useBusy(SENDING);

  const recoverPassSuccess = () =>
    setTimeout(
      () =>
        showDoveNotificationDialog({
          title: 'Đặt mật khẩu',
          ...goodNews('Đặt mật khẩu thành công'),
          confirmText: 'Ok',
          // The user may have left by another way meanwhile.
          onConfirm: () => navigation.isFocused() && navigation.goBack(),
        }),
      PAUSE,
    );

  const submit = async (password: string) => {
    // Under the indicator: the code must not come up over another screen, nor for another password.
    const sent = await once(SENDING, () => whileBusy(() => AuthApi.getOtp(phone, PURPOSE)));
    if (!sent || !navigation.isFocused()) return;
    if (sent.data !== true) {
      if (!isSuccess(sent) && sent.errors?.[0]?.message) Toast.show(sent.errors[0].message);
      return tellUntold(sent, NO_CODE);
    }
    // A code counts once: after a lost answer, its refusal may only say that it has done its work.
    let isLost = false;
    openCodeDialog({
      phone,
      onResendPress: () => {
        isLost = false;
        return AuthApi.getOtp(phone, PURPOSE);
      },
      check: async (code) => {
        const reply = await AuthApi.forgetPassword(sha256Hex(password), phone, code);
        if (reply.answered === false) isLost = true;
        else if (isLost && reply.data !== true) return MAYBE_SET;
        if (reply.data !== true) return refusalOf(reply);
        recoverPassSuccess();
        return null;
      },
    });
  };

  return <NewPasswordForm busy={busy} onSubmit={(password) => void submit(password)} />;
}
