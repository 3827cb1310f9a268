import { settings } from '@/constants/settings';
import type { NetworkType } from '@/platform/network/types';
import { AccountApi } from '@/services/api/AccountApi';
import { PackageApi } from '@/services/api/PackageApi';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import * as clock from '@/utils/elapsed';
import { note } from '@/store/payment/journal';
import { ownKey } from './begun';
import { sendForSure } from './sendForSure';

jest.mock('@/utils/sleep');

const standin = withStandin();
const ID = 171;
const HAD = 1;
const shown: { title: string; message: string; options: { title: string; onPress: () => void }[] }[] = [];
const again = jest.fn();
beforeAll(() => {
  const show = (one: never) => shown.push(one);
  const dialogs = { showDoveConfirmDialog: show, showDoveNotificationDialog: show, emptyPicture: String };
  Object.assign(appBridge, { dialogs, classicDialogs: { showNotificationDialog: show } });
});
/** So much time has passed besides the real one (ms). */
let passed = 0;
const { elapsed } = jest.requireActual<typeof clock>('@/utils/elapsed');
jest.spyOn(clock, 'elapsed').mockImplementation(() => elapsed() + passed);
beforeEach(() => {
  shown.length = standin().requests.length = 0;
  standin().world.registered = {};
  standin().world.subscribers[0].balance = 1e6;
  logIn(standin());
});
afterEach(() => store.dispatch(AccountActions.logout()));

const sending = (wish: unknown = null, spends: boolean | 'again' = true) => ({
  key: `package/${ID}`,
  wish,
  spends,
  send: () => PackageApi.registerPackage(ID),
  ask: () => AccountApi.getRegisteredPackages(),
  isDone: ({ data }: { data?: { package?: unknown[] } }) => data!.package!.length > HAD,
  again,
  what: 'đăng ký gói',
});
const buy = (wish?: unknown, spends?: boolean) => sendForSure(sending(wish, spends));
const sent = () => standin().requests.filter(({ path }) => path.endsWith('/package/register')).length;
const lose = (what: object, times?: number) => standin().order('/package/register', what, times);

const title = () => shown.map((one) => one.title);

it('finds out that a purchase went through although its reply was lost', async () => {
  lose({ loseReply: true });
  const taps = await Promise.all([buy(), buy()]);
  expect(taps).toMatchObject([{ is: 'done', reply: null }, { is: 'busy' }]);
  expect([sent(), title()]).toEqual([1, []]);
});

it('takes a tap right after the answer for the second one of the same wish', async () => {
  const send = jest.fn(() => Promise.resolve({ data: true }));
  const meet = (wish: string) => sendForSure({ ...sending(wish), send });
  const taps = [await meet('today'), await meet('today'), await meet('tomorrow')];
  passed += 1000;
  taps.push(await meet('tomorrow'));
  expect(taps.map(({ is }) => is)).toEqual(['done', 'busy', 'done', 'done']);
  expect(send).toHaveBeenCalledTimes(3);
});

it('leaves a refusal to the reply chain', async () => {
  lose({ status: 400, body: { errors: [{ message: 'Hết tiền' }] } });
  expect(await buy()).toMatchObject({ is: 'refused', reply: { message: 'Hết tiền' } });
  await new Promise((done) => setTimeout(done, 350));
  expect(title()).toEqual(['Oops!']);
});

it.each([
  ['a lost connection', { drop: true }],
  ['a server that broke down', { status: 500, body: 'down' }],
])('asks after %s, says that nothing was bought, and offers to try again', async (_, order) => {
  lose(order);
  expect(await buy()).toMatchObject({ is: 'lost' });
  await new Promise((done) => setTimeout(done, 350));
  expect(title()).toEqual(['Chưa thực hiện được']);
  expect(shown[0]).toMatchObject({
    message: 'Có trục trặc giữa chừng nên chưa đăng ký gói được. Bạn thử lại nhé!',
    options: [{ title: 'Thử lại' }, { title: 'Để sau' }],
  });
  expect(await buy()).toMatchObject({ is: 'done', reply: { data: true } });
  again.mockClear();
  const [{ onPress }] = shown[0].options;
  onPress();
  // The dialog may still stand when somebody else has logged in.
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  onPress();
  expect(again).toHaveBeenCalledTimes(1);
});

