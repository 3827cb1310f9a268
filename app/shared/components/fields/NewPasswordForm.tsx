import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import DayPage from '@/shared/components/layout/DayPage';
import { checkNewPassword, type NewPassword } from '@/utils/passwordRule';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import DovePrimaryButton from '../buttons/DovePrimaryButton';
import ScrollPage from '../layout/ScrollPage';
import DoveCustomTextInput from './DoveCustomTextInput';

const EMPTY: NewPassword = { password: '', repeated: '' };

/** Asks twice for a new password. `onSubmit` gets one that keeps the rule. */
export default function NewPasswordForm({
  busy,
  onSubmit,
}: {
  busy: boolean;
  onSubmit: (password: string) => void;
}) {
  const navigation = useNavigation();
  const [typed, setTyped] = useState(EMPTY);
  const [errors, setErrors] = useState(EMPTY);

  const submit = () => {
    const found = checkNewPassword(typed);
    setErrors(found);
    if (!found.password && !found.repeated) onSubmit(typed.password);
  };

  return (
    <DayPage title="Cài đặt mật khẩu">
      <ScrollPage picture="key" contentContainerStyle={styles.content}>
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
        <DovePrimaryButton delta={4} title="Tiếp tục" busy={busy} style={styles.next} onPress={submit} />
        <DoveNegativeButton delta={4} title={t('back')} onPress={() => navigation.goBack()} />
      </ScrollPage>
    </DayPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 }, next: { marginTop: 8 } });
