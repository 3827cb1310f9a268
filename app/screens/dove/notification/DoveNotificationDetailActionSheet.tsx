import type { ScreenProps } from '@/navigation/params';
import { analytics } from '@/platform/analytics';
import NotificationSheet from '@/shared/notifications/NotificationSheet';
import { useNotification } from './useNotification';

/** A notification of ours, or a message of the analytics service. */
export default function DoveNotificationDetailActionSheet({
  route,
}: ScreenProps<'DoveNotificationDetailActionSheet'>) {
  return (
    <NotificationSheet
      {...useNotification(route.params.notificationId)}
      pictureRatio={438 / 750}
      onFollow={({ isCleverTap, notificationId }) =>
        isCleverTap && analytics.inboxClicked(String(notificationId))
      }
    />
  );
}
