import { analytics } from '@/platform/analytics';
import { push } from '@/platform/push';
import type { PushPayload } from '@/platform/push/types';
import { handleWSMessage } from '@/services/calls/receiveCall';
import { readSignal } from './callSignal';

/** A push that finds no screen of the app running. Nothing here may fail: the phone would count it as a crash. */
export function pushWhenClosed(payload: PushPayload) {
  try {
    analytics.createNotification(payload);
    const signal = payload.data ? readSignal(payload.data) : null;
    if (!signal) return;
    handleWSMessage(signal);
    push.bringToFront();
  } catch (error) {
    console.warn('[push]', error);
  }
}
