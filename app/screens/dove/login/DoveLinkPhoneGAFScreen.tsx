import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { isValidPhone } from '@/utils/isValidPhone';
import { bareNumber } from '@/utils/samePhone';
import { linkNumber } from './parts/linkNumber';
import LoginSheet from './parts/LoginSheet';

/** Somebody who came with a social account becomes a subscriber with a number of the brand. */
export default function DoveLinkPhoneGAFScreen() {
  const navigation = useNavigation();
  const { primary } = useAppTheme().colors;
  const themeName = useThemeName();
  const [phone, setPhone] = useState('');
  const [message, setMessage] = useState('');
  const [busy, setBusy] = useState(false);

  const submit = async () => {
    if (!isValidPhone(phone)) return setMessage('Số điện thoại không hợp lệ');
    if (busy) return;
    setBusy(true);
    await linkNumber(phone, () => navigation.isFocused());
    setBusy(false);
  };

  return (
    <LoginSheet>
      <Text
        accessibilityRole="header"
        style={[Styles.Text.titleS18(themeName), styles.title, { color: primary }]}
      >
        {t('link_velkor_welcome')}
      </Text>
      <DoveCustomTextInput
        isNumber
        title={t('Phone number')}
        placeholder={t('Enter phone number')}
        value={phone}
        message={message}
        onChangeText={(text) => {
          setPhone(bareNumber(text));
          setMessage('');
        }}
        onClear={() => setPhone('')}
      />
      <DovePrimaryButton delta={4} title={t('Sync with OTP')} busy={busy} onPress={() => void submit()} />
    </LoginSheet>
  );
}

// So narrow that its two lines are about equally long.
const styles = StyleSheet.create({ title: { maxWidth: 300, alignSelf: 'center', textAlign: 'center' } });
