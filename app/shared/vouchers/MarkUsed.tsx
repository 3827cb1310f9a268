import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { sendForSure } from '@/services/http/sendForSure';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Radio from '@/shared/components/fields/Radio';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useAppDispatch } from '@/store/hooks';
import { LoyaltyAction, type PartnerVoucherTransaction } from '@/store/loyalty/LoyaltySlice';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { isMarked } from './voucherState';

const CHOICES = [
  [1, 'Rồi nè'],
  [0, 'Chưa có dùng á'],
] as const;

/** Lets its owner note that a voucher has been used, and take that back. */
export default function MarkUsed({ transaction }: { transaction: PartnerVoucherTransaction }) {
  const { transactionId } = transaction;
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const [choice, setChoice] = useState(transaction.usageStatus);
  const key = `voucher/mark/${transactionId}`;
  const busy = useBusy(key);

  const mark = async (usageStatus: typeof choice): Promise<void> => {
    const isAsWished = (all: PartnerVoucherTransaction[] | undefined) => {
      const now = all?.find((one) => sameId(one?.transactionId, transactionId));
      return Boolean(now) && isMarked(now?.usageStatus) === isMarked(usageStatus);
    };
    await sendForSure({
      key,
      wish: isMarked(usageStatus),
      spends: false,
      send: () => dispatch(LoyaltyAction.thunkUpdateUsageStatus({ transactionId, usageStatus })).unwrap(),
      ask: () => dispatch(LoyaltyAction.loadMyGifts()).unwrap(),
      isDone: ({ transactions }) => isAsWished(transactions),
      again: () => void mark(usageStatus),
      what: 'đánh dấu voucher',
    });
  };

  return (
    <>
      <SectionTitle>Voucher đã sử dụng chưa nè?</SectionTitle>
      <View accessibilityRole="radiogroup" style={styles.choices}>
        {CHOICES.map(([value, title]) => {
          const checked = isMarked(choice) === Boolean(value);
          return (
            <PlateButton
              key={value}
              accessibilityRole="radio"
              accessibilityLabel={title}
              aria-checked={checked}
              style={[plate(colors, { chosen: checked }), styles.choice, !value && styles.longer]}
              onPress={() => setChoice(value)}
            >
              <Radio checked={checked} />
              <AppText kind={checked ? 'titleS14' : 'primary'} style={styles.word}>
                {title}
              </AppText>
            </PlateButton>
          );
        })}
      </View>
      <DovePrimaryButton title="Đánh dấu" delta={4} busy={busy} onPress={() => void mark(choice)} />
    </>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: 12, marginBottom: 20 },
  choice: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 24,
    padding: 8,
  },
  longer: { flex: 1.4 },
  word: { flex: 1 },
});
