import { renderHook } from '@testing-library/react';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { fetchConfig } from '@/store/app/operations';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { cancelOldPackage, registerNewPackage, useSwitchState } from './switchPackage';
import type { PackageSwitch } from './PackageSwitch';
import { registerForSure } from './changePackage';
import { codeList, switchOf } from './switchRules';

/** Pauses pass at once; what happens during one is up to the test. */
let skipped = 0;
let mockDuring: (pause: number) => void = () => {};
jest.mock('@/utils/sleep', () => ({
  sleep: (ms: number) => {
    skipped += ms;
    mockDuring(ms);
    return Promise.resolve();
  },
}));
const now = Date.now;
const measured = performance.now.bind(performance);
jest.spyOn(Date, 'now').mockImplementation(() => now() + skipped);
jest.spyOn(performance, 'now').mockImplementation(() => measured() + skipped);

const standin = withStandin();
const shown: { message: string; options?: { onPress: () => void }[] }[] = [];
const what: PackageSwitch = {
  oldPackage: { packageCode: 'VK90', expireTime: '28/01/2030 09:00:00' },
  newPackage: { id: 3, code: 'VK120', price: 120000, efficiency: 30, efficiencyType: 2 },
};
const busy = { body: { errors: [{ code: 1, message: 'Hệ thống bận' }], data: null } };
const sent = (path = '/package/register') =>
  standin().requests.filter((one) => one.path.endsWith(path)).length;
const state = () => renderHook(() => useSwitchState(what)).result.current;

beforeAll(() => {
  const show = (one: never) => shown.push(one);
  Object.assign(appBridge, {
    dialogs: { showDoveConfirmDialog: show, showDoveNotificationDialog: show, emptyPicture: String },
    classicDialogs: { showNotificationDialog: show },
    NavigatorUtil: { whenFree: (open: () => void) => open() },
  });
});
beforeEach(() => {
  shown.length = standin().requests.length = skipped = 0;
  mockDuring = () => {};
  standin().clearOrders();
  standin().world.registered = { 100201: [] };
  standin().world.subscribers[0].balance = 1e6;
  logIn(standin());
});
afterEach(() => store.dispatch(AccountActions.logout()));

/** What the switch itself came to: its state is forgotten with the next visit. */
async function register() {
  const seen = renderHook(() => useSwitchState(what));
  await registerNewPackage(what);
  seen.rerender();
  return seen.result.current.registered;
}

it('insists in silence while the server still refuses', async () => {
  standin().order('/package/register', busy, 2);
  expect(await register()).toBe('success');
  expect([sent(), skipped, shown]).toEqual([3, 20_000, []]);
});

it('gives up after the sixth refusal and shows that one', async () => {
  standin().order('/package/register', busy, 6);
  expect(await register()).toBe('failed');
  await new Promise((done) => setTimeout(done, 400));
  expect([sent(), skipped, shown.length]).toEqual([6, 50_000, 1]);
});

it('never pays twice for a registration whose reply was lost', async () => {
  standin().order('/package/register', { loseReply: true });
  standin().order('/user/getpackageanddata', { drop: true });
  expect(await register()).toBe('success');
  expect([sent(), standin().world.subscribers[0].balance]).toEqual([1, 1e6 - 120000]);
});

it('stops when the user logs out, whoever comes next', async () => {
  standin().order('/package/register', busy, 6);
  mockDuring = () => {
    store.dispatch(AccountActions.logout());
    logIn(standin(), '100202');
  };
  await registerNewPackage(what);
  expect([sent(), shown]).toEqual([1, []]);

  // Back again, they need no more than one press.
  mockDuring = () => {};
  store.dispatch(AccountActions.logout());
  logIn(standin());
  standin().clearOrders();
  expect(await register()).toBe('success');
  expect([sent(), shown]).toEqual([2, []]);
});

