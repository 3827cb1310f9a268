import { nanoid } from '@reduxjs/toolkit';
import { AccountApi } from '@/services/api/AccountApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { untilAnswered } from '@/services/http/untilAnswered';
import { withDialogs } from '@/services/withDialogs';
import { t } from '@/i18n/i18n';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetProfile } from '@/store/account/operations';
import { loadProfile } from '@/store/loyalty/loadProfile';
import type { RootState } from '@/store/RootState';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { priceText } from '@/utils/priceText';
import { userNow } from '@/utils/sameLogin';
import { serverNow } from '@/utils/serverTime';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { note, settle, underWay, type MoneyOf } from './journal';
import type { BankReport } from './PaymentSlice';

const PAID = '00';
const LOGIN_REFUSED = 401;

const owed = () => underWay('report').filter(({ user }) => user === userNow());

/** The server is still to hear of a payment, and does so only while its payer stays logged in. */
export const owesReport = () => owed().length > 0;

/** The balance, and the subscriber's record, after money has come. */
export async function refreshMoney() {
  const { dispatch } = appBridge.store!;
  void AccountApi.getSubscriberInfo().then(({ data }) => {
    if (data) dispatch(AccountActions.updateSubscriberInfo(data));
  });
  await dispatch(thunkGetProfile());
}

/** "Chúc mừng bạn đã nạp thành công 100K cho số 0987 654 321": one's own number needs no words. */
export function paidWords({ amount, phone = '' }: Pick<BankReport, 'amount' | 'phone'>) {
  const { userInfo } = (appBridge.store!.getState() as RootState).account;
  const isOwn = !phone || trimPhoneNumber(phone) === trimPhoneNumber(userInfo.phone?.[0]?.phone);
  const whose = isOwn ? '' : ` cho số ${formatPhoneNumber(padStartPhoneNumber(phone))}`;
  return `Chúc mừng bạn đã nạp thành công ${priceText(amount)}${whose}`;
}

/** Payments whose login ended with the report: the question to log in again took the place of the good news. */
const unread = new Set<string>();

const tellUnread = (report: Report) =>
  appBridge.NavigatorUtil?.whenFree(() =>
    withDialogs(({ dialogs }) =>
      dialogs.showDoveNotificationDialog({
        title: t('title_payment_success'),
        message: paidWords(report),
        confirmText: t('Close'),
      }),
    ),
  );

type Report = Omit<BankReport, 'isTold'>;

const tell = (report: Report, again = false) => {
  const { transactionNo, phone, amount, transactionStatus, method, prepaidToken } = report;
  return PaymentApi.updatePaymentStatus(
    transactionNo,
    phone,
    amount,
    transactionStatus,
    method,
    prepaidToken,
    again,
  );
};

/** Whether the server has heard it. */
async function send(owing: MoneyOf<'report'>): Promise<boolean> {
  const { dispatch } = appBridge.store!;
  const { key, user, what } = owing;
  const { transactionStatus, isTold } = what;
  if (!isTold) note({ ...owing, what: { ...what, isTold: true } });
  const { answered, code } = await tell(what, isTold);
  if (answered === false) return false;
  // A login that has ended meanwhile was refused, not the report: it waits for the next one.
  if (user !== userNow() || (user && Number(code) === LOGIN_REFUSED)) {
    unread.add(key);
    return false;
  }
  settle(owing);
  void dispatch(loadProfile());
  if (transactionStatus !== PAID) return true;
  void refreshMoney();
  if (unread.delete(key)) tellUnread(what);
  return true;
}

/** One after the other; what the server can't take yet holds up no other payment's report. */
async function sendOwed() {
  const stuck = new Set<string | undefined>();
  for (const owing of owed()) {
    const { prepaidToken } = owing.what;
    const isNext = !stuck.has(prepaidToken) && owing.user === userNow();
    if (!isNext || !(await send(owing))) stuck.add(prepaidToken);
  }
  return { answered: !stuck.size };
}

/**
 * Tells the server how payments at the bank have ended, until it has heard so: money may have been taken that nobody
 * has credited. They are kept over a restart and a logout, and go out in the name of whoever paid.
 */
export const sendReports = () =>
  owed().length ? untilAnswered('payment reports', sendOwed) : Promise.resolve();

export async function reportPayment(report: Report) {
  const { dispatch } = appBridge.store!;
  // An order's payment has no number there, and the shop knows how it ended: nobody is owed this word.
  if (!report.prepaidToken) {
    await tell(report);
    void dispatch(loadProfile());
    return;
  }
  const what = { ...report, isTold: false };
  note({ kind: 'report', key: nanoid(), user: userNow(), at: serverNow(), what });
  await sendReports();
}
