import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useInbox } from '@/store/notification/inbox';
import { thunkGetNotificationDetail } from '@/store/notification/operations';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { sameId } from '@/utils/sameId';

export interface NotificationButton {
  title?: string;
  type?: string;
  deepLink?: string;
}

/** The buttons that a notification brings, in their order. */
export function buttonsOf(metadata: unknown): NotificationButton[] {
  if (!isJSONStringified(metadata)) return [];
  const { buttons } = JSON.parse(metadata) as {
    buttons?: ({ text?: string; title?: string; type?: string; deepLink?: string } | null)[];
  };
  if (!Array.isArray(buttons)) return [];
  return buttons.flatMap((one) =>
    one ? [{ title: one.text || one.title, type: one.type, deepLink: one.deepLink }] : [],
  );
}

/** A notification of either source, with its detail once that has come. `isSettled`: nothing more will come. */
export function useNotification(id: number | string) {
  const dispatch = useAppDispatch();
  const ours = useAppSelector(({ notification }) => notification.notifications);
  const { messages, load } = useInbox();
  const [settled, setSettled] = useState<number | string | null>(null);

  useEffect(() => {
    let here = true;
    void Promise.allSettled([dispatch(thunkGetNotificationDetail(id)), load()]).then(
      () => here && setSettled(id),
    );
    return () => {
      here = false;
    };
  }, [id, dispatch, load]);

  const notification = [...ours, ...messages].find(({ notificationId }) => sameId(notificationId, id));
  return { notification, isSettled: settled === id };
}
