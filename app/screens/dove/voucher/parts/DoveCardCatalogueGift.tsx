import { memo } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { wholeAmount } from '@/utils/wholeAmount';
import { wholeWords } from '@/utils/wholeWords';

interface Props {
  /** The price in Zorbit. */
  point?: number;
  title?: string;
  thumbnail?: string;
  /** How long it can be used. */
  expire?: string;
  width: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A gift of the catalogue: its picture with the price, its name and how long it holds. */
function DoveCardCatalogueGift({ point, title, thumbnail, expire, width, style, onPress }: Props) {
  const { colors, icons, images } = useAppTheme();
  const scale = width / 335;
  const price = formatCurrency(wholeAmount(point), true);
  return (
    <PlateButton
      accessibilityLabel={[title, `${price} Zorbit`, expire].filter(Boolean).join(', ')}
      style={[plate(colors), styles.card, { width, minHeight: 80 * scale }, style]}
      onPress={onPress}
    >
      <View style={[styles.pane, { width: 120 * scale, backgroundColor: colors.backgroundPrimary }]}>
        <CachedImage
          source={thumbnail || images.imgDefaultAvatar}
          contentFit={thumbnail ? 'cover' : 'contain'}
          style={styles.picture}
        />
        <View style={[styles.tag, { backgroundColor: colors.background }]}>
          <AppText kind="titleS14" color="primaryShadow" style={styles.price}>
            {price}
          </AppText>
          <Image source={icons.icZorbit} resizeMode="contain" style={styles.icon} />
        </View>
      </View>
      <View style={styles.texts}>
        <AppText even kind="titleS14" style={styles.title}>
          {title && wholeWords(title)}
        </AppText>
        {expire ? (
          <View style={styles.until}>
            <Image
              source={icons.icClock}
              resizeMode="contain"
              style={[styles.clock, { tintColor: colors.secondaryText }]}
            />
            <AppText kind="secondary18" style={styles.shrinks}>
              {expire}
            </AppText>
          </View>
        ) : null}
      </View>
    </PlateButton>
  );
}

export default memo(DoveCardCatalogueGift);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', borderRadius: 16 },
  pane: { overflow: 'hidden', borderTopLeftRadius: 14, borderBottomLeftRadius: 14 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  tag: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 8,
    paddingRight: 8,
    paddingVertical: 3,
    borderTopRightRadius: 10,
  },
  price: { fontSize: 12 },
  icon: { width: 16, height: 16 },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6, paddingVertical: 10, paddingHorizontal: 12 },
  title: { lineHeight: 19 },
  until: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 14, height: 14 },
  shrinks: { flexShrink: 1 },
});
