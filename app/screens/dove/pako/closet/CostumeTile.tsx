import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import type { ClosetItem } from '@/store/dove/DoveSlice';
import { usePremiumItemWatermark } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { isAbove, levelLabel, pictureOf, saleOf } from './costumes';
import Tile from './Tile';

interface Props {
  item: ClosetItem;
  focused: boolean;
  /** Undefined until the mascot's record is here: no price for what may be the user's already. */
  owned?: boolean;
  level?: string;
  onPress: () => void;
}

/** A costume with its price, or what stands between the mascot and it. */
export default function CostumeTile({ item, focused, owned, level, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  const watermark = usePremiumItemWatermark();
  const isPremium = item.gradeItem === 'PREMIUM';
  const isLocked = isAbove(item, level);
  const sale = owned === false ? saleOf(item) : 0;
  const words = [
    item.name,
    owned ? 'đã có' : owned === false && `${item.priceByCoin || 0} xu`,
    isLocked && levelLabel(item.requireLevelCode),
  ];
  const price = focused
    ? colors.closetPriceSelectedBg
    : isPremium
      ? colors.closetImagePricePremiumBg
      : colors.closetImagePriceNormalBg;
  const corner = focused ? colors.closetSelectedBg[0] : colors.closetImagePricePremiumBg[0];

  return (
    <View>
      <Tile
        label={words.filter(Boolean).join(', ')}
        picture={pictureOf(item)}
        selected={focused}
        frame={colors.closetSelectedBg[0]}
        ground={colors.closetItemBg}
        lock={
          isLocked
            ? {
                icon: isPremium ? icons.icDovePremiumItemLock : icons.icDoveNormalItemLock,
                words: levelLabel(item.requireLevelCode),
              }
            : null
        }
        isOpen={owned === undefined && Boolean(item.requireLevelCode)}
        behind={isPremium && <CachedImage source={watermark} contentFit="cover" style={styles.watermark} />}
        onPress={onPress}
      >
        {isPremium && (
          <View style={[styles.corner, { backgroundColor: corner }]}>
            <Image source={icons.icDoveItemPremiumTag} resizeMode="contain" style={styles.crown} />
          </View>
        )}
        {owned === false && (
          <LinearGradient colors={[price[0], price[1]]} style={styles.price}>
            <Image source={icons.icCoin} style={styles.coin} />
            <AppText color="#FFFFFF" kind="titleS14" numberOfLines={1} style={styles.amount}>
              {formatCurrencyK(item.priceByCoin)}
            </AppText>
          </LinearGradient>
        )}
      </Tile>
      {sale > 0 && (
        <View style={[styles.sale, isLocked && styles.faint]}>
          <Image source={icons.icItemSale} style={styles.seal} />
          <AppText color="#FFFFFF" kind="titleS14" style={styles.percent}>{`-${sale}%`}</AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  watermark: { position: 'absolute', inset: 0, opacity: 0.4 },
  corner: {
    position: 'absolute',
    top: -17,
    left: -17,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'flex-end',
    transform: [{ rotate: '-45deg' }],
  },
  crown: { width: 10, height: 10, marginBottom: 2 },
  price: {
    position: 'absolute',
    left: 3,
    right: 3,
    bottom: 3,
    height: 17,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    borderRadius: 4,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  coin: { width: 12, height: 12 },
  amount: { fontSize: 11, lineHeight: 15 },
  sale: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  seal: { position: 'absolute', width: 26, height: 26 },
  faint: { opacity: 0.4 },
  percent: { fontSize: 8.5, lineHeight: 12, letterSpacing: -0.5 },
});
