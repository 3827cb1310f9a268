import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import SelectRow from '@/shared/components/rows/SelectRow';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { amountText } from '@/utils/priceText';
import type { CheckoutForm, Fault } from './CheckoutForm';

interface Props {
  form: CheckoutForm;
  fault: Fault | null;
  canEdit: boolean;
  fee: number;
  /** The step that gets the picked address. */
  backScreen: string;
}

/** Where the card goes, and what that costs. */
export default function ShippingAddress({ form, fault, canEdit, fee, backScreen }: Props) {
  const { colors, icons } = useAppTheme();
  const { province, district, ward, specificAddress } = form;
  const address = [specificAddress, ward?.name, district?.name, province?.name].filter(Boolean);
  const pick = () =>
    NavigatorUtil.gotoDoveAddressPicker({
      province,
      district,
      ward,
      specificAddress,
      isSpecificAddressRequired: true,
      type: 'OSP',
      backScreen,
    });
  return (
    <View>
      <SectionTitle icon={icons.icLocation} need>
        {t('Shipping address')}
      </SectionTitle>
      <SelectRow
        title={address.join('\n') || t('Choose your address')}
        disabled={!canEdit}
        style={[
          styles.address,
          fault?.address ? plate(colors, { rim: colors.error01, edge: colors.error01 }) : null,
        ]}
        onPress={pick}
      />
      <View style={styles.fee}>
        <AppText numberOfLines={2} style={styles.words}>
          {t('phy_shipping_message')}
        </AppText>
        <AppText kind="titleS16">{amountText(fee)}</AppText>
      </View>
      {fault?.address ? (
        <Spoken kind="primaryS12" color="error01" style={styles.fault}>
          {fault.address}
        </Spoken>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  address: { marginTop: 0, zIndex: 1 },
  words: { flex: 1 },
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: -8,
    paddingTop: 20,
    paddingBottom: 12,
    paddingHorizontal: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '#E9F5FF',
  },
  fault: { marginTop: 6 },
});
