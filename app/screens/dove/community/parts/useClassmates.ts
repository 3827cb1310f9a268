import type { CommunityApi } from '@/services/api/CommunityApi';
import type { RankedStudent } from '@/store/community/records';
import { useRanking } from './useRanking';

type Reply = Awaited<ReturnType<(typeof CommunityApi)['getRankMemberInSchool']>>;
type MyRank = NonNullable<NonNullable<Reply['data']>['myRank']>;

/** The students of one school, best first, and where the user stands. `most`: no page is asked for beyond so many. */
export function useClassmates(
  schoolId: string | number | undefined,
  load: (query: { limit: number; page: number; schoolId?: string | number }) => Promise<Reply>,
  { most, waits }: { most?: number; waits?: boolean } = {},
) {
  const { list, mine } = useRanking<RankedStudent, MyRank>((query) => load({ ...query, schoolId }), {
    question: schoolId,
    most,
    waits,
  });
  return { list, mine: list.rows.length ? mine : undefined };
}
