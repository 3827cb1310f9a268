import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import AppText from '@/shared/components/text/AppText';
import { longDate, readTime } from '@/shared/vouchers/giftBox';
import WholePicture from '@/shared/vouchers/WholePicture';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { Colors } from '@/theme/Colors';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { giftLabel, kindOf, SET } from './myVoucherRules';
import { startClaim } from './startClaim';

const open = ({ id }: GiftBoxTransaction) =>
  id !== undefined && NavigatorUtil.navigate('CommunityDetailGiftScreen', { transactionId: id });

const wonAt = (gift: GiftBoxTransaction) => {
  const time = readTime(gift.createdAt);
  return time ? longDate(time) : null;
};

/** What stands in the place of the next step, once it is too late for that. */
const lateWords = (gift: GiftBoxTransaction) =>
  gift.status === 'EXPIRED' && (kindOf(gift) === SET ? 'Hết hạn điền thông tin' : 'Hết hạn xác minh');

/** The winner's next step, until the server calls it too late. */
function Action({ gift, height }: { gift: GiftBoxTransaction; height: number }) {
  const isSet = kindOf(gift) === SET;
  const late = lateWords(gift);
  if (late)
    return (
      <View aria-disabled style={[styles.late, { height, borderRadius: height / 2 }]}>
        <AppText color="primaryDarkBg">{late}</AppText>
      </View>
    );
  if (gift.status !== 'WAITING_VERIFY') return null;
  return (
    <DoveNegativeButton
      height={height}
      delta={2}
      title={isSet ? 'Điền thông tin nhận quà' : 'Xác minh ngay'}
      onPress={() => startClaim(gift)}
    />
  );
}

/** All that its card tells but the button's words: that is read by itself. */
const wordsOf = (gift: GiftBoxTransaction) => {
  const { name, description } = gift.GIFT_BOX_REWARD;
  const time = wonAt(gift);
  return [
    name,
    lateWords(gift) || giftLabel(gift),
    kindOf(gift) !== SET && description,
    time && `Ngày nhận: ${time}`,
  ]
    .filter(Boolean)
    .join(', ');
};

/** Broken by the box, the words would be as wide as that. */
const inLines = (label: string) => label.replace(' còn ', ' còn\n');

/** A thing that the user has won, to be collected once that is proved. */
export function ThingCard({ gift }: { gift: GiftBoxTransaction }) {
  const { colors, icons } = useAppTheme();
  const { name, description, image } = gift.GIFT_BOX_REWARD;
  const [aspectRatio, setAspectRatio] = useState<number>();
  const time = wonAt(gift);
  return (
    <PlateButton
      accessibilityLabel={wordsOf(gift)}
      style={[plate(colors), styles.thing]}
      onPress={() => open(gift)}
    >
      <View style={[styles.pane, { backgroundColor: colors.backgroundPrimary }]}>
        {image && Boolean(aspectRatio) && (
          <CachedImage source={{ uri: image }} style={[styles.ground, { aspectRatio }]} />
        )}
        <CachedImage
          source={image || icons.icListEmpty}
          contentFit="contain"
          // Its state stands at the foot of the box, not on the thing.
          contentPosition="top"
          style={styles.fill}
          onLoad={({ width, height }) => setAspectRatio(width / height)}
        />
        <View style={styles.foot}>
          <AppText center color="primaryShadow" style={[styles.state, styles.narrow]}>
            {inLines(giftLabel(gift))}
          </AppText>
        </View>
      </View>
      <View style={styles.texts}>
        <AppText kind="titleS14" numberOfLines={1}>
          {name}
        </AppText>
        <AppText kind="secondary18" numberOfLines={1}>
          {description}
        </AppText>
        {time && (
          <View style={styles.time}>
            <Image source={icons.icClock} style={[styles.clock, { tintColor: colors.secondaryText }]} />
            <AppText kind="secondary18">{time}</AppText>
          </View>
        )}
        <View style={styles.action}>
          <Action gift={gift} height={34} />
        </View>
      </View>
    </PlateButton>
  );
}

const SET_SHAPE = 1005 / 564;

/** Several things in one parcel: its winner says where it goes. */
export function SetCard({ gift }: { gift: GiftBoxTransaction }) {
  const { colors, images } = useAppTheme();
  const { name, image } = gift.GIFT_BOX_REWARD;
  const time = wonAt(gift);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={wordsOf(gift)}
      activeOpacity={0.8}
      style={styles.set}
      onPress={() => open(gift)}
    >
      <View style={[styles.wide, { backgroundColor: colors.backgroundPrimary }]}>
        <WholePicture source={image || images.img_viz2025_voucher_default_vkgiftset} shape={SET_SHAPE} />
        <View style={styles.corner}>
          <AppText center kind="titleS14" color="primaryShadow" style={styles.state}>
            {giftLabel(gift)}
          </AppText>
        </View>
      </View>
      <AppText kind="titleS16" center>
        {name}
      </AppText>
      {time && <AppText kind="secondaryS14" center>{`Ngày nhận: ${time}`}</AppText>}
      <View style={styles.next}>
        <Action gift={gift} height={44} />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  // The picture ends above the foot of its box: its lower edge is mirrored down to there, from a little below the
  // picture, so that no light shows between them.
  ground: {
    position: 'absolute',
    top: -4,
    width: '100%',
    transformOrigin: 'bottom',
    transform: [{ scaleY: -8 }],
  },
  state: {
    fontSize: 12,
    lineHeight: 16,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  narrow: { paddingHorizontal: 6, fontSize: 11.5 },
  foot: { position: 'absolute', left: 2, right: 2, bottom: 8, alignItems: 'center' },
  late: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.lightgrey },
  thing: { flexDirection: 'row', minHeight: 138, borderRadius: 16 },
  pane: {
    width: '39%',
    minWidth: 134,
    overflow: 'hidden',
    borderTopLeftRadius: 14,
    borderBottomLeftRadius: 14,
  },
  texts: { flex: 1, gap: 2, paddingVertical: 12, paddingHorizontal: 12 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 14, height: 14 },
  action: { flex: 1, justifyContent: 'flex-end', paddingTop: 6 },
  set: { gap: 8 },
  next: { paddingTop: 8 },
  wide: { aspectRatio: SET_SHAPE, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', top: 10, right: 10 },
});
