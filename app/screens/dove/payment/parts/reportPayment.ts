import { AccountApi } from '@/services/api/AccountApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { untilAnswered } from '@/services/http/untilAnswered';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetProfile } from '@/store/account/operations';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { store } from '@/store/store';
import type { PaymentParams } from '../params';

interface Report {
  transactionNo?: string;
  transactionStatus?: string;
}

/**
 * Tells the server how a payment ended, until it has heard so, and brings the Zorbit up to date. It goes on when the
 * page has closed.
 */
export async function reportPayment(
  { transactionNo, transactionStatus }: Report,
  { phone, amount, method, prepaidToken }: NonNullable<PaymentParams['DovePaymentWebviewScreen']>,
) {
  let again = false;
  const send = () => {
    const sent = PaymentApi.updatePaymentStatus(
      transactionNo,
      phone,
      amount,
      transactionStatus,
      method,
      prepaidToken,
      again,
    );
    again = true;
    return sent;
  };
  await untilAnswered(`payment ${prepaidToken} ${transactionNo} ${transactionStatus}`, send);
  void store.dispatch(loadProfile());
}

/** The balance, and the subscriber's record, after money has come. */
export async function refreshAfterPayment() {
  void AccountApi.getSubscriberInfo().then(({ data }) => {
    if (data) store.dispatch(AccountActions.updateSubscriberInfo(data));
  });
  await store.dispatch(thunkGetProfile());
}
