import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { network } from '@/platform/network';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import AppText from '@/shared/components/text/AppText';
import ScreenName from '@/shared/components/text/ScreenName';
import { useSwitch } from '@/store/app/selectors';
import { once } from '@/utils/once';
import { useInReview } from './parts/isInReview';
import { loginByMobileNetwork } from './parts/loginByMobileNetwork';
import { loginByOtp } from './parts/loginByOtp';
import LoginSheet from './parts/LoginSheet';
import OtpRow from './parts/OtpRow';
import { useLoginNumber } from './parts/useLoginNumber';

const BY_NETWORK = 'login by network';

/** The plain login by number: code, face or finger, password, or the network that carries the SIM. */
export default function DovePhoneLoginScreen() {
  const review = useInReview();
  const number = useLoginNumber();
  const busy = useBusy(BY_NETWORK);
  const noPassword = useSwitch('disablePassLogin');
  const noNetwork = useSwitch('disable3g4g');

  const byNetwork = async () => {
    if (!number.check()) {
      const message = 'Số điện thoại không hợp lệ';
      return showDoveNotificationDialog({ title: 'Lỗi', message, confirmText: 'OK' });
    }
    await once(BY_NETWORK, async () => loginByMobileNetwork(await network.type()));
  };

  return (
    <LoginSheet>
      <ScreenName>{review ? 'Login' : t('Login')}</ScreenName>
      <DoveTextInput
        {...number.field}
        title={review ? 'Phone number' : t('Phone number')}
        placeholder={review ? 'Phone number' : t('Phone number')}
      />
      <OtpRow phone={number.phone} side={50} onOtp={() => number.check() && void loginByOtp(number.phone)} />
      {!(noPassword && noNetwork) && <AppText center>{review ? 'Or' : t('Or')}</AppText>}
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
          busy={busy}
          onPress={() => void byNetwork()}
        />
      )}
    </LoginSheet>
  );
}
