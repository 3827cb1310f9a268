import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  children: string;
  /** Marks what can't be left out. */
  need?: boolean;
  /** Stands over fields, whose own names are as large as a usual heading. */
  large?: boolean;
  /** At the right end: a link, a state. */
  end?: ReactNode;
  /** On long forms, so that the eye finds each part again. */
  icon?: ImageSourcePropType;
}

/** The heading of a part of an everyday screen. */
export default function SectionTitle({ children, need = false, large = false, end, icon }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const title = (
    <Text
      accessibilityRole="header"
      style={[
        Styles.Text.titleS16(themeName),
        styles.title,
        end || icon ? styles.shared : styles.place,
        large && [styles.large, { color: colors.primaryDarkBg }],
      ]}
    >
      {children}
      {need && <Text style={{ color: colors.primaryShadow }}> *</Text>}
    </Text>
  );
  if (!end && !icon) return title;
  return (
    <View style={[styles.row, styles.place]}>
      {icon && <Image source={icon} resizeMode="contain" style={styles.icon} />}
      {title}
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  // Two lines about equally long: a last word alone looks forgotten.
  title: { lineHeight: 24, ...({ textWrap: 'balance' } as object) },
  place: { marginTop: 20, marginBottom: 10 },
  large: { fontSize: 20, lineHeight: 28, marginTop: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  shared: { flex: 1 },
  icon: { width: 24, height: 24, marginRight: -4 },
});
