import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Const } from '@/constants/Const';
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

/** Two lines' letters beside each other, roughly: a longer note runs below its amount. */
const ROOM = (Const.fullScreenWidth - 40 - 32 - 40 - 6) / 6.5;
const AMOUNT = 1.45;

/** One charge or payment on its plate. */
export default function HistoryRow({
  icon,
  ...row
}: { icon: HistoryIcon } & Omit<ComponentProps<typeof FeeDetailRow>, 'leftIcon' | 'style' | 'longNote'>) {
  const { colors, icons } = useAppTheme();
  const { leftSubtitle = '', rightTitle = '' } = row;
  return (
    <FeeDetailRow
      {...row}
      longNote={!row.rightSubtitle && leftSubtitle.length + AMOUNT * rightTitle.length > ROOM}
      leftIcon={icons[icon]}
      ground={FIXED_GROUND}
      style={[plate(colors), styles.row]}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingLeft: 18, paddingRight: 14 },
});
