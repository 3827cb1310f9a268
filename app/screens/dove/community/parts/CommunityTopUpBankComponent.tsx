import type { TopUpAmountOption } from '@/services/api/PaymentApi';
import AppText from '@/shared/components/text/AppText';
import BankTopUpForm from '@/shared/topup/BankTopUpForm';
import { useBankTopUp } from '@/shared/topup/useBankTopUp';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { formatCurrency } from '@/utils/formatCurrency';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { points } from './points';
import { turnsFor } from './turnsFor';

interface Props extends Pick<Parameters<typeof useBankTopUp>[0], 'amount' | 'bankId'> {
  missionCommunityId: string | null;
}

/** What each amount earns in the contest: a point for every đồng, and turns at the wheel. */
const gains = ({ amount }: TopUpAmountOption) => (
  <>
    <AppText kind="primaryS12">{points(amount)}</AppText>
    <AppText kind="primaryS12">{`${formatCurrency(turnsFor(amount), true)} lượt quay`}</AppText>
  </>
);

/** Tops up through the bank's page for a mission of the contest, one's own number to begin with. */
export default function CommunityTopUpBankComponent(props: Props) {
  const phone = padStartPhoneNumber(useMyPhoneNumber() ?? '');
  return <BankTopUpForm topUp={useBankTopUp({ ...props, phone })} gains={gains} />;
}
