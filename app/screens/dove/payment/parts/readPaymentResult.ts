import { ways } from '@/shared/orders/payOrder';
import { plainAddress } from '@/utils/plainAddress';
import { isBackAt } from '@/utils/returnAddress';

/** Addresses of the configuration that end a top-up or save a card. An empty one matches nothing. */
interface Ends {
  corvanetTopupCallbackUrl?: unknown;
  topup_callback_url?: unknown;
  web_addCard_return_url_succ?: unknown;
}

export interface PaymentResult {
  /** An order or a saved card is settled by others: the page only closes. */
  is: 'paid' | 'failed' | 'open' | 'order' | 'card';
  /** Two addresses of one transaction that end alike are one result. */
  key: string;
  /** What the server learns of it. */
  report?: { transactionNo?: string; transactionStatus?: string };
}

const PAID = '00';
/** An order's payment ends once, however the app gets to know. */
export const ORDER_SETTLED = 'order';
const FAILED = '02';

const queryOf = (address: string) => new URLSearchParams(/\?([^#]*)/.exec(address)?.[1]);
/** This one may be any part of an address. */
const isCardSaved = (address: string, { web_addCard_return_url_succ: end }: Ends) =>
  typeof end === 'string' && end !== '' && plainAddress(address).includes(plainAddress(end));

/** What an address says of the payment; null for a page on the way. `atGateway`: the gateway's own page tells, too. */
export function readPaymentResult(address: string, ends: Ends, atGateway: boolean): PaymentResult | null {
  const query = queryOf(address);
  const field = (name: string) => query.get(name) ?? undefined;
  const transactionNo = field('vnp_TransactionNo');
  const status = field('vnp_TransactionStatus');
  const result = (is: PaymentResult['is'], report?: PaymentResult['report']): PaymentResult => ({
    is,
    key: `${is} ${transactionNo ?? address}`,
    report,
  });

  if (isBackAt(address, ends.corvanetTopupCallbackUrl))
    return result(!status ? 'open' : status === PAID ? 'paid' : 'failed', {
      transactionNo,
      transactionStatus: status,
    });
  if (isBackAt(address, ends.topup_callback_url)) {
    const word = field('result');
    return result(word === 'SUCCESS' ? 'paid' : word === 'FAIL' ? 'failed' : 'open', {
      transactionNo,
      transactionStatus: word === 'SUCCESS' ? PAID : FAILED,
    });
  }
  if (ways.some(({ read }) => read?.(address))) return { is: 'order', key: ORDER_SETTLED };
  if (isCardSaved(address, ends)) return result('card');
  if (atGateway && field('vnp_BankCode') === 'VNPAY' && status)
    return result(status === PAID ? 'paid' : 'failed');
  return null;
}

/**
 * What nobody has heard yet of a result. Pages report an address more than once, and one transaction may end at
 * several: the gateway's own page tells only the user, the address after it the server as well.
 */
export function newsOf(heard: Set<string>, result: PaymentResult): PaymentResult | null {
  const isNew = (key: string) => !heard.has(key) && Boolean(heard.add(key));
  const { key, report } = result;
  const [isOutcome, isReport] = [isNew(key), report !== undefined && isNew(`report ${key}`)];
  if (isOutcome) return result;
  return isReport ? { is: 'open', key, report } : null;
}
