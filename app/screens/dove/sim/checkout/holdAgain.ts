import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { once } from '@/utils/once';
import { reserve } from '../package/lockNumber';
import { atPricesOf, readNumber } from '../package/numberOffer';

export const HOLDING = 'hold numbers again';

/**
 * The cart's numbers are reserved once more, at today's prices; true when all of them are. One that somebody else has
 * taken meanwhile is for the buyer to remove.
 */
export const holdAgain = (from?: string) =>
  once(HOLDING, async () => {
    const ends: string[] = [];
    const { cart, listHobbies } = store.getState().subscriber;
    for (const item of cart) {
      const { msisdn } = item.sim;
      const lock = await reserve(msisdn);
      const offer = lock && (await SubscriberApi.detailSubscriber(msisdn, listHobbies, from));
      if (!offer || !isSuccess(offer) || !offer.data) return false;
      ends.push(lock.eotTime);
      const priced = atPricesOf(readNumber(offer.data), item);
      store.dispatch(SubscriberActions.upsertCartItem({ id: item.id, ssid: lock.ssid, ...priced }));
    }
    // What ends first holds for the whole purchase.
    store.dispatch(SubscriberActions.renewEndOfTime(ends.sort()[0] ?? ''));
    return true;
  });
