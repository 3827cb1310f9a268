import { useState } from 'react';
import { useWhileInView } from '@/hooks/useWhileInView';
import { analytics } from '@/platform/analytics';
import { useUnReadCount } from '@/store/app/selectors';
import { isValidNumber } from '@/utils/isValidNumber';

/** Unread notifications, those of the analytics service's own inbox included. */
export function useUnreadCount(): number {
  const stored = useUnReadCount();
  const [inbox, setInbox] = useState(0);

  useWhileInView(() => {
    let here = true;
    analytics.inboxUnreadCount().then(
      (count) => here && setInbox(count || 0),
      () => {},
    );
    return () => {
      here = false;
    };
  });

  return isValidNumber(stored) && isValidNumber(inbox) ? Math.max(0, Number(stored) + inbox) : 0;
}
