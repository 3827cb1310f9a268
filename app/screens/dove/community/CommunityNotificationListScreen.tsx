import { useCallback, useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { push } from '@/platform/push';
import NotificationInbox from '@/shared/notifications/NotificationInbox';
import { useNotificationPages } from '@/shared/notifications/useNotificationPages';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { thunkGetNotifications } from '@/store/community/operations';
import { useCommunityNotifcation, useCommunityNotifications } from '@/store/community/selectors';
import { useAppDispatch } from '@/store/hooks';

/** What the contest has told the student. What has been read is known on this phone alone. */
export default function CommunityNotificationListScreen() {
  const dispatch = useAppDispatch();
  const held = useCommunityNotifications();
  const unread = useCommunityNotifcation();
  useEffect(() => push.setBadge(unread), [unread]);

  const ask = useCallback(
    (page: number, limit: number) =>
      dispatch(thunkGetNotifications({ page, limit }))
        .unwrap()
        .catch(() => null),
    [dispatch],
  );
  const { list } = useNotificationPages(held, ask);

  return (
    <NotificationInbox
      list={list}
      side={24}
      isRead={({ notificationId }) => Number(notificationId) in held.read}
      onOpen={({ notificationId }) =>
        NavigatorUtil.navigate('CommunityNotificationDetailActionSheet', { notificationId })
      }
      onReadAll={() => dispatch(CommunityActions.readAllNotifications())}
    />
  );
}
