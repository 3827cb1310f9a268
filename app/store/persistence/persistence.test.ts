import { AppState } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { secretStorage } from '@/platform/secretStorage';
import { storage } from '@/platform/storage';
import { sleep } from '@/utils/sleep';
import { AccountActions } from '@/store/account/AccountSlice';
import { ActivationSubscriberSlice } from '@/store/activation/ActivationSubscriberSlice';
import { AppActions } from '@/store/app/AppSlice';
import { DoveActions } from '@/store/dove/DoveSlice';
import { NotificationActions } from '@/store/notification/NotificationSlice';
import { PaymentActions } from '@/store/payment/PaymentSlice';
import type { RootState } from '@/store/RootState';
import { markBroken } from './broken';
import { seal } from './seal';
import { vietnamNow } from '@/utils/vietnamTime';
import { allEntries, emptyStorage, launch, start } from '../../../tests/appRun';

const user = { userId: 7, apiSecret: 'personal', refreshKey: 'renewal', phone: [{ phone: '0912345678' }] };
const fresh = { ApiSecret: '', UserId: null, phone: null, gafType: 'VELKOR', isDoveVersion: false };

beforeEach(async () => {
  Object.assign(GlobalSettings, fresh);
  await emptyStorage();
  await secretStorage.removeItem('session');
});

it('brings the session, its settings and the choices of the last run back', async () => {
  const first = await start();
  first.store.dispatch(AccountActions.enter({ ...user, gafType: 'GOOGLE' }));
  first.store.dispatch(AppActions.setFirstLogin(true));
  first.store.dispatch(DoveActions.setPendingCompleteMission('CHECK_MOOD'));
  first.store.dispatch(DoveActions.showTooltipTutorial('Step_1'));
  await first.persistor.flush();

  const { account, app, dove, subscriber } = (await start()).state();
  expect(account.userInfo).toMatchObject(user);
  expect(subscriber.shippingInfo).toEqual(first.state().subscriber.shippingInfo);
  expect(GlobalSettings).toMatchObject({
    UserId: 7,
    phone: '0912345678',
    gafType: 'GOOGLE',
    isDoveVersion: true,
  });
  expect(app.firstLogin).toBe(false);
  expect(dove.pendingCompleteMission).toBeNull();
  expect(dove.tooltipTutorial).toEqual({ shownTooltip: { Step_1: true } });
});

it('keeps the secrets of the login out of the stored state, and from anyone else', async () => {
  const { store, persistor } = await start();
  store.dispatch(AccountActions.enter(user));
  await persistor.flush();
  const entry = await allEntries();
  expect(entry).toContain('0912345678');
  expect(entry).not.toMatch(/personal|renewal/);

  await emptyStorage();
  await storage.setItem('root', JSON.stringify({ account: { userInfo: { userId: 8 } } }));
  expect((await start()).state().account.userInfo.apiSecret).toBeUndefined();
});

it('writes no identity card down, and forgets one that an older build wrote', async () => {
  const card = { cmt: { idNumber: '001203004567' } };
  await storage.setItem(
    'root',
    JSON.stringify({ activationSubscriber: { ekycInfo: card, phone: '0795000111' } }),
  );
  const { store, persistor } = await start();
  store.dispatch(ActivationSubscriberSlice.actions.updateEkycInfo(card));
  await persistor.flush();
  const entry = await allEntries();
  expect(entry).toContain('0795000111');
  expect(entry).not.toContain('001203004567');
});

it('leaves no secret behind when a logout follows a login at once', async () => {
  const keep = secretStorage.setItem;
  jest.spyOn(secretStorage, 'setItem').mockImplementationOnce(async (...entry) => {
    await sleep(20);
    return keep(...entry);
  });
  const { store } = await start();
  store.dispatch(AccountActions.enter(user));
  store.dispatch(AccountActions.logout());
  await sleep(40);
  expect(await secretStorage.getItem('session')).toBeNull();
});

