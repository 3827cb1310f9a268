import { useEffect } from 'react';
import { useList } from '@/hooks/useList';
import { useReturn } from '@/hooks/useReturn';
import { t } from '@/i18n/i18n';
import { DoveApi, type CoinTransactionRecord } from '@/services/api/DoveApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DayList from '@/shared/components/lists/DayList';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppDispatch } from '@/store/hooks';
import AmountRow from './AmountRow';
import type { DateRange } from './dateRange';
import GainTabs from './GainTabs';
import { inLocalTime } from './inLocalTime';

type Type = 'ALL' | 'EARN' | 'SPEND';
type Row = CoinTransactionRecord & { time: string };

const PAGE = 20;

const row = ({ description, time, coin }: Row) => (
  <AmountRow unit="coin" title={description} time={time} amount={coin} />
);

const belongs: Record<Type, (coin: number) => boolean> = {
  ALL: () => true,
  EARN: (coin) => coin > 0,
  SPEND: (coin) => !(coin > 0),
};

function DoveCoinUsageTab({ type, from, to }: DateRange & { type: Type }) {
  const list = useList<Row>(
    async (page = 0) => {
      const reply = await DoveApi.getDoveTransaction(type, PAGE, page, from, to);
      if (!isSuccess(reply) || !Array.isArray(reply.data?.rows)) return null;
      const rows = rowsOf<CoinTransactionRecord>(reply.data.rows).filter(({ coin }) =>
        belongs[type](Number(coin)),
      );
      const count = Number(reply.data.count);
      // Without a total, a page that isn't full is the last.
      const isLast = count ? (page + 1) * PAGE >= count : reply.data.rows.length < PAGE;
      return { rows: inLocalTime(rows, 'createdAt'), next: isLast ? undefined : page + 1 };
    },
    { question: [from, to], idOf: ({ transactionId }) => transactionId },
  );
  useReturn(() => void list.reload());
  return <DayList list={list} gap={8} rowHeight={70} row={row} />;
}

/** Coins that were earned and spent. */
export default function DoveCoinUsage({ from, to }: DateRange) {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(thunkGetDoveUser()), [dispatch]);
  return (
    <GainTabs
      titles={[t('All'), t('Earn coin'), t('Spend coin')]}
      types={['ALL', 'EARN', 'SPEND']}
      tab={(type) => <DoveCoinUsageTab key={type} type={type} from={from} to={to} />}
    />
  );
}
