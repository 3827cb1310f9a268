import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { GiftBoxApi } from '@/services/api/GiftBoxApi';
import { keepAsking } from '@/services/http/untilAnswered';
import { CardType, EKYCActions, start_eKYC } from '@/services/identity/startCapture';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { Examples } from '@/shared/components/identity/PhotoRules';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import ActivationSteps from './parts/ActivationSteps';
import NoteBox from './parts/NoteBox';
import { useRun, useToldLack } from './parts/useRun';

/** The end of the card number that the winning SIM is registered with. */
function useRegisteredCard(id: string | number | undefined) {
  const [known, setKnown] = useState<{ id: unknown; end: string }>();
  useEffect(() => {
    if (!id) return undefined;
    return keepAsking(
      () => GiftBoxApi.getDetailHistory(id),
      ({ result }) => {
        if (result) setKnown({ id, end: String(result.idNumber ?? '').slice(-4) });
      },
    );
  }, [id]);
  return known?.id === id && known?.end ? known.end : '';
}

/** A gift goes to the owner of the SIM that won it: here they begin to prove who they are. */
export default function DoveVerifyGiftBoxScreen({ route }: ScreenProps<'DoveVerifyGiftBoxScreen'>) {
  const { transactionId, addressType } = route.params ?? {};
  const { images } = useAppTheme();
  const end = useRegisteredCard(transactionId);
  const { isReady, lack } = useRun(EKYCActions.GiftBox, transactionId);
  useToldLack(lack);

  // Without a login nobody has won anything.
  const start = () =>
    NavigatorUtil.checkLoggedUser(() => {
      if (!isReady()) return;
      start_eKYC(CardType.CCCDAUTO, EKYCActions.GiftBox, transactionId, addressType ?? undefined);
    });

  return (
    <FormPage
      picture="showGift"
      title="Xác thực thông tin"
      head={<ActivationSteps at={0} action={EKYCActions.GiftBox} addressType={addressType} />}
      foot={<DovePrimaryButton delta={4} title="Tiếp tục" onPress={start} />}
    >
      <SectionTitle>Chụp ảnh giấy tờ</SectionTitle>
      <NoteBox>
        <AppText kind="secondaryS14" even style={styles.note}>
          <AppText kind="titleS14" color="primaryShadow" style={styles.attention}>
            {'Lưu ý: '}
          </AppText>
          SIM chính chủ mới được nhận quà nè~
        </AppText>
        <AppText kind="secondaryS14" style={styles.note}>
          {'Vui lòng sử dụng '}
          <AppText kind="titleS14" color="primaryShadow">{`CCCD ********${end}`}</AppText>
          {' của bạn!'}
          Thông tin trên giấy tờ cung cấp phải trùng khớp với thông tin trên giấy tờ đã đăng ký thông tin thuê
          bao!
        </AppText>
      </NoteBox>
      <SectionTitle>Hướng dẫn chụp ảnh hợp lệ</SectionTitle>
      <Examples
        pictures={[
          images.img_ekyc_error_1,
          images.img_ekyc_error_2,
          images.img_ekyc_error_3,
          images.img_ekyc_error_4,
        ]}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  note: { lineHeight: 20 },
  attention: { textDecorationLine: 'underline' },
});
