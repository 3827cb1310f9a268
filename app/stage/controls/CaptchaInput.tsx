import { View } from 'react-native';
import { AppDimensions } from '@/theme/AppDimensions';
import { useAppTheme } from '@/theme/useAppTheme';
import CaptchaBlock, { type CaptchaProps } from '@/shared/components/fields/CaptchaBlock';
import CustomTextInput from './CustomTextInput';
import { useCaptcha } from '@/shared/components/fields/useCaptcha';

interface Props extends CaptchaProps {
  /** Of the picture's frame. */
  backgroundColor?: string;
}

/** The captcha of the classic presentation. */
export default function CaptchaInput({ placeholder = 'placeholder', backgroundColor, ...props }: Props) {
  const { colors, icons } = useAppTheme();
  const captcha = useCaptcha(props);
  const frame = { borderWidth: 1, borderColor: colors.placeholder, backgroundColor };
  return (
    <CaptchaBlock {...props} captcha={captcha} reloadIcon={icons.icReload} frame={frame}>
      <View style={{ marginTop: AppDimensions.mainPadding }}>
        <CustomTextInput
          value={captcha.text}
          placeholder={placeholder}
          onChangeText={captcha.type}
          onClear={() => captcha.type('')}
        />
      </View>
    </CaptchaBlock>
  );
}
