import { analytics } from '@/platform/analytics';
import { push } from '@/platform/push';
import type { PushPayload } from '@/platform/push/types';
import { readSignal } from './callSignal';
import { ringBehind } from './ringBehind';

/** A push that finds no screen of the app running. Nothing here may fail: the phone would count it as a crash. */
export async function pushWhenClosed(payload: PushPayload) {
  try {
    analytics.createNotification(payload);
    const signal = payload.data ? readSignal(payload.data) : null;
    if (!signal) return;
    const call = ringBehind(signal);
    push.bringToFront();
    await call;
  } catch (error) {
    console.warn('[push]', error);
  }
}
