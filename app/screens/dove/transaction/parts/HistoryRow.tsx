import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Const } from '@/constants/Const';
import FeeDetailRow from '@/shared/components/rows/FeeDetailRow';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

export type HistoryIcon =
  | 'icDoveWallet'
  | 'icDoveCallUsage'
  | 'icDoveSmsUsage'
  | 'icDoveServiceUsage'
  | 'icDoveDataUsage'
  | 'icDovePackageUsage';

/** One charge or payment on its plate. */
export default function HistoryRow({
  icon,
  ...row
}: { icon: HistoryIcon } & Omit<ComponentProps<typeof FeeDetailRow>, 'leftIcon' | 'style'>) {
  const { colors, icons } = useAppTheme();
  return (
    <FeeDetailRow
      {...row}
      leftIcon={icons[icon]}
      leftTitleStyle={styles.text}
      leftSubtitleStyle={[styles.text, styles.note]}
      style={[plate(colors), styles.row]}
    />
  );
}

// The outcome of a payment has to fit beside its amount on the smallest phones.
const isNarrow = Const.fullScreenWidth < 390;

const styles = StyleSheet.create({
  row: { paddingHorizontal: isNarrow ? 9 : 14 },
  text: { marginLeft: isNarrow ? -8 : 0 },
  note: { letterSpacing: isNarrow ? -0.2 : 0 },
});
