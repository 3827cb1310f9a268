import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DayPage from '@/shared/components/layout/DayPage';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import ListLoading from '@/shared/components/lists/ListLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { thunkGetMyTeleVouchers, thunkGetTeleVoucher } from '@/store/loyalty/operations';
import { sameId } from '@/utils/sameId';
import ActivationSheet from './parts/ActivationSheet';
import { stampOf } from './parts/DataVoucherCard';
import TeleCard from './parts/TeleCard';
import { useWanted } from './parts/useWanted';

/** A data voucher that the user holds, to be activated for any number. */
export default function DoveDetailTeleVoucherScreen({ route }: ScreenProps<'DoveDetailTeleVoucherScreen'>) {
  const { transactionId } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { teleGifts, teleVouchers } = useAppSelector(({ loyalty }) => loyalty);
  // What it gives stands with what is on offer.
  const offers = useKnown(thunkGetTeleVoucher);
  const [isOpen, setOpen] = useState(false);
  const voucher = teleGifts?.find((one) => sameId(one.teleVoucherTranId, transactionId));
  const offer = teleVouchers?.find(({ code }) => sameId(code, voucher?.code));
  const notice = useWanted({
    isHere: Boolean(voucher),
    load: () => dispatch(thunkGetMyTeleVouchers()).unwrap(),
    missing: 'Không tìm thấy voucher này trong kho của bạn',
  });
  return (
    <DayPage
      title="Chi tiết Voucher"
      over={voucher && <ActivationSheet voucher={voucher} visible={isOpen} onClose={() => setOpen(false)} />}
    >
      {notice}
      {voucher && (
        <ScrollPage picture="coupons" contentContainerStyle={styles.page}>
          {offer || offers.here || offers.failed ? (
            <TeleCard offer={offer} stamp={stampOf(voucher.status)} />
          ) : (
            <ListLoading rows={4} height={76} />
          )}
          {voucher.status === 'EXCHANGED' && (
            <DovePrimaryButton title="Kích hoạt ngay" height={45} delta={4} onPress={() => setOpen(true)} />
          )}
        </ScrollPage>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 24 } });
