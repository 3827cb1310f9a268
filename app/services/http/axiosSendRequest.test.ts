import { GlobalSettings } from '@/constants/GlobalSettings';
import { settings } from '@/constants/settings';
import { secretStorage } from '@/platform/secretStorage';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { persistor, store } from '@/store/store';
import { sleepFor } from '../../../tests/asleep';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { AuthApi } from '@/services/api/AuthApi';
import { PackageApi } from '@/services/api/PackageApi';
import { get } from '@/services/api/send';
import { appBridge } from '@/services/appBridge';
import { elapsed } from '@/utils/elapsed';
import { hearServerTime } from '@/utils/serverTime';
import { axiosSendRequest } from './axiosSendRequest';
import { dropCachedReplies } from './dropCachedReplies';
import { EndpointConfig } from './EndpointConfig';
import { endRenewals, HttpClient } from './HttpClient';
import { isSuccess } from './isSuccess';
import { setAxiosHeader } from './setAxiosHeader';

const standin = withStandin();
const { baseApiUrl, baseUrlChat } = EndpointConfig;
const levels = `${baseUrlChat}/api/v1/loyalty/levels`;
const profile = `${baseApiUrl}/user/getprofile`;

const sentTo = (path: string) => standin().requests.filter((one) => one.path.endsWith(path));
const lastTo = (path: string) => sentTo(path).at(-1)!;
const quietly = (method: string, url: string, data?: object | null, headers = {}) =>
  axiosSendRequest(method, url, data, headers, true);

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

const dialogs = { showDoveLoginRequireDialog: jest.fn() };
beforeAll(() => void Object.assign(appBridge, { dialogs }));
beforeEach(() => {
  standin().requests.length = 0;
  dropCachedReplies('');
  dialogs.showDoveLoginRequireDialog.mockClear();
});
afterEach(() => {
  // A request that gave up on a busy machine has left its answer to the next one.
  standin().clearOrders();
  store.dispatch(AccountActions.logout());
  store.dispatch(AppActions.updateState({ env: 'PROD' }));
});