it.each([
  ['cut off', '{"account":{"userInfo"'],
  ['no record', '[1,2]'],
  ['of another form inside', '{"account":{"userInfo":{"userId":7}},"dove":{"checkinWatering":{"length":1}}}'],
])('starts afresh from an entry that is %s', async (_, entry) => {
  await storage.setItem('root', entry);
  const { persistor, state } = await start();
  expect(persistor.isRestored()).toBe(true);
  expect(state().account.userInfo).toEqual({});
  expect(GlobalSettings.UserId).toBeNull();
});

const login = { userInfo: { userId: 7, phone: [{ phone: '0912345678' }] } };
const secrets = JSON.stringify({ userId: 7, secrets: { userInfo: { apiSecret: 'personal' } } });
const isLogged = (state: RootState) => state.account.userInfo.apiSecret === 'personal';

it.each([
  ['are gone', null, false],
  ['are damaged', '{"userId":7,"secr', false],
  ["are another user's", secrets.replace('7', '8'), false],
  ['are there', secrets, true],
])('a stored user whose secrets %s costs nothing but the login', async (_, safe, logged) => {
  await storage.setItem('root', JSON.stringify({ account: login, topup: { topUpFailedCount: 3 } }));
  if (safe) await secretStorage.setItem('session', safe);
  const { state } = await start();
  expect(isLogged(state())).toBe(logged);
  if (!logged) expect(state().account.userInfo).toEqual({});
  expect(state().topup.topUpFailedCount).toBe(3);
});

it.each([
  ['is cut off', '7', '{"userId":7,"ph', true],
  ['is empty', '7', '{}', true],
  ['is no record', '7', '[7]', true],
  ['is missing', '7', null, true],
  ['is cut off, and something else is another user’s', '8', '{"userId":7,"ph', false],
])('takes the user from the safe when their own entry %s', async (_, whose, entry, logged) => {
  const first = await start();
  first.store.dispatch(AccountActions.enter(user));
  first.store.dispatch(NotificationActions.setDeviceToken('push'));
  await first.persistor.flush();
  if (entry) await storage.setItem('state/account/userInfo', `7 ${entry}`);
  else await storage.removeItem('state/account/userInfo');
  await storage.setItem('state/app/language', `${whose} "en"`);
  const { account } = (await start()).state();
  expect(isLogged({ account } as RootState)).toBe(logged);
  expect(account.userInfo.userId).toBe(logged ? 7 : undefined);
});

it('waits for a safe that cannot be read yet', async () => {
  await storage.setItem('root', JSON.stringify({ account: login }));
  await secretStorage.setItem('session', secrets);
  jest.spyOn(secretStorage, 'getItem').mockRejectedValueOnce(new Error('locked'));
  expect(isLogged((await start()).state())).toBe(true);
});

it('waits, when a call starts a phone that nobody has unlocked yet, for what is stored', async () => {
  const before = await start();
  before.store.dispatch(AccountActions.enter(user));
  await before.persistor.flush();

  const shown = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  const read = jest.spyOn(storage, 'getAll').mockRejectedValue(new Error('locked'));
  const run = launch();
  await sleep(700);
  expect(run.persistor.isRestored()).toBe(false);
  read.mockRestore();
  await run.restored;
  shown.mockRestore();
  expect(isLogged(run.state())).toBe(true);
});

