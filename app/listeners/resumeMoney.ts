import { resumeOrders } from '@/shared/orders/openOrders';
import type { UnderWay } from '@/store/payment/PaymentSlice';
import { sendReports } from '@/store/payment/reports';
import { settleAll } from '@/utils/settleAll';

/** What each kind of money under way needs when the app has started, or somebody has come. */
const resumes: Record<UnderWay['kind'], (() => Promise<unknown>) | null> = {
  // Who does the same again has it looked into first.
  try: null,
  report: () => sendReports(),
  order: () => resumeOrders(),
  // Who opens or pays for the order again has it looked into first.
  payment: null,
};

export const resumeMoney = () => settleAll(Object.values(resumes).map((resume) => resume?.()));
