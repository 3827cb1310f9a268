import type { ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  icon: number;
  title: string;
  onPress: () => void;
  /** Before the arrow. */
  children?: ReactNode;
}

/** The way on that stands above a list of people. */
export default function LeadRow({ icon, title, onPress, children }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <TouchableOpacity accessibilityRole="button" style={[plate(colors), styles.row]} onPress={onPress}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <AppText kind="titleS14" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      {children}
      <Image source={icons.icArrowRight} style={[styles.arrow, { tintColor: colors.secondary1 }]} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  icon: { width: 26, height: 26 },
  title: { flex: 1, fontSize: 15 },
  arrow: { width: 22, height: 22 },
});
