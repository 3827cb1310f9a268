import { useEffect } from 'react';
import { useList, type List } from '@/hooks/useList';
import { useReturn } from '@/hooks/useReturn';
import { t } from '@/i18n/i18n';
import { LoyaltyApi, type ZorbitTransactionRecord } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DayList from '@/shared/components/lists/DayList';
import { useAppDispatch } from '@/store/hooks';
import { loadProfile } from '@/store/loyalty/loadProfile';
import AmountRow from './AmountRow';
import type { DateRange } from './dateRange';
import GainTabs from './GainTabs';
import { inLocalTime } from './inLocalTime';

type Type = 'all' | 'gain' | 'exchange';

const row = ({ description, time, point }: ZorbitTransactionRecord) => (
  <AmountRow unit="zorbit" title={description} time={time} amount={point} />
);

const belongs: Record<Type, (point: number) => boolean> = {
  all: () => true,
  gain: (point) => point > 0,
  exchange: (point) => !(point > 0),
};

function DoveZorbitUsageTab({ list, type }: { list: List<ZorbitTransactionRecord>; type: Type }) {
  const rows = list.rows.filter(({ point }) => belongs[type](Number(point)));
  return <DayList list={{ ...list, rows }} rowHeight={70} row={row} />;
}

/** Zorbit that came and went. */
export default function DoveZorbitUsage({ from, to }: DateRange) {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(loadProfile()), [dispatch]);
  const list = useList<ZorbitTransactionRecord>(
    async () => {
      const reply = await LoyaltyApi.getTransactions(from, to);
      if (!isSuccess(reply)) return reply;
      return { rows: inLocalTime(rowsOf<ZorbitTransactionRecord>(reply.transactions), 'time') };
    },
    { question: [from, to], idOf: ({ transactionId }) => transactionId },
  );
  useReturn(() => void list.reload());
  return (
    <GainTabs
      titles={[t('All'), t('Gain'), t('Exchange')]}
      types={['all', 'gain', 'exchange']}
      tab={(type) => <DoveZorbitUsageTab key={type} list={list} type={type} />}
    />
  );
}
