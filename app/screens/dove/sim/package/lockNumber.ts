import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { readDayFirst } from '@/utils/readDayFirst';
import { serverNow } from '@/utils/serverTime';
import { toMillis } from '@/utils/toMillis';
import type { Choice, ReadNumber } from './numberOffer';

interface Wanted {
  sim: ReadNumber;
  choice: Choice;
}

/**
 * Reserves a number, or holds on to it, and puts it into the cart, with what is chosen for it when the answer comes.
 * `wanted` gives null for a buyer who has turned to something else by then: nothing joins their cart unseen. False: it
 * isn't in the cart. Why the shop refused, or that nobody answered, has been told.
 */
export async function lockNumber(msisdn: string, wanted: () => Wanted | null): Promise<boolean> {
  const before = store.getState().subscriber.lockSimState[msisdn];
  const isHeld = before && toMillis(before.eotTime) > serverNow();
  const reply = await SubscriberApi.lockSubscriber([msisdn], isHeld ? before.ssid : '0');
  if (!isSuccess(reply) || !reply.data) return false;
  const { ssid, endOfTime } = reply.data;
  const eotTime = readDayFirst(endOfTime)?.toISOString() ?? '';
  store.dispatch(SubscriberActions.updateLockState({ msisdn, eotTime, ssid }));
  const now = wanted();
  if (!now) return false;
  const { sim, choice } = now;
  store.dispatch(SubscriberActions.updateEndOfTime(eotTime));
  // A number that is in the cart already gets what was chosen for it now.
  const held = store.getState().subscriber.cart.find((item) => item.sim.msisdn === msisdn);
  store.dispatch(SubscriberActions.upsertCartItem({ ...(held && { id: held.id }), sim, ...choice, ssid }));
  return true;
}
