import type { Push, PushPayload } from './types';

/** A page that was opened with `?push={...}` plays an app that a notification's tap has started. */
export const push: Push = {
  async launchPayload() {
    const text = new URLSearchParams(location.search).get('push');
    try {
      return text ? (JSON.parse(text) as PushPayload) : null;
    } catch {
      return null;
    }
  },
};
