import { analytics } from '@/platform/analytics';
import type { EventProperties } from '@/platform/analytics/types';

const messageOf = (error: unknown) => (error as Error | undefined)?.message || 'Lỗi không xác định';

/** Analytics never fail their caller: what goes wrong becomes an event itself. */
export function reported(work: () => void, errorEvent: string) {
  try {
    work();
  } catch (error) {
    try {
      analytics.record(errorEvent, { message: messageOf(error) });
    } catch {
      // The service is out of reach.
    }
  }
}

export const recordCTEvent = (name: string, properties?: EventProperties) =>
  reported(() => analytics.record(name, properties), 'error');

export const profileSetCleverTap = (properties: EventProperties) =>
  reported(() => analytics.setProfile(properties), 'OnMessageCT_Error');
