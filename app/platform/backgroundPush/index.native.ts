import { registerTaskAsync, type NotificationTaskPayload } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';
import { device } from '../device';
import type { PushPayload } from '../push/types';
import type { BackgroundPush } from './types';

const TASK = 'JSNotifyWhenKilledTask';
let running: Record<'behind' | 'inFront', (payload: PushPayload) => unknown> | undefined;

export const backgroundPush: BackgroundPush = {
  whenClosed(closed) {
    defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
      // Taps come here, too.
      if ('actionIdentifier' in data) return;
      // The library repeats the field `body` under this name.
      const { dataString: _, ...payload } = data.data ?? {};
      if (!running) {
        if (device.os === 'android') await closed(payload);
      } else if (AppState.currentState !== 'active') await running.behind(payload);
      // One with a text has been handed to the handler that says how to show it.
      else if (!data.notification) await running.inFront(payload);
    });
    void registerTaskAsync(TASK).catch((error) => console.warn('[push]', error));
  },
  whenRunning(behind, inFront) {
    running = { behind, inFront };
  },
};
