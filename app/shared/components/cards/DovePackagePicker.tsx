import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { isUrl } from '@/utils/isUrl';
import { isValidNumber } from '@/utils/isValidNumber';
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
  const look = useMemo(() => readPackageAssets(offer.assets), [offer]);
  const promotionIcons = useMemo(
    () => (offer.promotionIcons ? offer.promotionIcons.split(',') : []),
    [offer],
  );
  const { point, promotionText, promotionContent, promotionAddtional: rows } = offer;
  const inert = disabled || typeof onPress !== 'function';

  const dark = { color: look.textColor ?? BLACK };
  const light = { color: look.textColor ?? WHITE };
  const text = Styles.Text.primary(themeName);
  const title = Styles.Text.title(themeName);
  const [first, second] = colors.primaryBtnGradient;
  const gradient = look.colors && look.colors.length > 1 ? look.colors : [first, second];
  const locations = look.locations?.length === gradient.length ? look.locations : undefined;

  return (
    <TouchableOpacity
      accessibilityRole={inert ? undefined : 'button'}
      accessibilityLabel={inert ? undefined : [offer.title, offer.code].filter(Boolean).join(' ')}
      activeOpacity={0.7}
      disabled={inert}
      style={[
        styles.card,
        Styles.Layout.shadow,
        { backgroundColor: offer.backgroundColor ?? undefined },
        style,
      ]}
      onPress={() => requestAnimationFrame(() => onPress?.())}
    >
      <LinearGradient
        colors={gradient as [string, string]}
        locations={locations as [number, number] | undefined}
        start={look.start ?? { x: 0, y: 0 }}
        end={look.end ?? { x: 1, y: 0 }}
        style={styles.face}
      >
        {look.art ? (
          <View style={styles.artPlace}>
            <Image source={{ uri: look.art }} resizeMode="stretch" style={styles.art} />
          </View>
        ) : null}
        <View style={styles.content}>
          <View style={styles.head}>
            <View style={styles.names}>
              <Text style={[title, dark]}>{offer.title}</Text>
              <Text style={[text, dark]}>{offer.code}</Text>
            </View>
            {offer.backgroundWeb ? (
              <CachedImage
                source={{ uri: offer.backgroundWeb }}
                contentFit="contain"
                style={styles.picture}
              />
            ) : null}
          </View>
          {isValidNumber(point) && Number(point) > 0 && (
            <View style={[styles.reward, { backgroundColor: colors.background }]}>
              <Text style={[title, { color: colors.primary }]}>{`+ ${point}`}</Text>
              <Image source={icons.icZorbit} resizeMode="contain" style={styles.zorbit} />
            </View>
          )}
          {(promotionText || promotionIcons.length > 0) && (
            <View style={styles.strip}>
              <View style={styles.group}>
                <Text style={[text, styles.small, light]}>{promotionText}</Text>
                {promotionIcons.map((uri, i) => (
                  <Image
                    key={i}
                    source={uri ? { uri } : undefined}
                    resizeMode="contain"
                    style={[styles.sign, { tintColor: light.color }]}
                  />
                ))}
              </View>
              <Text style={[title, styles.small, light, Boolean(offer.qozStarConfig) && styles.unseen]}>
                {promotionContent}
              </Text>
            </View>
          )}
          {Array.isArray(rows) && rows.length > 0 && (
            <View style={styles.rows}>
              {rows.map((row, i) => (
                <View key={i} style={styles.row}>
                  <Text
                    style={[Styles.Text.primaryS12(themeName), styles.key, dark]}
                  >{`${row?.key ?? ''} `}</Text>
                  {isUrl(row?.value) ? (
                    <Image
                      source={{ uri: String(row?.value) }}
                      resizeMode="contain"
                      style={[styles.value, { tintColor: dark.color }]}
                    />
                  ) : (
                    <Text numberOfLines={1} style={[Styles.Text.primaryS12(themeName), styles.shrinks, dark]}>
                      {row?.value}
                    </Text>
                  )}
                </View>
              ))}
            </View>
          )}
          <View style={styles.price}>
            <Text style={[title, dark]}>{formatCurrencyK(offer.price, false, true)}</Text>
            <Text style={[text, styles.small, dark]}>|</Text>
            <Text style={[text, styles.small, styles.shrinks, dark]}>{offer.efficiency_text}</Text>
          </View>
          <View style={[styles.buy, { backgroundColor: look.btnBg ?? 'rgba(38, 54, 110, 0.2)' }]}>
            <Text style={[title, light]}>Mua ngay</Text>
          </View>
        </View>
      </LinearGradient>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  face: { width: '100%', height: '100%', borderRadius: 12, overflow: 'hidden' },
  artPlace: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  art: { width: 320, height: 200 },
  content: { width: '100%', flexGrow: 1, paddingVertical: 12, paddingHorizontal: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  names: { flex: 1 },
  picture: { width: 56, height: 56, marginLeft: 12 },
  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    padding: 4,
    borderRadius: 100,
  },
  zorbit: { width: 20, height: 20 },
  strip: {
    height: 28,
    marginTop: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  group: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: { fontSize: 12 },
  sign: { width: 16, height: 16 },
  unseen: { opacity: 0 },
  rows: { marginTop: 16 },
  row: { height: 22, flexDirection: 'row', alignItems: 'center' },
  value: { width: 14, height: 14, marginLeft: 4 },
  key: { flexShrink: 0 },
  shrinks: { flexShrink: 1 },
  price: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 6 },
  buy: { marginTop: 'auto', paddingVertical: 8, borderRadius: 100, alignItems: 'center' },
});
