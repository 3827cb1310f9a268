import { getLastNotificationResponse } from 'expo-notifications';
import type { Push, PushPayload } from './types';

export const push: Push = {
  async launchPayload() {
    const { content, trigger } = getLastNotificationResponse()?.notification.request ?? {};
    // An iPhone keeps what a push carried beside its trigger.
    const pushed = trigger && 'payload' in trigger ? trigger.payload : null;
    return ((pushed ?? content?.data) as PushPayload | undefined) ?? null;
  },
};