it('goes on while nobody looks, and a new visit finds it so', async () => {
  standin().world.registered = { 100201: [what.oldPackage] };
  const first = cancelOldPackage(what);
  expect(state().busy).toBe(true);
  await Promise.all([first, cancelOldPackage(what)]);
  expect(sent('/package/cancel')).toBe(1);
  // What has ended is forgotten.
  expect(state()).toEqual({ step: 0, cancelled: null, registered: null, busy: false });
});

describe('who leaves', () => {
  const open = (one = what) => renderHook(() => useSwitchState(one));
  const told = () => shown.map(({ message }) => message);
  const HALF = 'Gói VK90 đã huỷ, gói VK120 chưa được đăng ký.';
  beforeEach(() => (standin().world.registered = { 100201: [what.oldPackage] }));

  it('between the steps reads that no package is left, unless they have logged out', async () => {
    const page = open();
    await cancelOldPackage(what);
    expect(told()).toEqual([]);
    page.unmount();
    expect(told()).toEqual([HALF]);

    const next = open();
    store.dispatch(AccountActions.logout());
    next.unmount();
    expect(told()).toEqual([HALF]);
  });

  it('while the first step runs reads it at its end, also on the page of another switch', async () => {
    const page = open();
    const cancelled = cancelOldPackage(what);
    page.unmount();
    const other = open({ ...what, newPackage: { ...what.newPackage, code: 'VK60' } });
    await cancelled;
    other.unmount();
    expect(told()).toEqual([HALF]);
  });

  it('while the second step is refused reads more than the reason', async () => {
    const page = open();
    await cancelOldPackage(what);
    standin().order('/package/register', busy, 6);
    const registered = registerNewPackage(what);
    page.unmount();
    await registered;
    await new Promise((done) => setTimeout(done, 400));
    expect(told()).toEqual([HALF, 'Hệ thống bận']);
  });
});

it.each([
  ['ends with the next wish', busy, ['VK90'], 1],
  ['waits for its try, which may have come', { delay: 100 }, ['VK120'], 0],
])('a switch whose screen was left %s: nobody pays for two', async (_, order, registered, times) => {
  await store.dispatch(fetchConfig());
  standin().order('/package/register', order, 1);
  let next: Promise<unknown> = Promise.resolve();
  const pack = { id: 2, code: 'VK90', price: 90000 };
  const wishAnother = () => (next = registerForSure({ pack, again: () => {} }));
  mockDuring = (pause) => pause === 10_000 && void wishAnother();
  const first = registerNewPackage(what);
  await new Promise((done) => setTimeout(done, 50));
  if (!times) void wishAnother();
  await first;
  await next;
  const held = standin().world.registered!['100201'].map((one: { packageCode: string }) => one.packageCode);
  expect([held, shown.length]).toEqual([registered, times ? 0 : 1]);
});

it('sells the next user nothing that the last one was still waiting for', async () => {
  await store.dispatch(fetchConfig());
  standin().order('/package/register', { ...busy, delay: 100 }, 1);
  const first = registerNewPackage(what);
  await new Promise((done) => setTimeout(done, 50));
  const next = registerForSure({ pack: { id: 2, code: 'VK90', price: 90000 }, again: () => {} });
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  await Promise.all([first, next]);
  expect(sent()).toBe(1);
});

it.each([
  ['A,B', '', 'B', 'cancelled'],
  ['A,B', 'A,B', 'B', 'replaced'],
  ['A,B', 'A', 'B', 'cancelled'],
  ['A, B', '', 'B', 'cancelled'],
  ['A , B', ' A, B ', 'B', 'replaced'],
  ['A,B', 'A,B', 'A', undefined],
  ['A,B', '', 'C', undefined],
  [undefined, undefined, 'B', undefined],
])('exclusive %p, replacing %p: %s goes for A by being %s', (exclusive, replacing, code, way) => {
  const config = { packagePhoneDetailChonsoClient: exclusive, danhSachGoiKhongCanHuy: replacing };
  expect(switchOf(code, [{ packageCode: 'X' }, { packageCode: 'A' }], config)?.way).toBe(way);
  expect(codeList(undefined)).toEqual([]);
});
