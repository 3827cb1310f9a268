import { registerTaskAsync, type NotificationTaskPayload } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';
import { device } from '../device';
import type { PushPayload } from '../push/types';
import type { BackgroundPush } from './types';

const TASK = 'JSNotifyWhenKilledTask';
let behind: ((payload: PushPayload) => void) | undefined;

export const backgroundPush: BackgroundPush = {
  whenClosed(closed) {
    defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
      // Taps come here, too, and what arrives while the user sees the app has its own handler.
      if ('actionIdentifier' in data || (behind && AppState.currentState === 'active')) return;
      const { dataString, ...fields } = data.data ?? {};
      const payload = (dataString ? JSON.parse(dataString) : fields) as PushPayload;
      if (behind) behind(payload);
      else if (device.os === 'android') await closed(payload);
    });
    void registerTaskAsync(TASK).catch((error) => console.warn('[push]', error));
  },
  whenBehind(handler) {
    behind = handler;
  },
};
