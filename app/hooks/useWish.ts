import { useSyncExternalStore } from 'react';
import { onWish, wished } from '@/services/http/lastWish';

/**
 * What `lastWish` is asked for under this key until its answer is there: show it instead of what the server last said.
 * When the server doesn't take it, that stands there again by itself.
 */
export const useWish = <Wish>(key: string) =>
  useSyncExternalStore(onWish, () => wished(key)) as Wish | undefined;
