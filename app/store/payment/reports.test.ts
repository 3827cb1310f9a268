import { PaymentApi } from '@/services/api/PaymentApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { note, settle, underWay } from './journal';
import { reportPayment, sendReports } from './reports';

const standin = withStandin();
const PATH = '/user/update-payment-status';
const sent = () => standin().requests.filter(({ path }) => path.endsWith(PATH));

async function pay(amount: number) {
  const reply = await PaymentApi.addPrepaidToken('0912345678', 0, amount);
  if (!isSuccess(reply)) throw new Error('No payment');
  return { prepaidToken: reply.data!.pay_no, phone: '0912345678', amount, transactionStatus: '00' };
}

it('keeps the report of a paid top-up until the payer is back, and sends it in no other name', async () => {
  const [me, friend] = standin().world.subscribers;
  const before = me.balance;
  logIn(standin(), me.userId);
  standin().order(PATH, { status: 500 });
  void reportPayment(await pay(50_000));
  await until(() => sent().length === 1);

  store.dispatch(AccountActions.logout());
  logIn(standin(), friend.userId);
  await sendReports();
  expect(sent()).toHaveLength(1);

  logIn(standin(), me.userId);
  void sendReports();
  await until(() => !underWay('report').length);
  expect(me.balance).toBe(before + 50_000);
  expect(sent()[1].headers.userid).toBe(me.userId);
  await sendReports();
  expect(sent()).toHaveLength(2);
});

it('tells the payer after the next login what the end of the last one has hidden', async () => {
  const shown: string[] = [];
  Object.assign(appBridge, {
    NavigatorUtil: { whenFree: (open: () => void) => open(), isLasting: () => false },
    dialogs: {
      showDoveLoginRequireDialog: () => shown.push('login'),
      showDoveNotificationDialog: ({ message }: { message: string }) => shown.push(message),
    },
  });
  const [me] = standin().world.subscribers;
  logIn(standin(), me.userId);
  const report = await pay(50_000);
  standin().world.sessions.splice(0);
  await reportPayment({ ...report, phone: '0987654321' });
  expect(shown).toEqual(['login']);
  logIn(standin(), me.userId);
  await sendReports();
  expect(shown[1]).toBe('Chúc mừng bạn đã nạp thành công 50K cho số 0987 654 321');
});

it('owes a report for as long as it takes, while what was tried lapses after a day', () => {
  const day = 25 * 3600_000;
  const owed = { kind: 'report', key: 'a', user: '1', at: 0, what: { isTold: true } } as const;
  note(owed);
  note({ kind: 'try', key: 'old', user: '1', at: 0, what: null });
  for (let n = 0; n < 30; n++) note({ kind: 'try', key: `gift/${n}`, user: '1', at: day, what: null });
  expect(underWay('report')).toEqual([owed]);
  expect(underWay('try').map(({ key }) => key)).not.toContain('old');
  [...underWay('report'), ...underWay('try')].forEach(settle);
});

it('repeats no word about the payment of an order: no server may ever take it', async () => {
  const before = sent().length;
  standin().order(PATH, { status: 500 }, 2);
  await reportPayment({ transactionNo: '0', transactionStatus: '02' });
  await sendReports();
  expect(sent()).toHaveLength(before + 1);
  expect(store.getState().payment.underWay).toEqual([]);
});
