import { useRef, useState } from 'react';
import { useList } from '@/hooks/useList';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { CommunitySchool } from '@/store/community/records';

const LIMIT = 10;

/**
 * The schools that a typed name finds. One question is on its way at a time: what is typed meanwhile is asked for next,
 * and the schools found before stay in sight until then.
 */
export function useSchoolSearch(query: string) {
  const [schools, setSchools] = useState<CommunitySchool[]>([]);
  const total = useRef(0);
  const turn = useRef<Promise<unknown>>(Promise.resolve());
  const latest = useRef(query);
  latest.current = query;

  return useList<CommunitySchool>(
    async (page = 0) => {
      const before = turn.current;
      const reply = (async () => {
        await before;
        return latest.current === query ? CommunityApi.getSchools(page, LIMIT, query) : null;
      })();
      turn.current = reply;
      const answer = await reply;
      if (!answer || !isSuccess(answer)) return null;
      const { rows, count } = answer.data ?? {};
      if (count) total.current = count;
      const found = rowsOf<CommunitySchool>(rows, 'schoolId');
      return {
        rows: found.filter(({ status }) => Number(status) === 1),
        next: found.length && (page + 1) * LIMIT < total.current ? page + 1 : undefined,
      };
    },
    { question: query, idOf: ({ schoolId }) => schoolId, rows: schools, keep: setSchools },
  );
}
