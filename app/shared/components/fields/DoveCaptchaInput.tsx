import { View } from 'react-native';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import CaptchaBlock, { type CaptchaProps } from './CaptchaBlock';
import DoveCustomTextInput from './DoveCustomTextInput';
import { useCaptcha } from './useCaptcha';

/** A captcha: its picture, and a field that tells the caller whether the text answers it. */
export default function DoveCaptchaInput({ placeholder = 'placeholder', ...props }: CaptchaProps) {
  const { colors, icons } = useAppTheme();
  const captcha = useCaptcha(props);
  return (
    <CaptchaBlock {...props} captcha={captcha} reloadIcon={icons.icReloads} frame={plate(colors)}>
      <View style={{ marginTop: 12 }}>
        <DoveCustomTextInput
          value={captcha.text}
          placeholder={placeholder}
          onChangeText={captcha.type}
          onClear={() => captcha.type('')}
        />
      </View>
    </CaptchaBlock>
  );
}
