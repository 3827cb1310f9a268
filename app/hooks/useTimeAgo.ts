import { useSyncExternalStore } from 'react';
import { humanizeTimeAgo } from '@/utils/humanizeTimeAgo';
import { watchTime } from './useToday';

/** How long ago that was, kept true: nothing else draws a row anew while its screen stays open. */
export const useTimeAgo = (value: unknown) => useSyncExternalStore(watchTime, () => humanizeTimeAgo(value));
