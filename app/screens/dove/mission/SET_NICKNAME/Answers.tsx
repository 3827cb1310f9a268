import type { ReactNode, Ref } from 'react';
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { typedSignRoom } from '@/platform/signRoom';
import PictureButton from '@/shared/components/buttons/PictureButton';
import type { ZodiacSign } from '@/shared/components/dialog/ZodiacPicker';
import AppText from '@/shared/components/text/AppText';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

interface NameFieldProps {
  field: Ref<TextInput>;
  value: string;
  onChange: (value: string) => void;
  onFocus: () => void;
  onLayout: () => void;
}

export function NameField({ field, value, onChange, onFocus, onLayout }: NameFieldProps) {
  const { colors, icons } = useAppTheme();
  return (
    <View style={[styles.field, { borderColor: colors.primary }]} onLayout={onLayout}>
      <TextInput
        ref={field}
        accessibilityLabel="Biệt danh"
        value={value}
        autoComplete="name"
        returnKeyType="done"
        style={[styles.input, { color: colors.primaryText }]}
        onChangeText={onChange}
        onFocus={onFocus}
      />
      <PictureButton
        label="Xoá biệt danh"
        icon={icons.icClose}
        iconStyle={styles.clear}
        resizeMode="contain"
        disabled={!value}
        hitSlop={10}
        style={!value && styles.unseen}
        onPress={() => onChange('')}
      />
    </View>
  );
}

const Chip = ({ children }: { children: ReactNode }) => <View style={styles.chip}>{children}</View>;

export function YearChip({ year }: { year: number }) {
  const { icons } = useAppTheme();
  return (
    <Chip>
      <Image source={icons.icBirthdayCake} style={styles.cake} />
      <AppText kind="titleS14">{year}</AppText>
    </Chip>
  );
}

export const SignChip = ({ sign: { name, icon, fromDate, toDate } }: { sign: ZodiacSign }) => (
  <Chip>
    <Image source={icon} style={styles.sign} />
    <AppText kind="titleS14">{t(name)}</AppText>
    <AppText color="secondaryText">{`(${fromDate}-${toDate})`}</AppText>
  </Chip>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    paddingHorizontal: 12,
    height: 40,
    borderWidth: 1,
    borderRadius: 10,
    backgroundColor: '#FFFFFF',
  },
  input: {
    flexShrink: 1,
    minWidth: 60,
    height: 38,
    ...typedSignRoom(38),
    padding: 0,
    fontSize: 15,
    fontFamily: Font.regular,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: 15, height: 15 },
  unseen: { opacity: 0 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 6,
    marginTop: 4,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  cake: { width: 20, height: 20 },
  sign: { width: 40, height: 40 },
});