describe('headers', () => {
  it('speak for the app while nobody is logged in', async () => {
    store.dispatch(AppActions.updateDeviceId('device-7'));
    await quietly('post', `${baseApiUrl}/auth/getconfig`, null, { uuid: 'mine', mode: 'web' });
    const { headers, body } = lastTo('/auth/getconfig');
    expect(headers).toMatchObject({
      apisecret: GlobalSettings.AppSecret,
      userid: '',
      phone: '',
      uuid: 'device-7',
      mode: 'web',
      langcode: 'vi',
      env: 'PROD',
      osinfo: 'Android',
    });
    expect(headers).not.toHaveProperty('type');
    expect(headers).not.toHaveProperty('fcmtoken');
    expect(body).toBeUndefined();
  });

  it.each([
    ['VELKOR', 'VELKOR'],
    ['GOOGLE', 'GOOGLE'],
    ['GAF', 'VELKOR'],
  ])('name the user; an account of type %s is sent as %s', async (type, sent) => {
    const { apiSecret } = logIn(standin());
    GlobalSettings.gafType = type;
    await quietly('POST', profile, {}, { userid: 'other', phone: 'other' });
    expect(lastTo('/getprofile').headers).toMatchObject({
      apisecret: apiSecret,
      userid: '100201',
      phone: '0912345678',
      type: sent,
    });
  });

  it('take the session from the store when the settings have none yet', async () => {
    const { apiSecret } = logIn(standin());
    Object.assign(GlobalSettings, { ApiSecret: '', UserId: null, phone: null });
    await quietly('post', profile, {});
    expect(lastTo('/getprofile').headers).toMatchObject({ apisecret: apiSecret, phone: '0912345678' });
    expect(GlobalSettings.UserId).toBe('100201');
  });

  it('leave the secret to a caller who gives one: empty stays, null removes it', async () => {
    logIn(standin());
    await PackageApi.getPackageList();
    expect(lastTo('/package/list').headers.apisecret).toBe('');
    await quietly('post', `${baseApiUrl}/package/list`, {}, { apisecret: null });
    expect(lastTo('/package/list').headers).not.toHaveProperty('apisecret');
  });

  it('tell the two routes on top in plain characters, without params that would fill the request', async () => {
    const routes = [
      { name: 'Below', params: { picture: 'x'.repeat(20000) } },
      { name: 'Top', params: { title: 'Gói ngày', go: () => {} } },
    ];
    appBridge.rootNavigation = { isReady: () => true, getRootState: () => ({ routes }) } as never;
    await quietly('post', profile, {});
    appBridge.rootNavigation = undefined;
    const { screen, prevscreen } = lastTo('/getprofile').headers;
    expect(screen).toContain('G\\u00f3i ng\\u00e0y');
    expect(JSON.parse(String(screen))).toEqual({ name: 'Top', params: { title: 'Gói ngày' } });
    expect(prevscreen).toBe('{"name":"Below"}');
  });

  it('tell nothing of the user over the open line of the mobile-network login', async () => {
    logIn(standin());
    store.dispatch({ type: 'slice/NotificationSlice/updateState', payload: { deviceToken: 'push' } });
    const routes = [{ name: 'Login', params: { phone: '0912345678' } }];
    appBridge.rootNavigation = { isReady: () => true, getRootState: () => ({ routes }) } as never;
    expect(await AuthApi.getTokenLoginLTE()).toMatchObject({ data: { phone: '0912345678' } });
    appBridge.rootNavigation = undefined;
    const { headers } = lastTo('/detectheader');
    expect(headers).toMatchObject({ apisecret: GlobalSettings.AppSecret, userid: '', phone: '' });
    expect(headers).not.toHaveProperty('fcmtoken');
    expect(headers.screen).toBe('{"name":"Login"}');
  });

  it.each([401, 402])(
    'tell nothing there after an answer %s either, which anybody could give',
    async (status) => {
      const { apiSecret } = logIn(standin());
      standin().order('/detectheader', { status, body: {} });
      expect(await AuthApi.getTokenLoginLTE()).toMatchObject({ status: 'error' });
      expect(sentTo('/detectheader')).toHaveLength(1);
      expect(GlobalSettings.ApiSecret).toBe(apiSecret);
    },
  );

  it('speak for nobody any more who has logged out', async () => {
    logIn(standin());
    setAxiosHeader('type', 'GOOGLE');
    store.dispatch(AccountActions.logout());
    const { defaults } = HttpClient;
    expect(defaults).not.toHaveProperty('userid');
    await quietly('post', profile, {});
    const { headers } = lastTo('/getprofile');
    expect(headers).toMatchObject({ userid: '', phone: '' });
    expect(headers).not.toHaveProperty('type');
  });
});

it('writes queries with indices and brackets, and lets no value cut them', async () => {
  await quietly('get', levels, {
    page: 0,
    ids: [3, 4],
    at: { city: 'Huế' },
    q: 'a&b=#1+2 50%',
    none: undefined,
  });
  const { query } = lastTo('/levels');
  expect([...query]).toEqual([
    ['page', '0'],
    ['ids[0]', '3'],
    ['ids[1]', '4'],
    ['at[city]', 'Huế'],
    ['q', 'a&b=#1+2 50%'],
  ]);
});

describe('the limit', () => {
  it('lets ten calls out; the eleventh looks again a second later, uncounted ones and logins go at once', async () => {
    const started = Date.now();
    let release = () => {};
    const after = new Promise<void>((done) => (release = done));
    standin().order('/getprofile', { after, body: {} }, 11);
    let answered = 0;
    const calls = Array.from({ length: 11 }, () => quietly('post', profile, {}).then(() => answered++));
    await axiosSendRequest('post', `${baseApiUrl}/auth/getconfig`, null, {}, true, true);
    await AuthApi.loginWithOtp('0912345678', '0000');
    expect(answered).toBe(0);
    expect(sentTo('/getprofile')).toHaveLength(10);
    release();
    await Promise.all(calls);
    expect(Date.now() - started).toBeGreaterThanOrEqual(1000);
    expect(sentTo('/getprofile')).toHaveLength(11);
  });

  it('is no trap: a server that stays silent counts as a lost connection after a while', async () => {
    const { patience } = settings;
    settings.patience = 0.2;
    standin().order('/getprofile', { delay: 2000 }, 10);
    const calls = Array.from({ length: 10 }, () => quietly('post', profile, {}));
    expect(await Promise.all(calls)).toEqual(calls.map(() => expect.objectContaining({ answered: false })));
    settings.patience = patience;
    expect(isSuccess(await quietly('post', `${baseApiUrl}/auth/getconfig`))).toBe(true);
  });

  it("does in nobody else's name what still waited when its user left", async () => {
    logIn(standin());
    standin().order('/levels', { delay: 100, body: {} }, 10);
    const first = Array.from({ length: 10 }, (_, n) => quietly('get', levels, { n }));
    const hers = quietly('post', `${baseApiUrl}/package/register`, { package_id: 1 });
    const forAll = AuthApi.getLoginOtp('0987654321');
    store.dispatch(AccountActions.logout());
    logIn(standin(), '100202');
    await Promise.all(first);
    expect(await hers).toEqual({ data: null, errors: [] });
    expect(sentTo('/package/register')).toEqual([]);
    expect(await forAll).toMatchObject({ data: true });
  });

  it('gives the place back after cache hits and failures', async () => {
    standin().order('/getprofile', { drop: true }, 12);
    for (let i = 0; i < 12; i++) await quietly('post', profile, {});
    for (let i = 0; i < 12; i++) await quietly('get', levels);
    const started = Date.now();
    await quietly('post', profile, {});
    expect(Date.now() - started).toBeLessThan(900);
  });
});

