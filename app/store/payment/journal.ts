import { appBridge } from '@/services/appBridge';
import type { RootState } from '@/store/RootState';
import { PaymentActions, type UnderWay } from './PaymentSlice';

/** Names the question how a payment has ended, to `once` and `useBusy`: until its answer nobody pays again or gives up. */
export const ASKING = 'ask how a payment ended';

type Kind = UnderWay['kind'];
export type MoneyOf<K extends Kind> = Extract<UnderWay, { kind: K }>;

/** The money of a kind that is under way, oldest first, whoever it belongs to. */
export const underWay = <K extends Kind>(kind: K): MoneyOf<K>[] =>
  ((appBridge.store?.getState() as RootState | undefined)?.payment.underWay ?? []).filter(
    (one): one is MoneyOf<K> => one.kind === kind,
  );

/** From here on the phone remembers it, whatever happens to the app. The same key changes what is there. */
export const note = (money: UnderWay) => void appBridge.store?.dispatch(PaymentActions.note(money));

/** Its end is known to whom it concerns. */
export const settle = ({ kind, key }: Pick<UnderWay, 'kind' | 'key'>) =>
  void appBridge.store?.dispatch(PaymentActions.settle({ kind, key }));
