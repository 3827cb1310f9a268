import { useLayoutEffect } from 'react';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';

/** Who opens a history has often just bought something: what was read before that doesn't come back. */
export function useFreshHistory() {
  // The lists inside ask in their own effects, which run after this one.
  useLayoutEffect(() => dropCachedReplies(''), []);
}
