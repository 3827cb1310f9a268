import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { RNCallManager } from '@/services/calls/RNCallManager';
import { Toast } from '@/services/Toast';
import BiometricsButton from '../controls/BiometricsButton';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import CodeScannerModal from '../controls/CodeScannerModal';
import CaptchaInput from '../controls/CaptchaInput';
import CustomTextInput from '../controls/CustomTextInput';
import OtpInput from '@/shared/components/fields/OtpInput';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};
/** A call that nobody makes, to see the phone's own screen for one. */
const CALL = { callerName: 'Pako', caller: { phone: '0912345678' }, type: 'AUDIO' };
const FIELD = { margin: 10 };

export default function ComponentShowcaseA() {
  const { colors, icons } = useAppTheme();
  const [wrong, setWrong] = useState('');
  const [texts, setTexts] = useState({ plain: '', password: '', card: '', phone: '' });
  const [scans, setScans] = useState(false);
  const field = (name: keyof typeof texts) => ({
    value: texts[name],
    onChangeText: (text: string) => setTexts((now) => ({ ...now, [name]: text })),
    backgroundColor: colors.background,
    styles: FIELD,
  });
  return (
    <View>
      <ButtonFullBgr
        title="hiển thị cuộc gọi"
        onPress={() => void RNCallManager.displayIncomingCallNow(CALL)}
      />
      <Text>BiometricsButton</Text>
      <BiometricsButton width={50} />
      <Text>OTP input</Text>
      <OtpInput pinCount={6} errorMessage={wrong} onCodeFilled={() => setWrong('Mã OTP không chính xác')} />
      <Text>Captcha input</Text>
      <Text>text input</Text>
      <CustomTextInput
        {...field('plain')}
        title="Số thuê bao"
        placeholder="Nhập số diện thoại"
        suffixIcon={icons.icClose}
        onSuffixIconPress={nothing}
      />
      <CustomTextInput
        {...field('password')}
        type="password"
        title="Mật khẩu"
        placeholder="Nhập mật khẩu"
        message="Nhập mật khẩu"
      />
      <CustomTextInput
        {...field('card')}
        type="QRCode"
        title="Mã thẻ cào"
        placeholder="Mã thẻ cào"
        onActionDone={({ data = '' }) => setTexts((now) => ({ ...now, card: data }))}
      />
      <CustomTextInput
        {...field('phone')}
        type="contact"
        isNumber
        title="Số điện thoại"
        placeholder="Số điện thoại"
        onActionDone={({ number = '' }) => setTexts((now) => ({ ...now, phone: number }))}
      />
      <Text>QR,Barcode scanner Modal</Text>
      <CodeScannerModal
        isVisible={scans}
        onSuccess={() => setScans(false)}
        onCloseModal={() => setScans(false)}
      />
      <TouchableOpacity accessibilityRole="button" onPress={() => setScans(true)}>
        <Text style={{ color: colors.primary }}>Show QR,Barcode Scanner Modal</Text>
      </TouchableOpacity>
      <Text>Captcha input</Text>
      <CaptchaInput
        title="Mã xác nhận"
        placeholder="Nhập mã bảo mật"
        onCaptchaDone={(right) => right && Toast.show('Captcha chính xác')}
      />
    </View>
  );
}
