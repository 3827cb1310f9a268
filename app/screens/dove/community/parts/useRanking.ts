import { useRef, useState } from 'react';
import { useList } from '@/hooks/useList';
import { CommunityApi } from '@/services/api/CommunityApi';
import type { ApiResponse, Rows } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { CommunitySchool, MySchoolRank } from '@/store/community/records';
import { useComeback } from './useComeback';

interface Options {
  /** Whose ranking it is, or of which week. Rows and own place never belong to another one. */
  question?: unknown;
  /** Rows to a page. */
  limit?: number;
  /** No page is asked for beyond so many rows. */
  most?: number;
  /** Nothing is asked while something is missing to ask with. */
  waits?: boolean;
}
interface Query {
  limit: number;
  page: number;
}
type Ranking<Row, Own> = Rows<Row> & { mySchoolRank?: Own; myRank?: Own };

const none = () => undefined;

/** A ranking of the contest, best first, and where the user or their school stands. */
export function useRanking<Row extends object, Own>(
  load: (query: Query) => Promise<ApiResponse<Ranking<Row, Own>>>,
  { question, limit = 10, most = Infinity, waits = false }: Options = {},
) {
  const key = JSON.stringify([question, waits]);
  const [owns, setOwns] = useState<Record<string, Own>>({});
  const counts = useRef<Record<string, number>>({});
  const list = useList<Row>(
    async (page = 0) => {
      if (waits) return { rows: [] };
      const reply = await load({ limit, page });
      if (!isSuccess(reply)) return null;
      const { rows, count, mySchoolRank, myRank } = reply.data ?? {};
      const own = mySchoolRank ?? myRank;
      if (own) setOwns((held) => ({ ...held, [key]: own }));
      if (count) counts.current[key] = count;
      const ranked = rowsOf<Row>(rows);
      const isMore = ranked.length > 0 && (page + 1) * limit < Math.min(counts.current[key] ?? 0, most);
      return { rows: ranked, next: isMore ? page + 1 : undefined };
    },
    { question: key, idOf: none },
  );
  return { list, mine: owns[key] as Own | undefined };
}

/** The schools, loaded only while somebody looks, and anew each time they come back. */
export function useSchoolRanking(isFocused: boolean, options: Pick<Options, 'limit' | 'most'>) {
  const [started, setStarted] = useState(isFocused);
  if (isFocused && !started) setStarted(true);
  const ranking = useRanking<CommunitySchool, MySchoolRank>(CommunityApi.getRankSchool, {
    ...options,
    waits: !started,
  });

  useComeback(isFocused, () => {
    if (ranking.list.status !== 'loading') void ranking.list.reload();
  });
  return ranking;
}
