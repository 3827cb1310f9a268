import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import { screen } from '@/platform/screen';
import { CardType, EKYCActions, start_eKYC } from '@/services/identity/startCapture';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { askToRetake, tellMissingPictures } from '@/shared/components/identity/pictureDialogs';
import PictureSlot from '@/shared/components/identity/PictureSlot';
import PictureTrio from '@/shared/components/identity/PictureTrio';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { eKYCActions } from '@/store/activation/actions';
import { useEKYCLocaFile, useEKYCSignature } from '@/store/activation/selectors';
import { useAppDispatch } from '@/store/hooks';
import { fileAddress } from '@/utils/fileAddress';
import { useAppTheme } from '@/theme/useAppTheme';
import { useCheckedIdentity } from './parts/useCheckedIdentity';

const addressOf = (path: string | undefined) => path && fileAddress(path);

/** The second step of the update: the pictures that were taken, and the subscriber's signature. */
export default function DoveUpdateAccountScreen() {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const { frontImg, backImg, livenessImg } = useEKYCLocaFile();
  const signature = useEKYCSignature();
  const later = useLaterMove();
  const inView = useInView();
  useEffect(() => {
    if (inView) screen.lock('portrait');
  }, [inView]);

  const retake = () =>
    NavigatorUtil.checkLoggedUser(() => start_eKYC(CardType.CCCDAUTO, EKYCActions.UpdateInfomation));
  const sign = () => {
    dispatch(eKYCActions.setSignature(null));
    dispatch(eKYCActions.setSignatureUrl(null));
    NavigatorUtil.navigate('DoveSignContractLandscapeScreen');
  };

  const { waiting, submit } = useCheckedIdentity({
    onDone: () => later(() => NavigatorUtil.navigate('DoveUpdateInfoResultScreen')),
    onRetake: retake,
  });
  const hasPictures = Boolean(frontImg && livenessImg);
  useUnderWay(hasPictures || Boolean(signature));
  const goOn = () => {
    if (hasPictures) void submit();
    else tellMissingPictures('Bạn chụp lại giấy tờ và chân dung để đi tiếp nhé.', retake);
  };

  return (
    <FormPage
      picture="passport"
      title="Thông tin cá nhân"
      foot={
        <DovePrimaryButton delta={4} title="Tiếp tục" busy={waiting} disabled={!signature} onPress={goOn} />
      }
    >
      <SectionTitle>Chụp ảnh giấy tờ</SectionTitle>
      <PictureTrio
        front={addressOf(frontImg)}
        back={addressOf(backImg)}
        face={addressOf(livenessImg)}
        // After a capture that was given up there is nothing to warn of.
        onPress={hasPictures ? () => askToRetake(retake) : retake}
      />
      <SectionTitle>Chữ ký của bạn</SectionTitle>
      <PictureSlot
        label={signature ? 'Chữ ký' : 'Cập nhật chữ ký'}
        sign={icons.icEditSmall}
        picture={signature}
        fit="contain"
        style={styles.signature}
        onPress={sign}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  signature: { height: 150 },
});
