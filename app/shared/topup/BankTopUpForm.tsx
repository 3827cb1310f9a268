import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import type { Bank } from '@/services/api/CommonApi';
import type { TopUpAmountOption } from '@/services/api/PaymentApi';
import { appBridge } from '@/services/appBridge';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveSelectActionSheet } from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import MainBar from '@/shared/components/layout/MainBar';
import SoftEdge from '@/shared/components/layout/SoftEdge';
import Strip from '@/shared/components/layout/Strip';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import ListLoading from '@/shared/components/lists/ListLoading';
import DovePaymentMethorRow from '@/shared/components/rows/DovePaymentMethorRow';
import RecentContact from '@/shared/components/rows/RecentContact';
import AppText from '@/shared/components/text/AppText';
import LinkWords from '@/shared/components/text/LinkWords';
import Spoken from '@/shared/components/text/Spoken';
import { readConfig } from '@/store/app/readConfig';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { sameId } from '@/utils/sameId';
import { bareNumber } from '@/utils/samePhone';
import { DOMESTIC, INTERNATIONAL } from './banks';
import type { useBankTopUp } from './useBankTopUp';

type TopUp = ReturnType<typeof useBankTopUp>;

interface Props {
  topUp: TopUp;
  /** What else an amount brings, below its figure. */
  gains: (option: TopUpAmountOption, discount: number) => ReactNode;
}

const GAP = 12;
const IS_WIDE = Const.fullScreenWidth >= 400;
/** Heights of an amount and of a way to pay: what stands for them until they are here is as high. */
const AMOUNT = 68;
const WAY = 60;

const openTerms = () =>
  appBridge.NavigatorUtil?.gotoDoveWebViewScreen({
    title: t('Terms and Conditions'),
    url: String(readConfig().bank_topup_terms_and_conditions),
  });

function Amounts({ topUp, gains }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={styles.grid}>
      {topUp.options.map((option) => {
        const chosen = option.name === topUp.option?.name;
        return (
          <PlateButton
            key={option.name}
            aria-selected={chosen}
            style={[plate(colors, { chosen }), styles.amount]}
            onPress={() => topUp.choose(option)}
          >
            <AppText kind={IS_WIDE ? 'titleS16' : 'titleS14'} color={chosen ? 'primaryShadow' : undefined}>
              {formatCurrency(option.amount)}
            </AppText>
            {gains(option, topUp.discountOf(option.amount))}
          </PlateButton>
        );
      })}
    </View>
  );
}

function Ways({ topUp }: { topUp: TopUp }) {
  const { colors, icons, images } = useAppTheme();
  const { groups, bank, isVnpay } = topUp;
  const pictures: Record<string, unknown> = images;

  const pick = (group: number, banks: Bank[]) => {
    topUp.openGroup(group);
    const chosen = banks.find(({ id }) => sameId(id, bank?.id)) ?? banks[0];
    topUp.chooseBank(chosen);
    showDoveSelectActionSheet({
      headerTitle: t('Card list'),
      data: banks.map(({ id, code, name, bankIcon }) => ({
        id,
        title: code,
        subtitle: name,
        leftIcon: bankIcon ? { uri: bankIcon } : (pictures[`img_bank_${id}`] as number | undefined),
      })),
      defaultSelectedItem: chosen,
      onSelectItem: topUp.chooseBank,
    });
  };

  const row = (title: string, icon: ImageSourcePropType, checked: boolean, onPress: () => void) => (
    <DovePaymentMethorRow
      key={title}
      right
      checked={checked}
      title={title}
      subtitle={checked && !isVnpay ? (bank?.name ? `${bank.name} (${bank.code})` : bank?.code) : undefined}
      iconLeft={icon}
      widthIconLeft={30}
      heightIconLeft={30}
      style={[plate(colors, { chosen: checked }), styles.way]}
      onPress={onPress}
    />
  );
  const isOf = (type: number) => !isVnpay && Number(bank?.type) === type;
  const { vnpay, domestic, international } = groups;
  return (
    <View style={styles.ways}>
      {vnpay && row('VNPAY QR', icons.icVnpays, isVnpay, () => topUp.chooseBank(vnpay))}
      {domestic.length > 0 &&
        row(t('bank_card'), icons.icCards, isOf(DOMESTIC), () => pick(DOMESTIC, domestic))}
      {international.length > 0 &&
        row(t('international_card'), icons.icCreditCards, isOf(INTERNATIONAL), () =>
          pick(INTERNATIONAL, international),
        )}
    </View>
  );
}

