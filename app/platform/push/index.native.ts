import { getLastNotificationResponse } from 'expo-notifications';
import type { Push, PushPayload } from './types';

export const push: Push = {
  async launchPayload() {
    const data = getLastNotificationResponse()?.notification.request.content.data;
    return data ? (data as PushPayload) : null;
  },
};
