import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { sendForSure } from '@/services/http/sendForSure';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import AppText from '@/shared/components/text/AppText';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useAppDispatch } from '@/store/hooks';
import type { TeleGift } from '@/store/loyalty/LoyaltySlice';
import { thunkActivateTeleTran, thunkGetMyTeleVouchers } from '@/store/loyalty/operations';
import { isValidPhone } from '@/utils/isValidPhone';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { sameId } from '@/utils/sameId';
import { bareNumber } from '@/utils/samePhone';

interface Props {
  voucher: TeleGift;
  visible: boolean;
  onClose: () => void;
}

/** Asks which number a data voucher is for. */
export default function ActivationSheet({ voucher, visible, onClose }: Props) {
  const { teleVoucherTranId: tranId } = voucher;
  const dispatch = useAppDispatch();
  const [phone, setPhone] = useState(useMyPhoneNumber() ?? '');
  const isValid = phone !== '' && isValidPhone(phone);
  const key = `tele/activate/${tranId}`;
  const busy = useBusy(key);

  const activate = async (target: string) => {
    keyboard.dismiss();
    const outcome = await whileBusy(() =>
      sendForSure({
        key,
        wish: target,
        spends: true,
        send: () => dispatch(thunkActivateTeleTran({ tranId, phone: target })).unwrap(),
        ask: () => LoyaltyApi.myTeleVouchers(),
        isDone: ({ transactions }) =>
          Boolean(
            transactions?.some((one) => sameId(one?.teleVoucherTranId, tranId) && one.status === 'USED'),
          ),
        again: () => void activate(target),
        what: 'kích hoạt voucher data',
      }),
    );
    if (outcome.is === 'busy') return;
    onClose();
    if (outcome.is !== 'done' && outcome.is !== 'earlier') return;
    if (outcome.answer) void dispatch(thunkGetMyTeleVouchers());
    // An earlier try may have reached the server unheard, with another number.
    const held = outcome.answer?.transactions?.find((one) => sameId(one?.teleVoucherTranId, tranId));
    const used = held?.targetPhone ?? target;
    showDoveResponseDialog({
      type: 'success',
      title: t('Success'),
      messageText: `Bạn đã sử dụng voucher data thành công cho thuê bao ${padStartPhoneNumber(used)}`,
      confirmText: t('Close'),
    });
  };

  return (
    <BottomSheet
      inScreen
      title="Nhập số thuê bao"
      visible={visible}
      onBack={NavigatorUtil.goBack}
      onClose={() => {
        keyboard.dismiss();
        onClose();
      }}
    >
      <AppText kind="primaryH20" color="secondaryText" style={styles.words}>
        Vui lòng nhập số thuê bao bạn muốn sử dụng để kích hoạt voucher này
      </AppText>
      <DoveCustomTextInput
        isNumber
        accessibilityLabel="Số điện thoại"
        placeholder="Số điện thoại"
        value={phone}
        onChangeText={(text) => setPhone(bareNumber(text))}
        onClear={() => setPhone('')}
      />
      <AppText kind="secondary18" style={styles.wrong}>
        {isValid ? ' ' : '!! Số thuê bao không hợp lệ'}
      </AppText>
      <DovePrimaryButton
        title="Sử dụng"
        height={45}
        delta={4}
        busy={busy}
        disabled={!isValid}
        onPress={() => void activate(phone)}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  words: { marginBottom: 16 },
  wrong: { marginTop: 6, marginBottom: 14, color: '#E11D48' },
});
