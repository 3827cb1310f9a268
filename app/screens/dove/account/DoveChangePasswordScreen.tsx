import { useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { AuthApi } from '@/services/api/AuthApi';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { goodNews, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import FormPage from '@/shared/components/layout/FormPage';
import { checkNewPassword } from '@/utils/passwordRule';
import { sha256Hex } from '@/utils/sha256Hex';
import { SENDING, sendPassword } from './parts/sendPassword';

const EMPTY = { old: '', password: '', repeated: '' };
type Fields = typeof EMPTY;

/** The messages under the three fields, and whether they let the form pass: a blank in the new password does. */
export function checkChange(typed: Fields) {
  const found = checkNewPassword(typed);
  const errors: Fields = {
    old: typed.old ? '' : 'Nhập mật khẩu cũ',
    password: found.password || (typed.password.includes(' ') ? 'Mật khẩu ko được chứa dấu cách' : ''),
    repeated: found.repeated,
  };
  return { errors, isValid: !errors.old && !found.password && !found.repeated };
}

/** Another password for who knows the present one. */
export default function DoveChangePasswordScreen() {
  const [typed, setTyped] = useState(EMPTY);
  const [errors, setErrors] = useState(EMPTY);
  const busy = useBusy(SENDING);
  const later = useLaterMove();

  const submit = async () => {
    const check = checkChange(typed);
    setErrors(check.errors);
    if (!check.isValid) return;
    const digest = sha256Hex(typed.password);
    const done = await sendPassword(
      digest,
      () => whileBusy(() => AuthApi.changePassword(digest, sha256Hex(typed.old))),
      () => void submit(),
    );
    if (!done) return;
    showDoveNotificationDialog({
      title: 'Đổi mật khẩu',
      ...goodNews('Đổi mật khẩu thành công'),
      confirmText: t('Confirm'),
      onConfirm: () => later(NavigatorUtil.goBack),
    });
  };

  const field = (key: keyof Fields, title: string, placeholder: string) => (
    <DoveCustomTextInput
      type="password"
      title={title}
      placeholder={placeholder}
      value={typed[key]}
      message={errors[key]}
      onChangeText={(text) => setTyped({ ...typed, [key]: text })}
      onClear={() => setTyped({ ...typed, [key]: '' })}
    />
  );

  return (
    <FormPage
      title="Đổi mật khẩu"
      picture="key"
      contentStyle={{ paddingTop: 20, gap: 16 }}
      foot={
        <DovePrimaryButton
          delta={4}
          height={45}
          title={t('Confirm')}
          busy={busy}
          onPress={() => void submit()}
        />
      }
    >
      {field('old', 'Mật khẩu cũ', 'Nhập mật khẩu')}
      {field('password', 'Mật khẩu mới', 'Nhập mật khẩu mới')}
      {field('repeated', 'Nhập lại mật khẩu', 'Nhập lại mật khẩu')}
    </FormPage>
  );
}
