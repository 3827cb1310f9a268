import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { Font } from '@/theme/Font';
import { FIXED_GROUND, plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { wordsOf } from '@/theme/wordsOf';
import { clockOf } from '@/utils/clockOf';
import { formatCurrency } from '@/utils/formatCurrency';

interface Props {
  title?: string;
  /** Local, "YYYY-MM-DD HH:mm:ss". */
  time: string;
  /** What was gained, or below zero what was spent. */
  amount: unknown;
  /** Without it the amount is in đồng, and always spent. */
  unit?: 'coin' | 'zorbit';
}

const units = {
  coin: { icon: 'icCoin', gain: 'coinTitle' },
  zorbit: { icon: 'icZorbit', gain: 'zorbitTitle' },
} as const;

/** One movement of money, coins or Zorbit. */
export default function AmountRow({ title, time, amount, unit }: Props) {
  const { colors, icons } = useAppTheme();
  const look = unit && units[unit];
  const gained = look && Number(amount) > 0;
  return (
    <View style={[plate(colors), styles.row, look && styles.taller]}>
      {!look && (
        <View style={styles.ground}>
          <Image source={icons.icDovePackageUsage} resizeMode="contain" style={styles.kind} />
        </View>
      )}
      <View style={styles.texts}>
        <AppText even numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        <AppText kind="secondary">{clockOf(time)}</AppText>
      </View>
      <AppText kind="titleS16" style={gained && [styles.gain, { color: wordsOf(colors[look.gain]) }]}>
        {`${gained ? '+' : '-'}${formatCurrency(amount, Boolean(unit))}`}
      </AppText>
      {look && <Image source={icons[look.icon]} style={styles.icon} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 68, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 18 },
  taller: { height: 70 },
  ground: {
    width: 38,
    height: 38,
    marginLeft: -4,
    marginRight: 10,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: FIXED_GROUND,
  },
  kind: { width: 24, height: 24 },
  texts: { flex: 1, gap: 4, marginRight: 8 },
  title: { lineHeight: 18 },
  gain: { fontSize: 18, fontFamily: Font.bold },
  icon: { width: 24, height: 24, marginLeft: 6 },
});
