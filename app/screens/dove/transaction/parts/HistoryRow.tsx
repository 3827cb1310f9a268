import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import FeeDetailRow from '@/shared/components/rows/FeeDetailRow';
import { FIXED_GROUND, plate } from '@/theme/plate';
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
    <FeeDetailRow {...row} leftIcon={icons[icon]} ground={FIXED_GROUND} style={[plate(colors), styles.row]} />
  );
}

const styles = StyleSheet.create({
  row: { paddingLeft: 18, paddingRight: 14 },
});
