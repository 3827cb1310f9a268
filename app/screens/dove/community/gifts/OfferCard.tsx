import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { writtenDay } from '@/shared/vouchers/giftBox';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { parseBoolean } from '@/utils/parseBoolean';
import type { Offer } from './offers';

export const GAP = 12;
const WIDTH = (Const.fullWindowWidth - 40 - GAP) / 2;

interface Props {
  offer: Offer;
  chosen: boolean;
  /** One of these gifts has been collected: no other can be. */
  isOver: boolean;
  /** Absent for what can't be collected. */
  onPress?: () => void;
}

/** One gift of a week: how many are left, and how long it can be used. */
export default function OfferCard({ offer, chosen, isOver, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  const { name, picture, left, isClosed, voucherExpirationDate } = offer;
  const until = writtenDay(voucherExpirationDate);
  const note = isClosed ? 'Hết hạn nhận' : `Còn ${left}`;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={[name, note, until && `HSD: ${until}`].filter(Boolean).join(', ')}
      aria-checked={chosen}
      aria-disabled={!onPress}
      disabled={!onPress}
      activeOpacity={0.8}
      style={[plate(colors, { chosen }), styles.card]}
      onPress={onPress}
    >
      <View style={[styles.picture, { backgroundColor: colors.doveSecondaryButtonBg }]}>
        <CachedImage source={picture} contentFit="cover" style={styles.fill} />
        <View style={[styles.note, isClosed && styles.closed]}>
          <AppText kind="titleS14" color="#FFFFFF" style={styles.small}>
            {note}
          </AppText>
        </View>
      </View>
      <View style={styles.words}>
        <View style={styles.grows}>
          <View style={styles.name}>
            <AppText kind="titleS14" numberOfLines={2} style={styles.line}>
              {name}
            </AppText>
          </View>
          <AppText kind="primaryS12" color="secondaryText">
            {until ? `HSD: ${until}` : ''}
          </AppText>
        </View>
        {chosen && (
          <View style={[styles.badge, { backgroundColor: colors.primary }]}>
            <Image source={icons.icTick} resizeMode="contain" style={styles.tick} />
          </View>
        )}
      </View>
      {(isOver || !parseBoolean(left)) && <View style={styles.veil} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { width: WIDTH, flexGrow: 1, borderRadius: 14 },
  picture: {
    height: WIDTH * 0.75,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
  fill: { width: '100%', height: '100%' },
  note: {
    position: 'absolute',
    top: 6,
    right: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: 'rgba(22,18,93,0.75)',
  },
  closed: { backgroundColor: 'rgba(166,0,76,0.85)' },
  small: { fontSize: 12, lineHeight: 18 },
  words: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 10 },
  grows: { flex: 1, gap: 4 },
  // Of its own, a least height would cost the words their room for Ẩ.
  name: { minHeight: 40 },
  line: { lineHeight: 20 },
  badge: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  tick: { width: 12, height: 12, tintColor: '#FFFFFF' },
  veil: { position: 'absolute', inset: 0, borderRadius: 12, backgroundColor: 'rgba(255,255,255,0.3)' },
});
