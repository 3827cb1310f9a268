import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import type { Prize } from '../referral';

interface Props {
  prizes: Prize[];
  /** Over the whole width; else they stand in columns from the left, below those of other rows. */
  even?: boolean;
}

/** What was earned: each prize over its amount, in white. */
export default function PrizeStrip({ prizes, even = false }: Props) {
  const { icons } = useAppTheme();
  return (
    <View style={styles.strip}>
      {prizes.map(({ icon, amount }) => (
        <View key={icon} style={even ? styles.even : styles.column}>
          <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />
          <AppText kind="titleS14" color="#FFFFFF">
            {formatCurrency(amount, true)}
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
});
