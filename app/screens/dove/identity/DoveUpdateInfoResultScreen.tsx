import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { AccountApi, type CardInfo, type Place } from '@/services/api/AccountApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { tellFailure } from '@/services/http/tellFailure';
import type { AddressSelection } from '@/services/places';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveSelectActionSheet } from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import PickField, { DateField } from '@/shared/components/fields/PickField';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { eKYCActions } from '@/store/activation/actions';
import { useEKYCInfo } from '@/store/activation/selectors';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { useAppTheme } from '@/theme/useAppTheme';
import { dayFirst, monthFirst } from '@/utils/cardDates';
import { lackOf, type FormAddress } from './parts/updateRecord';
import { useUpdateInformation } from './parts/useUpdateInformation';

const NOTHING: CardInfo = {};

const toAddress = (picked: Partial<AddressSelection> = {}): FormAddress => ({
  province: picked.province?.name ?? '',
  district: picked.district?.name ?? '',
  ward: picked.ward?.name ?? '',
  specificAddress: picked.specificAddress ?? '',
  hasNoWards: Boolean(picked.district) && !picked.ward,
});

/** The address of the form: a new pick replaces all of it. */
function useAddress(params: Partial<AddressSelection> | undefined) {
  const [address, setAddress] = useState(() => toAddress(params));
  const [from, setFrom] = useState(params);
  if (from !== params) {
    setFrom(params);
    setAddress(toAddress(params));
  }
  return [address, setAddress] as const;
}

/** Opens the occupations, which it loads when the screen opens and again when they are still missing. */
function useJobs(onPick: (job: Place) => void) {
  const later = useLaterMove();
  const [jobs, setJobs] = useState<Place[]>([]);
  const load = async () => {
    const reply = await AccountApi.getListJobs();
    const found = isSuccess(reply) ? rowsOf<Place>(reply.data, 'code', { name: '' }) : [];
    setJobs(found);
    return { reply, found };
  };
  useEffect(() => void load(), []);
  return async () => {
    let list = jobs;
    if (!list.length) {
      const { reply, found } = await load();
      if (!isSuccess(reply)) return tellFailure(reply);
      list = found;
    }
    if (!list.length) return;
    later(() =>
      showDoveSelectActionSheet({
        headerTitle: 'Chọn ngành nghề',
        data: list.map(({ code, name }) => ({ id: code, title: name })),
        onSelectItem: ({ id, title }) => onPick({ code: id, name: title }),
      }),
    );
  };
}

/** The last step of the update: what the card says, completed by the subscriber, on its way to the server. */
export default function DoveUpdateInfoResultScreen({ route }: ScreenProps<'DoveUpdateInfoResultScreen'>) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const phone = useMyPhoneNumber();
  const { cmt } = useEKYCInfo();
  const card = (cmt as { cmtInfo?: CardInfo } | undefined)?.cmtInfo ?? NOTHING;
  const [address, setAddress] = useAddress(route.params);
  const [confirmed, setConfirmed] = useState(true);
  const { busy, submit } = useUpdateInformation();

  const edit = (change: Partial<CardInfo>) => {
    // The occupations may open late: what was typed since belongs to the record.
    const { cmt: now } = store.getState().eKYC.ekycInfo;
    const cmtInfo = { ...(now as { cmtInfo?: CardInfo } | undefined)?.cmtInfo, ...change };
    dispatch(eKYCActions.updateEkycInfo({ cmt: { ...now, cmtInfo } }));
  };
  const openJobs = useJobs((job) => edit({ job }));
  const lack = lackOf(card, address);

  const typed = (key: 'full_name' | 'id' | 'id_place', title: string, placeholder: string) => ({
    title,
    placeholder,
    require: true,
    value: card[key] ?? '',
    onChangeText: (text: string) => edit({ [key]: text }),
    onClear: () => edit({ [key]: '' }),
  });
  const day = (key: 'birthday' | 'id_date', title: string) => (
    <DateField
      title={title}
      require
      value={dayFirst(card[key])}
      onPick={(date) => edit({ [key]: monthFirst(date) })}
    />
  );
  const place = (key: 'province' | 'district' | 'ward', placeholder: string) => (
    <PickField
      placeholder={key === 'ward' && address.hasNoWards ? 'Không có phường / xã' : placeholder}
      value={address[key]}
      onPress={() => NavigatorUtil.gotoDoveAddressPicker({ type: 'DKTT' })}
      onClear={() => setAddress({ ...address, [key]: '' })}
    />
  );

  return (
    <FormPage
      title="Thông tin cá nhân"
      foot={
        <>
          <CheckBoxText
            text="Tôi xác nhận thông tin trên là chính xác"
            checked={confirmed}
            onValueChange={setConfirmed}
          />
          {/* It may lie below the page's edge, while all that is in view is filled in. */}
          {lack && (
            <GivesWay onShort>
              <AppText color="secondaryText" center>
                {`Còn ${lack} cần bạn điền nhé`}
              </AppText>
            </GivesWay>
          )}
          <DovePrimaryButton
            delta={4}
            title={t('Confirm')}
            busy={busy}
            disabled={!confirmed || Boolean(lack)}
            onPress={() => void submit(card, address)}
          />
        </>
      }
    >
      <SectionTitle large>Thông tin của bạn</SectionTitle>
      <View style={styles.group}>
        <DoveCustomTextInput
          title="Số điện thoại"
          placeholder="Nhập số điện thoại"
          value={phone ?? ''}
          editable={false}
        />
        <DoveCustomTextInput {...typed('full_name', 'Họ và tên', 'Nhập họ tên đầy đủ')} />
        {day('birthday', 'Ngày sinh')}
        <View style={styles.address}>
          <PickField
            title="Địa chỉ"
            require
            placeholder="Tỉnh / Thành phố"
            value={address.province}
            onPress={() => NavigatorUtil.gotoDoveAddressPicker({ type: 'DKTT' })}
            onClear={() => setAddress({ ...address, province: '' })}
          />
          {place('district', 'Quận / Huyện')}
          {place('ward', 'Phường / Xã')}
          <DoveCustomTextInput
            placeholder="Địa chỉ cụ thể"
            value={address.specificAddress}
            onChangeText={(specificAddress) => setAddress({ ...address, specificAddress })}
            onClear={() => setAddress({ ...address, specificAddress: '' })}
          />
        </View>
        <PickField
          title="Ngành nghề"
          require
          placeholder="Chọn ngành nghề"
          value={(card.job && card.job.name) || ''}
          onPress={() => void openJobs()}
          onClear={() => edit({ job: '' })}
        />
      </View>
      <SectionTitle large>Thông tin giấy tờ</SectionTitle>
      <View style={styles.group}>
        <DoveCustomTextInput {...typed('id', 'Số giấy tờ', 'Nhập số giấy tờ')} isNumber />
        {day('id_date', 'Ngày cấp')}
        <DoveCustomTextInput
          {...typed('id_place', 'Nơi cấp', 'Nhập nơi cấp')}
          suffixIcon={icons.icLocation}
        />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  group: { gap: 16 },
  address: { gap: 10 },
});
