import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBiometricsButton from './DoveBiometricsButton';
import { loginByBiometrics } from './loginByBiometrics';
import { useInReview } from './isInReview';

interface Props {
  phone: string;
  side: number;
  onOtp: () => void;
}

/** The code login with the login by face or finger beside it, where the phone has that. */
export default function OtpRow({ phone, side, onOtp }: Props) {
  const review = useInReview();
  return (
    <View style={styles.row}>
      <View style={styles.wide}>
        <DovePrimaryButton
          delta={4}
          height={48}
          title={review ? 'Login by OTP' : t('Login with OTP')}
          onPress={onOtp}
        />
      </View>
      <DoveBiometricsButton
        width={side}
        height={side}
        style={styles.sensor}
        onPress={() => void loginByBiometrics(phone)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
  sensor: { marginLeft: 12 },
});
