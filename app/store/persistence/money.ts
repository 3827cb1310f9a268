import { storage } from '@/platform/storage';
import { rowsOf } from '@/services/http/rowsOf';
import type { BankReport, UnderWay } from '@/store/payment/PaymentSlice';
import type { Changes } from './changes';
import type { Fields } from './fields';
import type { StoredState } from './rehydrate';
import { seal, unseal } from './seal';
import { whenUnlocked } from './whenUnlocked';

/**
 * Money under way has an entry each, so that no other tab can write over it. Nothing ends them but their own end: no
 * logout, no other user and no broken start.
 */
export const MONEY = 'money/';
const keyOf = ({ kind, key }: Pick<UnderWay, 'kind' | 'key'>) => `${MONEY}${kind} ${key}`;

/** Oldest first. */
export async function readMoney() {
  const entries = await whenUnlocked(() => storage.getAll(MONEY));
  const values = entries.map(([, text]) => unseal(text)?.value);
  return rowsOf<UnderWay>(values, 'key').sort((a, b) => a.at - b.at);
}

/** Gathers what differs from `before`, as this tab knows the entries: what another one has put there isn't touched. */
export function collectMoney(before: UnderWay[], now: UnderWay[], changes: Changes) {
  const left = new Set(now.map(keyOf));
  for (const one of before) if (!left.has(keyOf(one))) changes.remove(keyOf(one));
  for (const one of now) if (!before.includes(one)) changes.put(keyOf(one), seal(one.user, one));
}

interface Row {
  user: string;
  at: number;
}
type Report = BankReport & Row & { id: string };
type Order = Row & { contact: string; lastUser?: string; numbers: string[] };

/** Earlier builds kept it in one list, and before that in three: what stands there is still owed. */
function earlierMoney(stored: StoredState): UnderWay[] {
  const { reports, begun } = (stored.payment ?? {}) as Fields;
  const { openOrders } = (stored.subscriber ?? {}) as Fields;
  return [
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
    ...rowsOf<UnderWay>(stored.payment?.underWay, 'key'),
  ];
}

/** The stored state with all money that is under way. */
export function withMoney(stored: StoredState, money: UnderWay[]): StoredState {
  const known = new Set(money.map(keyOf));
  const earlier = earlierMoney(stored).filter((one) => !known.has(keyOf(one)));
  return { ...stored, payment: { underWay: earlier.length ? [...earlier, ...money] : money } };
}
