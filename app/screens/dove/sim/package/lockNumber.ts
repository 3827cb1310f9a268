import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { readDayFirst } from '@/utils/readDayFirst';
import type { Choice, ReadNumber } from './numberOffer';

/** Reserves a number and puts it into the cart. False: somebody else has it, or nobody answered; that has been told. */
export async function lockNumber(sim: ReadNumber, choice: Choice): Promise<boolean> {
  const { msisdn } = sim;
  const before = store.getState().subscriber.lockSimState[msisdn];
  const isHeld = before && new Date(before.eotTime).getTime() > Date.now();
  const reply = await SubscriberApi.lockSubscriber([msisdn], isHeld ? before.ssid : '0');
  if (!isSuccess(reply) || !reply.data) return false;
  const { ssid, endOfTime } = reply.data;
  const eotTime = readDayFirst(endOfTime)?.toISOString() ?? '';
  store.dispatch(SubscriberActions.updateLockState({ msisdn, eotTime, ssid }));
  store.dispatch(SubscriberActions.updateEndOfTime(eotTime));
  // A number that is in the cart already gets what was chosen for it now.
  const held = store.getState().subscriber.cart.find((item) => item.sim.msisdn === msisdn);
  store.dispatch(SubscriberActions.upsertCartItem({ ...(held && { id: held.id }), sim, ...choice, ssid }));
  return true;
}
