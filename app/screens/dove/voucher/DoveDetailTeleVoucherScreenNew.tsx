import { Image, StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DayPage from '@/shared/components/layout/DayPage';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import AppText from '@/shared/components/text/AppText';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { thunkGetTeleVoucher } from '@/store/loyalty/operations';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { sameId } from '@/utils/sameId';
import { wholeAmount } from '@/utils/wholeAmount';
import { askForOffer, offerKey } from './parts/exchangeOffer';
import TeleCard from './parts/TeleCard';
import { useWanted } from './parts/useWanted';

/** A data voucher on offer, and its price. */
export default function DoveDetailTeleVoucherScreenNew({
  route,
}: ScreenProps<'DoveDetailTeleVoucherScreenNew'>) {
  const { code } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const offer = useAppSelector(({ loyalty }) => loyalty.teleVouchers?.find((one) => sameId(one.code, code)));
  const busy = useBusy(offerKey(code));
  const later = useLaterMove();
  const notice = useWanted({
    open: true,
    isHere: Boolean(offer),
    load: () => dispatch(thunkGetTeleVoucher()).unwrap(),
    missing: 'Ưu đãi này không còn nữa',
  });
  const price = formatCurrency(wholeAmount(offer?.point), true);
  return (
    <DayPage title="Ưu đãi data">
      {notice}
      {offer && (
        <ScrollPage
          bar={
            <MainBar>
              <DovePrimaryButton
                height={45}
                delta={4}
                accessibilityLabel={`Đổi bằng ${price} Zorbit`}
                busy={busy}
                onPress={() => NavigatorUtil.checkLoggedUser(() => void askForOffer(offer.code, later))}
              >
                <View style={styles.price}>
                  <Image source={icons.icZorbit} resizeMode="contain" style={styles.icon} />
                  <AppText kind="titleS18" color="#FFFFFF">
                    {price}
                  </AppText>
                </View>
              </DovePrimaryButton>
            </MainBar>
          }
          picture="coupons"
          contentContainerStyle={styles.page}
        >
          <TeleCard offer={offer} stamp={offer.status === 'USED' ? 'used' : null} />
          {offer.note ? (
            <View style={styles.note}>
              <AppText kind="primaryH20">{offer.note}</AppText>
            </View>
          ) : null}
        </ScrollPage>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  note: { padding: 14, borderRadius: 16, backgroundColor: '#FFF0F8' },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 24, height: 24 },
});
