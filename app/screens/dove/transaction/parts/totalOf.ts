import type { MonthlyBill } from '@/store/transaction/TransactionSlice';
import { isValidNumber } from '@/utils/isValidNumber';

/** All that a month cost. The subscription counts, though no row of its own shows it. */
export const totalOf = (bill: Partial<MonthlyBill>) =>
  [bill.call, bill.cvqt, bill.data, bill.package, bill.subscription_fee, bill.vas]
    .filter(isValidNumber)
    .reduce<number>((sum, amount) => sum + Number(amount), 0);
