import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import AddressPicker from '@/shared/components/address/AddressPicker';

/** Where a parcel goes or somebody lives. The address becomes part of the caller's params. */
export default function DoveAddressPickerScreen({ route }: ScreenProps<'DoveAddressPickerScreen'>) {
  const { type, isSpecificAddressRequired, backScreen, ...given } = route.params ?? {};
  return (
    <AddressPicker
      title={t('Shipping address')}
      searchHint={t('Search')}
      doneTitle={t('Complete')}
      source={type}
      given={given}
      isSpecificAddressRequired={isSpecificAddressRequired}
      onDone={(selection) => NavigatorUtil.returnWith(selection, backScreen)}
    />
  );
}
