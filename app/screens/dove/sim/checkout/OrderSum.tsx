import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import GlowCard from '@/shared/components/cards/GlowCard';
import AppText from '@/shared/components/text/AppText';
import { UNKNOWN } from '@/utils/balanceText';
import { amountText } from '@/utils/priceText';

interface Props {
  goods: number;
  /** Null until there is an address, undefined when nothing is delivered. */
  fee: number | null | undefined;
  discount: { label: string; value: string | number } | null;
  /** Null while the shop hasn't said it. */
  total: number | null;
  /** The delivery isn't in the total yet. */
  isWithoutFee: boolean;
}

/** What stands in the price's place while nobody has said where the SIM goes. */
export const BY_ADDRESS = 'Theo địa chỉ';

/** What the order costs, and why. */
export default function OrderSum({ goods, fee, discount, total, isWithoutFee }: Props) {
  const line = (label: string, value: string | number, isNote = false) => (
    <View style={styles.line}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText kind={isNote ? 'secondaryS14' : 'titleS14'}>{value}</AppText>
    </View>
  );
  return (
    <GlowCard style={styles.sum}>
      {line('Tổng tiền hàng:', amountText(goods))}
      {fee !== undefined &&
        line('Phí vận chuyển:', fee === null ? BY_ADDRESS : amountText(fee), fee === null)}
      {discount && line(`${discount.label}:`, discount.value)}
      <View style={[styles.line, styles.total]}>
        <AppText kind="titleS14">{`${t('Total payment')}:`}</AppText>
        <View style={styles.sums}>
          <AppText kind="titleS24">{total === null ? UNKNOWN : amountText(total)}</AppText>
          {isWithoutFee && <AppText kind="secondary18">chưa gồm phí vận chuyển</AppText>}
        </View>
      </View>
    </GlowCard>
  );
}

const styles = StyleSheet.create({
  sum: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  sums: { alignItems: 'flex-end' },
  total: {
    justifyContent: 'space-between',
    borderTopWidth: 2,
    borderColor: 'white',
    paddingTop: 10,
    marginTop: 2,
  },
});
