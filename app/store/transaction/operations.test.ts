import dayjs from 'dayjs';
import { Const } from '@/constants/Const';
import { withStandin } from '../../../tests/withStandin';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetPaymentHistory_v2 } from '../payment/operations';
import { updateOtpToken } from '../otp/OtpSlice';
import { store } from '../store';
import { thunkGetLastSixMonthsHistory, thunkGetUsageDetail } from './operations';
import { selectUsage } from './TransactionSlice';

const standin = withStandin();
const state = () => store.getState().transaction;
const { Call, Data, Package, CVQT } = Const.billType;
const april = { month: 3, year: 2024 };

beforeAll(() => {
  const session = {
    userId: '100201',
    apiSecret: 'personal',
    refreshKey: 'renewal',
    expiresAt: Date.now() + 60_000,
  };
  standin().world.sessions = [session];
  store.dispatch(AccountActions.enter({ ...session, phone: [{ phone: '0912345678' }] }));
});

it('lists six months, oldest first, before and after the server has answered', async () => {
  const months = () => state().monthlyHistories.map(({ billCycle }) => billCycle.slice(0, 7));
  const expected = [5, 4, 3, 2, 1, 0].map((back) => dayjs().subtract(back, 'month').format('YYYY-MM'));
  expect(months()).toEqual(expected);
  await store.dispatch(thunkGetLastSixMonthsHistory());
  expect(months()).toEqual(expected);
  expect(state().monthlyHistories[0].package).toBeGreaterThan(0);
});

it('dates usage into the month that was asked for, newest first', async () => {
  const rows = [{ time: '02/05/2024 08:00:00' }, { time: '31/05/2024 10:20:30' }];
  standin().order('/transaction/detail', { body: { errors: null, data: rows } });
  await store.dispatch(thunkGetUsageDetail({ ...april, type: Data }));
  expect(state().dataUsage?.map(({ time }) => time)).toEqual(['2024-04-30 10:20:30', '2024-04-02 08:00:00']);

  const now = dayjs();
  const later = now.add(1, 'day').hour(12);
  standin().order('/transaction/detail', {
    body: { errors: null, data: [{ time: later.endOf('month').format('DD/MM/YYYY HH:mm:ss') }] },
  });
  await store.dispatch(thunkGetUsageDetail({ month: now.month(), year: now.year(), type: Package }));
  expect(dayjs(state().packageUsage?.[0].time).diff(now, 'minute')).toBeLessThan(1);
});

it('keeps a token as long as it opens the detail', async () => {
  await store.dispatch(thunkGetUsageDetail({ ...april, type: Call, tokenOtp: 'second factor' }));
  expect(state()).toMatchObject({
    tokenOtp: 'second factor',
    loadingState: 'idle',
  });
  const calls = state().callUsage;
  expect(calls?.length).toBeGreaterThan(20);

  await store.dispatch(thunkGetUsageDetail({ ...april, type: Call }));
  expect(state().tokenOtp).toBe('second factor');
  standin().order('/transaction/detail', { body: { errors: [{ message: 'Mã đã hết hạn' }], data: null } });
  await store.dispatch(thunkGetUsageDetail({ ...april, type: Call, tokenOtp: 'second factor' }));
  expect(state().tokenOtp).toBeUndefined();
  await store.dispatch(thunkGetUsageDetail({ ...april, type: CVQT }));
  expect(state().callUsage).toBe(calls);
});

it('forgets a code that the server refuses, and keeps it when only the line is bad', async () => {
  const asked = { ...april, type: Call, tokenOtp: 'second factor' };
  const held = () => [state().tokenOtp, store.getState().otp.charge];
  store.dispatch(updateOtpToken({ charge: 'second factor' }));
  await store.dispatch(thunkGetUsageDetail(asked));
  standin().order('/transaction/detail', { drop: true });
  await store.dispatch(thunkGetUsageDetail(asked));
  expect(held()).toEqual(['second factor', 'second factor']);
  standin().order('/transaction/detail', { body: { errors: [{ message: 'Mã đã hết hạn' }], data: null } });
  await store.dispatch(thunkGetUsageDetail(asked));
  expect(held()).toEqual([undefined, null]);
});

it('shows the month that was chosen last, whichever answer comes last', async () => {
  standin().order('/transaction/detail', {
    delay: 60,
    body: { errors: null, data: [{ time: '01/01/2024 00:00:00' }] },
  });
  const first = store.dispatch(thunkGetUsageDetail({ month: 0, year: 2024, type: Data }));
  await store.dispatch(thunkGetUsageDetail({ ...april, type: Data }));
  await first;
  expect(state().dataUsage?.[0].time).toMatch(/^2024-04/);
  const shown = (month: number) => selectUsage({ month, year: 2024, type: Data })(store.getState());
  expect([shown(3).length > 0, shown(0).length]).toEqual([true, 0]);
});

it('puts card payments and scratch cards into one form', async () => {
  await store.dispatch(thunkGetPaymentHistory_v2());
  const { paymentHistory, loadingState } = store.getState().payment;
  expect(loadingState).toBe('idle');
  expect(paymentHistory.slice(0, 2)).toMatchObject([
    { payment_type: 'payment', paymentAmount: 100000, paymentMethodText: 'VNPAY' },
    { payment_type: 'recharge', paymentAmount: 50000, paymentMethodText: 'Thẻ cào' },
  ]);
  for (const { time } of paymentHistory) expect(time).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);

  const time = '22/12/2026 20:45:00';
  const data = [{ payment_type: 'payment', timeReceiveFromClient: time }];
  standin().order('/payment/get-payment-history-v2', { body: { errors: null, data } });
  await store.dispatch(thunkGetPaymentHistory_v2());
  expect(store.getState().payment.paymentHistory[0].time).toBe('2026-12-22 20:45:00');
});
