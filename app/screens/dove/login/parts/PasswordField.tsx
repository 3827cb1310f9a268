import { useState } from 'react';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title: string;
  placeholder: string;
  text: string;
  errorMessage: string;
  onTextChange: (text: string) => void;
}

/** A password, hidden until the eye is pressed. */
export default function PasswordField(props: Props) {
  const { icons } = useAppTheme();
  const [hidden, setHidden] = useState(true);
  return (
    <DoveTextInput
      {...props}
      onClear={() => props.onTextChange('')}
      rightIcon={hidden ? icons.icEye : icons.icEyeInactive}
      rightLabel={hidden ? 'Hiện mật khẩu' : 'Ẩn mật khẩu'}
      onRightIconPress={() => setHidden(!hidden)}
      textInputProps={{ secureTextEntry: hidden, autoCapitalize: 'none', autoCorrect: false }}
    />
  );
}