describe('a start that can’t read what is stored', () => {
  const owed = { kind: 'report', key: 'a', user: '7', at: 1, what: { isTold: false } } as const;
  const begin = async () => {
    const first = await start();
    first.store.dispatch(AccountActions.enter(user));
    first.store.dispatch(PaymentActions.note(owed));
    first.store.dispatch(AppActions.updateLanguage('en'));
    await first.persistor.flush();
  };
  const fail = {
    storage: () => jest.spyOn(storage, 'getAll').mockRejectedValue(new Error('full')),
    safe: () => jest.spyOn(secretStorage, 'getItem').mockRejectedValue(new Error('locked')),
  };

  it.each(['storage', 'safe'] as const)('is a guest’s and changes nothing: the %s is shut', async (what) => {
    await begin();
    const before = await allEntries();
    const shut = fail[what]();
    const apart = await start();
    expect(apart.state().account.userInfo).toEqual({});
    apart.store.dispatch(AppActions.updateLanguage('vi'));
    await apart.persistor.flush();
    shut.mockRestore();
    expect(await allEntries()).toBe(before);
    const next = (await start()).state();
    expect([isLogged(next), next.app.language]).toEqual([true, 'en']);
  });

  it('stores who logs in then, beside the money that is under way', async () => {
    await begin();
    const shut = fail.storage();
    const apart = await start();
    const visitors = { ...owed, key: 'b', user: '', at: 2 };
    apart.store.dispatch(PaymentActions.note(visitors));
    shut.mockRestore();
    expect(await allEntries()).toContain('money/report b');
    apart.store.dispatch(AccountActions.enter({ ...user, userId: 9 }));
    await apart.persistor.flush();
    const { account, app, payment } = (await start()).state();
    expect([account.userInfo.userId, app.language]).toEqual([9, 'vi']);
    expect(payment.underWay).toEqual([owed, visitors]);
  });
});

it('keeps the money that is under way, whatever happens to its user', async () => {
  const { store } = await start();
  const money = (key: string) => ({ kind: 'try', key, user: '7', at: Date.now(), what: null }) as const;
  // At once: who pays may close the app in the next moment.
  for (const key of ['a', 'b']) store.dispatch(PaymentActions.note(money(key)));
  const left = async () => (await start()).state().payment.underWay.map(({ key }) => key);
  expect(await left()).toEqual(['a', 'b']);
  store.dispatch(PaymentActions.settle(money('a')));
  store.dispatch(AccountActions.enter(user));
  store.dispatch(AccountActions.logout());
  expect(await left()).toEqual(['b']);
  markBroken();
  expect(await left()).toEqual(['b']);
});

it('leaves out money under way whose entry is damaged, and reads the others', async () => {
  const paid = { kind: 'payment', key: 'VK1', user: '7', at: 1, what: { orderCode: 'VK1', isPaid: true } };
  const entries = [paid, { ...paid, key: 'VK2', what: null }, { ...paid, key: 'VK3', what: undefined }];
  for (const one of entries) await storage.setItem(`money/payment ${one.key}`, seal('7', one));
  expect((await start()).state().payment.underWay).toEqual([paid]);
});

it('takes no stored field of another form, and no nothing in a list', async () => {
  const stored = {
    account: login,
    app: { bankList: 'none', config: null, packageList: [null, { id: 1 }] },
    dove: { checkinWatering: { length: 1 }, missions: { 0: {} }, petTicket: [3], comicShown: 'x' },
    notification: 'gone',
  };
  await storage.setItem('root', JSON.stringify(stored));
  await secretStorage.setItem('session', secrets);
  const state = (await start()).state();
  expect(isLogged(state)).toBe(true);
  expect(state.app).toMatchObject({
    config: { pakoEnable: 1 },
    packageList: [{ id: 1 }],
  });
  expect(state.dove).toMatchObject({ checkinWatering: [] });
  for (const field of ['missions', 'petTicket']) expect(state.dove).not.toHaveProperty(field);
  expect(state.app.bankList.length).toBeGreaterThan(9);
  expect(state.notification).toMatchObject({ read: {} });
});

it('keeps the login and plain values only, once, after a run in which something broke', async () => {
  // What money is under way stays: nobody else knows of it.
  const money = [
    { kind: 'report', key: 'a', user: '7', at: 0, what: { isTold: true, prepaidToken: 'PT1' } },
    { kind: 'try', key: '7 gift/5', user: '7', at: 1 },
    { kind: 'order', key: '0795000001,0795000002', user: '7', at: 2, what: { contact: '0912345678' } },
  ];
  for (const one of money) await storage.setItem(`money/${one.kind} ${one.key}`, seal('7', one));
  const stored = {
    account: login,
    loyalty: { myGifts: [{}] },
    dove: { petTicket: 3, pako: { userId: 7 } },
  };
  await storage.setItem('root', JSON.stringify(stored));
  await secretStorage.setItem('session', secrets);
  markBroken();
  const healed = (await start()).state();
  expect(isLogged(healed)).toBe(true);
  expect(healed.payment.underWay).toMatchObject(money);
  expect(healed.account.userInfo.phone?.[0].phone).toBe('0912345678');
  expect(healed.loyalty.myGifts).toBeUndefined();
  expect(healed.dove).toMatchObject({ petTicket: 3, pako: null });
  const next = (await start()).state();
  expect(next.payment.underWay).toMatchObject(money);
  expect(next.dove.pako).toEqual({ userId: 7 });
});

