import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import {
  Image,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { IS_ROOMY } from '@/constants/Const';
import { useList } from '@/hooks/useList';
import { t } from '@/i18n/i18n';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { AccountApi, type AutoPayCardRecord } from '@/services/api/AccountApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { appBridge } from '@/services/appBridge';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { sendForSure } from '@/services/http/sendForSure';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import {
  goodNews,
  showDoveConfirmDialog,
  showDoveFeatureUnavailableDialog,
  showDoveNotificationDialog,
} from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import MainBar from '@/shared/components/layout/MainBar';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { readConfig } from '@/store/app/readConfig';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { TopUpActions } from '@/store/topup/TopUpSlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** Somebody has added this number to a card: the cards are asked for anew. */
  addedPhone?: string | null;
  onReload?: () => void;
}

type Answer = ApiResponse<AutoPayCardRecord[]>;
const cardsOf = ({ data }: Answer) => rowsOf<AutoPayCardRecord>(data, 'id');
const numbersOf = ({ listPhone }: AutoPayCardRecord) => rowsOf<{ isdn: string }>(listPhone, 'isdn');

const LIGHT = ['#CBEAFE', '#EFE9FF'] as const;

/** Asked once: the cards may be charged. */
function Terms() {
  const dispatch = useAppDispatch();
  const { colors, images } = useAppTheme();
  const [agreed, setAgreed] = useState(false);
  const { page, sign } = useGoesOn();
  return (
    <>
      <ScrollView {...page} contentContainerStyle={styles.terms}>
        <LinearGradient colors={LIGHT} style={styles.scene}>
          <Image
            source={IS_ROOMY ? images.img_dove_auto_pay_tall : images.img_dove_auto_pay}
            resizeMode="contain"
            style={styles.mascot}
          />
        </LinearGradient>
        <View style={styles.words}>
          <AppText accessibilityRole="header" kind={IS_ROOMY ? 'titleS20' : 'titleS18'}>
            {t('autopay_term_title')}
          </AppText>
          <AppText kind="primaryH20" style={IS_ROOMY && styles.large}>
            {t('autopay_term')}
          </AppText>
        </View>
      </ScrollView>
      {sign}
      <MainBar>
        <CheckBoxText
          checked={agreed}
          text={t('i_agree_to_terms')}
          style={styles.consent}
          textStyle={{ fontSize: 14, color: colors.primaryText }}
          onValueChange={setAgreed}
        />
        <DovePrimaryButton
          delta={4}
          title={t('Continue')}
          disabled={!agreed}
          onPress={() => dispatch(TopUpActions.updateAutopayTermAccepted(true))}
        />
      </MainBar>
    </>
  );
}

interface ActionProps {
  label: string;
  onPress: () => void;
}

function Remove({ label, onPress }: ActionProps) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label={label}
      icon={icons.icTrash}
      iconStyle={styles.sign}
      resizeMode="contain"
      hitSlop={10}
      onPress={onPress}
    />
  );
}

function Add({ label, onPress, large = false }: ActionProps & { large?: boolean }) {
  const { colors, icons } = useAppTheme();
  const look = large
    ? [plate(colors, { edge: colors.primary, rim: colors.primary }), styles.addCard]
    : styles.addPhone;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={[styles.add, { borderColor: colors.primary }, look]}
      onPress={onPress}
    >
      <Image source={icons.icAddCircle} resizeMode="contain" style={styles.sign} />
      <AppText kind={large ? 'title' : 'titleS14'} color="primaryShadow">
        {label}
      </AppText>
    </TouchableOpacity>
  );
}

const tellDone = (message: string) =>
  showDoveNotificationDialog({ title: t('Success'), ...goodNews(message), confirmText: t('Close') });

