import { useEffect } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useInView } from '@/hooks/useInView';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import BlindBoxReward from './parts/BlindBoxReward';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rowsOf } from '@/services/http/rowsOf';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import { hideConfirmDialog, showNotificationDialog } from '@/shared/components/dialog/classicDialogs';
import CloseButton from '@/shared/components/dialog/CloseButton';
import BackgroundGradientContainer from '../controls/BackgroundGradientContainer';
import Header from '@/shared/components/layout/Header';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { giftDeadline, isPast, longDate } from '@/shared/vouchers/giftBox';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { boxState } from './parts/boxState';
import ClassicVoucherCard from './parts/ClassicVoucherCard';
import Until from './parts/Until';
import { partnerItems } from '@/screens/dove/voucher/parts/myVoucherRules';
import Proof from '@/screens/dove/voucher/parts/Proof';
import { awaitsProof } from '@/screens/dove/voucher/parts/startClaim';

const RED = '#D3212C';

const askForProof = (gift: GiftBoxTransaction) =>
  showNotificationDialog({
    title: '',
    dismissable: false,
    confirmText: 'Xác minh ngay',
    onConfirm: () => NavigatorUtil.gotoActivationEkycgiftBoxScreen({ transactionId: gift.id }),
    message: (
      <ScrollView>
        <CloseButton onPress={hideConfirmDialog} />
        <AppText kind="titleS16" center color="primaryShadow">
          {'Yay! Xác minh nhận quà ngay nào! '}
        </AppText>
        <BlindBoxReward
          text=""
          rewards={[
            { amount: 1, iconUrl: gift.GIFT_BOX_REWARD.image, name: gift.GIFT_BOX_REWARD.name, type: 0 },
          ]}
        />
        <Proof gift={gift} first="Xác minh danh tính" deadlineColor={RED} numberColor={RED} />
      </ScrollView>
    ),
  });

function BoxRow({ gift }: { gift: GiftBoxTransaction }) {
  const { colors, icons } = useAppTheme();
  const deadline = giftDeadline(gift);
  const { label, color, urgent } = boxState(gift, true);
  const { name, image } = gift.GIFT_BOX_REWARD;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={name}
      style={[plate(colors), styles.row]}
      onPress={() => gift.id && NavigatorUtil.gotoDetailGiftScreen({ transactionId: gift.id })}
    >
      <CachedImage source={image || icons.icListEmpty} contentFit="contain" style={styles.picture} />
      <View style={styles.fill}>
        <AppText kind="titleS14" numberOfLines={2}>
          {name}
        </AppText>
        <AppText color={color}>{label}</AppText>
        {deadline && <Until text={longDate(deadline)} color={urgent} />}
      </View>
      {awaitsProof(gift) && !isPast(deadline) && (
        <ButtonFullBgr
          title="Xác minh ngay"
          width="auto"
          height={36}
          txtStyle={styles.prove}
          onPress={() => askForProof(gift)}
        />
      )}
    </TouchableOpacity>
  );
}

/** The classic list of won gifts and bought vouchers. No route shows it. */
export default function MyGiftsScreen() {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const inView = useInView();
  const { danhSachQua, myGifts } = useAppSelector(({ loyalty }) => loyalty);
  useEffect(() => {
    if (!inView) return;
    void dispatch(LoyaltyAction.loadMyGifts());
    void dispatch(LoyaltyAction.thunkGetDanhSachQua({ page: 0, limit: 100 }));
  }, [inView, dispatch]);
  const boxes = rowsOf<GiftBoxTransaction>(danhSachQua, 'id', { GIFT_BOX_REWARD: { name: '' } });
  const vouchers = partnerItems(myGifts, undefined);
  return (
    <BackgroundGradientContainer>
      <Header headerText={t('My gifts')} backgroundColor="transparent" />
      <ScrollView
        style={[styles.panel, { backgroundColor: colors.background }]}
        contentContainerStyle={{ paddingHorizontal: 20, paddingBottom: bottom + 30 }}
      >
        {boxes.length > 0 && (
          <>
            <SectionTitle>Quà của tôi</SectionTitle>
            <View style={styles.boxes}>
              {boxes.map((gift) => (
                <BoxRow key={gift.id} gift={gift} />
              ))}
            </View>
          </>
        )}
        <SectionTitle>Voucher</SectionTitle>
        {vouchers.length ? (
          <View style={styles.grid}>
            {vouchers.map((one) => (
              <ClassicVoucherCard key={`${one.transaction.cartId}/${one.item.cart_detail_id}`} {...one} />
            ))}
          </View>
        ) : (
          <ListEmptyComponent message="Oops! Bạn chưa có voucher" style={styles.empty} />
        )}
      </ScrollView>
    </BackgroundGradientContainer>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { flex: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  boxes: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  picture: { width: 90, height: 90 },
  prove: { fontSize: 12, paddingHorizontal: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  empty: { height: 'auto', flexGrow: 0, paddingVertical: 24 },
});
