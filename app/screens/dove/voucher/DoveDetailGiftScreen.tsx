import dayjs from 'dayjs';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import DayPage from '@/shared/components/layout/DayPage';
import AppText from '@/shared/components/text/AppText';
import ByPost from '@/shared/vouchers/ByPost';
import { giftDeadline, isLapsed, longDate } from '@/shared/vouchers/giftBox';
import GiftCard from '@/shared/vouchers/GiftCard';
import GiftTabs from '@/shared/vouchers/GiftTabs';
import { useConfig } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { serverNow } from '@/utils/serverTime';
import { withNumber } from '@/utils/withNumber';
import DeliverySteps from './parts/DeliverySteps';
import GiftRules from './parts/GiftRules';
import Proof, { dayAndTime } from './parts/Proof';
import { awaitsProof } from './parts/startClaim';
import { useWonGift } from './parts/useWonGift';
import WonGiftPage, { isWaiting } from './parts/WonGiftPage';

/** On the dark strip these can be read. */
const LOOKS: Record<string, [label: string, color: `#${string}`]> = {
  WAITING_VERIFY: ['Chờ xác minh', '#35D6CB'],
  WAITING_ADMIN: ['Chờ VELKOR xác nhận', '#35D6CB'],
  VERIFY_FAILED: ['Xác minh thất bại', '#FF8A80'],
  ADMIN_REJECT: ['Từ chối', '#FF8A80'],
  NOT_REQUIRE_VERIFY: ['Không yêu cầu xác minh', '#C9DCF2'],
  RECEIVED: ['Đã nhận', '#5FE08A'],
  WAITING_OTP: ['Chờ xác nhận OTP', '#35D6CB'],
  WAITING_USER_SIGN: ['Chờ ký', '#35D6CB'],
  APPROVE: ['Đã xác nhận', '#7CC4FF'],
  EXPIRED: ['Hết hạn', '#FF8A80'],
};
const UNKNOWN: (typeof LOOKS)[string] = ['Không xác định', '#FF9ADB'];
const LATE: (typeof LOOKS)[string] = ['Hết hạn xác minh', '#FF8A80'];
const RED = '#D3212C';

const SOON = 48;
const isByPost = (gift: GiftBoxTransaction) => gift.GIFT_BOX_REWARD?.source === 'URBOX';

function StateStrip({ gift }: { gift: GiftBoxTransaction }) {
  const { colors, icons } = useAppTheme();
  const deadline = giftDeadline(gift);
  const isLate = isLapsed(deadline);
  const isUnproved = awaitsProof(gift) || gift.status === 'WAITING_OTP';
  const [label, color] = isLate && isUnproved ? LATE : (LOOKS[gift.status] ?? UNKNOWN);
  const isSoon = deadline && deadline.diff(dayjs(serverNow()), 'hour') < SOON;
  const urgent = isLate ? '#FF8A80' : isSoon ? '#FFB14A' : '#FFFFFF';
  return (
    <View style={[styles.strip, { backgroundColor: colors.tabIconActiveBg }]}>
      <AppText kind="titleS14" color={color} style={styles.fill}>
        {label}
      </AppText>
      {deadline && (
        <View style={styles.time}>
          <AppText kind="secondary18" color={urgent}>
            {longDate(deadline)}
          </AppText>
          <Image source={icons.icClock} style={[styles.clock, { tintColor: urgent }]} />
        </View>
      )}
    </View>
  );
}