describe('the cache', () => {
  it('answers a repeated question of the same user, one for each address', async () => {
    const first = await quietly('get', levels);
    expect(await quietly('get', levels)).toBe(first);
    expect(sentTo('/levels')).toHaveLength(1);
    await quietly('get', levels, { page: 1 });
    await quietly('get', levels);
    expect(sentTo('/levels')).toHaveLength(3);
    await axiosSendRequest('get', levels, null, {}, true, false, true);
    expect(sentTo('/levels')).toHaveLength(4);
  });

  it('is empty after half a minute', async () => {
    await quietly('get', levels);
    sleepFor(20_000);
    await quietly('get', levels);
    expect(sentTo('/levels')).toHaveLength(1);
    sleepFor(11_000);
    await quietly('get', levels);
    expect(sentTo('/levels')).toHaveLength(2);
  });

  it('keeps nothing for hours that came while the phone’s clock was ahead', async () => {
    sleepFor(3600_000);
    await quietly('get', levels);
    sleepFor(-3600_000);
    hearServerTime(new Date().toUTCString(), elapsed());
    await quietly('get', levels);
    expect(sentTo('/levels')).toHaveLength(2);
  });

  it.each([
    ['a failure', { body: { result: 'failed' } }],
    ['a refusal of the main servers', { body: { errors: [{ code: 1 }], data: null } }],
    ['a refusal of the game', { body: { status: 1 } }],
    ['a lost connection', { drop: true }],
    ['an empty body', { body: '' }],
    ['a null', { body: 'null' }],
    ['a web page', { body: '<html>Free Wi-Fi</html>' }],
  ])('keeps no %s', async (_, order) => {
    standin().order('/levels', order);
    expect(isSuccess(await quietly('get', levels))).toBe(false);
    expect(isSuccess(await quietly('get', levels))).toBe(true);
  });

  it("never holds a former user's answer for the next one, however late it comes", async () => {
    const url = `${baseUrlChat}/api/v1/loyalty/transactions`;
    logIn(standin());
    standin().order('/transactions', { delay: 150, body: { result: 'success', transactions: ['hers'] } });
    const late = quietly('get', url);
    await wait(50);
    store.dispatch(AccountActions.logout());
    logIn(standin(), '100202');
    await quietly('get', levels);
    expect(await late).toEqual({ data: null, errors: [], isWithheld: true });
    expect(await quietly('get', url)).not.toMatchObject({ transactions: ['hers'] });
    logIn(standin());
    await quietly('get', url);
    expect(sentTo('/transactions')).toHaveLength(3);
  });

  it('serves who has just logged in with what is the same for everybody', async () => {
    const all = { sameForAll: true };
    await get(levels, null, all);
    const list = await PackageApi.getPackageList();
    logIn(standin());
    await get(levels, null, all);
    expect(await PackageApi.getPackageList()).toBe(list);
    expect(sentTo('/levels')).toHaveLength(1);
    expect(sentTo('/package/list')).toHaveLength(1);
    await PackageApi.getPackageList('data');
    expect(sentTo('/package/list')).toHaveLength(2);
    // Asked for oneself, the same address may say more.
    await quietly('get', levels);
    expect(sentTo('/levels')).toHaveLength(2);
  });

  it('tells nobody what somebody else was refused', async () => {
    const all = { sameForAll: true };
    logIn(standin());
    standin().order('/levels', { status: 402, body: {} });
    expect(await get(levels, null, all)).toEqual({ data: null, errors: [] });
    logIn(standin());
    expect(isSuccess(await get(levels, null, all))).toBe(true);
  });

  it('forgets an address after an action, also what was asked before it and comes after', async () => {
    await quietly('get', levels);
    standin().order('/levels', { delay: 100, body: { result: 'success', levels: 'old' } });
    const before = quietly('get', levels, { again: 1 });
    await wait(30);
    dropCachedReplies(`${baseUrlChat}/api/v1/loyalty`);
    await before;
    expect(await quietly('get', levels, { again: 1 })).not.toMatchObject({ levels: 'old' });
  });
});

