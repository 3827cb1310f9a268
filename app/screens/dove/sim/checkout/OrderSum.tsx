import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import GlowCard from '@/shared/components/cards/GlowCard';
import AppText from '@/shared/components/text/AppText';
import { UNKNOWN } from '@/utils/balanceText';
import { amountText } from '@/utils/priceText';

interface Props {
  goods: number;
  /** Null while the shop hasn't said it, undefined when nothing is delivered. */
  fee: number | null | undefined;
  discount: { label: string; value: string | number } | null;
  /** Null while the shop hasn't said it. */
  total: number | null;
}

const sumOf = (amount: number | null) => (amount === null ? UNKNOWN : amountText(amount));

/** What the order costs, and why. */
export default function OrderSum({ goods, fee, discount, total }: Props) {
  const line = (label: string, value: string | number) => (
    <View style={styles.line}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText kind="titleS14" style={styles.value}>
        {value}
      </AppText>
    </View>
  );
  return (
    <GlowCard style={styles.sum}>
      {line('Tổng tiền hàng:', amountText(goods))}
      {fee !== undefined && line('Phí vận chuyển:', sumOf(fee))}
      {discount && line(`${discount.label}:`, discount.value)}
      <View style={[styles.line, styles.total]}>
        <AppText kind="titleS14">{`${t('Total payment')}:`}</AppText>
        <AppText kind="titleS24">{sumOf(total)}</AppText>
      </View>
    </GlowCard>
  );
}

const styles = StyleSheet.create({
  sum: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  // What a voucher waits for may be long.
  value: { maxWidth: '60%', textAlign: 'right' },
  total: {
    justifyContent: 'space-between',
    borderTopWidth: 2,
    borderColor: 'white',
    paddingTop: 10,
    marginTop: 2,
  },
});
