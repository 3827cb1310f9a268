import { useCallback } from 'react';
import { useDetail } from '@/shared/notifications/useDetail';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useInbox } from '@/store/notification/inbox';
import { thunkGetNotificationDetail } from '@/store/notification/operations';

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
  return useDetail(id, [...(ours ?? []), ...messages], ask);
}