it('sends nothing again while nobody can say what became of it', async () => {
  lose({ loseReply: true });
  standin().order('/getpackageanddata', { drop: true }, 20);
  expect(await buy()).toMatchObject({ is: 'lost' });
  expect(shown).toMatchObject([{ title: 'Chưa rõ kết quả', options: [{ title: 'Kiểm tra lại' }, {}] }]);
  // The user presses "buy" once more, or "look again", when the line is back.
  standin().clearOrders();
  expect(await buy()).toMatchObject({ is: 'done', reply: null });
  expect(sent()).toBe(1);
});

describe('when the phone says that it has no line', () => {
  const turn = (type: NetworkType) =>
    (window as unknown as Record<string, (type: NetworkType) => void>).velkorNetwork(type);
  beforeEach(() => turn('none'));
  afterEach(() => turn('wifi'));
  const lookup = '/getpackageanddata';

  it('sends nothing and says so at once, unless an answer proves it wrong', async () => {
    standin().order(lookup, { drop: true });
    expect(await buy()).toEqual({ is: 'lost', isUnclear: false });
    expect([sent(), shown]).toMatchObject([
      0,
      [{ title: 'Chưa thực hiện được', message: expect.stringContaining('không có mạng') }],
    ]);
    expect(await buy()).toMatchObject({ is: 'done', reply: { data: true } });
  });

  it('leaves what was lost before as unclear as it is', async () => {
    turn('wifi');
    lose({ loseReply: true });
    standin().order(lookup, { drop: true }, 50);
    expect(await buy()).toEqual({ is: 'lost', isUnclear: true });
    turn('none');
    expect(await buy()).toEqual({ is: 'lost', isUnclear: true });
    expect(title()).toEqual(['Chưa rõ kết quả', 'Chưa rõ kết quả']);
    standin().clearOrders();
    expect(await buy()).toMatchObject({ is: 'done', reply: null });
    expect(sent()).toBe(1);
  });
});

it('leaves it to the user when the server never says what became of it', async () => {
  lose({ drop: true });
  standin().order(
    '/getpackageanddata',
    { body: { errors: [{ message: 'Chưa có dữ liệu' }], data: null } },
    50,
  );
  for (let n = 0; n < 2; n++) expect(await buy()).toEqual({ is: 'lost', isUnclear: true });
  expect(title()).toEqual(['Chưa rõ kết quả', 'Chưa rõ kết quả lần trước']);
  expect(sent()).toBe(1);
  standin().clearOrders();
  expect(shown[1].message).not.toContain('hai lần');
  const [, { title: label, onPress }] = shown[1].options;
  expect(label).toBe('Vẫn làm lại');
  onPress();
  expect(await buy()).toMatchObject({ is: 'done', reply: { data: true } });
});

it.each([
  ['a gateway that gave up', { status: 504, body: 'timeout' }],
  ['silence', { delay: 400, drop: true }],
])('after %s gives a slow server a minute before it says "not done"', async (_, order) => {
  const { patience } = settings;
  Object.assign(settings, { patience: 0.2 });
  lose(order);
  expect(await buy()).toMatchObject({ is: 'lost' });
  Object.assign(settings, { patience });
  // "Look again" asks, and sends nothing.
  for (let n = 0; n < 3; n++) expect(await buy()).toMatchObject({ is: 'lost' });
  const unclear = 'Chưa rõ kết quả';
  expect([sent(), title()]).toEqual([1, [unclear, unclear, unclear, 'Chưa thực hiện được']]);
  expect(await buy()).toMatchObject({ is: 'done', reply: { data: true } });
});

it.each([
  // What spends is settled first, whatever has been changed since, and told as what it was.
  [true, { is: 'earlier', wish: 'Huế', answer: { data: {} } }, 1],
  [false, { is: 'done', reply: { data: true } }, 2],
])('counts a lost answer for its own wish only (spends: %s)', async (spends, outcome, times) => {
  lose({ loseReply: true });
  standin().order('/getpackageanddata', { drop: true }, 20);
  expect(await buy('Huế', spends)).toMatchObject({ is: 'lost' });
  standin().clearOrders();
  if (!spends) standin().world.registered = {};
  expect(await buy('Đà Nẵng', spends)).toMatchObject(outcome);
  expect(sent()).toBe(times);
});

it('asks also when the operation broke off without an answer', async () => {
  const broken = { ...sending(), send: () => Promise.reject(new Error('The user has closed it')) };
  expect(await sendForSure(broken)).toMatchObject({ is: 'lost' });
  expect(title()).toEqual(['Chưa thực hiện được']);
});

