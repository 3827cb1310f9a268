import { useState } from 'react';
import { hasJustLost } from '@/services/http/ResponseHandlers';
import { useLogged } from '@/store/account/selectors';

/**
 * For what stands in the place of something that didn't come: a guest lacks the login, unless an answer has just got
 * lost on the way. `open`: guests may see it, too, so the login has nothing to do with it.
 */
export function useLoginMissing(open = false): boolean {
  const [lost] = useState(hasJustLost);
  return !useLogged() && !open && !lost;
}
