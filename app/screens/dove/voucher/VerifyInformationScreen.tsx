import { StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { whileBusy } from '@/services/whileBusy';
import AddressBox, { addressLines } from '@/shared/components/address/AddressBox';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import FormPage from '@/shared/components/layout/FormPage';
import AppText from '@/shared/components/text/AppText';
import { confirmGift, giftKey } from '@/shared/vouchers/confirmGift';
import { tellSetOnItsWay } from '@/shared/vouchers/giftDialogs';
import { useGiftDelivery } from '@/shared/vouchers/useGiftDelivery';
import { useMyName, useMyPhoneNumber } from '@/store/account/selectors';
import { bareNumber } from '@/utils/samePhone';

const NOTES = [
  ' • Quà sẽ được gửi qua đường Bưu điện. Bạn hãy điền địa chỉ, thông tin nhận quà chi tiết để đảm bảo quà không bị thất lạc nha!',
  '• Chọn địa chỉ theo thông tin trước sáp nhập nhé!',
];

/** Who gets a set of gifts that its winner has won, and where. */
export default function VerifyInformationScreen({ route }: ScreenProps<'VerifyInformationScreen'>) {
  const { transactionId, signUrl, ...picked } = route.params ?? {};
  const [delivery, change] = useGiftDelivery(transactionId, picked);
  const { province, district, ward, specificAddress } = delivery;
  const myName = useMyName() ?? '';
  const myPhone = useMyPhoneNumber() ?? '';
  const { name = myName, phone = myPhone } = delivery;
  const busy = useBusy(giftKey(transactionId));
  const lines = addressLines(delivery);
  // The picker hands back null where a district has no wards.
  const isComplete = Boolean(
    transactionId && name && phone && province && district && ward !== undefined && specificAddress,
  );

  const confirm = () =>
    void whileBusy(async () => {
      if (transactionId === undefined) return;
      const to = {
        provinceId: province?.provinceId,
        districtId: district?.districtId,
        wardId: ward?.wardId,
        specificAddress,
        customerPhone: phone,
        customerName: name,
        customerAddress: lines.join('\n'),
      };
      const taken = await confirmGift(transactionId, signUrl, to, confirm, [name, phone, ...lines]);
      if (taken) tellSetOnItsWay(taken.earlier);
    });

  return (
    <FormPage
      picture="street"
      title={t('verify_information')}
      foot={
        <DovePrimaryButton
          title="Xác nhận"
          height={45}
          delta={4}
          busy={busy}
          disabled={!isComplete}
          onPress={() => NavigatorUtil.checkLoggedUser(confirm)}
        />
      }
      contentStyle={styles.page}
    >
      <DoveCustomTextInput
        title="Họ và tên"
        placeholder="Nhập họ và tên"
        value={name}
        onChangeText={(text) => change({ name: text })}
        onClear={() => change({ name: '' })}
      />
      <DoveCustomTextInput
        isNumber
        title="Số điện thoại"
        placeholder="Nhập số điện thoại"
        value={phone}
        onChangeText={(text) => change({ phone: bareNumber(text) })}
        onClear={() => change({ phone: '' })}
      />
      <View>
        <AppText kind="titleS16" style={styles.label}>
          Địa chỉ liên hệ
        </AppText>
        <AddressBox
          lines={lines}
          hint="Nhập địa chỉ"
          disabled={busy}
          onPress={() =>
            NavigatorUtil.gotoCommunityAddressPicker({
              province,
              district,
              ward,
              specificAddress,
              isSpecificAddressRequired: true,
              type: 'URBOX',
            })
          }
        />
      </View>
      <View style={styles.notes}>
        <AppText kind="titleS14" color="primaryShadow">
          Lưu ý:
        </AppText>
        {NOTES.map((note) => (
          <AppText key={note} kind="secondary18">
            {note}
          </AppText>
        ))}
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 20, gap: 16 },
  label: { marginBottom: 8 },
  notes: { marginTop: 4, gap: 6 },
});
