import { useRef, useState } from 'react';
import { useList } from '@/hooks/useList';
import type { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { RankedStudent } from '@/store/community/records';

const LIMIT = 10;
const none = () => undefined;

type Reply = Awaited<ReturnType<(typeof CommunityApi)['getRankMemberInSchool']>>;
type MyRank = NonNullable<NonNullable<Reply['data']>['myRank']>;

/** The students of one school, best first, and where the user stands. `most`: no page is asked for beyond so many. */
export function useClassmates(
  schoolId: string | number | undefined,
  load: (query: { limit: number; page: number; schoolId?: string | number }) => Promise<Reply>,
  most = Infinity,
) {
  const [mine, setMine] = useState<MyRank>();
  const total = useRef(0);
  const list = useList<RankedStudent>(
    async (page = 0) => {
      const reply = await load({ limit: LIMIT, page, schoolId });
      if (!isSuccess(reply)) return null;
      const { rows, count, myRank } = reply.data ?? {};
      if (count) total.current = count;
      if (myRank) setMine(myRank);
      const students = rowsOf<RankedStudent>(rows);
      const held = (page + 1) * LIMIT;
      const isMore = students.length > 0 && held < Math.min(total.current, most);
      return { rows: students, next: isMore ? page + 1 : undefined };
    },
    { question: schoolId, idOf: none },
  );
  return { list, mine: list.rows.length ? mine : undefined };
}
