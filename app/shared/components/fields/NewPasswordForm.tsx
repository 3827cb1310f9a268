import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { t } from '@/i18n/i18n';
import DayPage from '@/shared/components/layout/DayPage';
import { checkNewPassword, type NewPassword } from '@/utils/passwordRule';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import DovePrimaryButton from '../buttons/DovePrimaryButton';
import MainBar from '../layout/MainBar';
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

  const field = (name: keyof NewPassword, title: string, placeholder: string) => (
    <DoveCustomTextInput
      type="password"
      title={title}
      placeholder={placeholder}
      value={typed[name]}
      message={errors[name]}
      onChangeText={(text) => setTyped({ ...typed, [name]: text })}
      onClear={() => setTyped({ ...typed, [name]: '' })}
    />
  );

  return (
    <DayPage title="Cài đặt mật khẩu">
      <ScrollPage
        picture="key"
        contentContainerStyle={{ gap: 16 }}
        bar={
          <MainBar beside>
            <DovePrimaryButton delta={4} title="Tiếp tục" busy={busy} onPress={submit} />
            <DoveNegativeButton delta={4} title={t('back')} onPress={() => navigation.goBack()} />
          </MainBar>
        }
      >
        {field('password', 'Đặt mật khẩu', 'Nhập mật khẩu')}
        {field('repeated', 'Nhập lại mật khẩu', 'Nhập lại mật khẩu')}
      </ScrollPage>
    </DayPage>
  );
}
