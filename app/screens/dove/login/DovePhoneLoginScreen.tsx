import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { network } from '@/platform/network';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import { useSwitch } from '@/store/app/selectors';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { useInReview } from './parts/isInReview';
import { loginByMobileNetwork } from './parts/loginByMobileNetwork';
import { loginByOtp } from './parts/loginByOtp';
import LoginSheet from './parts/LoginSheet';
import OtpRow from './parts/OtpRow';
import { useLoginNumber } from './parts/useLoginNumber';

/** The plain login by number: code, face or finger, password, or the network that carries the SIM. */
export default function DovePhoneLoginScreen() {
  const themeName = useThemeName();
  const review = useInReview();
  const number = useLoginNumber();
  const [busy, setBusy] = useState(false);
  const noPassword = useSwitch('disablePassLogin');
  const noNetwork = useSwitch('disable3g4g');

  const byNetwork = async () => {
    if (busy) return;
    if (!number.check()) {
      const message = 'Số điện thoại không hợp lệ';
      return showDoveNotificationDialog({ title: 'Lỗi', message, confirmText: 'OK' });
    }
    setBusy(true);
    try {
      await loginByMobileNetwork(await network.type());
    } finally {
      setBusy(false);
    }
  };

  return (
    <LoginSheet>
      <DoveTextInput
        {...number.field}
        title={review ? 'Phone number' : t('Phone number')}
        placeholder={review ? 'Phone number' : t('Phone number')}
      />
      <OtpRow phone={number.phone} side={50} onOtp={() => number.check() && void loginByOtp(number.phone)} />
      {!(noPassword && noNetwork) && (
        <Text style={[Styles.Text.primary(themeName), styles.or]}>{review ? 'Or' : t('Or')}</Text>
      )}
      {!noPassword && (
        <DoveNegativeButton
          delta={4}
          title={review ? 'Login by password' : t('Login with password')}
          onPress={() => number.check() && NavigatorUtil.navigate('DovePasswordLoginScreen')}
        />
      )}
      {!noNetwork && (
        <DoveNegativeButton
          delta={4}
          title={review ? 'Login by 3G/4G/5G' : t('Login with 3G/4G')}
          onPress={() => void byNetwork()}
        />
      )}
    </LoginSheet>
  );
}

const styles = StyleSheet.create({ or: { textAlign: 'center' } });
