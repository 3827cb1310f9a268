import { useEffect, useMemo, useState } from 'react';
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
  type VoucherTab,
} from './myVoucherRules';
import PartnerCard from './PartnerCard';
import type { useMyVouchers } from './useMyVouchers';
import { SetCard, ThingCard } from './WonGiftCard';

interface Props {
  tab: VoucherTab;
  loads: ReturnType<typeof useMyVouchers>;
}

/** So long the vouchers that are known wait for the won gifts, which stand first (ms). */
const PATIENCE = 1000;

/** What the user holds, as far as it belongs under a tab. */
export default function VoucherPage({ tab, loads }: Props) {
  const { colors } = useAppTheme();
  const { danhSachQua, myGifts, teleGifts, teleVouchers } = useAppSelector(({ loyalty }) => loyalty);
  const { expiringVoucherInDays } = useConfig();
  const promotions = useCommunityConfig().COMMUNITY_PROMOTIONS;

  const won = useMemo(
    () =>
      rowsOf<GiftBoxTransaction>(danhSachQua, 'id', { GIFT_BOX_REWARD: { name: '' } }).filter(
        (gift) => isContestGift(promotions, gift) && showsGift(gift, tab),
      ),
    [danhSachQua, promotions, tab],
  );
  const things = won.filter((gift) => kindOf(gift) === THING);
  const sets = won.filter((gift) => kindOf(gift) === SET);
  const data = rowsOf<TeleGift>(teleGifts, 'teleVoucherTranId').filter((one) => showsData(one, tab));
  // Some end with the day.
  useToday();
  const partners = partnerItems(myGifts, expiringVoucherInDays).filter((one) => showsPartner(one, tab));

  const bought = useHeard('loadMyGifts');
  const dataKnown = useKnown(thunkGetMyTeleVouchers);
  const isData = tab === 'tele';

  const isBare = !won.length && !data.length && !partners.length;
  const isWonKnown = isData || Boolean(danhSachQua && promotions);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const isLoading = !isData && loads.state === 'loading' && (isBare || !(isWonKnown || isLate));
  // Won gifts and data stand first, unless the others were in view before they came: what is in view stays where it is.
  const [above, setAbove] = useState<{ won: boolean; data: boolean }>();
  if (!isLoading && !above)
    setAbove({ won: isWonKnown || loads.state !== 'loading', data: Boolean(teleGifts) });
  const notLoaded = (what: string, onAgain = loads.again) => (
    <LoadFailed message={`Chưa tải được ${what} của bạn.\nBạn thử lại sau ít phút nhé.`} onAgain={onAgain} />
  );
  if (isLoading) return <ListLoading style={[styles.page, styles.loading]} />;
  if (!isData && isBare && loads.state === 'failed') return notLoaded('voucher');
  const nothing = (message: string) => (
    <ListEmptyComponent
      message={message}
      style={styles.empty}
      bannerStyle={styles.banner}
      messageStyle={{ color: colors.secondaryText }}
    />
  );
  const noData = () => {
    if (dataKnown.here) return nothing('Bạn chưa có voucher data nào');
    if (dataKnown.failed) return notLoaded('voucher data', dataKnown.again);
    return <ListLoading rows={2} style={styles.loading} />;
  };
  const wonParts = (
    <>
      {!isWonKnown && loads.state === 'failed' && notLoaded('quà trúng thưởng')}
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
  const dataPart = data.length > 0 && (
    <>
      <SectionTitle>Voucher data</SectionTitle>
      <Strip>
        {data.map((voucher) => (
          <DataVoucherCard
            key={voucher.teleVoucherTranId}
            voucher={voucher}
            offer={teleVouchers?.find(({ code }) => sameId(code, voucher.code))}
          />
        ))}
      </Strip>
    </>
  );
  return (
    <ScrollPage contentContainerStyle={styles.page}>
      {above?.won && wonParts}
      {above?.data && dataPart}
      {isData && !data.length && noData()}
      {!isData && (
        <>
          <SectionTitle>{t('Partner voucher')}</SectionTitle>
          {partners.length ? (
            <View style={styles.grid}>
              {partners.map((one) => (
                <PartnerCard key={`${one.transaction.cartId}/${one.item.cart_detail_id}`} {...one} />
              ))}
            </View>
          ) : loads.state === 'loading' ? (
            <ListLoading rows={2} />
          ) : bought.failed ? (
            notLoaded('voucher')
          ) : (
            nothing('Oops! Bạn không có voucher')
          )}
        </>
      )}
      {!above?.data && dataPart}
      {!above?.won && wonParts}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  // Each part's heading brings its own distance.
  page: { paddingHorizontal: 20, paddingTop: 0 },
  loading: { marginTop: 20 },
  column: { gap: 14 },
  sets: { gap: 24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 16 },
  empty: { flexGrow: 0, height: 'auto', paddingVertical: 16 },
  banner: { width: 150, height: 150 },
});
