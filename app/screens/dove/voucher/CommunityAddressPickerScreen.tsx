import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import AddressPicker from '@/shared/components/address/AddressPicker';

/** Where a won gift goes. The address becomes part of the caller's params. */
export default function CommunityAddressPickerScreen({ route }: ScreenProps<'CommunityAddressPickerScreen'>) {
  const { type, isSpecificAddressRequired, backScreen, ...given } = route.params ?? {};
  return (
    <AddressPicker
      title={t('verify_information')}
      searchHint="Tìm địa chỉ"
      doneAtStreet
      doneTitle={t('btn_finish')}
      source={type}
      given={given}
      isSpecificAddressRequired={isSpecificAddressRequired}
      onDone={(selection) => NavigatorUtil.returnWith(selection, backScreen)}
    />
  );
}
