import dayjs from 'dayjs';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import AppText from '@/shared/components/text/AppText';
import { giftDeadline, isPast, longDate } from '@/shared/vouchers/giftBox';
import Stamp, { type StampKind } from '@/shared/vouchers/Stamp';
import { useConfig } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { serverNow } from '@/utils/serverTime';

type Colour = 'secondary1' | 'secondary2' | 'coralRed' | 'success' | 'placeholder';

const STATES: Record<string, [label: string, colour: Colour]> = {
  WAITING_VERIFY: ['Chờ xác minh', 'secondary1'],
  WAITING_ADMIN: ['Chờ VELKOR xác nhận', 'secondary1'],
  VERIFY_FAILED: ['Xác minh thất bại', 'coralRed'],
  ADMIN_REJECT: ['Bị từ chối', 'coralRed'],
  NOT_REQUIRE_VERIFY: ['Không yêu cầu xác minh', 'placeholder'],
  RECEIVED: ['Đã nhận', 'success'],
  WAITING_OTP: ['Chờ xác nhận OTP', 'secondary1'],
  WAITING_USER_SIGN: ['Chờ ký', 'secondary1'],
  APPROVE: ['Đã xác nhận', 'secondary2'],
  EXPIRED: ['Hết hạn', 'coralRed'],
};
const UNKNOWN: [string, Colour] = ['Không xác định', 'placeholder'];

/** A thing that the student has won: how far its way to them has come, and until when. */
export default function WonGift({ gift }: { gift: GiftBoxTransaction }) {
  const { colors, icons } = useAppTheme();
  const soon = Number(useConfig().expiringVoucherInDays);
  const { id, status } = gift;
  const { name, image } = gift.GIFT_BOX_REWARD ?? {};
  const [label, colour] = STATES[status] ?? UNKNOWN;
  const deadline = giftDeadline(gift);
  const presses = deadline && !deadline.isAfter(dayjs(serverNow()).add(soon, 'day'));
  const time = colors[presses ? colour : 'placeholder'];
  const stamps: StampKind[] = [];
  if (status === 'RECEIVED') stamps.push('used');
  if (isPast(deadline)) stamps.push('expired');

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[name, label, deadline && longDate(deadline)].filter(Boolean).join(', ')}
      style={styles.card}
      onPress={() => id && NavigatorUtil.navigate('DoveDetailGiftScreen', { transactionId: id })}
    >
      <View style={[styles.picture, { backgroundColor: colors.backgroundPrimary }]}>
        <CachedImage source={image || icons.icListEmpty} contentFit="contain" style={styles.fill} />
        <View style={styles.stamps}>
          {stamps.map((kind) => (
            <View key={kind} style={styles.stamp}>
              <Stamp kind={kind} width={stamps.length > 1 ? 120 : 150} />
            </View>
          ))}
        </View>
        <AppText
          kind="titleS14"
          style={[
            styles.state,
            { color: colors[colour], borderColor: colors[colour], backgroundColor: colors.background },
          ]}
        >
          {label}
        </AppText>
      </View>
      <AppText kind="titleS14" numberOfLines={2}>
        {name}
      </AppText>
      {deadline && (
        <View style={styles.time}>
          <Image source={icons.icClock} style={[styles.clock, { tintColor: time }]} />
          <AppText style={{ color: time }}>{longDate(deadline)}</AppText>
        </View>
      )}
    </TouchableOpacity>
  );
}

const SIZE = 200;

const styles = StyleSheet.create({
  card: { width: SIZE, gap: 6 },
  picture: { width: SIZE, height: SIZE, borderRadius: 16, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  stamps: { position: 'absolute', inset: 0 },
  stamp: { flex: 1 },
  state: {
    position: 'absolute',
    top: 8,
    right: 8,
    fontSize: 12,
    lineHeight: 16,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  clock: { width: 20, height: 20 },
});
