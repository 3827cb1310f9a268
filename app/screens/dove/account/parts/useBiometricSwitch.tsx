import { useEffect, useRef } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { useDoveOtpRetreiver } from '@/hooks/useDoveOtpRetreiver';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { BiometricsUtil } from '@/services/BiometricsUtil';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import { emptyPicture, goodNews, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { AccountActions } from '@/store/account/AccountSlice';
import { useBiometricId, useBiometricPhone, useMyPhoneNumber } from '@/store/account/selectors';
import { useAppDispatch } from '@/store/hooks';
import { once } from '@/utils/once';
import { samePhone } from '@/utils/samePhone';

const OFF = -1;

const pem = (key: string) => `-----BEGIN PUBLIC KEY-----\n${key}\n-----END PUBLIC KEY-----`;

const tellNoSensor = () =>
  setTimeout(
    () =>
      showDoveNotificationDialog({
        title: t('Error'),
        message: emptyPicture('Bạn vui lòng cài đặt FaceID hoặc vân tay để sử dụng tính năng'),
        confirmText: t('Close'),
        dismissable: false,
      }),
    300,
  );

/** Whether a face or a finger logs this number in on this phone, and how that is switched on and off. */
export function useBiometricSwitch() {
  const dispatch = useAppDispatch();
  const retrieveOtp = useDoveOtpRetreiver();
  const phone = useMyPhoneNumber();
  const id = useBiometricId();
  const setUpFor = useBiometricPhone();
  const isOn = Number(id) > 0 && samePhone(phone, setUpFor);

  const seen = useRef(id);
  useEffect(() => {
    if (seen.current === id) return;
    seen.current = id;
    setTimeout(
      () =>
        showDoveNotificationDialog({
          title: 'Cài đặt Touch/Face ID',
          ...goodNews('Cài đặt thành công'),
          confirmText: 'OK',
        }),
      200,
    );
  }, [id]);

  const setUp = async () => {
    if (!GlobalSettings.ApiSecret) return Toast.show('Đăng nhập để cài đặt FaceID');
    const key = await whileBusy(() => BiometricsUtil.createBiometricsKey().catch(() => null));
    // The phone holds one key. With the one before, another number's face or finger login has ended, without a word.
    if (Number(id) > 0) {
      seen.current = OFF;
      dispatch(AccountActions.setBiometricsId(OFF));
    }
    if (!key) return void tellNoSensor();
    // The code's request and the registration show by themselves that they run. Until the server knows this key, no
    // other one may take its place on the phone.
    const answer = await retrieveOtp('Biometric');
    const otp = answer?.otpToken;
    if (otp) await dispatch(AccountActions.setupBiometric({ publickey: pem(key), status: 1, otp }));
    const reason = answer?.errors?.[0]?.message;
    if (reason) Toast.show(reason);
  };

  const toggle = () =>
    NavigatorUtil.checkLoggedUser(() => {
      if (isOn) dispatch(AccountActions.setBiometricsId(OFF));
      else void once('biometrics', setUp);
    });

  return { isOn, toggle };
}
