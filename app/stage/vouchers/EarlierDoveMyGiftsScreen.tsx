import { useEffect, useState, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useInView } from '@/hooks/useInView';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rowsOf } from '@/services/http/rowsOf';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import Strip from '@/shared/components/layout/Strip';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { giftDeadline, isPast, longDate } from '@/shared/vouchers/giftBox';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import Stamp from '@/shared/vouchers/Stamp';
import { EXPIRING_IN_DAYS } from '@/shared/vouchers/voucherState';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction, type TeleGift, type TicketTransaction } from '@/store/loyalty/LoyaltySlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { boxState } from './parts/boxState';
import Until from './parts/Until';
import Chips from '@/screens/dove/voucher/parts/Chips';
import DataVoucherCard from '@/screens/dove/voucher/parts/DataVoucherCard';
import { isClosed } from '@/screens/dove/voucher/parts/isClosed';
import {
  partnerItems,
  showsPartner,
  TABS,
  type PartnerItem,
  type VoucherTab,
} from '@/screens/dove/voucher/parts/myVoucherRules';

const WIDTH = Const.fullScreenWidth - 40;
const SCALE = WIDTH / 335;

function showsBox(gift: GiftBoxTransaction, tab: VoucherTab, days: number): boolean {
  const deadline = giftDeadline(gift);
  const [isLate, isReceived] = [isPast(deadline), gift.status === 'RECEIVED'];
  if (tab === 'all') return true;
  if (tab === 'usable') return !isLate && !isReceived;
  if (tab === 'used') return isReceived;
  if (tab === 'expired') return isLate;
  return tab === 'expiring' && !isLate && Boolean(deadline && isPast(deadline.subtract(days, 'day')));
}

function BoxCard({ gift, days }: { gift: GiftBoxTransaction; days: number }) {
  const { colors, icons } = useAppTheme();
  const { name, image } = gift.GIFT_BOX_REWARD;
  const { label, color } = boxState(gift);
  const deadline = giftDeadline(gift);
  const isUrgent = isPast(deadline) || showsBox(gift, 'expiring', days);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={name}
      style={[plate(colors), styles.box]}
      onPress={() => NavigatorUtil.navigate('DoveDetailGiftScreen', { transactionId: gift.id })}
    >
      <View style={styles.square}>
        <CachedImage source={image || icons.icListEmpty} contentFit="contain" style={styles.picture} />
        {gift.status === 'RECEIVED' && <Stamp kind="used" width={150} />}
        {isPast(deadline) && <Stamp kind="expired" width={150} />}
        <AppText kind="primaryS12" color={color} style={[styles.badge, { borderColor: color }]}>
          {label}
        </AppText>
      </View>
      <AppText kind="titleS14">{name}</AppText>
      {deadline && <Until text={longDate(deadline)} color={isUrgent ? color : undefined} />}
    </TouchableOpacity>
  );
}

function TicketCard({ ticket }: { ticket: TicketTransaction }) {
  const { colors, icons, images } = useAppTheme();
  const { gift, transactionId, status } = ticket;
  const picture = giftPicture(gift);
  const isLate = isClosed(gift?.info?.expire);
  const action = isLate ? 'Hết hạn' : { 0: 'Check-in', 1: 'Xem mã vé' }[status];
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={gift?.title}
      style={[plate(colors), styles.ticket]}
      onPress={() => NavigatorUtil.navigate('DoveDetailTicketScreen', { transactionId })}
    >
      <CachedImage source={picture || images.imgDefaultAvatar} contentFit="cover" style={styles.small} />
      <View style={styles.fill}>
        <AppText kind="titleS14" style={styles.name}>
          {gift?.title}
        </AppText>
        {gift?.info?.date ? <Until text={gift.info.date} /> : null}
        {action && (
          <AppText kind="titleS14" color={isLate ? 'secondaryText' : 'primaryShadow'} style={styles.end}>
            {action}
          </AppText>
        )}
      </View>
      {gift?.giftCode === 'VELKOR_TICKET_VIP' && (
        <Image source={icons.icTicketVip} style={[styles.vip, { tintColor: colors.primary }]} />
      )}
    </TouchableOpacity>
  );
}

function PartnerRow({ transaction, item, state }: PartnerItem) {
  const { colors, images } = useAppTheme();
  const picture = giftPicture(transaction.gift);
  const ink = state === 'expiring' ? '#B35900' : undefined;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={transaction.gift?.title}
      style={[plate(colors), styles.partner]}
      onPress={() =>
        NavigatorUtil.gotoDoveDetailExchangedGiftScreen({
          cartId: transaction.cartId,
          cart_detail_id: item.cart_detail_id,
        })
      }
    >
      <View style={styles.pane}>
        <CachedImage
          source={picture || images.imgDefaultAvatar}
          contentFit={picture ? 'cover' : 'contain'}
          style={styles.picture}
        />
        {(state === 'used' || state === 'expired') && <Stamp kind={state} width={80} />}
      </View>
      <View style={styles.texts}>
        <AppText kind="titleS14" color={ink}>
          {transaction.gift?.title}
        </AppText>
        {item.expired ? <Until text={item.expired} color={ink} /> : null}
      </View>
    </TouchableOpacity>
  );
}

