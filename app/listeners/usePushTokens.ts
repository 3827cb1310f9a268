import { useEffect } from 'react';
import { NotificationApi } from '@/services/api/NotificationApi';
import { untilAnswered } from '@/services/http/untilAnswered';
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
    // A lost registration would cost the user every message and call until the next start.
    const tell = (token: string | null, isVoIP = false) =>
      token &&
      void untilAnswered(`push token ${token}`, () =>
        NotificationApi.updateNotificationToken(token, userId, isVoIP),
      );
    const upload = afterInteractions(() => {
      tell(deviceToken);
      tell(pushKitToken, true);
    });
    // A logout that comes first must not be followed by a registration.
    return () => upload.cancel();
  }, [started, logged, userId, deviceToken, pushKitToken]);
}
