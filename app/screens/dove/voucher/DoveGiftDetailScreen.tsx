import { useEffect, useMemo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import DayPage from '@/shared/components/layout/DayPage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import DoveGiftOfficesTab from '@/shared/vouchers/DoveGiftOfficesTab';
import GiftCard from '@/shared/vouchers/GiftCard';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import GiftTabs from '@/shared/vouchers/GiftTabs';
import GiftText from '@/shared/vouchers/GiftText';
import { useMyZorbit } from '@/store/dove/balances';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction, type LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';
import { sameId } from '@/utils/sameId';
import DeliverySheet from './parts/DeliverySheet';
import DoveGiftDetailExchangeTab from './parts/DoveGiftDetailExchangeTab';
import { laidOver } from './parts/laidOver';
import { recordIn, useGiftDetail } from './parts/useGiftDetail';
import { awaited } from './parts/useWanted';
import { useVoucherPause } from './parts/useVoucherPause';

/** One gift of the catalogue: what it is, and the place to exchange Zorbit for it. */
export default function DoveGiftDetailScreen({ route }: ScreenProps<'DoveGiftDetailScreen'>) {
  const { giftId, catId = null, ...picked } = route.params ?? {};
  useVoucherPause();
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const zorbit = useMyZorbit();
  const held = useAppSelector(({ loyalty: { voucherDicts } }) =>
    (voucherDicts[String(catId)] ?? voucherDicts.null)?.gifts.find((one) => sameId(one.giftId, giftId)),
  );
  // What the list held when the screen opened stays below what the server tells now.
  const [first] = useState(held);
  const { result, again } = useGiftDetail(giftId);
  const full = recordIn(result);
  const gift = useMemo(() => {
    const known = full ? laidOver<LoyaltyGift>(first, full) : first;
    // An exchange names it: without an id the server would take another gift's.
    return known && { ...known, giftId: known.giftId ?? giftId };
  }, [first, full, giftId]);
  useEffect(() => {
    if (full && giftId !== undefined)
      dispatch(LoyaltyAction.updateGiftDetail({ catId: String(catId), giftId, data: full }));
  }, [full, catId, giftId, dispatch]);

  const [order, setOrder] = useState<{ gift: LoyaltyGift; quantity: number }>();
  const [isOpen, setOpen] = useState(false);
  const tabs = useMemo(
    () => [
      {
        key: '0',
        title: t('Exchange'),
        render: (
          <DoveGiftDetailExchangeTab
            giftDetail={gift}
            showPhySubmit={(wanted) => {
              setOrder(wanted);
              setOpen(true);
            }}
          />
        ),
      },
      { key: '1', title: t('Description'), render: <GiftText html={gift?.content} /> },
      { key: '2', title: t('Condition'), render: <GiftText html={gift?.note} /> },
      { key: '3', title: t('Offices'), render: <DoveGiftOfficesTab giftDetail={gift} /> },
    ],
    [gift],
  );

  const content = () => {
    if (gift)
      return (
        <>
          <View style={styles.balance}>
            <AppText>
              {`${t('You has')} `}
              <AppText kind="titleS14">{balanceText(zorbit, true)}</AppText>
            </AppText>
            <Image
              accessible
              aria-label="Zorbit"
              source={icons.icZorbit}
              resizeMode="contain"
              style={styles.icon}
            />
          </View>
          <GivesWay>
            <GiftCard picture={giftPicture(gift)} />
          </GivesWay>
          <GiftTabs routes={tabs} />
        </>
      );
    if (result === 'failed')
      return (
        <LoadFailed
          open
          message={'Chưa tải được ưu đãi này.\nBạn thử lại sau ít phút nhé.'}
          onAgain={again}
        />
      );
    if (result === 'missing' || giftId === undefined)
      return <ListEmptyComponent message="Ưu đãi này không còn nữa" />;
    return <ListLoading style={awaited} />;
  };

  return (
    <DayPage
      title={t('Gift detail')}
      style={styles.sheet}
      over={
        order && (
          <DeliverySheet order={order} picked={picked} visible={isOpen} onClose={() => setOpen(false)} />
        )
      }
    >
      {content()}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: 14 },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    marginHorizontal: 20,
    marginBottom: 10,
  },
  icon: { width: 16, height: 16 },
});
