import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { analytics } from '@/platform/analytics';
import { useUnReadCount } from '@/store/app/selectors';
import { isValidNumber } from '@/utils/isValidNumber';
import { isHomeInView } from '../parts/isHomeInView';

/** Unread notifications, those of the analytics service's own inbox included. */
export function useUnreadCount(): number {
  const stored = useUnReadCount();
  const focused = useIsFocused();
  const [inbox, setInbox] = useState(0);

  useEffect(() => {
    if (!isHomeInView()) return;
    let here = true;
    analytics.inboxUnreadCount().then(
      (count) => here && setInbox(count || 0),
      () => {},
    );
    return () => {
      here = false;
    };
  }, [focused]);

  return isValidNumber(stored) && isValidNumber(inbox) ? Math.max(0, Number(stored) + inbox) : 0;
}