describe('an expired login', () => {
  const expire = () => standin().world.sessions.forEach((one) => (one.expiresAt = 0));
  const renewals = () => sentTo('/refreshlogin');

  it('is renewed, and the question asked again', async () => {
    const old = logIn(standin());
    expire();
    expect(await quietly('post', profile, { forceUpdate: true })).toMatchObject({ errors: null });
    expect(renewals()).toHaveLength(1);
    expect(renewals()[0]).toMatchObject({
      body: { user_id: '100201', refresh_key: old.refreshKey },
      headers: { apisecret: GlobalSettings.AppSecret },
    });
    expect(renewals()[0].headers).not.toHaveProperty('userid');
    const { apiSecret, refreshKey } = store.getState().account.userInfo;
    expect(apiSecret).not.toBe(old.apiSecret);
    expect(GlobalSettings).toMatchObject({ ApiSecret: apiSecret, RefreshToken: refreshKey });
    expect(lastTo('/getprofile')).toMatchObject({
      headers: { apisecret: apiSecret },
      body: { forceUpdate: true },
    });
  });

  it('is renewed once for all who need it, though the server takes a key only once', async () => {
    logIn(standin());
    expire();
    // The first start after a night: the settings know nothing yet, and one answer comes late.
    Object.assign(GlobalSettings, { ApiSecret: '', RefreshToken: '', gafType: '' });
    standin().order('/getphoneinfo', { status: 401, body: {}, delay: 200 });
    const asked = Array.from({ length: 9 }, () => quietly('post', profile, {}));
    const replies = await Promise.all([...asked, quietly('post', `${baseApiUrl}/user/getphoneinfo`)]);
    expect(replies.map(isSuccess)).toEqual(replies.map(() => true));
    expect(renewals()).toHaveLength(1);
    expect(dialogs.showDoveLoginRequireDialog).not.toHaveBeenCalled();
  });

  it.each([
    ['a web page', { body: '<html>Wi-Fi</html>' }],
    ['no connection', { drop: true }],
  ])('outlives a renewal that meets %s, also of a social account', async (_, order) => {
    logIn(standin());
    GlobalSettings.gafType = 'GOOGLE';
    expire();
    standin().order('/refreshlogin', order);
    expect(await quietly('post', profile, {})).toMatchObject({ status: 'error', answered: false });
    expect(isSuccess(await quietly('post', profile, {}))).toBe(true);
  });

  it('keeps its key when the server sends no new one', async () => {
    const { refreshKey } = logIn(standin());
    expire();
    standin().order('/refreshlogin', { body: { data: { apiSecret: 'next' } } });
    await quietly('post', profile, {});
    expect(store.getState().account.userInfo).toMatchObject({ refreshKey });
  });

  it('is renewed again though the safe is full and holds the older secrets', async () => {
    logIn(standin());
    await persistor.flush();
    const full = jest.spyOn(secretStorage, 'setItem').mockRejectedValue(new Error('full'));
    for (let night = 0; night < 2; night++) {
      expire();
      expect(isSuccess(await quietly('post', profile, {}))).toBe(true);
    }
    expect(renewals()).toHaveLength(2);
    full.mockRestore();
  });

  it('ends when the server refuses to renew it: the user is asked to log in, quiet call or not', async () => {
    logIn(standin());
    standin().world.sessions = [];
    expect(await quietly('post', profile, {})).toEqual({ data: null, errors: [] });
    expect(dialogs.showDoveLoginRequireDialog).toHaveBeenCalledTimes(1);
    expect(store.getState().account.userInfo).toEqual({});
    expect(GlobalSettings).toMatchObject({ ApiSecret: '', RefreshToken: '', UserId: null });
  });

  it('is renewed once for each question', async () => {
    logIn(standin());
    standin().order('/getprofile', { status: 401, body: {} }, 3);
    const reply = await quietly('post', profile, {});
    expect(reply).toMatchObject({ status: 'error', code: 401 });
    expect(sentTo('/getprofile')).toHaveLength(2);
    // A subscriber of the brand keeps the login
    expect(store.getState().account.userInfo.apiSecret).toBeTruthy();
    standin().order('/getprofile', { body: {} });
    await quietly('post', profile, {});
  });

  it("never asks one user's question again in another's name, nor ends the other's login", async () => {
    logIn(standin());
    standin().order('/package/register', { status: 401, body: {}, delay: 100 });
    const late = quietly('post', `${baseApiUrl}/package/register`, { package_id: 1 });
    await wait(30);
    store.dispatch(AccountActions.logout());
    logIn(standin(), '100202');
    GlobalSettings.gafType = 'GOOGLE';
    expect(isSuccess(await late)).toBe(false);
    expect(sentTo('/package/register')).toHaveLength(1);
    expect(renewals()).toHaveLength(0);
    expect(store.getState().account.userInfo.userId).toBe('100202');
    expect(dialogs.showDoveLoginRequireDialog).not.toHaveBeenCalled();
  });

  it('ends no login that came while the server was refusing to renew the one before', async () => {
    logIn(standin());
    expire();
    standin().order('/refreshlogin', { status: 402, body: {}, delay: 100 });
    const late = quietly('post', profile, {});
    await until(() => renewals().length);
    store.dispatch(AccountActions.logout());
    logIn(standin(), '100202');
    expect(isSuccess(await late)).toBe(false);
    expect(store.getState().account.userInfo.userId).toBe('100202');
    expect(dialogs.showDoveLoginRequireDialog).not.toHaveBeenCalled();
  });
});

