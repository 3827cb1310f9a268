import { useCallback, useEffect, useMemo, useState } from 'react';
import type { List } from '@/hooks/useList';
import { isSuccess } from '@/services/http/isSuccess';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useInbox } from '@/store/notification/inbox';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { thunkGetNotifications } from '@/store/notification/operations';
import { toMillis } from '@/utils/toMillis';

/** Both sources as one list, the newest first. Of the same moment, the server's come first. */
export const mergeNotifications = (ours: NotificationRecord[], inbox: NotificationRecord[]) =>
  [...ours, ...inbox]
    .map((row) => ({ row, time: toMillis(row.createdAt) }))
    .sort((a, b) => b.time - a.time)
    .map(({ row }) => row);

type Phase = 'first' | 'more' | 'pulled' | 'failed' | 'end' | null;

/**
 * The inbox. Its pages live in the slice, where a push may start them anew at any time, so the next page always
 * follows what is held at that moment.
 */
export function useNotifications() {
  const dispatch = useAppDispatch();
  const { notifications, total, page, limit, loadingState } = useAppSelector((state) => state.notification);
  const inbox = useInbox();
  const { load: loadInbox } = inbox;
  const [phase, setPhase] = useState<Phase>('first');

  const loadPage = useCallback(
    async (wanted: number, during: Phase) => {
      setPhase(during);
      void loadInbox();
      const reply = await dispatch(thunkGetNotifications({ page: wanted, limit }))
        .unwrap()
        .catch(() => null);
      // Rows that couldn't be renewed stay as they are.
      if (!reply || !isSuccess(reply)) setPhase(wanted === 0 && during !== 'first' ? null : 'failed');
      else setPhase(reply.notifications?.length ? null : 'end');
    },
    [dispatch, limit, loadInbox],
  );
  const load = useCallback((during: Phase = null) => loadPage(0, during), [loadPage]);
  useEffect(() => void load('first'), [load]);

  const rows = useMemo(
    () => mergeNotifications(notifications, inbox.messages),
    [notifications, inbox.messages],
  );
  const status = () => {
    if (phase === 'failed') return 'failed';
    if (phase === 'more' || (phase === 'first' && !rows.length)) return 'loading';
    return phase !== 'end' && notifications.length < total ? 'more' : 'all';
  };
  const more = async () => {
    if (loadingState === 'idle') await loadPage(page + 1, 'more');
  };
  const list: List<NotificationRecord> = {
    rows,
    idOf: ({ notificationId }) => notificationId,
    status: status(),
    refreshing: phase === 'pulled',
    more,
    again: () => (notifications.length ? more() : load('first')),
    refresh: () => load('pulled'),
    reload: () => load(),
  };
  return { list, load, notifications, inbox };
}
