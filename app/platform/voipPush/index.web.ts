import { callScreen } from '../callScreen';
import { onStandinEvent } from '../standinEvents';
import type { VoipPush, VoipPushFacility } from './types';

export const voipPush: VoipPushFacility = {
  start({ onToken, onPush }) {
    onToken('browser-voip');
    onStandinEvent('voip', (given) => {
      const push = given as VoipPush;
      const { uuid, callerName, type, hasVideo } = push.aps?.payload ?? {};
      // An iPhone shows the call before the app hears of it.
      if (uuid)
        callScreen.show({
          uuid: String(uuid),
          phone: '',
          name: String(callerName ?? ''),
          type: String(type),
          hasVideo: Boolean(hasVideo),
        });
      onPush(push);
    });
  },
};
