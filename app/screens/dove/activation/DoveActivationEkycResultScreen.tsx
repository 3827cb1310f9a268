import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { tellCheckFailure } from '@/services/identity/checkFailure';
import { CardType, checkAgain, EKYCActions, start_eKYC } from '@/services/identity/startCapture';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import { askToRetake, tellMissingPictures } from '@/shared/components/identity/pictureDialogs';
import PictureTrio from '@/shared/components/identity/PictureTrio';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { fileAddress } from '@/utils/fileAddress';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import ActivationSteps from './parts/ActivationSteps';
import ReviewedPhoto from './parts/ReviewedPhoto';
import { useResults } from './parts/useResults';
import LackPage from './parts/LackPage';
import { useRun } from './parts/useRun';

const shownAt = (path?: string) => path && fileAddress(path);

/** The pictures of card and face, looked at by their owner while the servers read and compare them. */
export default function DoveActivationEkycResultScreen({
  route,
}: ScreenProps<'DoveActivationEkycResultScreen'>) {
  const { action, id, addressType } = route.params ?? {};
  const { colors } = useAppTheme();
  const { isGift, identity, files, isReady, lack } = useRun(action, id);
  const { cardType, frontImg, backImg, livenessImg, time } = files;
  const [isValid, setValid] = useState(true);
  const [isClear, setClear] = useState(true);
  const later = useLaterMove();
  const run = [isGift ? EKYCActions.GiftBox : EKYCActions.ActivationSim, id, addressType ?? ''] as const;

  const retake = () => start_eKYC(CardType.CCCDAUTO, ...run);

  const { waiting, wait } = useResults(identity, {
    onDone: () =>
      later(() =>
        isGift
          ? NavigatorUtil.navigate('DoveActivationInformationScreen', {
              action,
              transactionId: id,
              addressType,
            })
          : NavigatorUtil.navigate('DoveActivationInformationScreen'),
      ),
    onFailed: (error) => {
      if (error.message)
        return tellCheckFailure(error, {
          again: () => {
            checkAgain(...run);
            wait();
          },
          retake,
        });
      setTimeout(
        () =>
          showDoveNotificationDialog({
            title: t('Error'),
            message: 'Có lỗi xảy ra. Vui lòng thử lại',
            dismissable: false,
            confirmText: t('Confirm'),
            onConfirm: () => later(NavigatorUtil.goBack),
          }),
        300,
      );
    },
  });

  const isPassport = cardType === CardType.PASSPORT;
  const hasPictures = Boolean(frontImg && livenessImg);
  const changePicture = () => {
    void buildEvent('kichhoatsim_step5');
    // After a capture that was given up there is nothing to warn of.
    if (hasPictures) askToRetake(retake);
    else retake();
  };
  const goOn = () => {
    if (!isReady()) return;
    void buildEvent('kichhoatsim_step3');
    if (hasPictures) wait();
    else tellMissingPictures('Bạn chụp lại giấy tờ và chân dung để đi tiếp nhé.', retake);
  };
  const words = [styles.words, { color: colors.primaryText }];
  const shared = { time, onPress: changePicture };

  if (lack)
    return (
      <LackPage
        title="Xác thực thông tin"
        head={<ActivationSteps at={1} action={action} addressType={addressType} />}
        lack={lack}
      />
    );

  return (
    <FormPage
      picture="passport"
      title="Xác thực thông tin"
      head={<ActivationSteps at={1} action={action} addressType={addressType} />}
      foot={
        <DovePrimaryButton
          delta={4}
          title="Tiếp tục"
          busy={waiting}
          disabled={!isValid || !isClear}
          onPress={goOn}
        />
      }
    >
      <SectionTitle>Chụp ảnh giấy tờ</SectionTitle>
      {frontImg && livenessImg && (backImg || isPassport) ? (
        <>
          <ReviewedPhoto {...shared} label="Ảnh mặt trước" path={frontImg} style={styles.side} />
          {!isPassport && backImg && (
            <ReviewedPhoto {...shared} label="Ảnh mặt sau" path={backImg} style={styles.side} />
          )}
          <ReviewedPhoto
            {...shared}
            label="Ảnh chân dung"
            fit="cover"
            path={livenessImg}
            style={styles.face}
          />
        </>
      ) : (
        <PictureTrio front={shownAt(frontImg)} back={shownAt(backImg)} onPress={changePicture} />
      )}
      <View style={styles.checks}>
        <CheckBoxText
          text="Căn cước công dân hợp lệ"
          textStyle={words}
          checked={isValid}
          onValueChange={setValid}
        />
        <CheckBoxText
          text="Ảnh giấy tờ đầy đủ, không bị lóa hay chói sáng, bị mờ hoặc mất góc."
          textStyle={words}
          checked={isClear}
          onValueChange={setClear}
        />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  side: { width: '100%', height: undefined, aspectRatio: 1.6 },
  face: { width: '40%', height: undefined, aspectRatio: 0.75 },
  checks: { marginTop: 20, gap: 14 },
  words: { fontSize: 14, lineHeight: 20 },
});
