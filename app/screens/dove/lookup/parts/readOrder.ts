import type { OrderLine, SimOrder } from '@/services/api/SubscriberApi';
import { rowsOf } from '@/services/http/rowsOf';
import { isJSONStringified } from '@/utils/isJSONStringified';

const parsed = (value: unknown): unknown => (isJSONStringified(value) ? JSON.parse(value) : value);

/** An order as it may be drawn: its numbers are a list. Older records hold them, or all of themselves, as texts. */
export function readOrder(given: SimOrder): SimOrder {
  const whole = (parsed(given.resultFromBackend) as { data?: object | null } | null)?.data;
  const order: SimOrder = whole ? ({ ...whole, orderCode: given.orderCode, ...whole } as SimOrder) : given;
  const lines = order.lstOrderMsisdn ?? parsed(order.listOrderPhone);
  return { ...order, lstOrderMsisdn: rowsOf<OrderLine>(lines, 'msisdn') };
}

export const readOrders = (data: unknown) => rowsOf<SimOrder>(data, 'orderCode').map(readOrder);

/** "20261223192408" as people write it; any other text as it is. */
export const orderTime = (value: unknown) =>
  String(value ?? '').replace(/^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/, '$3/$2/$1 $4:$5:$6');