const TitledStrip = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    <Strip below={4}>{children}</Strip>
  </>
);

interface Props {
  noHeader?: boolean;
  route?: { params?: { tab?: number } };
}

/** The older page of everything that the user holds, with their event tickets. No route shows it. */
export default function EarlierDoveMyGiftsScreen({ noHeader, route }: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const inView = useInView();
  const { danhSachQua, myGifts, teleGifts, teleVouchers, velkorTransactions } = useAppSelector(
    ({ loyalty }) => loyalty,
  );
  const days = Number(useConfig().expiringVoucherInDays ?? EXPIRING_IN_DAYS);
  const given = route?.params?.tab;
  const [selected, setSelected] = useState(given !== undefined && TABS[given] ? given : 2);
  const [tab] = TABS[selected];
  useEffect(() => {
    if (!inView) return;
    void dispatch(LoyaltyAction.loadMyGifts());
    void dispatch(LoyaltyAction.thunkGetDanhSachQua({ page: 0, limit: 100 }));
  }, [inView, dispatch]);

  const boxes = rowsOf<GiftBoxTransaction>(danhSachQua, 'id', { GIFT_BOX_REWARD: { name: '' } }).filter(
    (gift) => showsBox(gift, tab, days),
  );
  const data = rowsOf<TeleGift>(teleGifts, 'teleVoucherTranId');
  const tickets = tab === 'tele' ? [] : rowsOf<TicketTransaction>(velkorTransactions, 'transactionId');
  const partners = partnerItems(myGifts, days).filter((one) => showsPartner(one, tab));

  return (
    <DoveBackground>
      {!noHeader && <DoveHeader headerText="Voucher của tôi" backgroundColor="transparent" />}
      <ScrollView
        style={[!noHeader && styles.panel, { backgroundColor: colors.background }]}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + 30 }]}
      >
        <Chips
          titles={TABS.map(([, title]) => title)}
          selected={selected}
          shown={given}
          onSelect={setSelected}
        />
        {boxes.length > 0 && (
          <TitledStrip title="E Voucher">
            {boxes.map((gift) => (
              <BoxCard key={gift.id} gift={gift} days={days} />
            ))}
          </TitledStrip>
        )}
        {data.length > 0 && (
          <TitledStrip title="Voucher data">
            {data.map((voucher) => (
              <DataVoucherCard
                key={voucher.teleVoucherTranId}
                voucher={voucher}
                offer={teleVouchers?.find(({ code }) => sameId(code, voucher.code))}
              />
            ))}
          </TitledStrip>
        )}
        {tickets.length > 0 && (
          <TitledStrip title="Vé sự kiện">
            {tickets.map((ticket) => (
              <TicketCard key={ticket.transactionId} ticket={ticket} />
            ))}
          </TitledStrip>
        )}
        {tab !== 'tele' && (
          <>
            <SectionTitle>Voucher đối tác</SectionTitle>
            <View style={styles.column}>
              {partners.map((one) => (
                <PartnerRow key={`${one.transaction.cartId}/${one.item.cart_detail_id}`} {...one} />
              ))}
            </View>
            {!partners.length && (
              <ListEmptyComponent message="Oops! Bạn không có voucher" style={styles.empty} />
            )}
          </>
        )}
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  page: { paddingHorizontal: 20, paddingTop: 16 },
  column: { gap: 16 },
  box: { width: 200, padding: 8, gap: 4 },
  square: { width: '100%', height: 184, overflow: 'hidden', borderRadius: 8 },
  picture: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 10,
    backgroundColor: '#FFFFFF',
  },
  ticket: { width: WIDTH, flexDirection: 'row', gap: 12, padding: 10 },
  small: { width: 90, height: 90, borderRadius: 8 },
  name: { marginRight: 24 },
  end: { marginTop: 'auto', textAlign: 'right' },
  vip: { position: 'absolute', top: 8, right: 8, width: 20, height: 20 },
  partner: { width: WIDTH, minHeight: 80 * SCALE, flexDirection: 'row' },
  pane: { width: 120 * SCALE, overflow: 'hidden', borderTopLeftRadius: 10, borderBottomLeftRadius: 10 },
  texts: { flex: 1, justifyContent: 'space-between', padding: 10 },
  empty: { height: 'auto', flexGrow: 0, paddingVertical: 24 },
});
