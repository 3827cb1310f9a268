import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { priceText } from '@/utils/priceText';

interface Props {
  parts: { label: string; amount: number }[];
  total: number;
}

/** So many characters fit side by side on a narrow phone. */
const ROOM = 25;

/** What it costs, as a sum that can be read aloud: SIM + package = total. */
export default function PriceSum({ parts, total }: Props) {
  // Prices from a million on are written out, and the sum stays on its line.
  const isLong =
    [total, ...parts.map(({ amount }) => amount)].map((one) => priceText(one)).join('').length > ROOM;
  const small = isLong && styles.small;
  const cell = (label: string, amount: number, isTotal = false) => (
    <View style={styles.cell}>
      <AppText kind="secondary18">{label}</AppText>
      <AppText
        kind={isTotal ? 'titleS20' : 'titleS16'}
        color={isTotal ? 'primaryShadow' : undefined}
        style={[styles.amount, isTotal ? isLong && styles.total : small]}
      >
        {priceText(amount)}
      </AppText>
    </View>
  );
  return (
    <View style={styles.row}>
      {parts.map(({ label, amount }, i) => (
        <Fragment key={label}>
          {i > 0 && <Sign>+</Sign>}
          {cell(label, amount)}
        </Fragment>
      ))}
      <Sign>=</Sign>
      {cell('Tổng', total, true)}
    </View>
  );
}

const Sign = ({ children }: { children: string }) => (
  <AppText kind="titleS16" color="secondary1" style={styles.sign}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'space-between' },
  cell: { alignItems: 'center', minWidth: 44 },
  // One height for all of them: their names stand on one line.
  amount: { lineHeight: 26 },
  small: { fontSize: 13 },
  total: { fontSize: 16 },
  sign: { lineHeight: 26 },
});