it.each([401, 402])('an answer %s to a guest ends no login that came since', async (status) => {
  standin().order('/getprofile', { status, body: {}, delay: 100 });
  const late = quietly('post', profile, {});
  await wait(30);
  logIn(standin());
  GlobalSettings.gafType = 'GOOGLE';
  expect(isSuccess(await late)).toBe(false);
  expect(store.getState().account.userInfo.userId).toBe('100201');
  expect(dialogs.showDoveLoginRequireDialog).not.toHaveBeenCalled();
});

describe('the development environment', () => {
  it('has hosts of its own and a log without secrets', async () => {
    const { apiSecret } = logIn(standin());
    store.dispatch(AppActions.updateState({ env: 'DEV' }));
    const secrets = { password: 'digest-1', card: { token_otp: 'code-2' }, gafToken: 'social-3' };
    await quietly('post', profile, secrets);
    expect(lastTo('/getprofile').headers.host).toMatch(/^api-dev\./);
    const entry = store.getState().logger.logs.at(-1)!;
    expect(entry).toMatchObject({ method: 'POST', url: profile.replace('api.', 'api-dev.') });
    expect(entry.response).toContain('balance');
    for (const secret of [apiSecret, 'digest-1', 'code-2', 'social-3']) {
      expect(JSON.stringify(entry)).not.toContain(secret);
    }
  });

  it('renews a login there, too', async () => {
    logIn(standin());
    store.dispatch(AppActions.updateState({ env: 'DEV' }));
    standin().world.sessions.forEach((one) => (one.expiresAt = 0));
    expect(isSuccess(await quietly('post', profile, {}))).toBe(true);
    expect(lastTo('/refreshlogin').headers.host).toMatch(/^api-dev\./);
  });
});

// The last one here: from then on no login is renewed.
it('leaves the key of a login to the tab in which the app goes on', async () => {
  logIn(standin());
  standin().order('/getprofile', { status: 401, body: {}, delay: 100 });
  const answered = jest.fn();
  void quietly('post', profile, {}).then(answered);
  await endRenewals();
  await until(() => sentTo('/getprofile').length);
  await wait(300);
  expect(sentTo('/refreshlogin')).toHaveLength(0);
  expect(answered).not.toHaveBeenCalled();
});
