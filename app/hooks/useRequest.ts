import { useState } from 'react';

/**
 * Runs once for each request that reaches a screen, also for the same one again: what its params choose, a tab, an
 * item or a filter, the user may have changed since. `follow` sets states of the calling component.
 */
export function useRequest(params: object | undefined, follow: () => void) {
  const [followed, setFollowed] = useState<object>();
  if (params === followed) return;
  setFollowed(params);
  follow();
}
