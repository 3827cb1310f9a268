import { useState } from 'react';
import { Text, TouchableOpacity, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { Colors } from './Colors';
import { Font } from './Font';
import { useAppTheme } from './useAppTheme';
import { useThemeName } from './useThemeName';

interface Props {
  title: string;
  width?: DimensionValue;
  height?: number;
  borColor?: string;
  txtColor?: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress: () => void;
}

/** The outlined button: its ground lights up while a finger is on it. */
export default function ButtonHasBorder({
  title,
  width,
  height,
  borColor,
  txtColor,
  style,
  disabled,
  onPress,
}: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const [pressed, setPressed] = useState(false);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      style={[
        {
          width: width === undefined ? '100%' : width || Const.widthButton,
          height: height || Const.heightButton,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 20,
          borderWidth: 1.2,
          borderColor: borColor ?? Colors.borderButton(themeName),
          backgroundColor: disabled ? Colors.gray : pressed ? colors.backgroundPrimary : colors.background,
        },
        style,
      ]}
      onPress={() => onPress()}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <Text
        style={{
          color: disabled ? Colors.white : (txtColor ?? Colors.titleButton(themeName)),
          fontSize: 14,
          fontFamily: Font.semiBold,
        }}
      >
        {title}
      </Text>
    </TouchableOpacity>
  );
}
