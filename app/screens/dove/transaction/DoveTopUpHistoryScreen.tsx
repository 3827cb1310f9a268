import { useList } from '@/hooks/useList';
import { useReturn } from '@/hooks/useReturn';
import { t } from '@/i18n/i18n';
import { isSuccess } from '@/services/http/isSuccess';
import DayList from '@/shared/components/lists/DayList';
import { useLogged } from '@/store/account/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { thunkGetPaymentHistory_v2 } from '@/store/payment/operations';
import type { PaymentHistoryRecord } from '@/store/payment/PaymentSlice';
import { clockOf } from '@/utils/clockOf';
import { formatCurrency } from '@/utils/formatCurrency';
import { wholeAmount } from '@/utils/wholeAmount';
import HistoryRow from './parts/HistoryRow';
import HistoryScreen from './parts/HistoryScreen';

const row = ({ time, resultTransaction, paymentMethodText, paymentAmount }: PaymentHistoryRecord) => (
  <HistoryRow
    icon="icDoveWallet"
    leftTitle={paymentMethodText}
    leftSubtitle={[clockOf(time), resultTransaction].filter(Boolean).join(' - ')}
    rightTitle={String(formatCurrency(wholeAmount(paymentAmount)))}
  />
);

/** Every top-up and payment, by day. */
export default function DoveTopUpHistoryScreen() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const list = useList<PaymentHistoryRecord>(
    async () => {
      if (!logged) return { rows: [] };
      const reply = await dispatch(thunkGetPaymentHistory_v2()).unwrap();
      // The rows are in the store by now, all of them.
      return isSuccess(reply) ? { rows: [] } : reply;
    },
    { question: logged, rows: useAppSelector(({ payment }) => payment.paymentHistory) },
  );
  useReturn(() => void list.reload());

  return (
    <HistoryScreen title={t('Top up history')}>
      <DayList list={list} row={row} foot="headset" />
    </HistoryScreen>
  );
}
