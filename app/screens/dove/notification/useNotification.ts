import { useCallback } from 'react';
import { useSettled } from '@/shared/notifications/useSettled';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useInbox } from '@/store/notification/inbox';
import { thunkGetNotificationDetail } from '@/store/notification/operations';
import { sameId } from '@/utils/sameId';

/** A notification of either source, with its detail once that has come. `isSettled`: nothing more will come. */
export function useNotification(id: number | string) {
  const dispatch = useAppDispatch();
  const ours = useAppSelector(({ notification }) => notification.notifications);
  const { messages, load } = useInbox();
  const ask = useCallback(
    async (wanted: number | string) => {
      const detail = dispatch(thunkGetNotificationDetail(wanted)).unwrap();
      await Promise.allSettled([detail, load()]);
      return detail;
    },
    [dispatch, load],
  );
  const isSettled = useSettled(id, ask);
  const notification = [...(ours ?? []), ...messages].find(({ notificationId }) =>
    sameId(notificationId, id),
  );
  return { notification, isSettled };
}
