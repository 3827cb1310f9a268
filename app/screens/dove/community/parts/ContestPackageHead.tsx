import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { Package } from '@/services/api/PackageApi';
import AppText from '@/shared/components/text/AppText';
import { inkOf } from '@/shared/packages/packageLines';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { formatCurrency } from '@/utils/formatCurrency';
import { priceText } from '@/utils/priceText';
import { INNER } from './measures';

/** White words need some depth under them, whatever colour the package has. */
const DEPTH = ['rgba(16,24,107,0.32)', 'rgba(16,24,107,0.1)'] as const;
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

/** Between the picture and what it earns. */
const ROOM = INNER - 2 * 16 - 2 * 12 - 80 - 100;
/** A code is one word: a long one is written smaller, since it can't go on in a second line. */
const sizeOf = (code = '') => Math.min(24, Math.floor(ROOM / (0.64 * Math.max(1, code.length))));

const Half = ({ icon, text }: { icon: ImageSourcePropType; text?: string }) => (
  <View style={styles.half}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <AppText kind="titleS14" style={styles.fact}>
      {text}
    </AppText>
  </View>
);

/** The head of a package that counts for a mission: its name, the Zorbit that it earns, its price and how long it lasts. */
export default function ContestPackageHead({ pack }: { pack: Package | undefined }) {
  const { colors, icons } = useAppTheme();
  const ink = `${inkOf(pack ?? {}, colors.primary)}CC`;
  return (
    <View style={[styles.card, { borderColor: ink, backgroundColor: ink }]}>
      <LinearGradient colors={DEPTH} start={LEFT} end={RIGHT} style={StyleSheet.absoluteFill} />
      <View style={styles.band}>
        <CachedImage
          source={{ uri: pack?.backgroundWeb ?? '' }}
          contentFit="contain"
          style={styles.picture}
        />
        <AppText kind="titleS24" color="#FFFFFF" style={[styles.name, { fontSize: sizeOf(pack?.code) }]}>
          {pack?.code}
        </AppText>
        {Number(pack?.point) > 0 && (
          <View style={styles.pill}>
            <AppText kind="titleS14">{`+${formatCurrency(pack?.point, true)}`}</AppText>
            <Image source={icons.icViz2025IcZorbit} style={styles.zorbit} />
          </View>
        )}
      </View>
      <View style={styles.facts}>
        <Half icon={icons.bts_2025_ic_money} text={pack ? priceText(pack.price) : UNKNOWN} />
        <View style={[styles.rule, { backgroundColor: ink }]} />
        <Half icon={icons.bts_2025_ic_time} text={pack?.efficiency_text ?? undefined} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, borderWidth: 1, overflow: 'hidden' },
  band: { zIndex: 1, height: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  // It stands in its band and reaches into the next one, whose facts leave it that room.
  picture: { width: 80, height: 72, transform: [{ translateY: 20 }, { scale: 1.3 }] },
  name: { flex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 10,
    paddingRight: 6,
    paddingVertical: 4,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
  },
  zorbit: { width: 22, height: 22 },
  facts: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingLeft: 92,
    paddingRight: 4,
    backgroundColor: 'rgba(255,255,255,0.92)',
  },
  half: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  icon: { width: 26, height: 26 },
  fact: { flexShrink: 1 },
  rule: { width: 1, height: 28 },
});
