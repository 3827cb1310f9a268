import { useState } from 'react';
import { StyleSheet, Text, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

/** What all text fields of the gamified kit take. The caller holds the text and passes it back. */
export interface FieldProps {
  text?: string;
  onTextChange?: (text: string) => void;
  placeholder?: string;
  title?: string;
  errorMessage?: string | null;
  errorMessageColor?: string;
  defaultborderColor?: string;
  borderHighlightColor?: string;
  /** Handed to the text field itself, over the field's own properties. */
  textInputProps?: TextInputProps;
  style?: StyleProp<ViewStyle>;
}

/** The border: the error's colour while there is one, else what focus and blur left. */
export function useFieldBorder(
  props: Pick<
    FieldProps,
    'errorMessage' | 'errorMessageColor' | 'defaultborderColor' | 'borderHighlightColor'
  >,
) {
  const { colors } = useAppTheme();
  const { defaultborderColor = colors.border, borderHighlightColor } = props;
  const [current, setCurrent] = useState(defaultborderColor);
  return {
    color: props.errorMessage ? (props.errorMessageColor ?? colors.error) : current,
    onFocus: () => borderHighlightColor && setCurrent(borderHighlightColor),
    onBlur: () => setCurrent(defaultborderColor),
  };
}

export function FieldError({ message, color }: { message?: string | null; color?: string }) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  if (!message) return null;
  return (
    <Text
      accessibilityRole="alert"
      style={[Styles.Text.primaryS12(themeName), styles.error, { color: color ?? colors.error }]}
    >
      {message}
    </Text>
  );
}

const styles = StyleSheet.create({
  error: { width: '100%', textAlign: 'left', fontStyle: 'italic', marginTop: 4 },
});
