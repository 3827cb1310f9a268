import { useEffect, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { analytics } from '@/platform/analytics';
import { useUnReadCount } from '@/store/app/selectors';
import { isValidNumber } from '@/utils/isValidNumber';

/** Unread notifications, those of the analytics service's own inbox included. */
export function useUnreadCount(): number {
  const stored = useUnReadCount();
  const inView = useInView();
  const [inbox, setInbox] = useState(0);

  useEffect(() => {
    if (!inView) return;
    let here = true;
    analytics.inboxUnreadCount().then(
      (count) => here && setInbox(count || 0),
      () => {},
    );
    return () => {
      here = false;
    };
  }, [inView]);

  return isValidNumber(stored) && isValidNumber(inbox) ? Math.max(0, Number(stored) + inbox) : 0;
}
