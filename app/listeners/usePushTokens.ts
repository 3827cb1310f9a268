import { useEffect } from 'react';
import { NotificationApi } from '@/services/api/NotificationApi';
import { useLogged, useUserId } from '@/store/account/selectors';
import { useDeviceToken, usePushKitToken } from '@/store/notification/selectors';
import { afterInteractions } from '@/utils/afterInteractions';

/** Tells the server to which phone a user's notifications and calls go. */
export function usePushTokens(started: boolean) {
  const logged = useLogged();
  const userId = useUserId() ?? 0;
  const deviceToken = useDeviceToken();
  const pushKitToken = usePushKitToken();

  useEffect(() => {
    if (!started || !logged) return undefined;
    const upload = afterInteractions(() => {
      if (deviceToken) void NotificationApi.updateNotificationToken(deviceToken, userId);
      if (pushKitToken) void NotificationApi.updateNotificationToken(pushKitToken, userId, true);
    });
    // A logout that comes first must not be followed by a registration.
    return () => upload.cancel();
  }, [started, logged, userId, deviceToken, pushKitToken]);
}
