import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { translateInReviewMode } from '@/i18n/translate';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import ScreenName from '@/shared/components/text/ScreenName';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { sha256Hex } from '@/utils/sha256Hex';
import { askForLoginCode } from './parts/askForCode';
import { completeLogin, NOT_IN, sessionOf } from '@/store/account/completeLogin';
import DoveBiometricsButton from './parts/DoveBiometricsButton';
import { useInReview } from './parts/isInReview';
import { loginByBiometrics } from './parts/loginByBiometrics';
import LoginSheet from './parts/LoginSheet';
import PasswordField from './parts/PasswordField';
import { useLoginNumber } from './parts/useLoginNumber';

const CODE_NEEDED = '2';

const login = async (phone: string, password: string) => {
  GlobalIndicator.show();
  const reply = await AuthApi.loginPassword(phone, sha256Hex(password));
  GlobalIndicator.hide();
  const session = sessionOf(reply);
  if (session) completeLogin(session);
  else if (String(reply.status) === CODE_NEEDED) askForLoginCode(phone);
  else tellUntold(reply, NOT_IN);
};

export default function DovePasswordLoginScreen() {
  const { primaryShadow } = useAppTheme().colors;
  const themeName = useThemeName();
  const review = useInReview();
  const label = (key: string) => translateInReviewMode(review, t, key);
  const number = useLoginNumber();
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);

  const submit = async () => {
    // A blank is only pointed out: the server decides about the password.
    const blank = password.includes(' ') ? 'Mật khẩu ko được chứa dấu cách' : '';
    setError(password ? blank : 'Nhập mật khẩu');
    if (!number.check() || !password || busy) return;
    setBusy(true);
    await login(number.phone, password);
    setBusy(false);
  };

  return (
    <LoginSheet>
      <ScreenName>{review ? 'Login by password' : t('Login with password')}</ScreenName>
      <DoveTextInput
        {...number.field}
        title={label('Phone number')}
        placeholder={label('Enter phone number')}
      />
      <PasswordField
        title={review ? 'Password' : t('password')}
        placeholder={review ? 'Enter password' : t('enter_password')}
        text={password}
        errorMessage={error}
        onTextChange={setPassword}
      />
      <GivesWay onShort>
        <Text
          accessibilityRole="link"
          style={[Styles.Text.titleS14(themeName), styles.forgot, { color: primaryShadow }]}
          onPress={() => NavigatorUtil.navigate('DoveForgotPasswordScreen')}
        >
          {review ? 'Forgot password' : t('ForgotPassword')}
        </Text>
      </GivesWay>
      <View style={styles.row}>
        <View style={styles.wide}>
          <DovePrimaryButton delta={4} height={48} title={label('Login')} onPress={() => void submit()} />
        </View>
        <DoveBiometricsButton
          width={50}
          height={50}
          style={styles.sensor}
          onPress={() => void loginByBiometrics(number.phone)}
        />
      </View>
    </LoginSheet>
  );
}

const styles = StyleSheet.create({
  // Right below the field that it belongs to.
  forgot: { alignSelf: 'flex-end', marginTop: -8, paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
  sensor: { marginLeft: 12 },
});
