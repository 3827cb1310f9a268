import { useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, TouchableOpacity, Image } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { EKYCActions } from '@/services/identity/startCapture';
import type { AddressSelection } from '@/services/places';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import MainBar from '@/shared/components/layout/MainBar';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import ActivationSteps from './parts/ActivationSteps';
import { confirmGift, giftKey } from './parts/confirmGift';
import { tellGiftOnItsWay } from './parts/successDialogs';

const summaryOf = ({ province, district, ward, specificAddress }: Partial<AddressSelection>) =>
  [province?.name, district?.name, ward?.name, specificAddress].filter(Boolean).join('\n');

/** Where a gift is sent that comes by post: the last thing its winner is asked. */
export default function DoveVerifyGiftBoxAddressScreen({
  route,
}: ScreenProps<'DoveVerifyGiftBoxAddressScreen'>) {
  // The next gift may come to the same open screen.
  return <Delivery key={route.params.transactionId} {...route.params} />;
}

function Delivery({
  signUrl,
  transactionId,
  ...address
}: ScreenProps<'DoveVerifyGiftBoxAddressScreen'>['route']['params']) {
  const { province, district, ward, specificAddress } = address;
  const { colors, icons, images } = useAppTheme();
  const [note, setNote] = useState<string>();
  const busy = useBusy(giftKey(transactionId));
  const summary = summaryOf(address);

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
        if (await confirmGift(transactionId, signUrl, to, submit)) tellGiftOnItsWay();
      }),
    );

  return (
    <DoveBackground>
      <DoveHeader headerText="Địa chỉ giao hàng" backgroundColor="transparent" />
      <DaySheet>
        <ActivationSteps at={3} action={EKYCActions.GiftBox} addressType="URBOX" />
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <SectionTitle>Địa chỉ liên hệ</SectionTitle>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={summary ? `Địa chỉ: ${summary.replaceAll('\n', ', ')}` : 'Nhập địa chỉ'}
              activeOpacity={0.7}
              style={[plate(colors), styles.address]}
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
            >
              <AppText kind="primaryH20" color={summary ? undefined : 'secondaryText'} style={styles.fill}>
                {summary || 'Nhập địa chỉ'}
              </AppText>
              <Image
                source={icons.icArrowRight}
                resizeMode="contain"
                style={[styles.arrow, { tintColor: colors.secondary1 }]}
              />
            </TouchableOpacity>
            <SectionTitle>{t('Note (if need)')}</SectionTitle>
            <DoveCustomTextInput
              hiddenClear
              placeholder={t('Note')}
              placeholderColor={colors.secondaryText}
              value={note ?? ''}
              onChangeText={setNote}
            />
            <Image source={images.img_dove_delivery} resizeMode="cover" style={styles.street} />
          </ScrollView>
          <MainBar>
            <DovePrimaryButton
              delta={4}
              title="Xác nhận"
              busy={busy}
              disabled={!province || !district || !specificAddress}
              onPress={submit}
            />
          </MainBar>
        </KeyboardAvoidingView>
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20 },
  address: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 14 },
  arrow: { width: 22, height: 22 },
  // It fills what the form leaves free, down to the bar.
  street: {
    width: 'auto',
    height: 'auto',
    aspectRatio: 390 / 200,
    marginTop: 'auto',
    marginHorizontal: -20,
    top: 12,
  },
});
