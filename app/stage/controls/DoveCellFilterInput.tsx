/*
 * Stacks a title, a bordered input and an error message. The field's own props go to `useField`,
 * which returns the props of the input and the border colour, while the keyboard type and the unit
 * are handled here.
 */
import { StyleSheet, Text, TextInput, View, type KeyboardTypeOptions } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { FieldError, FieldTitle, useField, type FieldProps } from '@/shared/components/fields/field';

interface Props extends FieldProps {
  keyboardType?: KeyboardTypeOptions;
  /** A unit at the right end; the caller's padding keeps the typed text clear of it. */
  suffix?: string;
}

/** A bordered field with its unit. */
export default function DoveCellFilterInput({ keyboardType, suffix, ...props }: Props) {
  // `keyboardType` is passed after the spread of `input`, so it wins over one set there.
  const themeName = useThemeName();
  const { input, borderColor } = useField(props);
  return (
    <View style={props.style}>
      <FieldTitle title={props.title} />
      <View style={[styles.box, { borderColor }]}>
        <TextInput {...input} keyboardType={keyboardType} />
        {suffix ? <Text style={[Styles.Text.title(themeName), styles.suffix]}>{suffix}</Text> : null}
      </View>
      <FieldError message={props.errorMessage} color={props.errorMessageColor} />
    </View>
  );
}

/**
 * The suffix is absolute and takes no width from the input, so long text would run under it
 * without padding.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    borderWidth: 1,
    paddingHorizontal: 12,
  },
  suffix: { position: 'absolute', right: 10 },
});
