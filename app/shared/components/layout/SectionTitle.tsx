import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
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
}

/** The heading of a part of an everyday screen. */
export default function SectionTitle({ children, need = false, large = false, end }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const title = (
    <Text
      accessibilityRole="header"
      style={[
        Styles.Text.titleS16(themeName),
        styles.title,
        end ? styles.shared : styles.place,
        large && [styles.large, { color: colors.primaryDarkBg }],
      ]}
    >
      {children}
      {need && <Text style={{ color: colors.primaryShadow }}> *</Text>}
    </Text>
  );
  if (!end) return title;
  return (
    <View style={[styles.row, styles.place]}>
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
});
