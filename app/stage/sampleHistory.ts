import type { PaymentHistoryRecord } from '@/store/payment/PaymentSlice';
import type { MonthlyBill } from '@/store/transaction/TransactionSlice';

/** Six months of charges and four payments, to draw the histories without a back end. */
export const SAMPLE_BILLS: MonthlyBill[] = [
  ['2026-07-01', 41_200, 120_000],
  ['2026-08-01', 38_650, 90_000],
  ['2026-09-01', 52_480, 90_000],
  ['2026-10-01', 29_900, 120_000],
  ['2026-11-01', 61_340, 120_000],
  ['2026-12-01', 18_070, 90_000],
].map(([billCycle, call, pack]) => ({
  billCycle: String(billCycle),
  call: Number(call),
  package: Number(pack),
  cvqt: 0,
  data: 5_000,
  subscription_fee: 0,
  vas: 10_000,
}));

export const SAMPLE_PAYMENTS: PaymentHistoryRecord[] = [
  ['recharge', '2026-12-21 19:24:00', 50_000, 'VNPAY QR'],
  ['recharge', '2026-12-14 08:02:00', 20_000, 'Thẻ cào'],
  ['payment', '2026-12-02 21:47:00', 100_000, 'Thẻ ATM nội địa'],
  ['recharge', '2026-11-30 09:40:00', 200_000, 'Thẻ quốc tế'],
].map(([payment_type, time, amount, paymentMethodText]) => ({
  payment_type: String(payment_type),
  time: String(time),
  amount: Number(amount),
  paymentMethodText: String(paymentMethodText),
  resultTransaction: 'Giao dịch thành công',
}));