it('stores nothing that opens a social account', async () => {
  const { store, persistor } = await start();
  const user = { id: 'g1', refreshToken: 'renewal', gafProfile: { type: 'GOOGLE', token: 'personal' } };
  const meta = { arg: { gafId: 'g1', type: 'GOOGLE' }, requestId: '1' };
  store.dispatch({ type: 'account/loginGAF/fulfilled', payload: { result: 'success', user }, meta });
  expect(isLogged(store.getState())).toBe(true);
  await persistor.flush();
  expect(await allEntries()).toContain('g1');
  expect(await allEntries()).not.toMatch(/personal|renewal/);
  store.dispatch(AccountActions.logout());
  expect(JSON.stringify(store.getState())).not.toMatch(/personal|renewal/);
});

it('loads what an older build stored: the session stays, newer fields start as they are built', async () => {
  const older = {
    account: { userInfo: user, gafType: null },
    app: { language: 'en', config: { inReview: 'true', pakoEnable: 0 }, isDoveVersion: true },
    dove: {
      pako: { userId: 7, coin: 12, SLEEP_STATUS: 'SLEEPING', wakeAt: '2024-01-01' },
      checkinWatering: [{ time: '2024-01-01 08:00:00' }],
    },
    chat: {
      threads: [{ threadId: 1, chats: [] }],
      friends: [{ userId: 8, velkorProfile: { status: 1 } }],
    },
    sliceThatIsGone: { anything: 1 },
  };
  await storage.setItem('root', JSON.stringify(older));
  const state = (await start()).state();
  expect(state.account).toMatchObject({ userInfo: user, gafType: 'VELKOR', hiddenBalance: true });
  expect(state.app).toMatchObject({ language: 'en', hideFloatButton: false, config: { pakoEnable: 0 } });
  expect(state.dove).toMatchObject({ pako: { coin: 12, SLEEP_STATUS: 'AWAKE' }, checkinWatering: [] });
  expect(state.chat).toMatchObject({ threads: [{ threadId: 1 }], chatgpt: { threadId: 'velkorGPT' } });
  expect(state.chat.friends).toEqual([{ userId: 8, velkorProfile: {} }]);
  expect(state).not.toHaveProperty('sliceThatIsGone');
});

it("removes an older build's entry that was left when the app closed too early", async () => {
  await (await start()).persistor.flush();
  await storage.setItem('root', JSON.stringify({ account: login }));
  await (await start()).persistor.flush();
  expect(await storage.getItem('root')).toBeNull();
});

it('keeps the check-ins of today and a push token that arrived before the stored state', async () => {
  const today = [{ time: '2024-01-01 08:00:00' }, { time: vietnamNow() }];
  const stored = {
    dove: { checkinRoastTurkey: today },
    notification: { deviceToken: 'old', pushKitToken: 'call' },
  };
  await storage.setItem('root', JSON.stringify(stored));
  const run = launch();
  run.store.dispatch(NotificationActions.setDeviceToken('new'));
  await run.restored;
  expect(run.state().dove.checkinRoastTurkey).toEqual(today);
  expect(run.state().notification).toMatchObject({ deviceToken: 'new', pushKitToken: 'call' });
});

it('writes the last change when the page goes away', async () => {
  const { store } = await start();
  store.dispatch(AppActions.updateLanguage('en'));
  window.dispatchEvent(new Event('pagehide'));
  expect((await start()).state().app.language).toBe('en');
});
