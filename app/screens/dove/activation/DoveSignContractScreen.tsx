import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import FeeRow from '@/shared/components/rows/FeeRow';
import AppText from '@/shared/components/text/AppText';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { useActivationEmail } from '@/store/activation/selectors';
import { readConfig } from '@/store/app/readConfig';
import { useSwitch } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { isValidEmail } from '@/utils/isValidEmail';
import { once } from '@/utils/once';
import { withNumber } from '@/utils/withNumber';
import ActivationSteps from './parts/ActivationSteps';
import { confirmGift } from '@/shared/vouchers/confirmGift';
import { goHome } from '@/shared/goHome';
import { tellGiftConfirmed } from '@/shared/vouchers/giftDialogs';
import { register } from './parts/register';
import SignatureBox from './parts/SignatureBox';
import { tellRegistered } from './parts/successDialogs';
import Terms from './parts/Terms';
import { useDrawing } from './parts/useDrawing';
import LackPage from './parts/LackPage';
import { useRun } from './parts/useRun';

const SIGNING = 'sign';

/** The last step: the contract of a SIM, or the receipt of a gift, is signed and handed in. */
export default function DoveSignContractScreen({ route }: ScreenProps<'DoveSignContractScreen'>) {
  const { action, transactionId, bienBan, addressType } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { colors, icons } = useAppTheme();
  const words = [styles.words, { color: colors.primaryText }];
  const { isGift, order, phone, identity, isReady, lack } = useRun(action, transactionId, true);
  const { drawing, sheet, draw, clear, store: storeDrawing } = useDrawing();
  const [scrolls, setScrolls] = useState(true);
  const [accepted, setAccepted] = useState(true);
  const [consents, setConsents] = useState(false);
  const hasConsents = useSwitch('confirmPhuluc') && !isGift;
  const givesAll = useAppSelector(({ activationSubscriber: held }) =>
    [held.check1, held.check2, held.check3, held.check4, held.check5, held.check6].every(Boolean),
  );
  const email = useActivationEmail();
  // An eSIM comes by mail. Who goes on after the call may never have been asked where to.
  const [asksEmail] = useState(!isGift && order?.simType === 'ESIM' && !isValidEmail(email));
  const busy = useBusy(SIGNING);
  const later = useLaterMove();

  const signUrl = drawing?.url;
  const openConsents = () => NavigatorUtil.navigate('DoveConfirmPhulucScreen', { signUrl });

  const askToLeave = () =>
    showDoveNotificationDialog({
      title: 'Huỷ xác thực',
      message: 'Bạn sẽ phải xác thực lại cuộc gọi với tổng đài viên. Bạn chắc chắn muốn huỷ xác thực?',
      confirmText: t('Confirm'),
      onConfirm: leave,
    });
  const leave = () =>
    store.getState().account.userInfo.apiSecret ? NavigatorUtil.resetTo('DoveHomeNavigateScreen') : goHome();

  const tellWhatIsKnown = (saysNow: string) =>
    showDoveNotificationDialog({
      title: 'Chưa rõ kết quả',
      message: `Velkor chưa nhận được kết quả gửi thông tin hoà mạng. Hệ thống đang báo về SIM này: “${saysNow}”. Nếu sau 24 giờ SIM chưa dùng được, bạn gọi ${withNumber('hotline', readConfig().ospHotline)} nhé!`,
      confirmText: t('Home'),
      onConfirm: goHome,
    });

  const submitSim = async () => {
    void buildEvent('kichhoatsim_step7');
    if (!isReady() || !order) return;
    const url = await storeDrawing();
    if (!url) return;
    const outcome = await register({
      order,
      identity,
      held: store.getState().activationSubscriber,
      signUrl: url,
      again: submit,
    });
    if (!outcome) return;
    if (outcome !== 'done') return void tellWhatIsKnown(outcome.saysNow);
    dispatch(ActivationSubscriberActions.resetData());
    tellRegistered(phone);
  };
  const submitGift = async () => {
    if (!isReady() || !transactionId) return;
    const url = await storeDrawing();
    if (!url) return;
    if (addressType === 'URBOX')
      return later(() =>
        NavigatorUtil.navigate('DoveVerifyGiftBoxAddressScreen', { signUrl: url, transactionId }),
      );
    if (await confirmGift(transactionId, url, {}, submit)) tellGiftConfirmed();
  };
  const submit = () => void once(SIGNING, paper.submit);

  /** What is signed here, and where it leads. */
  const paper = isGift
    ? {
        title: 'Ký biên bản',
        document: 'Biên bản trao nhận giải thưởng',
        open: () =>
          NavigatorUtil.navigate('DoveContractDetailVerifyScreen', { signUrl, bienBan, transactionId }),
        back: () => NavigatorUtil.navigate('DoveMyGiftsScreen'),
        submit: submitGift,
      }
    : {
        title: 'Ký hợp đồng',
        document: 'Hợp đồng đăng ký sử dụng dịch vụ.pdf',
        open: () => NavigatorUtil.navigate('DoveContractDetailScreen', { signUrl }),
        back: askToLeave,
        submit: () => whileBusy(submitSim),
      };

  /** On short phones the ticks and the address lie beyond the page's edges: what the button waits for stands beside it. */
  const lacks = !(accepted && (!hasConsents || consents))
    ? 'Còn điều khoản cần bạn đồng ý nhé'
    : asksEmail && !isValidEmail(email)
      ? 'Còn email nhận eSIM cần bạn điền nhé'
      : null;

  const head = <ActivationSteps at={2} action={action} addressType={addressType} />;
  if (lack) return <LackPage title={paper.title} head={head} lack={lack} />;

  const confirm = (
    <>
      {Boolean(drawing && lacks) && (
        <AppText color="secondaryText" center>
          {lacks}
        </AppText>
      )}
      <DovePrimaryButton
        delta={4}
        title="Xác nhận"
        busy={busy}
        disabled={!drawing || Boolean(lacks)}
        onPress={submit}
      />
    </>
  );
  // The conditions of a gift are ticked from the beginning: where they lie below the edge, its button comes after them.
  const endsPage = isGift && IS_SHORT;

  return (
    <FormPage
      title={paper.title}
      onBackPress={paper.back}
      scrollEnabled={scrolls}
      head={head}
      foot={!endsPage && confirm}
      contentStyle={styles.content}
    >
      <FeeRow
        leftIcon={icons.icContract}
        title={paper.document}
        style={styles.document}
        titleStyle={styles.name}
        onPress={paper.open}
      />
      {asksEmail && (
        <View style={styles.apart}>
          <DoveCustomTextInput
            require
            title="Email nhận eSIM"
            placeholder="Nhập email"
            value={email}
            onChangeText={(text) => dispatch(ActivationSubscriberActions.setEmail(text.trim()))}
            onClear={() => dispatch(ActivationSubscriberActions.setEmail(''))}
          />
        </View>
      )}
      <SectionTitle>Xác nhận chữ ký</SectionTitle>
      <SignatureBox
        key={sheet}
        isEmpty={!drawing && scrolls}
        onBegin={() => setScrolls(false)}
        onChange={(picture) => {
          setScrolls(true);
          void draw(picture);
        }}
        onClear={clear}
      />
      <CheckBoxText
        text="Tôi hiểu và đồng ý với các điều kiện sau:"
        checked={accepted}
        style={styles.check}
        textStyle={words}
        onValueChange={setAccepted}
      />
      <Terms isGift={isGift} onPress={paper.open} />
      {hasConsents && (
        <>
          <CheckBoxText
            text={givesAll ? 'Tôi đồng ý với các' : 'Tôi đồng ý một phần với các'}
            checked={consents}
            style={styles.check}
            textStyle={words}
            onValueChange={(checked) => {
              setConsents(checked);
              if (checked) openConsents();
            }}
          />
          <AppText
            even
            accessibilityRole="link"
            color="primaryShadow"
            style={styles.link}
            onPress={openConsents}
          >
            Thoả thuận về việc xử lý và bảo vệ dữ liệu cá nhân
          </AppText>
        </>
      )}
      {endsPage && <View style={styles.apart}>{confirm}</View>}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20 },
  document: { height: 48 },
  // On narrow phones two lines, about equally long.
  name: { lineHeight: 18, ...({ textWrap: 'balance' } as object) },
  apart: { marginTop: 16, gap: 10 },
  check: { marginTop: 18 },
  words: { fontSize: 14, lineHeight: 20 },
  // It reads on from the words beside the box.
  link: { ...face('medium'), marginLeft: 31, marginTop: -1, lineHeight: 20 },
});
