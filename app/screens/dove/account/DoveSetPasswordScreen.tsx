import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { goodNews, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import NewPasswordForm from '@/shared/components/fields/NewPasswordForm';
import { AccountActions } from '@/store/account/AccountSlice';
import { useAppDispatch } from '@/store/hooks';
import { sha256Hex } from '@/utils/sha256Hex';
import { SENDING, sendPassword } from './parts/sendPassword';

/** The first password of an account that has none. */
export default function DoveSetPasswordScreen() {
  const dispatch = useAppDispatch();
  const busy = useBusy(SENDING);
  const later = useLaterMove();

  const submit = async (password: string) => {
    const digest = sha256Hex(password);
    const done = await sendPassword(
      digest,
      () => AuthApi.setPassword(digest),
      () => void submit(password),
    );
    if (!done) return;
    if (done.reply && done.reply.data !== true) return tellUntold(done.reply);
    dispatch(AccountActions.updateUserInfo({ hasPass: true }));
    const leave = () => later(NavigatorUtil.goBack);
    showDoveNotificationDialog({
      title: 'Đặt mật khẩu',
      ...goodNews('Đặt mật khẩu thành công'),
      confirmText: 'Ok',
      onConfirm: leave,
      onDimiss: leave,
    });
  };

  return <NewPasswordForm busy={busy} onSubmit={(password) => void submit(password)} />;
}
