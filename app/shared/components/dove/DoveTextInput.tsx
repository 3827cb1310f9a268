import { useState } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TextInput,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { FieldError, useFieldBorder, type FieldProps } from './field';

interface Props extends FieldProps {
  /** Used only without `onTextChange`. */
  onChangeText?: (text: string) => void;
  titleStyle?: StyleProp<TextStyle>;
  isNumber?: boolean;
  showClearButton?: boolean;
  onClear?: () => void;
  rightIcon?: ImageSourcePropType;
  rightLabel?: string;
  onRightIconPress?: () => void;
}

/** Half see-through on Android, where the selection would hide the text. */
export const selectionOf = (primary: string) => (device.os === 'ios' ? primary : `${primary}90`);

/** The general text field: a label, the field with its clear button, and the caller's error under it. */
export default function DoveTextInput(props: Props) {
  const { text, title, errorMessage, isNumber = false, showClearButton = true, textInputProps = {} } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const [focused, setFocused] = useState(false);
  const border = useFieldBorder({
    ...props,
    defaultborderColor: props.defaultborderColor ?? colors.border,
    borderHighlightColor: props.borderHighlightColor ?? colors.primary,
  });

  const onFocus: TextInputProps['onFocus'] = (event) => {
    setFocused(true);
    textInputProps.onFocus?.(event);
    border.onFocus();
  };
  const onBlur: TextInputProps['onBlur'] = (event) => {
    setFocused(false);
    textInputProps.onBlur?.(event);
    border.onBlur();
  };

  return (
    <View style={props.style}>
      {title ? (
        <Text style={[Styles.Text.title(themeName), styles.title, props.titleStyle]}>{title}</Text>
      ) : null}
      <View
        style={[
          styles.box,
          Styles.Layout.shadow,
          { backgroundColor: colors.background, borderWidth: focused ? 1 : 0, borderColor: border.color },
          !focused && styles.unfocused,
        ]}
      >
        <TextInput
          accessibilityLabel={title ?? props.placeholder}
          cursorColor={colors.primary}
          selectionColor={selectionOf(colors.primary)}
          placeholder={props.placeholder}
          placeholderTextColor={colors.placeholder}
          value={text}
          keyboardType={isNumber ? 'number-pad' : 'default'}
          onChangeText={props.onTextChange ?? props.onChangeText}
          {...textInputProps}
          style={[Styles.Text.primary(themeName), styles.input, textInputProps.style]}
          onFocus={onFocus}
          onBlur={onBlur}
        />
        {showClearButton && focused && text ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Xoá chữ đã nhập"
            // The press must count before the field loses its focus, which takes the button away.
            onPressIn={() => props.onClear?.()}
          >
            <Image source={icons.icClose} resizeMode="contain" style={styles.icon} />
          </TouchableOpacity>
        ) : null}
        {props.rightIcon && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={props.rightLabel}
            onPress={() => props.onRightIconPress?.()}
          >
            <Image source={props.rightIcon} resizeMode="contain" style={styles.icon} />
          </TouchableOpacity>
        )}
      </View>
      <FieldError message={errorMessage} color={props.errorMessageColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 16, minHeight: 48, paddingHorizontal: 16 },
  // Keeps the text in its place when the border comes.
  unfocused: { paddingHorizontal: 17, paddingVertical: 1 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    textAlignVertical: 'center',
    paddingVertical: 0,
    outlineWidth: 0,
  } as TextStyle,
  icon: { width: 30, height: 30 } satisfies ViewStyle,
});
