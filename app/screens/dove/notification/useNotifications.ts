import { useCallback, useMemo } from 'react';
import { useNotificationPages } from '@/shared/notifications/useNotificationPages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useInbox } from '@/store/notification/inbox';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { thunkGetNotifications } from '@/store/notification/operations';
import { toMillis } from '@/utils/toMillis';

const NONE: NotificationRecord[] = [];

/** Both sources as one list, the newest first. Of the same moment, the server's come first. */
export const mergeNotifications = (ours: NotificationRecord[], inbox: NotificationRecord[]) =>
  [...ours, ...inbox]
    .map((row) => ({ row, time: toMillis(row.createdAt) }))
    .sort((a, b) => b.time - a.time)
    .map(({ row }) => row);

/** The inbox: our server's notifications and the analytics service's messages. */
export function useNotifications() {
  const dispatch = useAppDispatch();
  const held = useAppSelector((state) => state.notification);
  const { notifications = NONE } = held;
  const inbox = useInbox();
  const { load: loadInbox } = inbox;
  const ask = useCallback(
    (page: number, limit: number) => {
      void loadInbox();
      return dispatch(thunkGetNotifications({ page, limit }))
        .unwrap()
        .catch(() => null);
    },
    [dispatch, loadInbox],
  );
  const rows = useMemo(
    () => mergeNotifications(notifications, inbox.messages),
    [notifications, inbox.messages],
  );
  return { ...useNotificationPages(held, ask, rows), notifications, inbox };
}
