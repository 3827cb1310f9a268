import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { isValidNumber } from '@/utils/isValidNumber';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { isCancelled } from './orderStatus';
import { readFound, readOrders } from './readOrder';

/** A number as people write it: "0912 345 678", "(091) 234.5678". Null: the text is none. */
export function readContactNumber(text: string): string | null {
  const digits = text.replace(/[\s.()-]/g, '');
  return isValidNumber(digits) ? padStartPhoneNumber(digits) : null;
}

/** A search that finds nothing may be answered as a refusal. */
const isNothing = ({ answered, errors }: ApiResponse) => answered !== false && Boolean(errors?.length);

/**
 * The orders of a phone number or an e-mail address. The shop may keep a number as its buyer typed it or in its own
 * form, and only whoever finds none under either may order again.
 */
export async function ordersOf(contact: string): Promise<ApiResponse<SimOrder[]>> {
  const found = new Map<string, SimOrder>();
  for (const form of new Set([contact, readContactNumber(contact) ?? contact])) {
    const reply = await SubscriberApi.listOrder(form);
    if (isNothing(reply)) continue;
    if (!isSuccess(reply)) return reply;
    for (const order of rowsOf<SimOrder>(reply.data, 'orderCode')) found.set(order.orderCode, order);
  }
  return { errors: null, data: [...found.values()] };
}

/** What an order is known by. */
export const keyOf = (numbers: string[]) => numbers.map(padStartPhoneNumber).sort().join();

/** The one order of these numbers that still stands, in whichever form the shop lists them. */
export function findOrder(data: unknown, numbers: string[]) {
  const standing = rowsOf<SimOrder>(data, 'orderCode').filter(({ status }) => !isCancelled(status));
  return [...readOrders(standing), ...readFound(standing)].find(
    ({ lstOrderMsisdn }) => keyOf(lstOrderMsisdn.map(({ msisdn }) => msisdn)) === keyOf(numbers),
  );
}
