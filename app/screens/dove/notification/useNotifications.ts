import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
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

  const held = useRef(0);
  held.current = notifications.length;
  const loadPage = useCallback(
    async (wanted: number, during: Phase) => {
      setPhase(during);
      void loadInbox();
      const reply = await dispatch(thunkGetNotifications({ page: wanted, limit }))
        .unwrap()
        .catch(() => null);
      // Rows that couldn't be renewed stay as they are.
      if (!reply || !isSuccess(reply)) setPhase(wanted === 0 && held.current ? null : 'failed');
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
  /** The end of the list is told once: whoever reaches it during another load gets the next page after that. */
  const isAwaited = useRef(false);
  const more = async () => {
    isAwaited.current = loadingState !== 'idle';
    if (!isAwaited.current) await loadPage(page + 1, 'more');
  };
  const goOn = useEffectEvent(() => {
    if (!isAwaited.current || loadingState !== 'idle') return;
    isAwaited.current = false;
    if (notifications.length < total) void more();
  });
  useEffect(() => goOn(), [loadingState]);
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
