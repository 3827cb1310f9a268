import { useMemo } from 'react';
import { useList } from '@/hooks/useList';
import { isSuccess } from '@/services/http/isSuccess';
import { thunkGetS2SRewards } from '@/store/dove/socialOperations';
import type { S2SReward } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** All offers of a kind, in the server's order. What is stored shows at once. */
export function useOffers(type: string) {
  const dispatch = useAppDispatch();
  const all = useAppSelector(({ dove }) => dove.s2sRewards);
  const rows = useMemo(() => all?.filter((one) => one.type === type), [all, type]);
  return useList<S2SReward>(
    async () => {
      const reply = await dispatch(thunkGetS2SRewards()).unwrap();
      return isSuccess(reply) ? { rows: [] } : null;
    },
    { rows, idOf: () => null },
  );
}
