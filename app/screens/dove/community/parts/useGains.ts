import { useRef, useState } from 'react';
import { useList } from '@/hooks/useList';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { CommunityPointHistoryRow } from '@/store/community/records';
import { vietnamNow } from '@/utils/vietnamTime';

const FROM = '2024-10-25 00:00:00';
const LIMIT = 10;
const none = () => undefined;

/** Every point that the student has earned until now, and the stretch of time that was asked for. */
export function useGains() {
  // All pages look at the same stretch of time, else rows would move from one to the next.
  const [range] = useState(() => ({ from: FROM, to: vietnamNow() }));
  const total = useRef(0);
  const list = useList<CommunityPointHistoryRow>(
    async (page = 0) => {
      const reply = await CommunityApi.appGetPointHistories({ page, limit: LIMIT, ...range });
      if (!isSuccess(reply)) return null;
      const { rows, count } = reply.data ?? {};
      if (count) total.current = count;
      const gains = rowsOf<CommunityPointHistoryRow>(rows, undefined, { point: 0 });
      const isMore = gains.length > 0 && (page + 1) * LIMIT < total.current;
      return { rows: gains, next: isMore ? page + 1 : undefined };
    },
    { idOf: none },
  );
  return { list, range };
}
