import type { Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import AppText, { type AppTextProps } from '@/shared/components/text/AppText';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  kind: NonNullable<AppTextProps['kind']>;
  value: string;
  placeholder: string;
  onChangeText: (text: string) => void;
  fieldRef?: Ref<TextInput>;
}

const LONGEST = 100;

/** Centred words that are typed where they will be read. The field is as high as they are. */
export default function GrowingField({ kind, value, placeholder, onChangeText, fieldRef }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const words = [Styles.Text[kind](themeName), styles.words];
  // A line that is still empty counts, too.
  const measured = value ? value.replace(/\n$/, '\n ') : placeholder;
  return (
    <View style={styles.field}>
      {/* What is still empty shows that it can be written in. */}
      {!value && <View style={styles.ground} />}
      <AppText aria-hidden kind={kind} style={[styles.words, styles.measure]}>
        {measured}
      </AppText>
      <TextInput
        ref={fieldRef}
        multiline
        maxLength={LONGEST}
        scrollEnabled={false}
        accessibilityLabel={placeholder}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={colors.secondaryText}
        selectionColor={colors.primary}
        cursorColor={colors.primary}
        style={[words, styles.input]}
        onChangeText={onChangeText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch' },
  ground: {
    position: 'absolute',
    inset: 0,
    marginVertical: -5,
    borderRadius: 12,
    backgroundColor: '#EDF5FD',
  },
  words: { textAlign: 'center' },
  measure: { opacity: 0 },
  input: { position: 'absolute', inset: 0, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