/** The cards that pay by themselves, and whom they pay for. */
export default function DoveAutoPayComponent({ addedPhone, onReload }: Props) {
  const { colors, icons, images } = useAppTheme();
  const accepted = useAppSelector(({ topup }) => topup.autopayTermAccepted);
  const banks = useAppSelector(({ app }) => app.bankList);
  const phone = useMyPhoneNumber() ?? '';
  /** After a change the server has to look the cards up itself. */
  const changed = useRef(false);

  const list = useList<AutoPayCardRecord>(async () => {
    const reply = await AccountApi.getListCardPayment(changed.current);
    return isSuccess(reply) ? { rows: cardsOf(reply) } : reply;
  });
  const reload = () => {
    changed.current = true;
    void list.reload();
  };

  const onCard = useEffectEvent(reload);
  useEffect(() => PaymentWebviewEvent.on('ADD_CARD_AUTO_PAY-SUCCESS', () => onCard()), []);
  const onPhone = useEffectEvent(() => {
    reload();
    onReload?.();
  });
  useEffect(() => {
    if (addedPhone) onPhone();
  }, [addedPhone]);

  /** Changes the cards and says so, once the server has done it. */
  const alter = async (
    key: string,
    what: string,
    done: string,
    send: () => Promise<ApiResponse>,
    isDone: (cards: AutoPayCardRecord[]) => boolean,
  ) => {
    const again = () => void alter(key, what, done, send, isDone);
    const ask = () => AccountApi.getListCardPayment(true);
    const outcome = await whileBusy(() =>
      sendForSure({
        key,
        wish: null,
        spends: true,
        send,
        ask,
        isDone: (answer: Answer) => isDone(cardsOf(answer)),
        again,
        what,
      }),
    );
    if (outcome.is === 'busy') return;
    if (outcome.is === 'done') tellDone(done);
    // Also after a refusal: the server may have done it before, when nobody heard of it.
    reload();
  };

  const deleteCard = ({ id, card_no: card }: AutoPayCardRecord) =>
    showDoveConfirmDialog({
      title: t('Confirm'),
      message: t('confirm_delete_card', { card }),
      options: [
        {
          title: t('Delete'),
          type: 'default',
          onPress: () =>
            void alter(
              `autopay/card/${id}`,
              'xoá thẻ',
              t('delete_card_success', { card }),
              () => AccountApi.deleteCard(id),
              (cards) => !cards.some((one) => String(one.id) === String(id)),
            ),
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });

  const cancelAutopay = (isdn: string) =>
    showDoveConfirmDialog({
      title: t('Confirm'),
      message: t('confirm_cancel_autopay', { phone: isdn }),
      options: [
        {
          title: t('Cancel autopay'),
          type: 'default',
          onPress: () =>
            void alter(
              `autopay/phone/${isdn}`,
              'huỷ autopay',
              t('cancel_autopay_success', { phone: isdn }),
              () => PaymentApi.cancelAutopay(isdn),
              (cards) => !cards.some((one) => numbersOf(one).some((number) => number.isdn === isdn)),
            ),
        },
      ],
    });

  const addCard = () => {
    const url = String(readConfig().url_add_phone_auto_pay ?? '').replace('{{$phone}}', phone);
    if (!url) return showDoveFeatureUnavailableDialog();
    appBridge.NavigatorUtil?.gotoDovePaymentWebview({
      paymentMethod: 'ADD_CARD_AUTO_PAY',
      url,
      headerTitle: t('Add card'),
    });
  };

  const logoOf = (code: unknown) => {
    const bank = banks.find((one) => String(one.code).toLowerCase() === String(code).toLowerCase());
    return ((images as Record<string, unknown>)[`img_bank_${bank?.id}`] ??
      icons.icCard) as ImageSourcePropType;
  };

  if (!accepted) return <Terms />;

  const row = (card: AutoPayCardRecord) => {
    const { bank_code, card_no } = card;
    return (
      <View style={[plate(colors), styles.card]}>
        <View style={styles.line}>
          <Image source={logoOf(bank_code)} resizeMode="contain" style={styles.logo} />
          <View style={styles.fill}>
            <AppText kind="titleS14">{card.card_name}</AppText>
            <AppText color="secondaryText">{card_no}</AppText>
          </View>
          <Remove label={`Xoá thẻ ${card_no}`} onPress={() => deleteCard(card)} />
        </View>
        {numbersOf(card).map(({ isdn }) => (
          <View key={isdn} style={[styles.line, styles.number, { borderColor: colors.border }]}>
            <Image source={icons.icPhone} resizeMode="contain" style={styles.sign} />
            <AppText kind="titleS14" style={styles.fill}>
              {isdn}
            </AppText>
            <Remove label={`Huỷ autopay ${isdn}`} onPress={() => cancelAutopay(isdn)} />
          </View>
        ))}
        {/* No page of the app or the bank does this yet: better said than a button that is silent. */}
        <Add label={t('Add phone')} onPress={showDoveFeatureUnavailableDialog} />
      </View>
    );
  };

  return (
    <ServerList
      list={list}
      row={row}
      rowHeight={120}
      gap={16}
      empty={null}
      header={
        <View style={styles.head}>
          <SectionTitle>{t('List card')}</SectionTitle>
        </View>
      }
      whole
      foot="headset"
      footer={list.status === 'loading' ? null : <Add large label={t('Add card')} onPress={addCard} />}
      contentStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  terms: { flexGrow: 1, padding: 20, gap: IS_ROOMY ? 24 : 14 },
  words: { gap: 12 },
  large: { fontSize: 16, lineHeight: 25 },
  consent: { marginBottom: IS_ROOMY ? 6 : 8 },
  // He takes the room that the words leave.
  scene: { flexGrow: 100, minHeight: 160, maxHeight: 504, borderRadius: 20, overflow: 'hidden' },
  mascot: {
    position: 'absolute',
    top: IS_ROOMY ? 28 : 8,
    bottom: 8,
    left: 0,
    right: 0,
    width: 'auto',
    height: 'auto',
  },
  list: { paddingTop: 0 },
  // The heading stands nearer to its cards than they to each other.
  head: { marginBottom: -14 },
  card: { padding: 14, gap: 12, borderRadius: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  logo: { width: 40, height: 40 },
  number: { marginLeft: 40, paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth },
  sign: { width: 22, height: 22 },
  add: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  addPhone: { height: 40, marginLeft: 40, borderRadius: 12, borderWidth: 1, borderStyle: 'dashed' },
  addCard: { height: 48, borderRadius: 24, marginTop: 8 },
});
