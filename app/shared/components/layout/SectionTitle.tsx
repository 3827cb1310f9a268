import { StyleSheet, Text } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

/** The heading of a part of an everyday screen. */
export default function SectionTitle({ children }: { children: string }) {
  const themeName = useThemeName();
  return (
    <Text accessibilityRole="header" style={[Styles.Text.titleS16(themeName), styles.title]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ title: { lineHeight: 24, marginTop: 20, marginBottom: 10 } });
