import { useSyncExternalStore } from 'react';
import { isBusy, onBusyChange } from '@/utils/once';

/** Whether `once` is sending something under this key, also when another visit of the screen started it. */
export const useBusy = (key: string) => useSyncExternalStore(onBusyChange, () => isBusy(key));
