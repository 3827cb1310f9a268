import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToday } from '@/hooks/useToday';
import { t } from '@/i18n/i18n';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rowsOf } from '@/services/http/rowsOf';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import Strip from '@/shared/components/layout/Strip';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import { useConfig } from '@/store/app/selectors';
import { isContestGift, useCommunityConfig } from '@/store/community/selectors';
import { useAppSelector } from '@/store/hooks';
import { useHeard, useKnown } from '@/store/known/useKnown';
import type { TeleGift } from '@/store/loyalty/LoyaltySlice';
import { thunkGetMyTeleVouchers } from '@/store/loyalty/operations';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import DataVoucherCard from './DataVoucherCard';
import {
  kindOf,
  partnerItems,
  SET,
  showsData,
  showsGift,
  showsPartner,
  THING,
  type PartnerItem,
  type VoucherTab,
} from './myVoucherRules';
import PartnerCard from './PartnerCard';
import type { useMyVouchers } from './useMyVouchers';
import { SetCard, ThingCard } from './WonGiftCard';

interface Props {
  tab: VoucherTab;
  loads: ReturnType<typeof useMyVouchers>;
}

const notLoaded = (what: string, onAgain: () => void) => (
  <LoadFailed message={`Chưa tải được ${what} của bạn.\nBạn thử lại sau ít phút nhé.`} onAgain={onAgain} />
);

function Nothing({ message }: { message: string }) {
  const { colors } = useAppTheme();
  return (
    <ListEmptyComponent
      message={message}
      style={styles.empty}
      messageStyle={{ color: colors.secondaryText }}
    />
  );
}

function WonGifts({ gifts }: { gifts: GiftBoxTransaction[] }) {
  const things = gifts.filter((gift) => kindOf(gift) === THING);
  const sets = gifts.filter((gift) => kindOf(gift) === SET);
  return (
    <>
      {things.length > 0 && (
        <>
          <SectionTitle>Quà hiện vật</SectionTitle>
          <View style={styles.column}>
            {things.map((gift) => (
              <ThingCard key={gift.id} gift={gift} />
            ))}
          </View>
        </>
      )}
      {sets.length > 0 && (
        <>
          <SectionTitle>Quà VK Gift Set</SectionTitle>
          <View style={styles.sets}>
            {sets.map((gift) => (
              <SetCard key={gift.id} gift={gift} />
            ))}
          </View>
        </>
      )}
    </>
  );
}

function DataVouchers({ vouchers }: { vouchers: TeleGift[] }) {
  const offers = useAppSelector(({ loyalty }) => loyalty.teleVouchers);
  if (!vouchers.length) return null;
  return (
    <>
      <SectionTitle>Voucher data</SectionTitle>
      <Strip>
        {vouchers.map((voucher) => (
          <DataVoucherCard
            key={voucher.teleVoucherTranId}
            voucher={voucher}
            offer={offers?.find(({ code }) => sameId(code, voucher.code))}
          />
        ))}
      </Strip>
    </>
  );
}

/** The user's data vouchers that belong under a tab. They are asked for apart from all others. */
function useDataVouchers(tab: VoucherTab) {
  const known = useKnown(thunkGetMyTeleVouchers);
  const held = useAppSelector(({ loyalty }) => loyalty.teleGifts);
  const vouchers = rowsOf<TeleGift>(held, 'teleVoucherTranId').filter((one) => showsData(one, tab));
  return { known, vouchers };
}

function DataPage() {
  const { known, vouchers } = useDataVouchers('tele');
  const none = () => {
    if (known.here) return null;
    if (known.failed) return notLoaded('voucher data', known.again);
    return <ListLoading rows={2} style={styles.loading} />;
  };
  return (
    <ScrollPage contentContainerStyle={styles.page}>
      {vouchers.length ? <DataVouchers vouchers={vouchers} /> : none()}
    </ScrollPage>
  );
}

function PartnerVouchers({ items, loads }: { items: PartnerItem[]; loads: Props['loads'] }) {
  const bought = useHeard('loadMyGifts');
  const none = () => {
    if (loads.state === 'loading') return <ListLoading rows={2} />;
    if (bought.failed) return notLoaded('voucher', loads.again);
    return <Nothing message="Oops! Bạn không có voucher" />;
  };
  return (
    <>
      <SectionTitle>{t('Partner voucher')}</SectionTitle>
      {items.length ? (
        <View style={styles.grid}>
          {items.map((one) => (
            <PartnerCard key={`${one.transaction.cartId}/${one.item.cart_detail_id}`} {...one} />
          ))}
        </View>
      ) : (
        none()
      )}
    </>
  );
}

/** Won gifts, data and partners' vouchers, each as far as it belongs under the tab. */
function MixedPage({ tab, loads }: Props) {
  const { danhSachQua, myGifts } = useAppSelector(({ loyalty }) => loyalty);
  const { expiringVoucherInDays } = useConfig();
  const promotions = useCommunityConfig().COMMUNITY_PROMOTIONS;

  const won = useMemo(
    () =>
      rowsOf<GiftBoxTransaction>(danhSachQua, 'id', { GIFT_BOX_REWARD: { name: '' } }).filter(
        (gift) => isContestGift(promotions, gift) && showsGift(gift, tab),
      ),
    [danhSachQua, promotions, tab],
  );
  const { vouchers: data } = useDataVouchers(tab);
  // Some end with the day.
  useToday();
  const partners = partnerItems(myGifts, expiringVoucherInDays).filter((one) => showsPartner(one, tab));

  const isBare = !won.length && !data.length && !partners.length;
  if (isBare && loads.state === 'loading') return <ListLoading style={[styles.page, styles.loading]} />;
  if (isBare && loads.state === 'failed') return notLoaded('voucher', loads.again);
  return (
    <ScrollPage contentContainerStyle={styles.page}>
      {!(danhSachQua && promotions) && loads.state === 'failed' ? (
        notLoaded('quà trúng thưởng', loads.again)
      ) : (
        <WonGifts gifts={won} />
      )}
      <DataVouchers vouchers={data} />
      <PartnerVouchers items={partners} loads={loads} />
    </ScrollPage>
  );
}

/** What the user holds, as far as it belongs under a tab. */
export default function VoucherPage(props: Props) {
  return props.tab === 'tele' ? <DataPage /> : <MixedPage {...props} />;
}

const styles = StyleSheet.create({
  // Each part's heading brings its own distance.
  page: { paddingHorizontal: 20, paddingTop: 0 },
  loading: { marginTop: 20 },
  column: { gap: 14 },
  sets: { gap: 24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 16 },
  empty: { flexGrow: 0, height: 'auto', paddingVertical: 16 },
});
