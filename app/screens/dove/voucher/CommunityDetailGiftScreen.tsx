import { Image, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { settings } from '@/constants/settings';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import DayPage from '@/shared/components/layout/DayPage';
import AppText from '@/shared/components/text/AppText';
import { longDate, readDeadline, readTime } from '@/shared/vouchers/giftBox';
import GiftCard from '@/shared/vouchers/GiftCard';
import GiftTabs from '@/shared/vouchers/GiftTabs';
import { useConfig } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import DeliverySteps from './parts/DeliverySteps';
import GiftRules from './parts/GiftRules';
import { kindOf, SET, stateLabel, THING } from './parts/myVoucherRules';
import Proof from './parts/Proof';
import { awaitsProof, awaitsSignature } from './parts/startClaim';
import { useWonGift } from './parts/useWonGift';
import WonGiftPage from './parts/WonGiftPage';

const BLUE = '#0066B9';
const PINK = '#B8157B';
const RED = '#D3212C';
/** The contest hands out all its gifts until this day. */
const LAST_DAY = '22/11/2025';

/** Won when that day was over: for such a gift it means nothing. */
const isLater = ({ createdAt }: GiftBoxTransaction) =>
  Boolean(readTime(createdAt)?.isAfter(readDeadline(LAST_DAY)));

const isChecked = ({ status }: GiftBoxTransaction) => status === 'WAITING_ADMIN' || status === 'APPROVE';

const labelOf = (gift: GiftBoxTransaction) => {
  if (gift.status === 'EXPIRED')
    return kindOf(gift) === THING ? 'Hết hạn xác minh' : 'Hết hạn điền thông tin';
  if (gift.status === 'WAITING_VERIFY' && kindOf(gift) === SET) return 'Chưa điền thông tin';
  if (gift.status === 'ADMIN_REJECT') return 'Từ chối';
  return stateLabel(gift);
};

const Strong = ({ children }: { children: string }) => (
  <AppText selectable kind="titleS14" color="primaryShadow">
    {children}
  </AppText>
);

/** Where a thing is collected. */
function Shops({ gift }: { gift: GiftBoxTransaction }) {
  const { giftHotline } = useConfig();
  return (
    <View style={styles.column}>
      {gift.status === 'WAITING_ADMIN' && (
        <AppText kind="primaryH20">
          Hãy đợi trong vòng 48h từ thời điểm xác minh để Velkor chuyển mã nhận quà tặng về Voucher của bạn
          nhé!
        </AppText>
      )}
      <AppText kind="primaryH20">
        Sau khi nhận mã, bạn có thể ra <Strong>cửa hàng FPT Shop </Strong>bất kì trên toàn quốc để đổi quà.
        Bạn lưu ý mang theo<Strong> CCCD, SIM & Tài khoản Velkor trúng thưởng </Strong>
        {' để chúng mình xác minh nha.'}
      </AppText>
      {gift.status === 'APPROVE' && !isLater(gift) && (
        <AppText kind="titleS14" color={RED}>{`Hạn nhận quà: ${LAST_DAY}`}</AppText>
      )}
      <AppText kind="primaryH20">
        Mọi thắc mắc vui lòng liên hệ hotline CSKH{' '}
        {Boolean(giftHotline) && (
          <>
            - <Strong>{String(giftHotline)}</Strong>{' '}
          </>
        )}
        và Fanpage Velkor để được hỗ trợ.
      </AppText>
    </View>
  );
}

const { velkor, carrier2 } = settings.hotlines;

/** What holds for a set that comes by post. */
const SetTerms = () => (
  <View style={styles.terms}>
    <AppText kind="primaryH20">
      {
        '• Được trao dưới dạng voucher quà hiện vật.\n• Trong vòng 24h từ thời điểm nhận được voucher, khách hàng phải hoàn tất điền thông tin số điện thoại và địa chỉ nhận quà để Velkor tiến hành gửi quà.\n• Tổng đài chăm sóc khách hàng '
      }
      <Strong>{velkor}</Strong>
      {
        ' (Chi phí gọi miễn phí cho Thuê bao Velkor và Corvanet) và fanpage Velkor.\n• Hotline hỗ trợ E-Voucher quà tặng Velkor Special Gift Set  - '
      }
      <Strong>{` ${carrier2}`}</Strong>
    </AppText>
  </View>
);

function Detail({ gift }: { gift: GiftBoxTransaction }) {
  const { colors, icons } = useAppTheme();
  const wonAt = readTime(gift.createdAt);
  const isOpen = awaitsProof(gift) || awaitsSignature(gift);
  return (
    <WonGiftPage
      back
      gift={gift}
      showsCode={isChecked(gift)}
      action={kindOf(gift) === SET ? 'Điền thông tin nhận quà' : 'Xác minh ngay'}
    >
      <View style={styles.state}>
        <AppText kind="titleS14" color={isOpen ? 'primaryShadow' : BLUE} style={styles.fill}>
          {labelOf(gift)}
        </AppText>
        {wonAt && (
          <>
            <Image source={icons.icClock} style={[styles.clock, { tintColor: colors.secondaryText }]} />
            <AppText kind="secondary18">{longDate(wonAt)}</AppText>
          </>
        )}
      </View>
      {gift.status === 'ADMIN_REJECT' && (
        <AppText kind="primaryH20" style={styles.reason}>{`Lý do từ chối: ${gift.reason ?? ''}`}</AppText>
      )}
      {kindOf(gift) !== THING ? (
        <SetTerms />
      ) : isChecked(gift) ? (
        <Shops gift={gift} />
      ) : (
        // Whoever has the gift would read that it goes back, and who was refused that there is something to do.
        gift.status !== 'RECEIVED' &&
        gift.status !== 'ADMIN_REJECT' && (
          <Proof gift={gift} first="Xác minh danh tính chính chủ" deadlineColor={BLUE} numberColor={PINK} />
        )
      )}
    </WonGiftPage>
  );
}

const REACHED: Record<string, number> = {
  SHIPPING_UNIT_DELIVERED: 1,
  DELIVERY_SUCCESSFUL: 2,
  DELIVERY_FAILED: 2,
};

function Delivery({ gift }: { gift: GiftBoxTransaction }) {
  const { status, statusDelivery } = gift;
  const waiting =
    status !== 'APPROVE'
      ? 'Vui lòng đợi Velkor xác nhận phần quà của bạn nhaa!'
      : !statusDelivery && 'Vui lòng đợi Velkor giao quà tới bạn nha 💝';
  const reached = REACHED[statusDelivery ?? ''] ?? 0;
  const end = statusDelivery === 'DELIVERY_FAILED' ? 'Giao hàng không thành công' : 'Giao hàng thành công';
  return (
    <View style={styles.page}>
      {waiting ? (
        <AppText kind="primaryH20">{waiting}</AppText>
      ) : (
        <DeliverySteps
          steps={[
            ['Đã giao đơn vị vận chuyển', reached >= 1],
            [end, reached >= 2],
          ]}
        />
      )}
    </View>
  );
}

/** A gift that the user has won in the school contest: a thing to collect, or a set that comes by post. */
export default function CommunityDetailGiftScreen({ route }: ScreenProps<'CommunityDetailGiftScreen'>) {
  const { gift, notice } = useWonGift(route.params?.transactionId);
  const tabs = (one: GiftBoxTransaction) => [
    { key: '0', title: t('Detail'), render: <Detail gift={one} /> },
    kindOf(one) === SET
      ? { key: '1', title: 'Vận chuyển', render: <Delivery gift={one} /> }
      : { key: '1', title: t('Rules'), render: <GiftRules terms={one.GIFT_BOX_REWARD?.terms} /> },
  ];
  return (
    <DayPage title={t('detail_voucher')} style={styles.sheet}>
      {notice}
      {gift && (
        <>
          <AppText kind="titleS18" center style={styles.name}>
            {gift.GIFT_BOX_REWARD?.name}
          </AppText>
          <GiftCard whole={kindOf(gift) === THING} picture={gift.GIFT_BOX_REWARD?.image} />
          {kindOf(gift) === SET && !isChecked(gift) ? (
            <Detail gift={gift} />
          ) : (
            <GiftTabs sceneSwipeEnabled={false} tabStyle={styles.tab} routes={tabs(gift)} />
          )}
        </>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: 18 },
  fill: { flex: 1 },
  name: { marginHorizontal: 20, marginBottom: 14, lineHeight: 26 },
  tab: { width: (Const.fullScreenWidth - 40) / 2 },
  page: { paddingHorizontal: 20, paddingTop: 18 },
  column: { gap: 14 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 14 },
  clock: { width: 14, height: 14 },
  reason: { marginBottom: 14 },
  terms: { padding: 16, borderRadius: 16, backgroundColor: '#F1FAFF' },
});