/** A top-up through the bank's page: whose number, how much, and how to pay. */
export default function BankTopUpForm({ topUp, gains }: Props) {
  const { colors, icons } = useAppTheme();
  const { recipient, isWrong, receiver, receivers, state } = topUp;
  const isReady = state === 'ready';
  const { page, sign } = useGoesOn();
  return (
    <>
      <SoftEdge>
        <ScrollView {...page} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <DoveCustomTextInput
            type="contact"
            title={t('top_up_for_number')}
            placeholder={t('top_up_input_phone')}
            isNumber
            value={recipient}
            borColor={isWrong ? colors.error01 : undefined}
            onChangeText={(text) => topUp.setRecipient(bareNumber(text))}
            onClear={() => topUp.setRecipient('')}
            onActionDone={topUp.takeContact}
          />
          {receivers.length > 0 && (
            <View>
              <SectionTitle>{t('recent')}</SectionTitle>
              <Strip gap={0}>
                {receivers.map(({ phone, name }) => (
                  <RecentContact key={phone} name={name || undefined} />
                ))}
              </Strip>
            </View>
          )}
          {state === 'failed' ? (
            <View style={styles.failed}>
              <Spoken color="secondaryText" center>
                Chưa tải được các mức nạp và cách thanh toán.
              </Spoken>
              <DoveNegativeButton delta={4} width={160} title="Thử lại" onPress={topUp.reload} />
            </View>
          ) : (
            <>
              <View style={styles.amounts}>
                <SectionTitle>{t('top_up_recharge_amount')}</SectionTitle>
              </View>
              {isReady ? (
                <Amounts topUp={topUp} gains={gains} />
              ) : (
                <ListLoading rows={2} columns={3} height={AMOUNT} gap={GAP} style={styles.awaited} />
              )}
              <View style={styles.paying}>
                <View style={styles.near}>
                  <SectionTitle>{t('top_up_with_bank')}</SectionTitle>
                </View>
                <Image source={icons.icTopupBankMascots} resizeMode="contain" style={styles.mascot} />
                {isReady ? <Ways topUp={topUp} /> : <ListLoading rows={3} height={WAY} gap={GAP} />}
              </View>
            </>
          )}
        </ScrollView>
      </SoftEdge>
      {sign}
      <MainBar>
        {/* On most phones some of the ways lie below the page's edge, and one of them is chosen already. */}
        {isReady && (topUp.isVnpay || topUp.bank) && (
          <View style={styles.by}>
            <AppText color="secondaryText">Thanh toán bằng</AppText>
            <AppText kind="titleS14" numberOfLines={1} style={styles.chosen}>
              {topUp.isVnpay ? 'VNPAY QR' : topUp.bank?.name || topUp.bank?.code}
            </AppText>
          </View>
        )}
        <CheckBoxText
          checked={topUp.accepted}
          style={styles.consent}
          text={
            <>
              {t('I agree with')}{' '}
              <LinkWords kind="secondary18" onPress={openTerms}>
                {t('terms and conditions')}
              </LinkWords>
            </>
          }
          onValueChange={topUp.setAccepted}
        />
        {receiver && (
          <AppText center numberOfLines={1} style={styles.receiver}>
            Nạp cho số{' '}
            <AppText kind="titleS14">
              {formatPhoneNumber(receiver.phone)}
              {receiver.name ? ` (${receiver.name})` : ''}
            </AppText>
          </AppText>
        )}
        <DovePrimaryButton
          height={45}
          delta={4}
          title={
            topUp.askPrice
              ? 'Xem lại giá'
              : `${t('Pay')} ${topUp.isPriced ? formatCurrency(topUp.option && topUp.price) : ''}`.trim()
          }
          disabled={!topUp.canPay}
          busy={topUp.paying || (topUp.canPay && !topUp.isPriced && !topUp.askPrice)}
          onPress={topUp.askPrice ?? topUp.pay}
        />
      </MainBar>
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20 },
  // Headings stand as near to what they name as the field's own does.
  amounts: { marginTop: 4, marginBottom: 2 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  amount: {
    flexGrow: 1,
    flexBasis: '28%',
    minHeight: AMOUNT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 4,
    paddingHorizontal: 2,
  },
  // He looks over the first row, which hides his feet, and needs this space for his head.
  paying: { paddingTop: 22 },
  near: { marginTop: -2, marginBottom: 2 },
  mascot: { position: 'absolute', right: 10, top: -1, width: 66, height: 99 },
  // The plates' edges lie below them.
  awaited: { marginBottom: -4, paddingBottom: 4 },
  ways: { gap: GAP },
  way: { minHeight: WAY, paddingHorizontal: 14, paddingVertical: 8 },
  failed: { alignItems: 'center', gap: 16, paddingVertical: 40 },
  // Two taps with different ends: the raised button keeps away from the box.
  consent: { marginBottom: 4 },
  receiver: { marginBottom: 6 },
  by: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  chosen: { flexShrink: 1 },
});