it('sends again what only the server can count once, such as a card', async () => {
  lose({ drop: true });
  const turn = () => sendForSure({ ...sending(), spends: false, ask: undefined });
  expect(await turn()).toEqual({ is: 'lost', isUnclear: true });
  expect(title()).toEqual(['Chưa rõ kết quả']);
  expect(await turn()).toMatchObject({ is: 'done', reply: { data: true } });
  expect(sent()).toBe(2);
});

it('leaves nothing open when the session has ended with the request itself', async () => {
  Object.assign(appBridge.dialogs!, { showDoveLoginRequireDialog: () => {} });
  standin().world.sessions.splice(0);
  expect(await buy()).toMatchObject({ is: 'refused' });
  expect(store.getState().payment.underWay).toEqual([]);
});

it.each([
  ['got lost', { drop: true }],
  ['met a server that broke down', { status: 500, body: 'down' }],
])('buys at the next try what was refused with an old login whose renewal %s', async (_, order) => {
  for (const session of standin().world.sessions) session.expiresAt = 0;
  standin().order('/refreshlogin', order);
  expect(await buy()).toEqual({ is: 'lost', isUnclear: false });
  await new Promise((done) => setTimeout(done, 350));
  expect(title()).toEqual(['Chưa thực hiện được']);
  expect(await buy()).toMatchObject({ is: 'done', reply: { data: true } });
});

it("neither asks nor tells the next user about the last one's purchase", async () => {
  lose({ drop: true, delay: 50 });
  const late = buy();
  await new Promise((done) => setTimeout(done, 20));
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  expect(await late).toMatchObject({ is: 'lost' });
  expect(standin().requests.some(({ path }) => path.endsWith('/getpackageanddata'))).toBe(false);
  expect(title()).toEqual([]);
});

it('sells nothing a second time unasked to who has logged out before the answer came', async () => {
  const gift = { ...sending(null, 'again'), key: 'gift/6' };
  lose({ delay: 50 });
  const late = sendForSure(gift);
  await new Promise((done) => setTimeout(done, 20));
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  await late;
  store.dispatch(AccountActions.logout());
  logIn(standin());
  expect(await sendForSure(gift)).toEqual({ is: 'lost', isUnclear: true });
  expect([sent(), title()]).toEqual([1, ['Chưa rõ kết quả lần trước']]);
});

describe('what the app was closed in the middle of', () => {
  const begin = (key: string, ago: number) =>
    note({ kind: 'try', key: ownKey(key), user: '', at: Date.now() - ago, what: null });

  it('is repeated only when the user says so, if it can be had twice', async () => {
    const one = { ...sending(null, 'again'), key: 'gift/5', costs: 'Zorbit' };
    begin(one.key, 0);
    expect(await sendForSure(one)).toEqual({ is: 'lost', isUnclear: true });
    expect(sent()).toBe(0);
    expect(shown).toMatchObject([{ message: expect.stringContaining('bị trừ Zorbit hai lần') }]);
    expect(await sendForSure(one)).toMatchObject({ is: 'done' });
    expect(sent()).toBe(1);
  });

  it.each([
    ['not sent if it has come', true, 100_000, { is: 'done', reply: null }, 0],
    ['sent if it has not', false, 100_000, { is: 'done', reply: { data: true } }, 1],
    ['also by a clock that ran ahead then', false, -3600_000, { is: 'done', reply: { data: true } }, 1],
  ])('is looked for first, if it can be had once: %s', async (_, hasCome, ago, outcome, times) => {
    const one = { ...sending(), key: `order ${hasCome} ${ago}`, isDone: () => hasCome };
    begin(one.key, ago);
    expect(await sendForSure(one)).toMatchObject(outcome);
    expect([sent(), title()]).toEqual([times, []]);
  });

  it('leaves nothing open if it has not come and the next try is refused', async () => {
    const one = { ...sending(), key: 'order refused' };
    begin(one.key, 100_000);
    lose({ body: { errors: [{ code: 1 }] } });
    expect(await sendForSure(one)).toMatchObject({ is: 'refused' });
    expect(await sendForSure(one)).toMatchObject({ is: 'done', reply: { data: true } });
    expect(sent()).toBe(2);
  });

  it('may have been another wish: nobody says that this one was done', async () => {
    const join = { ...sending('Huế'), key: 'school', isDone: () => true };
    begin(join.key, 100_000);
    expect(await sendForSure(join)).toMatchObject({ is: 'earlier', answer: { data: {} } });
    expect(sent()).toBe(0);
  });
});
