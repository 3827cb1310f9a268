import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { CardType } from '@/services/identity/startCapture';
import { openCodeDialog } from '@/services/openCodeDialog';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import type { CheckResult } from '@/store/activation/pictureCheck';
import { useActivationEmail, useContactPhone } from '@/store/activation/selectors';
import { useInReview, useSwitch } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { isValidEmail } from '@/utils/isValidEmail';
import { once } from '@/utils/once';
import { bareNumber } from '@/utils/samePhone';
import ActivationSteps from './parts/ActivationSteps';
import { cardDay, cardOf } from './parts/documents';
import ReadField from './parts/ReadField';
import { TakenPhoto } from './parts/ReviewedPhoto';
import { useGiftRecord } from './parts/useGiftRecord';
import { usePriorNumber } from './parts/usePriorNumber';
import LackPage from './parts/LackPage';
import { useRun } from './parts/useRun';

const CONFIRMING = 'confirm identity';

/** What was read from the card, for its owner to confirm. */
export default function DoveActivationInformationScreen({
  route,
}: ScreenProps<'DoveActivationInformationScreen'>) {
  const { action, transactionId, addressType, isBackToPreviousScreen } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const { isGift, order, identity, files, isReady, lack } = useRun(action, transactionId, true);
  const { photos, isMissing, load } = useGiftRecord(isGift ? transactionId : undefined);
  const { frontImg, backImg, livenessImg, cardType, time } = files;
  const card = cardOf(identity);
  const email = useActivationEmail();
  const myPhone = useMyPhoneNumber() ?? '';
  const contactPhone = useContactPhone();
  const showContact = useSwitch('showContactActiveSIM');
  const review = useInReview();
  const [confirmed, setConfirmed] = useState(true);
  const busy = useBusy(CONFIRMING);
  const later = useLaterMove();
  const { prove, sheet } = usePriorNumber({
    which: 'số thuê bao trước của bạn',
    onProved: () => later(() => NavigatorUtil.navigate('DoveActivationVideoCallScreen')),
  });

  const isEsim = order?.simType === 'ESIM';
  const isComplete = Boolean(card.address) && confirmed && (!isEsim || isValidEmail(email));

  const edit = (address: string) =>
    dispatch(
      ActivationSubscriberActions.setEkycInfo({ ...identity, cmt: { ...card, address } as CheckResult }),
    );
  const emailField = (title: string, require = false) => (
    <DoveCustomTextInput
      title={title}
      require={require}
      placeholder="Nhập email"
      value={email}
      // Keyboards put a blank behind an address that they complete.
      onChangeText={(text) => dispatch(ActivationSubscriberActions.setEmail(text.trim()))}
      onClear={() => dispatch(ActivationSubscriberActions.setEmail(''))}
    />
  );

  const confirmGift = async (id: string | number) => {
    const sent = await once(CONFIRMING, () =>
      whileBusy(async () => {
        const gift = await load();
        return gift && { gift, reply: await SubscriberApi.requestOtp(id) };
      }),
    );
    if (!sent || !isSuccess(sent.reply)) return;
    const { bienBan } = sent.gift;
    openCodeDialog({
      phone: myPhone,
      review,
      onResendPress: () => SubscriberApi.requestOtp(id),
      check: async (code) => {
        const reply = await SubscriberApi.verifyOtp(id, code);
        if (isSuccess(reply))
          later(() =>
            NavigatorUtil.gotoDoveSignContractScreen({ action, transactionId: id, bienBan, addressType }),
          );
        // A refusal has been told: the next press sends another code.
        return null;
      },
    });
  };
  const confirm = () => {
    if (!isReady()) return;
    void buildEvent('kichhoatsim_step4');
    if (isGift && transactionId) void confirmGift(transactionId);
    else void prove(card.idNumber ?? '');
  };

  const picture = (label: string, remote: string | undefined, taken: string | undefined, style: object) =>
    remote || taken ? (
      <TakenPhoto label={label} path={remote ?? taken!} time={time} fit="cover" style={style} />
    ) : null;
  const heading = (text: string) => (
    <AppText kind="titleS16">
      <AppText kind="titleS16" color="primaryShadow">
        {'* '}
      </AppText>
      {text}
    </AppText>
  );

  if (lack)
    return (
      <LackPage
        title="Xác nhận thông tin"
        head={<ActivationSteps at={1} action={action} addressType={addressType} />}
        lack={lack}
      />
    );

  return (
    <FormPage
      title="Xác nhận thông tin"
      onBackPress={
        isGift && !isBackToPreviousScreen
          ? () => NavigatorUtil.navigate('DoveMyGiftsScreen')
          : () => NavigatorUtil.goBack()
      }
      head={<ActivationSteps at={1} action={action} addressType={addressType} />}
      foot={
        <>
          <CheckBoxText
            text="Tôi xác nhận các thông tin trên là chính xác"
            checked={confirmed}
            onValueChange={setConfirmed}
          />
          <DovePrimaryButton
            delta={4}
            height={45}
            title="Xác nhận"
            busy={busy}
            disabled={!isComplete}
            onPress={confirm}
          />
        </>
      }
      over={sheet}
    >
      {isMissing && !card.idNumber && (
        <LoadFailed message="Chưa tải được thông tin món quà." onAgain={() => void load()} />
      )}
      <SectionTitle large>Thông tin của bạn</SectionTitle>
      <View style={styles.group}>
        <ReadField title="Họ và tên" value={card.fullName} />
        <View style={styles.row}>
          <ReadField title="Ngày sinh" value={cardDay(card.birthday)} style={styles.fill} />
          <ReadField title="Giới tính" value={card.gender} style={styles.fill} />
        </View>
        {isEsim && emailField('Email nhận eSIM', true)}
      </View>
      <SectionTitle large>Thông tin giấy tờ</SectionTitle>
      <View style={styles.group}>
        {heading('Ảnh giấy tờ')}
        <View style={styles.photos}>
          {picture('Ảnh mặt trước', photos?.front, frontImg, styles.side)}
          {cardType !== CardType.PASSPORT && picture('Ảnh mặt sau', photos?.back, backImg, styles.side)}
        </View>
        {heading('Ảnh chân dung')}
        {picture('Ảnh chân dung', photos?.face, livenessImg, styles.face)}
        <ReadField title="Số giấy tờ" placeholder="Nhập số CCCD/CMND" value={card.idNumber} />
        <View style={styles.row}>
          <ReadField title="Ngày cấp" value={cardDay(card.issueDate)} style={styles.day} />
          <ReadField title="Nơi cấp" value={card.issueBy} icon={icons.icLocation} style={styles.fill} />
        </View>
        <DoveCustomTextInput
          multiline
          title="Địa chỉ thường trú"
          heightInput={60}
          value={card.address ?? ''}
          suffixIcon={icons.icLocation}
          onChangeText={edit}
          onClear={() => edit('')}
        />
      </View>
      {showContact && (
        <>
          <SectionTitle large>Velkor liên hệ với bạn qua</SectionTitle>
          <View style={styles.group}>
            <DoveCustomTextInput
              isNumber
              title="Số điện thoại"
              placeholder="Nhập số điện thoại"
              value={isGift ? myPhone : contactPhone}
              onChangeText={(text) => dispatch(ActivationSubscriberActions.setContactPhone(bareNumber(text)))}
              onClear={() => dispatch(ActivationSubscriberActions.setContactPhone(''))}
            />
            {emailField('Email')}
          </View>
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  group: { gap: 14 },
  row: { flexDirection: 'row', gap: 12 },
  day: { width: '38%' },
  photos: { flexDirection: 'row', justifyContent: 'space-between' },
  side: { width: '45%', height: 100 },
  face: { width: 100, height: 100 },
});
