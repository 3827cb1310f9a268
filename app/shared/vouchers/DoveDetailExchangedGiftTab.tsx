import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import type {
  ExchangedVoucherItem,
  LoyaltyGift,
  PartnerVoucherTransaction,
} from '@/store/loyalty/LoyaltySlice';
import { CopyButton } from './CodeCard';
import GiftFacts from './GiftFacts';
import MarkUsed from './MarkUsed';
import VoucherCode, { CodeDisplayType, displayTypeOf, hasCode } from './VoucherCode';
import { isFinal, itemStateOf, voucherStateOf } from './voucherState';

interface Props {
  giftDetail?: Partial<LoyaltyGift> | null;
  exchangedGiftDetail?: ExchangedVoucherItem | null;
  transaction?: PartnerVoucherTransaction | null;
  /** Whoever only looks can't mark it. */
  disableMarkUser?: boolean;
}

/** A gift of this kind is sent to its owner. */
const DELIVERED = 9;
const RED = '#C8102E';

const Fact = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    {typeof children === 'object' ? children : <AppText kind="primaryH20">{children}</AppText>}
  </>
);

/** Partners write it as a text or as a number. */
const Secret = ({ title, text }: { title: string; text?: string | number | null }) =>
  text ? (
    <Fact title={title}>
      <View style={styles.secret}>
        <AppText selectable kind="title16Regular" style={styles.shrinks}>
          {text}
        </AppText>
        <CopyButton text={String(text)} what={title} />
      </View>
    </Fact>
  ) : null;

/** Everything that is needed to use one voucher of a partner. */
export default function DoveDetailExchangedGiftTab(props: Props) {
  const { giftDetail, exchangedGiftDetail: item, transaction, disableMarkUser = false } = props;
  const { expiringVoucherInDays } = useConfig();
  const { bottom } = useSafeAreaInsets();
  // Marking it changes neither what can be marked nor the colours below the user's eyes.
  const [state] = useState(() => voucherStateOf(transaction, item, expiringVoucherInDays));
  const isOver = state === 'used' || state === 'expired';
  const there = itemStateOf(transaction, item);
  const canMark = Boolean(transaction) && !disableMarkUser && !isFinal(there) && state !== 'expired';
  const isSent = displayTypeOf(item) === CodeDisplayType.DELIVERY || Number(item?.type) === DELIVERED;

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 60 }]}>
      <GiftFacts
        gift={giftDetail}
        state={
          there?.delivery ? (
            <AppText color={isFinal(there) ? RED : 'secondary1'} style={styles.delivery}>
              {there.delivery}
            </AppText>
          ) : null
        }
        until={item?.expired && `HSD: ${item.expired}`}
        isExpiring={state === 'expiring'}
      />
      <Secret title="Serial" text={item?.serial} />
      <Secret title="PIN" text={item?.pin} />
      {item && hasCode(item) && (
        <View style={styles.code}>
          <VoucherCode item={item} isOver={isOver} />
        </View>
      )}
      {item && isSent && (
        <>
          <Fact title={t('Specific address')}>{item.ttaddress}</Fact>
          <Fact title={t('Estimate delivery')}>{item.estimateDelivery}</Fact>
          <Fact title={t('Note')}>{item.delivery_note}</Fact>
        </>
      )}
      {there && (
        <Fact title="Trạng thái">
          <AppText kind="primaryH20" color={Number(there.deliveryCode) === 2 ? RED : 'secondary1'}>
            {there.delivery}
          </AppText>
        </Fact>
      )}
      {item?.expired ? (
        <Fact title="Hạn sử dụng">
          <AppText kind="primaryH20">
            Vui lòng sử dụng voucher trước ngày{' '}
            <AppText kind="titleS14" color={RED}>
              {item.expired}
            </AppText>
          </AppText>
        </Fact>
      ) : null}
      {canMark && <MarkUsed transaction={transaction!} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingTop: 20 },
  delivery: { marginBottom: 6 },
  secret: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  shrinks: { flexShrink: 1, minWidth: 0 },
  code: { paddingTop: 20 },
});
