import dayjs from 'dayjs';
import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';
import { useList } from '@/hooks/useList';
import { isSuccess } from '@/services/http/isSuccess';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';
import { thunkGetUsageDetail } from '@/store/transaction/operations';
import { selectUsage, type UsageDetailRecord } from '@/store/transaction/TransactionSlice';
import { serverNow } from '@/utils/serverTime';
import type { BillMonth } from '../params';
import { useUnlockUsage } from './useUnlockUsage';

/** One bill type's usage of one month, of the present one where none is named. `locked`: the server wants the token of a code for it. */
export function useUsage(type: number, cycle: Partial<BillMonth>, locked = false) {
  const [now] = useState(() => dayjs(serverNow()));
  const { month = now.month(), year = now.year() } = cycle;
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const unlock = useUnlockUsage();
  const question = useMemo(() => ({ type, month, year }), [type, month, year]);
  const token = () => (locked ? store.getState().transaction.tokenOtp : null);
  const ask = () => dispatch(thunkGetUsageDetail({ ...question, tokenOtp: token() })).unwrap();

  const list = useList<UsageDetailRecord>(
    async () => {
      const held = token();
      const reply = await ask();
      if (isSuccess(reply)) return { rows: [] };
      // The server has refused the token, so it is gone: the list may still open without one.
      const isOpen = held && !token() && isSuccess(await ask());
      return isOpen ? { rows: [] } : reply;
    },
    { question, rows: useAppSelector(useMemo(() => selectUsage(question), [question])) },
  );
  /** Without a token the server only says that it wants a code: who asks for the list is asked for that first. */
  const opened = (load: () => Promise<void>) => async () => {
    if (!locked || token() || (await unlock(question))) await load();
  };
  return { ...list, again: opened(list.again), refresh: opened(list.refresh) };
}
