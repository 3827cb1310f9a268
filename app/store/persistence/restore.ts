import { DoveSlice, updateSleepStatus } from '@/store/dove/DoveSlice';
import type { RootState } from '@/store/RootState';
import { isToday } from '@/utils/days';
import { isRecord, isStored, layOver, type Fields } from './fields';
import type { StoredState } from './rehydrate';
import { sliceLifetimes } from './sliceLifetimes';

export const storedSlices = (Object.keys(sliceLifetimes) as (keyof RootState)[]).filter((name) =>
  isStored(sliceLifetimes[name]),
);

/** A list of one day counts for the day of its last record only. */
const ofToday = <T extends { time: string }>(list: T[]) => (isToday(list.at(-1)?.time) ? list : []);

/** The live state with the stored one laid over it, field by field: what wasn't stored keeps its initial value. */
export function restore(live: RootState, stored: StoredState): RootState {
  const state = { ...live } as unknown as Record<keyof RootState, Fields>;
  for (const name of storedSlices) {
    const slice: unknown = stored[name];
    if (isRecord(slice)) state[name] = layOver(state[name], slice, sliceLifetimes[name]);
  }
  const { chat, dove, notification, payment, ...rest } = state as unknown as RootState;
  return {
    ...rest,
    // Who was online then may have gone long ago.
    chat: {
      ...chat,
      friends: chat.friends.map((one) => ({ ...one, velkorProfile: one.velkorProfile && {} })),
    },
    payment: { ...payment, underWay: stored.payment?.underWay ?? payment.underWay },
    dove: {
      // The mascot may have woken since: nobody finds him in yesterday's night.
      ...DoveSlice.reducer(dove, updateSleepStatus(dove.pako?.Level?.sleepConfig)),
      checkinWatering: ofToday(dove.checkinWatering),
      checkinRoastTurkey: ofToday(dove.checkinRoastTurkey),
    },
    notification: {
      ...notification,
      // The phone may have issued a push token before the stored state was read: that one is the newer.
      deviceToken: live.notification.deviceToken || notification.deviceToken,
      pushKitToken: live.notification.pushKitToken || notification.pushKitToken,
    },
  };
}
