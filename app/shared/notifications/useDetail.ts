import { useEffect, useState } from 'react';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { keepAsking } from '@/services/http/untilAnswered';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { sameId } from '@/utils/sameId';

type Id = number | string;
type Detail = ApiResponse<unknown, { notification?: NotificationRecord | null }>;

/**
 * The notification of this id: its row of the list, and over that what `ask` was answered, since a list that comes later
 * knows neither its words nor its buttons. A lost answer is asked for again; `isSettled`, once the first try has ended.
 * `ask` is a function that stays the same.
 */
export function useDetail(id: Id, rows: NotificationRecord[], ask: (id: Id) => Promise<Detail>) {
  const [answer, setAnswer] = useState<{ to: Id; detail: NotificationRecord | null } | null>(null);
  useEffect(
    () =>
      keepAsking(
        () => ask(id),
        (reply) => setAnswer({ to: id, detail: (isSuccess(reply) && reply.notification) || null }),
      ),
    [id, ask],
  );
  const isSettled = answer?.to === id;
  const row = rows.find(({ notificationId }) => sameId(notificationId, id));
  const detail = isSettled ? answer.detail : null;
  return {
    notification: row || detail ? { ...row, ...(detail as NotificationRecord) } : undefined,
    isSettled,
  };
}
