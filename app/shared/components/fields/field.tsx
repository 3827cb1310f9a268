import { useState, type Ref, type RefAttributes } from 'react';
import {
  StyleSheet,
  Text,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { typedSignRoom } from '@/platform/signRoom';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import Spoken from '../text/Spoken';

/** What all text fields of the gamified kit take. The caller holds the text and passes it back. */
export interface FieldProps {
  text?: string;
  onTextChange?: (text: string) => void;
  placeholder?: string;
  title?: string;
  errorMessage?: string | null;
  errorMessageColor?: string;
  errorStyle?: StyleProp<TextStyle>;
  defaultborderColor?: string;
  borderHighlightColor?: string;
  /** Handed to the text field itself, over the field's own properties. */
  textInputProps?: TextInputProps;
  inputRef?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
}

/** The text field's own properties, and the border: the error's colour while there is one, else what focus left. */
export function useField(props: FieldProps) {
  const { text, title, placeholder, errorMessage, borderHighlightColor, textInputProps = {} } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { defaultborderColor = colors.border } = props;
  const [current, setCurrent] = useState(defaultborderColor);
  const [focused, setFocused] = useState(false);

  const input: TextInputProps & RefAttributes<TextInput> = {
    ref: props.inputRef,
    accessibilityLabel: title ?? placeholder,
    cursorColor: colors.primary,
    // Half see-through on Android, where the selection would hide the text.
    selectionColor: device.os === 'ios' ? colors.primary : `${colors.primary}90`,
    placeholder,
    placeholderTextColor: colors.secondaryText,
    value: text,
    onChangeText: props.onTextChange,
    ...textInputProps,
    style: [Styles.Text.primary(themeName), styles.input, textInputProps.style],
    onFocus(event) {
      setFocused(true);
      textInputProps.onFocus?.(event);
      if (borderHighlightColor) setCurrent(borderHighlightColor);
    },
    onBlur(event) {
      setFocused(false);
      textInputProps.onBlur?.(event);
      setCurrent(defaultborderColor);
    },
  };
  return {
    input,
    focused,
    borderColor: errorMessage ? (props.errorMessageColor ?? colors.error) : current,
  };
}

export function FieldTitle({ title, style }: { title?: string; style?: StyleProp<TextStyle> }) {
  const themeName = useThemeName();
  return title ? <Text style={[Styles.Text.title(themeName), styles.title, style]}>{title}</Text> : null;
}

export function FieldError({
  message,
  color,
  style,
}: {
  message?: string | null;
  color?: string;
  style?: StyleProp<TextStyle>;
}) {
  const { colors } = useAppTheme();
  if (!message) return null;
  return (
    <Spoken kind="primaryS12" style={[styles.error, { color: color ?? colors.error }, style]}>
      {message}
    </Spoken>
  );
}

/** Empties the field. It is there only while there is something to take away. */
export function ClearButton(props: {
  shown: boolean;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  onClear?: () => void;
}) {
  const { icons } = useAppTheme();
  if (!props.shown) return null;
  return (
    <PictureButton
      label="Xoá chữ đã nhập"
      icon={props.icon ?? icons.icClose}
      iconStyle={[styles.icon, props.iconStyle]}
      resizeMode="contain"
      // It goes with the focus: the keys would be lost on the way to it.
      focusable={false}
      // The press must count before the field loses its focus, which takes the button away.
      delayPressIn={0}
      onPressIn={() => props.onClear?.()}
    />
  );
}

const HEIGHT = 46;

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: HEIGHT,
    ...typedSignRoom(HEIGHT),
    textAlignVertical: 'center',
    paddingVertical: 0,
    // Browsers draw their own ring around a style of "auto", however thin.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  error: { width: '100%', textAlign: 'left', fontStyle: 'italic', marginTop: 4 },
  icon: { width: 30, height: 30 },
});
