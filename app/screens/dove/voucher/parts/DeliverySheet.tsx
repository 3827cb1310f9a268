import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { AddressSelection } from '@/services/places';
import AddressBox, { addressLines } from '@/shared/components/address/AddressBox';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { useAppSelector } from '@/store/hooks';
import { askForGift, exchangeKey, type GiftOrder } from './exchangeGift';
import { pickedAddress } from './pickedAddress';

interface Props {
  order: GiftOrder;
  /** What the address picker has handed back. */
  picked: Partial<AddressSelection>;
  visible: boolean;
  onClose: () => void;
}

/** Asks where a gift goes that comes by post. The last address that a gift went to is there already. */
export default function DeliverySheet({ order, picked, visible, onClose }: Props) {
  const [known] = useState(useAppSelector(({ loyalty }) => loyalty.shippingInfo));
  const [note, setNote] = useState('');
  const [touched, setTouched] = useState(false);
  const busy = useBusy(exchangeKey(order.gift));
  const later = useLaterMove();
  const address = pickedAddress(picked) ?? pickedAddress(known);
  const isComplete = Boolean(address?.province && address.district && address.specificAddress.trim());

  return (
    <BottomSheet inScreen title={t('Exchange')} visible={visible} onClose={onClose}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.form}
        contentContainerStyle={styles.fields}
      >
        <SectionTitle need>{t('Shipping address')}</SectionTitle>
        <AddressBox
          lines={addressLines(address ?? {}).reverse()}
          hint={t('Choose your address')}
          isWrong={touched && !isComplete}
          disabled={busy}
          onPress={() => {
            setTouched(true);
            NavigatorUtil.gotoDoveAddressPicker({
              ...address,
              isSpecificAddressRequired: true,
              type: 'URBOX',
            });
          }}
        />
        <SectionTitle>{t('Note (if need)')}</SectionTitle>
        <DoveCustomTextInput
          hiddenClear
          editable={!busy}
          placeholder={t('Note')}
          value={note}
          onChangeText={setNote}
        />
      </ScrollView>
      <DovePrimaryButton
        title={t('Exchange')}
        height={45}
        delta={4}
        busy={busy}
        disabled={!isComplete}
        onPress={() =>
          address &&
          NavigatorUtil.checkVelkorUser(
            () => void askForGift({ ...order, delivery: { ...address, note } }, later),
          )
        }
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 0, flexShrink: 1, marginBottom: 16 },
  // The last field's edge hangs below it.
  fields: { paddingBottom: 4 },
});
