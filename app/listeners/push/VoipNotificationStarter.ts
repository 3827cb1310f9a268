import { voipPush } from '@/platform/voipPush';
import { receiveVoipPush } from '@/services/calls/receiveCall';
import { NotificationActions } from '@/store/notification/NotificationSlice';
import { store } from '@/store/store';

/** The pushes that ring on an iPhone. */
export const VoipNotificationStarter = {
  start_VoIP_notification: () =>
    voipPush.start({
      onToken: (token) => void store.dispatch(NotificationActions.setPushKitToken(token)),
      onPush: receiveVoipPush,
    }),
};
