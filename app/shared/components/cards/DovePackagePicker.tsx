import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { signRoom } from '@/platform/signRoom';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { priceText } from '@/utils/priceText';
import PackageFace from './PackageFace';
import { hasStrip, linesOf } from './packageHeights';
import { pointsOf, PromotionLines, PromotionStrip } from './packageParts';
import { readPackageAssets } from './readPackageAssets';

interface Props {
  package: PackageRecord;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

const BLACK = '#000000';
const WHITE = '#ffffff';

/** A package to buy, in its own colours. */
export default function DovePackagePicker({ package: offer, onPress, disabled = false, style }: Props) {
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const look = readPackageAssets(offer.assets);

  const dark = { color: look.textColor ?? BLACK };
  const light = { color: look.textColor ?? WHITE };
  const text = Styles.Text.primary(themeName);
  const title = Styles.Text.title(themeName);

  return (
    <PackageFace
      package={offer}
      disabled={disabled}
      style={[styles.card, style]}
      faceStyle={styles.face}
      onPress={onPress && (() => requestAnimationFrame(onPress))}
    >
      <View style={styles.content}>
        <View style={styles.head}>
          <View style={styles.names}>
            <Text numberOfLines={3} style={signRoom([title, dark])}>
              {offer.title}
            </Text>
            <Text style={[text, dark]}>{offer.code}</Text>
          </View>
          <CachedImage source={offer.backgroundWeb} contentFit="contain" style={styles.picture} />
        </View>
        {pointsOf(offer) > 0 && (
          <View style={[styles.reward, { backgroundColor: colors.background }]}>
            <Text style={[title, { color: colors.primary }]}>{`+ ${offer.point}`}</Text>
            <Image aria-label="Zorbit" source={icons.icZorbit} resizeMode="contain" style={styles.zorbit} />
          </View>
        )}
        {hasStrip(offer) && (
          <View style={styles.promotion}>
            <PromotionStrip offer={offer} style={light} tint={light.color} content={light} />
          </View>
        )}
        {linesOf(offer) > 0 && (
          <View style={styles.promotion}>
            <PromotionLines offer={offer} height={22} style={dark} value={dark} />
          </View>
        )}
        <View style={styles.price}>
          <Text style={[title, dark]}>{priceText(offer.price, true)}</Text>
          <Text style={[text, styles.small, dark]}>|</Text>
          <Text style={[text, styles.small, styles.shrinks, dark]}>{offer.efficiency_text}</Text>
        </View>
        <View style={[styles.buy, { backgroundColor: look.btnBg ?? 'rgba(38, 54, 110, 0.2)' }]}>
          <Text style={[title, light]}>Mua ngay</Text>
        </View>
      </View>
    </PackageFace>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  face: { width: '100%', height: '100%' },
  content: { width: '100%', flexGrow: 1, paddingVertical: 12, paddingHorizontal: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  names: { flex: 1 },
  picture: { width: 56, height: 56, marginLeft: 12 },
  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    marginTop: 8,
    padding: 3,
    paddingLeft: 9,
    borderRadius: 100,
    // Many packages are white themselves.
    borderWidth: 1,
    borderColor: '#F9C6E6',
  },
  zorbit: { width: 20, height: 20 },
  promotion: { marginTop: 16 },
  small: { fontSize: 12 },
  price: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  buy: { marginTop: 'auto', paddingVertical: 8, borderRadius: 100, alignItems: 'center' },
});
