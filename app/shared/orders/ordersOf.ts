import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { store } from '@/store/store';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { isValidNumber } from '@/utils/isValidNumber';
import { isValidPhone } from '@/utils/isValidPhone';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { bareNumber, samePhone } from '@/utils/samePhone';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { vietnamTime } from '@/utils/vietnamTime';
import { isCancelled } from './orderStatus';
import { readFound, readOrders } from './readOrder';

/** The number that somebody has typed. Null: the text is none. */
export function readContactNumber(text: string): string | null {
  const digits = bareNumber(text);
  return isValidNumber(digits) ? padStartPhoneNumber(digits) : null;
}

/** The shop keeps a number as its buyer typed it, picked it from their contacts, or in a form of its own. */
function formsOf(contact: string) {
  if (!isValidPhone(bareNumber(contact))) return [readContactNumber(contact) ?? contact];
  const digits = trimPhoneNumber(bareNumber(contact));
  const spaced = formatPhoneNumber(digits);
  const { phone } = store.getState().subscriber.shippingInfo;
  return [
    `0${digits}`,
    `84${digits}`,
    `+84${digits}`,
    formatPhoneNumber(`0${digits}`),
    `+84 ${spaced}`,
  ].concat(phone && samePhone(phone, contact) ? phone : []);
}

/** A search that finds nothing may be answered as a refusal. */
export const isNothing = ({ answered, errors }: ApiResponse) => answered !== false && Boolean(errors?.length);

/** `isRefused`: so the shop said that it knows of none. */
type Orders = ApiResponse<SimOrder[]> & { isRefused?: boolean };

/**
 * The orders of a phone number or an e-mail address. A number is looked for in all its forms at once. What is wanted,
 * such as the order of some `numbers`, may be found under one of them; that there is none, all have to say.
 */
export async function ordersOf(contact: string, numbers?: string[]): Promise<Orders> {
  const forms = new Set([contact, ...formsOf(contact)]);
  const replies = await Promise.all([...forms].map((form) => SubscriberApi.listOrder(form)));
  const found = new Map<string, SimOrder>();
  for (const reply of replies.filter(isSuccess))
    for (const order of rowsOf<SimOrder>(reply.data, 'orderCode')) found.set(order.orderCode, order);
  const lost = replies.find((reply) => !isSuccess(reply) && !isNothing(reply));
  const data = [...found.values()];
  const isFound = numbers ? findOrder(data, numbers) : data.length;
  return lost && !isFound ? lost : { errors: null, data, isRefused: isNothing(replies[0]) };
}

/** What an order is known by. */
export const keyOf = (numbers: string[]) => numbers.map(padStartPhoneNumber).sort().join();

const isOf =
  (numbers: string[]) =>
  ({ lstOrderMsisdn: lines }: SimOrder) =>
    keyOf(lines.map(({ msisdn }) => msisdn)) === keyOf(numbers);

/** The one order of these numbers that still stands, in whichever form the shop lists them. */
export function findOrder(data: unknown, numbers: string[]) {
  const standing = rowsOf<SimOrder>(data, 'orderCode').filter(({ status }) => !isCancelled(status));
  return [...readOrders(standing), ...readFound(standing)].find(isOf(numbers));
}

/** An order of these numbers that has arrived since a moment and doesn't stand any more. */
export function findCancelled(data: unknown, numbers: string[], since: number) {
  const from = vietnamTime(since).replace(/\D/g, '');
  return readOrders(data).find(
    (order) => isCancelled(order.status) && String(order.genDate) >= from && isOf(numbers)(order),
  );
}
