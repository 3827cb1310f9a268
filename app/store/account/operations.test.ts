import { GlobalSettings } from '@/constants/GlobalSettings';
import { analytics } from '@/platform/analytics';
import { indicatorRef } from '@/services/GlobalIndicator';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { AccountActions } from './AccountSlice';
import { completeLogin } from './completeLogin';
import { store } from '../store';

const standin = withStandin();
const account = () => store.getState().account;
const indicator = { show: jest.fn(), hide: jest.fn(), explain: jest.fn() };
const recorded = jest.spyOn(analytics, 'record');

beforeAll(() => void (indicatorRef.current = indicator));
beforeEach(() => jest.clearAllMocks());
afterEach(() => void store.dispatch(AccountActions.logout()));

const social = (gafId: string) => ({
  gafId,
  gafToken: 'token',
  gafFullname: 'Lê Khánh Linh',
  gafEmail: 'khanhlinh@example.com',
  type: 'GOOGLE',
});

describe('a social login', () => {
  it('is taken over by store and settings together', async () => {
    await store.dispatch(AccountActions.thunkLoginGAF(social('social-001')));
    const { userInfo, gafType } = account();
    expect(userInfo).toMatchObject({ userId: 'GOOGLE-social-001', gafId: 'social-001', gafType: 'GOOGLE' });
    // The server calls the renewal key of these accounts by another name
    expect(userInfo.refreshKey).toBe(standin().world.sessions.at(-1)?.refreshKey);
    expect(gafType).toBe('GOOGLE');
    expect(GlobalSettings).toMatchObject({ ApiSecret: userInfo.apiSecret, UserId: userInfo.userId, gafType });
    expect(indicator.hide).toHaveBeenCalled();
  });

  it('stores nothing while the number behind it waits for its code', async () => {
    const before = account();
    const { payload } = await store.dispatch(AccountActions.thunkLoginGAF(social('social-linked')));
    expect(payload).toMatchObject({ code: 24, user: { phone: '0912345678' } });
    expect(account()).toBe(before);
    expect(GlobalSettings.ApiSecret).toBe('');
  });

  it.each([
    ['a refusal', { body: { result: 'failed', reason: 'Không xác thực được' } }],
    ['a lost connection', { drop: true }],
  ])('changes nothing after %s', async (_, order) => {
    standin().order('/loginGAF', order);
    await store.dispatch(AccountActions.thunkLoginGAF(social('social-001')));
    expect(account().userInfo).toEqual({});
    expect(GlobalSettings.UserId).toBeNull();
  });

  it.each([
    ['of the user', { phone: '0933000111' }, {}],
    ['beside the user', {}, { phone: '0933000111' }],
  ])('turns a number given as text %s into the list that the app reads', async (_, inside, beside) => {
    const user = {
      id: 7,
      ...inside,
      nickname: 'Linh',
      gafProfile: { token: 'own', type: 'FACEBOOK' },
    };
    standin().order('/loginGAF', { body: { result: 'success', user, ...beside } });
    await store.dispatch(AccountActions.thunkLoginGAF(social('x')));
    expect(account()).toMatchObject({
      userInfo: { apiSecret: 'own', phone: [{ isPrimary: 1, name: 'Linh', phone: '0933000111', type: 1 }] },
      gafType: 'FACEBOOK',
      currentPhone: '0933000111',
    });
  });
});

it('a login by number makes a subscriber of who was here with a social account', () => {
  store.dispatch(
    AccountActions.enter({ userId: 7, apiSecret: 'social', refreshKey: 'a', gafType: 'GOOGLE' }),
  );
  completeLogin({ userId: 7, apiSecret: 'own', refreshKey: 'b' });
  expect(account()).toMatchObject({ gafType: 'VELKOR', userInfo: { apiSecret: 'own' } });
});

describe('the subscriber', () => {
  it('gets profile and packages; a failure keeps what was known', async () => {
    logIn(standin());
    await store.dispatch(AccountActions.thunkGetProfile());
    await store.dispatch(AccountActions.initPackages());
    const known = account();
    expect(known.profile?.[0]).toMatchObject({ type: 1, balance: 86500 });
    expect(known.registeredPackages?.[0]).toMatchObject({ packageCode: 'VK90' });

    for (const path of ['/getprofile', '/getpackageanddata']) standin().order(path, { drop: true });
    await store.dispatch(AccountActions.thunkGetProfile(true));
    await store.dispatch(AccountActions.initPackages());
    expect(account()).toMatchObject({ profile: known.profile, registeredPackages: known.registeredPackages });
  });

  it.each([
    ['0', [0]],
    [null, [0]],
    ['x', []],
    [undefined, []],
  ])('with the balance %j reports %j', async (balance, expected) => {
    logIn(standin());
    standin().order('/getprofile', { body: { errors: null, data: [{ balance }] } });
    await store.dispatch(AccountActions.thunkGetProfile());
    const amounts = recorded.mock.calls
      .filter(([name]) => name === 'Balance Updated')
      .map(([, properties]) => properties?.['new amount']);
    expect(amounts).toEqual(expected);
  });

  it('has a number in text, whatever the server sends', () => {
    store.dispatch(AccountActions.enter({ userId: 7, phone: [{ phone: 912345678 as never }] }));
    expect(account().userInfo.phone).toEqual([{ phone: '912345678' }]);
  });

  it('enrols a key only with a number and the right code', async () => {
    await store.dispatch(AccountActions.setupBiometric({ publickey: 'pem', status: 1, otp: '1234' }));
    expect(standin().requests.some(({ path }) => path.includes('biometrics'))).toBe(false);

    logIn(standin());
    const enrol = (otp: string) =>
      store.dispatch(AccountActions.setupBiometric({ publickey: 'pem', status: 1, otp }));
    await enrol('0000');
    expect(account().biometricId).toBeNull();
    standin().world.codes['912345678'] = { code: '1234', expiresAt: Date.now() + 1000 };
    await enrol('1234');
    expect(account()).toMatchObject({
      biometricId: GlobalSettings.BiometricsId,
      biometricPhone: '0912345678',
    });
    expect(account().biometricId).toBeGreaterThan(0);
    expect(indicator.hide).toHaveBeenCalledTimes(indicator.show.mock.calls.length);
  });
});
