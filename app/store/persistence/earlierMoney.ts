import { rowsOf } from '@/services/http/rowsOf';
import type { BankReport, UnderWay } from '@/store/payment/PaymentSlice';
import type { Fields } from './fields';
import type { StoredState } from './rehydrate';

interface Row {
  user: string;
  at: number;
}
type Report = BankReport & Row & { id: string };
type Order = Row & { contact: string; lastUser?: string; numbers: string[] };

/** Earlier builds kept the money under way in three lists: what stands there is still owed. */
export function withEarlierMoney(stored: StoredState): StoredState {
  const { reports, begun } = (stored.payment ?? {}) as Fields;
  const { openOrders } = (stored.subscriber ?? {}) as Fields;
  const earlier: UnderWay[] = [
    ...rowsOf<Row & { key: string }>(begun, 'key').map(({ key, at }) => {
      const [user] = key.split(' ');
      return { kind: 'try' as const, key, user, at, what: null };
    }),
    ...rowsOf<Report>(reports, 'id').map(({ id, user, ...what }) => {
      return { kind: 'report' as const, key: String(id), user, at: 0, what };
    }),
    ...rowsOf<Order>(openOrders, 'contact', { numbers: [] }).map(({ numbers, user, at, ...what }) => {
      return { kind: 'order' as const, key: String(numbers), user, at, what };
    }),
  ];
  if (!earlier.length) return stored;
  const underWay = [...earlier, ...rowsOf<UnderWay>(stored.payment?.underWay, 'key')];
  return { ...stored, payment: { ...stored.payment, underWay } };
}
