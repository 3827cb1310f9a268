import { useCallback, useEffect, useRef, useState } from 'react';
import type { List } from '@/hooks/useList';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';

/** What a slice holds of the server's notifications. */
interface Held {
  notifications?: NotificationRecord[];
  total?: number;
  /** The last page that has come, counted from 0. */
  page: number;
  limit: number;
  loadingState: 'idle' | 'loading';
}

const NONE: NotificationRecord[] = [];

type Phase = 'first' | 'more' | 'pulled' | 'failed' | 'end' | null;
type Reply = ApiResponse & { notifications?: unknown[] };

/**
 * Notifications whose pages live in a slice, where others may start them anew at any time: the next page always
 * follows what is held at that moment. `ask` brings a page into the slice; `rows` is what the list shows of it.
 */
export function useNotificationPages(
  { notifications = NONE, total = 0, page, limit, loadingState }: Held,
  ask: (page: number, limit: number) => Promise<Reply | null>,
  rows = notifications,
) {
  const [phase, setPhase] = useState<Phase>('first');
  const held = useRef(0);
  held.current = notifications.length;
  const loadPage = useCallback(
    async (wanted: number, during: Phase) => {
      setPhase(during);
      const reply = await ask(wanted, limit);
      // Rows that couldn't be renewed stay as they are.
      if (!reply || !isSuccess(reply)) setPhase(wanted === 0 && held.current ? null : 'failed');
      else setPhase(reply.notifications?.length ? null : 'end');
    },
    [ask, limit],
  );
  const load = useCallback((during: Phase = null) => loadPage(0, during), [loadPage]);
  useEffect(() => void load('first'), [load]);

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
  return { list, load };
}
