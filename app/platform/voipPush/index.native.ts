import VoipPushNotification from 'react-native-voip-push-notification';
import type { VoipPush, VoipPushFacility } from './types';

interface EarlyEvent {
  name: string;
  data: unknown;
}

/** The phone's call screen has come up natively by the time a push arrives here: see `tools/callKeeping.ts`. */
export const voipPush: VoipPushFacility = {
  start({ onToken, onPush }) {
    VoipPushNotification.addEventListener('register', (token) => token && onToken(token));
    VoipPushNotification.addEventListener('notification', (given) => {
      const push = given as VoipPush;
      onPush(push);
      if (push.uuid) VoipPushNotification.onVoipNotificationCompleted(push.uuid);
    });
    // What came before the app's code had loaded. The token is told again anyway.
    VoipPushNotification.addEventListener('didLoadWithEvents', (events) => {
      if (!Array.isArray(events)) return;
      for (const { name, data } of events as EarlyEvent[]) {
        if (name !== VoipPushNotification.RNVoipPushRemoteNotificationReceivedEvent) continue;
        const push = data as VoipPush;
        onPush(push);
        if (push.uuid) VoipPushNotification.onVoipNotificationCompleted(push.uuid);
      }
    });
    VoipPushNotification.registerVoipToken();
  },
};
