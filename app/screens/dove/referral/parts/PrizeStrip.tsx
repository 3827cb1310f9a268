import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import type { Prize } from '../referral';

/** Longer sums would run into each other on narrow phones: each prize takes the width that it needs. */
const LONG = '999.999'.length;

interface Props {
  prizes: Prize[];
  /** Over the whole width; else they stand in columns from the left, below those of other rows. */
  even?: boolean;
}

/** What was earned: each prize over its amount, in white. */
export default function PrizeStrip({ prizes, even = false }: Props) {
  const { icons } = useAppTheme();
  const sums = prizes.map(({ amount }) => String(formatCurrency(amount, true)));
  const isLong = sums.some((sum) => sum.length > LONG);
  return (
    <View style={styles.strip}>
      {prizes.map(({ icon }, i) => (
        <View key={icon} style={[even ? styles.even : styles.column, isLong && styles.asWide]}>
          <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />
          <AppText kind="titleS14" color="#FFFFFF" style={isLong && styles.small}>
            {sums[i]}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row' },
  even: { flex: 1, alignItems: 'center', gap: 6 },
  column: { width: '25%', alignItems: 'center', gap: 6 },
  icon: { width: 32, height: 32 },
  asWide: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto', width: 'auto' },
  small: { fontSize: 12 },
});
