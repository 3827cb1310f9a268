import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { once } from '@/utils/once';
import { reserve } from '../package/lockNumber';

export const HOLDING = 'hold numbers again';

/**
 * The cart's numbers are reserved once more; true when all of them are. One that somebody else has taken meanwhile is for
 * the buyer to remove.
 */
export const holdAgain = () =>
  once(HOLDING, async () => {
    const ends: string[] = [];
    for (const { id, sim } of store.getState().subscriber.cart) {
      const lock = await reserve(sim.msisdn);
      if (!lock) return false;
      ends.push(lock.eotTime);
      store.dispatch(SubscriberActions.upsertCartItem({ id, ssid: lock.ssid }));
    }
    // What ends first holds for the whole purchase.
    store.dispatch(SubscriberActions.renewEndOfTime(ends.sort()[0] ?? ''));
    return true;
  });
