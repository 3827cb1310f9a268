import { useLayoutEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';

/**
 * Runs once for each request that reaches a screen, also for the same one again: what its params choose, a tab, an
 * item or a filter, the user may have changed since. `follow` sets states of the calling component.
 */
export function useRequest(params: object | undefined, follow: () => void) {
  // The first picture shows what was asked for.
  const [isOpen, setOpen] = useState(false);
  if (!isOpen) {
    setOpen(true);
    if (params) follow();
  }
  // React forgets a state that is set while drawing once an earlier update of it turns up, even one that said nothing new.
  const followed = useRef(params);
  const followLater = useEffectEvent(follow);
  useLayoutEffect(() => {
    if (params === followed.current) return;
    followed.current = params;
    followLater();
  }, [params]);
}
