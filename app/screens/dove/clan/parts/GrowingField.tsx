import { useRef, type RefObject } from 'react';
import { Pressable, StyleSheet, TextInput, type ViewStyle } from 'react-native';
import AppText, { type AppTextProps } from '@/shared/components/text/AppText';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  kind: NonNullable<AppTextProps['kind']>;
  value: string;
  placeholder: string;
  onChangeText: (text: string) => void;
  fieldRef?: RefObject<TextInput | null>;
}

const LONGEST = 100;

/** The ground of whatever can be changed here. */
export const FIELD: ViewStyle = { alignSelf: 'stretch', borderRadius: 12, backgroundColor: '#EDF5FD' };

/** The side of the sign above it. */
export const SIGN = 28;

/** Centred words that are typed where they will be read. The field is as high as they are. */
export default function GrowingField({ kind, value, placeholder, onChangeText, fieldRef }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const own = useRef<TextInput>(null);
  const field = fieldRef ?? own;
  const words = [Styles.Text[kind](themeName), styles.words];
  const air = kind === 'titleS24' ? styles.large : styles.small;
  // A line that is still empty counts, too.
  const measured = value ? value.replace(/\n$/, '\n ') : placeholder;
  return (
    // A press on it is its own, whatever the block around would do.
    <Pressable accessible={false} style={[FIELD, air]} onPress={() => field.current?.focus()}>
      <AppText aria-hidden kind={kind} style={[styles.words, styles.measure]}>
        {measured}
      </AppText>
      <TextInput
        ref={field}
        multiline
        maxLength={LONGEST}
        scrollEnabled={false}
        accessibilityLabel={placeholder}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={colors.secondaryText}
        selectionColor={colors.primary}
        cursorColor={colors.primary}
        style={[words, styles.input, air]}
        onChangeText={onChangeText}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  large: { paddingVertical: 6, paddingHorizontal: 12 },
  small: { paddingVertical: 10, paddingHorizontal: 12 },
  words: { textAlign: 'center' },
  measure: { opacity: 0 },
  input: { position: 'absolute', inset: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
