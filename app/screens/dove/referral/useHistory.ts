import { useList } from '@/hooks/useList';
import type { DoveApi } from '@/services/api/DoveApi';
import { isSuccess } from '@/services/http/isSuccess';
import type { S2SHistoryRow } from '@/store/dove/socialRecords';

const LIMIT = 10;
type Ask = typeof DoveApi.getS2SHistories;
export type HistoryFilter = Pick<Parameters<Ask>[0], 'type' | 'from' | 'to'>;

/** Rows of friends, ten at a time. Every page goes by the filter that the list was asked with. */
export const useHistory = (ask: Ask, filter: HistoryFilter = {}) =>
  useList<S2SHistoryRow>(
    async (page = 0) => {
      const reply = await ask({ page, limit: LIMIT, ...filter });
      if (!isSuccess(reply)) return null;
      const rows = Array.isArray(reply.data?.rows) ? reply.data.rows.filter(Boolean) : [];
      const total = reply.data?.count ?? (rows.length < LIMIT ? 0 : Infinity);
      return { rows, next: (page + 1) * LIMIT < total ? page + 1 : undefined };
    },
    { question: filter, idOf: () => null },
  );
