import type { OrderLine, SimOrder } from '@/services/api/SubscriberApi';
import { rowsOf } from '@/services/http/rowsOf';
import { parsed } from '@/utils/parsed';

/** The numbers of an order, which servers send as a list, or as its JSON text under this name or another. */
export const linesOf = (order: Pick<Partial<SimOrder>, 'lstOrderMsisdn' | 'listOrderPhone'>) =>
  rowsOf<OrderLine>(parsed(order.lstOrderMsisdn ?? order.listOrderPhone), 'msisdn');

/** An order as it may be drawn: its numbers are a list. */
export const readOrder = (order: SimOrder): SimOrder => ({ ...order, lstOrderMsisdn: linesOf(order) });

export const readOrders = (data: unknown) => rowsOf<SimOrder>(data, 'orderCode').map(readOrder);

/**
 * What a search found. Older rows hold their whole record as the text of an earlier reply; for the order itself that
 * would be old news.
 */
export const readFound = (data: unknown) =>
  rowsOf<SimOrder>(data, 'orderCode').map((row) => {
    const whole = (parsed(row.resultFromBackend) as { data?: SimOrder | null } | null)?.data;
    return readOrder(
      whole && typeof whole === 'object' ? { ...whole, orderCode: whole.orderCode ?? row.orderCode } : row,
    );
  });

/** "20261223192408" as people write it; any other text as it is. */
export const orderTime = (value: unknown) =>
  String(value ?? '').replace(/^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/, '$3/$2/$1 $4:$5:$6');
