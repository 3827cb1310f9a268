import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { EKYCActions } from '@/services/identity/startCapture';
import { whileBusy } from '@/services/whileBusy';
import AddressBox, { addressLines } from '@/shared/components/address/AddressBox';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { once } from '@/utils/once';
import ActivationSteps from './parts/ActivationSteps';
import LackPage from './parts/LackPage';
import { NO_GIFT } from './parts/useRun';
import { confirmGift, giftKey } from '@/shared/vouchers/confirmGift';
import { tellGiftOnItsWay } from '@/shared/vouchers/giftDialogs';
import { useGiftDelivery } from '@/shared/vouchers/useGiftDelivery';

const TITLE = 'Địa chỉ giao hàng';
const steps = <ActivationSteps at={3} action={EKYCActions.GiftBox} addressType="URBOX" />;

/** Where a gift is sent that comes by post: the last thing its winner is asked. */
export default function DoveVerifyGiftBoxAddressScreen({
  route,
}: ScreenProps<'DoveVerifyGiftBoxAddressScreen'>) {
  const given = route.params as Params | undefined;
  return given?.transactionId ? (
    <Delivery {...given} />
  ) : (
    <LackPage title={TITLE} head={steps} lack={NO_GIFT} />
  );
}

type Params = ScreenProps<'DoveVerifyGiftBoxAddressScreen'>['route']['params'];

function Delivery({ signUrl, transactionId, ...picked }: Params) {
  const [delivery, change] = useGiftDelivery(transactionId, picked);
  const { province, district, ward, specificAddress, note } = delivery;
  const busy = useBusy(giftKey(transactionId));

  const submit = () =>
    void once('send gift', () =>
      whileBusy(async () => {
        const to = {
          provinceId: province?.provinceId,
          districtId: district?.districtId,
          wardId: ward?.wardId,
          specificAddress,
          note,
        };
        const lines = [...addressLines(delivery), ...(note ? [`${t('Note')}: ${note}`] : [])];
        const taken = await confirmGift(transactionId, signUrl, to, submit, lines);
        if (taken) tellGiftOnItsWay(taken.earlier);
      }),
    );

  return (
    <FormPage
      picture="street"
      title={TITLE}
      head={steps}
      foot={
        <DovePrimaryButton
          delta={4}
          title="Xác nhận"
          busy={busy}
          disabled={!province || !district || !specificAddress}
          onPress={submit}
        />
      }
    >
      <SectionTitle>Địa chỉ liên hệ</SectionTitle>
      <AddressBox
        lines={addressLines(delivery)}
        hint="Nhập địa chỉ"
        onPress={() =>
          NavigatorUtil.gotoDoveAddressPicker({
            province,
            district,
            ward,
            specificAddress,
            isSpecificAddressRequired: true,
            type: 'URBOX',
          })
        }
      />
      <SectionTitle>{t('Note (if need)')}</SectionTitle>
      <DoveCustomTextInput
        hiddenClear
        placeholder={t('Note')}
        value={note ?? ''}
        onChangeText={(text) => change({ note: text })}
      />
    </FormPage>
  );
}
