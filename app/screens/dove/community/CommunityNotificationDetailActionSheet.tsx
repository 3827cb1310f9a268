import { useCallback } from 'react';
import type { ScreenProps } from '@/navigation/params';
import NotificationSheet from '@/shared/notifications/NotificationSheet';
import { useDetail } from '@/shared/notifications/useDetail';
import { thunkGetNotificationDetail } from '@/store/community/operations';
import { useCommunityNotifications } from '@/store/community/selectors';
import { useAppDispatch } from '@/store/hooks';

/** One notification of the contest. To open it is to have read it. */
export default function CommunityNotificationDetailActionSheet({
  route,
}: ScreenProps<'CommunityNotificationDetailActionSheet'>) {
  const { notificationId: id } = route.params;
  const dispatch = useAppDispatch();
  const { notifications } = useCommunityNotifications();
  const ask = useCallback(
    (wanted: number | string) => dispatch(thunkGetNotificationDetail(wanted)).unwrap(),
    [dispatch],
  );
  return <NotificationSheet {...useDetail(id, notifications, ask)} pictureRatio={315 / 563} />;
}