/** How the gift comes to its winner. */
function Collecting({ gift }: { gift: GiftBoxTransaction }) {
  const { giftHotline } = useConfig();
  const deadline = giftDeadline(gift);
  if (isByPost(gift))
    return (
      <>
        <ByPost kind="primaryH20" />
        <AppText kind="primaryH20" center>
          Mọi thắc mắc vui lòng liên hệ hotline CSKH và Fanpage Velkor để được hỗ trợ.
        </AppText>
      </>
    );
  return (
    <>
      <AppText kind="primaryH20" center>
        Sau khi nhận mã, bạn có thể ra cửa hàng FPT Shop bất kì trên toàn quốc để đổi quà. Bạn nhớ lưu ý mang
        theo CCCD, SIM & Tài khoản Velkor trúng thưởng để xác minh nha.
      </AppText>
      {gift.status === 'APPROVE' && deadline && (
        <AppText kind="titleS14" center color={RED}>{`Hạn nhận quà: ${dayAndTime(deadline)}`}</AppText>
      )}
      <AppText kind="primaryH20" center>
        {`Mọi thắc mắc vui lòng liên hệ ${withNumber('hotline CSKH', giftHotline)} và Fanpage Velkor để được hỗ trợ.`}
      </AppText>
    </>
  );
}

function Detail({ gift }: { gift: GiftBoxTransaction }) {
  const { status } = gift;
  return (
    <WonGiftPage gift={gift} showsCode={status === 'APPROVE'} action="Xác minh ngay">
      <View style={styles.column}>
        <AppText kind="titleS20" style={styles.name}>
          {gift.GIFT_BOX_REWARD?.name}
        </AppText>
        <StateStrip gift={gift} />
        {status === 'ADMIN_REJECT' && (
          <AppText kind="primaryH20">{`Lý do từ chối: ${gift.reason ?? ''}`}</AppText>
        )}
        {isWaiting(gift) && (
          <View>
            <Proof gift={gift} first="Xác minh danh tính" deadlineColor={RED} numberColor={RED} />
          </View>
        )}
        {(status === 'WAITING_ADMIN' || status === 'APPROVE') && <Collecting gift={gift} />}
      </View>
    </WonGiftPage>
  );
}

const PARCEL: Record<number, [step: number, title?: string]> = {
  7: [1],
  8: [2],
  9: [2, 'Vận chuyển trả hàng'],
  11: [2, 'Huỷ đơn hàng'],
};

function Delivery({ gift }: { gift: GiftBoxTransaction }) {
  if (gift.status !== 'APPROVE')
    return (
      <View style={styles.page}>
        <AppText kind="primaryH20">Vui lòng đợi Velkor xác nhận phần quà của bạn nhaa</AppText>
      </View>
    );
  const [current, last = 'Giao hàng thành công'] = PARCEL[Number(gift.gifts?.[0]?.deliveryCode)] ?? [0];
  const titles = ['Đơn hàng đang được chuẩn bị', 'Đơn hàng đang giao đến bạn', last];
  return (
    <View style={styles.page}>
      <DeliverySteps steps={titles.map((title, i) => [title, i === current])} />
    </View>
  );
}

/** A gift that the user has won: what is left to do for it, its code, its parcel and its rules. */
export default function DoveDetailGiftScreen({ route }: ScreenProps<'DoveDetailGiftScreen'>) {
  const { gift, notice } = useWonGift(route.params?.transactionId);
  return (
    <DayPage title={t('Detail gift')} style={styles.sheet}>
      {notice}
      {gift && (
        <>
          <GiftCard whole picture={gift.GIFT_BOX_REWARD?.image} />
          <GiftTabs
            sceneSwipeEnabled={false}
            routes={[
              { key: '0', title: t('Detail'), render: <Detail gift={gift} /> },
              ...(isByPost(gift)
                ? [{ key: '1', title: 'Trạng thái giao hàng', render: <Delivery gift={gift} /> }]
                : []),
              { key: '2', title: t('Rules'), render: <GiftRules terms={gift.GIFT_BOX_REWARD?.terms} /> },
            ]}
          />
        </>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: 20 },
  fill: { flex: 1 },
  page: { paddingHorizontal: 20, paddingTop: 18 },
  column: { gap: 14 },
  name: { lineHeight: 28 },
  strip: { minHeight: 44, borderRadius: 14, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  clock: { width: 16, height: 16 },
});
