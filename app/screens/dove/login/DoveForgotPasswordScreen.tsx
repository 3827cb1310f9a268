import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { AuthApi } from '@/services/api/AuthApi';
import { isSuccess } from '@/services/http/isSuccess';
import { Toast } from '@/services/Toast';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { useCurrentPhone } from '@/store/account/selectors';
import { once } from '@/utils/once';
import { sha256Hex } from '@/utils/sha256Hex';
import { openCodeDialog } from '@/services/openCodeDialog';
import { refusalOf } from '@/store/account/completeLogin';
import { checkNewPassword, type NewPassword } from './parts/passwordRule';

const PURPOSE = 'forgetOTP';
const SENDING = 'forgot password';
const PAUSE = 500;
const EMPTY: NewPassword = { password: '', repeated: '' };

/** A new password for the number that the login screens remember, confirmed by a code. */
export default function DoveForgotPasswordScreen() {
  const navigation = useNavigation();
  const phone = useCurrentPhone() ?? '';
  const [typed, setTyped] = useState(EMPTY);
  const [errors, setErrors] = useState(EMPTY);
  const busy = useBusy(SENDING);

  const recoverPassSuccess = () =>
    setTimeout(
      () =>
        showDoveNotificationDialog({
          title: 'Đặt mật khẩu',
          message: 'Đặt mật khẩu thành công',
          confirmText: 'Ok',
          // The user may have left by another way meanwhile.
          onConfirm: () => navigation.isFocused() && navigation.goBack(),
        }),
      PAUSE,
    );

  const submit = async () => {
    const found = checkNewPassword(typed);
    setErrors(found);
    if (found.password || found.repeated) return;
    const sent = await once(SENDING, () => AuthApi.getOtp(phone, PURPOSE));
    if (!sent) return;
    if (sent.data !== true) {
      if (!isSuccess(sent) && sent.errors?.[0]?.message) Toast.show(sent.errors[0].message);
      return;
    }
    openCodeDialog({
      phone,
      onResendPress: () => void AuthApi.getOtp(phone, PURPOSE),
      check: async (code) => {
        const reply = await AuthApi.forgetPassword(sha256Hex(typed.password), phone, code);
        if (reply.data !== true) return refusalOf(reply);
        recoverPassSuccess();
        return null;
      },
    });
  };

  return (
    <DoveBackground>
      <DoveHeader headerText="Cài đặt mật khẩu" backgroundColor="transparent" />
      <DaySheet>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <DoveCustomTextInput
            type="password"
            title="Đặt mật khẩu"
            placeholder="Nhập mật khẩu"
            value={typed.password}
            message={errors.password}
            onChangeText={(password) => setTyped({ ...typed, password })}
            onClear={() => setTyped({ ...typed, password: '' })}
          />
          <DoveCustomTextInput
            type="password"
            title="Nhập lại mật khẩu"
            placeholder="Nhập lại mật khẩu"
            value={typed.repeated}
            message={errors.repeated}
            onChangeText={(repeated) => setTyped({ ...typed, repeated })}
            onClear={() => setTyped({ ...typed, repeated: '' })}
          />
          <DovePrimaryButton delta={4} title="Tiếp tục" busy={busy} onPress={() => void submit()} />
          <DoveNegativeButton delta={4} title={t('back')} onPress={() => navigation.goBack()} />
        </ScrollView>
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20, gap: 16 },
});
