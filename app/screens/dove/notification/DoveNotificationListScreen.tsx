import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { analytics } from '@/platform/analytics';
import { push } from '@/platform/push';
import NotificationInbox from '@/shared/notifications/NotificationInbox';
import { useUnReadCount } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { thunkReadAllNotification } from '@/store/notification/operations';
import { once } from '@/utils/once';
import { useNotifications } from './useNotifications';

/** Everything that the brand has told the user: our server's notifications and the analytics service's messages. */
export default function DoveNotificationListScreen() {
  const dispatch = useAppDispatch();
  const unread = useUnReadCount();
  const { list, load, notifications, inbox } = useNotifications();

  useEffect(() => push.setBadge(Math.max(0, Number(unread) || 0)), [unread]);

  const open = ({ notificationId, isCleverTap, read }: NotificationRecord) => {
    NavigatorUtil.navigate('DoveNotificationDetailActionSheet', { notificationId });
    if (!isCleverTap || !notificationId) return;
    analytics.inboxViewed(String(notificationId));
    if (!read) inbox.markRead([String(notificationId)]);
  };

  const readAll = () =>
    once('read all notifications', async () => {
      inbox.markRead(inbox.messages.map(({ notificationId }) => String(notificationId)).filter(Boolean));
      await dispatch(thunkReadAllNotification(notifications.map(({ notificationId }) => notificationId)));
      // Only now does the server know: asked earlier, it would bring the dots back.
      await load();
    });

  return <NotificationInbox list={list} onOpen={open} onReadAll={() => void readAll()} />;
}
