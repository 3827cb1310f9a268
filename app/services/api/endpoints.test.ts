import { GlobalSettings } from '@/constants/GlobalSettings';
import { analytics } from '@/platform/analytics';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { NotificationActions } from '@/store/notification/NotificationSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { Api } from './Api';
import { appBridge } from '../appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { errorText } from '@/services/http/ResponseHandlers';
import { failureText } from '@/services/http/tellFailure';
import { ChatApi } from './ChatApi';
import { CmsApi } from './CmsApi';
import { CommunityApi } from './CommunityApi';
import { DoveApi } from './DoveApi';
import { GiftBoxApi } from './GiftBoxApi';
import { ND13Api } from './ND13Api';
import type { Package } from './PackageApi';
import { FILE_GONE } from './upload';

const standin = withStandin();
const record = jest.spyOn(analytics, 'record');

beforeEach(() => {
  standin().requests.length = 0;
  record.mockClear();
});
afterEach(() => void store.dispatch(AccountActions.logout()));

const image = { image_front: 'f', orderCode: 'o', phone: '09' };
const {
  account,
  auth,
  common,
  package: packages,
  payment,
  subscriber,
  transaction,
  loyalty,
  notification,
} = Api;

it('takes both tokens of an iPhone back: news and calls come by their own', async () => {
  store.dispatch(NotificationActions.setDeviceToken('news'));
  store.dispatch(NotificationActions.setPushKitToken('calls'));
  logIn(standin());
  await notification.clearNotificationToken();
  const cleared = () => standin().requests.map(({ body }) => (body as { token?: string }).token);
  await until(() => cleared().length === 2);
  expect(new Set(cleared())).toEqual(new Set(['news', 'calls']));
  store.dispatch(NotificationActions.setPushKitToken(''));
});

/** What leaves the app, as the servers spell it. */
it.each<[call: () => Promise<unknown>, path: string, body: unknown]>([
  [() => common.getBankList(), '/api/user/getbankslist', undefined],
  [() => common.getCaptcha(), '/api/common/get-captcha', {}],
  [() => auth.getOtp('09'), '/api/auth/getotp', { phone: '09', prefix: 'OTP' }],
  [() => auth.verifyOtpFactor('1234'), '/api/auth/verifyotpfactor2', { otp: '1234', type: 2 }],
  [() => auth.setPassword('a'), '/api/auth/changePassword', { password: 'a' }],
  [() => auth.changePassword('a', 'b'), '/api/auth/changepassword2', { password: 'a', old_password: 'b' }],
  [() => account.updateInfo({ nickname: 'An' }), '/api/user/update', { nickname: 'An' }],
  [() => account.forceUpdate(), '/api/user/force-update', { mode: ' package,info,service,khdn,payment' }],
  [() => account.ocr('a'), '/api/others/check-cmt', { file1_path: 'a', file1_type: 0, file1_name: 'cmndMT' }],
  [
    () => account.ocr('a', 'b'),
    '/api/others/check-cmt',
    expect.objectContaining({ file1_name: 'cmndMT', file2_path: 'b', file2_type: 0, file2_name: 'cmndMS' }),
  ],
  [
    () => account.verifyFace('selfie', 'front'),
    '/api/others/verify-face',
    expect.objectContaining({
      file1_path: 'front',
      file3_path: 'selfie',
      file3_type: 1,
      file3_name: 'imgface',
    }),
  ],
  [
    () => subscriber.findSubscriber(),
    '/api/chonso/list-phone',
    { srcStrs: null, sizeOfPage: 50, zodiac: null, nickname: null },
  ],
  [() => subscriber.lockSubscriber(['0599']), '/api/chonso/lock-phone', { listMsisdn: '0599', ssid: '0' }],
  [
    () => subscriber.detailSubscriber('0599', ['a', 'b']),
    '/api/chonso/detail-phone',
    { msisdn: '0599', listHobbies: 'a,b' },
  ],
  [() => subscriber.cancelOrder('VK1'), '/api/chonso/update-order-status', { orderCode: 'VK1', status: 6 }],
  [() => subscriber.ocr('f', null, 'o', '09'), '/api/hoamang/check-cmt', image],
  [
    () => subscriber.ocrGiftBox('f', '', 'o', '09', 5),
    '/api/xac-minh-qua/ocr',
    { ...image, transactionId: 5 },
  ],
  [
    () => payment.getAmountDiscount([10000, '20000'], '09', 'VNP'),
    '/api/user/checkpromotion',
    { merchant_code: 'VNP', phone: '09', amount: '10000,20000' },
  ],
  [() => payment.getPaymentHistory_v2(), '/api/payment/get-payment-history-v2', {}],
  [() => payment.rechargeCard('1', '09'), '/api/user/rechargecard', { card_id: '1', phone: '09' }],
  [
    () => transaction.getDetailHistories(1, 2024, 3),
    '/api/transaction/detail',
    { start_date: '2024-02-01', end_date: '2024-02-29', token_otp: null, bill_type: 3 },
  ],
  [
    () => loyalty.exchangePhysicalGift({ giftId: 7, quantity: 2 }),
    '/api/v1/loyalty/exchangePhysicalGift',
    { giftId: 7, quantity: 2, provinceId: 1, districtId: 1, wardId: 1, address: '', note: '' },
  ],
  [
    () => notification.updateNotificationToken('t', 0, true),
    '/api/v1/user/updateToken',
    { type: 'FCM', token: 't' },
  ],
  [() => ND13Api.updateStatus('LATER'), '/api/nd13/update-status', { status: 'LATER' }],
])('%s', async (call, path, body) => {
  logIn(standin());
  await call();
  expect(standin().requests.at(-1)).toMatchObject({ method: 'POST', path });
  expect(standin().requests.at(-1)?.body).toEqual(body);
});

it.each([
  ['/changepassword2', () => auth.changePassword('a', 'b')],
  ['/user/update', () => account.updateInfo({ nickname: 'An' })],
  ['/deleteCard', () => account.deleteCard(1)],
  ['/cancelautopay', () => payment.cancelAutopay('09')],
  ['/hoamang/request-otp', () => subscriber.requestRequiredOtp('1', '09')],
  ['/hoamang/verify-otp', () => subscriber.verifyRequiredOtp('09', '1234')],
  ['/xac-minh-qua/confirm', () => subscriber.confirmVerifyGift(1)],
  ['/nd13/otp', () => ND13Api.requestOtp()],
  ['/nd13/verify-otp', () => ND13Api.verifyOtp('1234')],
])('%s is done where the server names no error, and refused with an ended session', async (path, call) => {
  logIn(standin());
  const isDone = async (body: object) => {
    standin().order(path, { body });
    return isSuccess(await call());
  };
  const ended = { data: null, errors: [] };
  expect([await isDone({ message: 'OK' }), await isDone({ status: 'error' }), await isDone(ended)]).toEqual([
    true,
    false,
    false,
  ]);
});

it('takes no order for cancelled on a record that says nothing', async () => {
  standin().order('/update-order-status', { body: {} });
  expect(isSuccess(await subscriber.cancelOrder('VK1'))).toBe(false);
});

it.each([
  ['a payment’s end', () => payment.updatePaymentStatus('0'), '/update-payment-status'],
  ['a push token', () => notification.updateNotificationToken('t', 1), '/updateToken'],
  ['its end', () => notification.clearNotificationToken(), '/clearToken'],
])('has been told %s by an empty reply, and not by a web page', async (_, call, path) => {
  logIn(standin());
  const isHeard = async (body: string) => {
    standin().order(path, { body });
    return (await call()).answered !== false;
  };
  expect([await isHeard(''), await isHeard('<html>Free Wi-Fi</html>')]).toEqual([true, false]);
});

it('counts the days of a short month on the 31st', async () => {
  jest.useFakeTimers({ now: new Date(2026, 0, 31), doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] });
  logIn(standin());
  await transaction.getDetailHistories(1, 2026, 3);
  jest.useRealTimers();
  expect(standin().requests.at(-1)?.body).toMatchObject({ start_date: '2026-02-01', end_date: '2026-02-28' });
});

it('asks nothing that belongs to a user for a guest, who reads no refusal either', async () => {
  const reply = await transaction.getHistories();
  expect(standin().requests).toEqual([]);
  expect([isSuccess(reply), errorText(reply), failureText(reply)]).toEqual([false, null, null]);
});

it('asks for codes and logins in the name of the app, even while a user is logged in', async () => {
  logIn(standin());
  await common.getConfig();
  await auth.getLoginOtp('0912345678');
  expect(await auth.loginWithOtp('0912345678', '1234')).toMatchObject({ data: { userId: '100201' } });
  for (const { headers } of standin().requests) expect(headers.apisecret).toBe(GlobalSettings.AppSecret);
});

it('sends the lines of an order as text, without the address of a pick-up', async () => {
  const lines = [{ msisdn: '0795120406', ssid: '1', packageCode: 'VK90', simType: 'ESIM' as const }];
  const none = undefined;
  const order = [none, none, none, none, 90000, 'a@example.com', 'An', '0912345678', lines] as const;
  const reply = await subscriber.makeOrder(...order, 'COD', null, null, 'PAKO50', 'OFFLINE', 101);
  expect(reply.data?.orderCode).toMatch(/^VK/);
  const { body } = standin().requests[0];
  expect(JSON.parse(body.lstOrderMsisdn)).toEqual(lines);
  expect(body).toMatchObject({
    receiveOption: 'OFFLINE',
    storeId: 101,
    voucher_code: 'PAKO50',
    referral_code: null,
  });
  expect(body).not.toHaveProperty('addrCityId');
});

describe('uploads', () => {
  it('carry pictures given as text in one part', async () => {
    const reply = await common.uploadFiles(undefined, 4, ['a', 'b']);
    expect(standin().requests[0].body).toEqual({
      fields: { type: '4', file_content: '["a","b"]' },
      files: {},
    });
    expect(reply.data).toHaveLength(2);
    await account.uploadFiles(null, ['sign']);
    expect(standin().requests[1].body.fields).toEqual({ file: 'null', file_content: '["sign"]' });
  });

  it('carry each file in a part of its own', async () => {
    const photo = (name: string) => ({ uri: 'data:image/jpeg;base64,eA==', type: 'image/jpeg', name });
    const reply = await common.uploadFiles([photo('front.jpg'), photo('back.jpg')], 1, null);
    expect(standin().requests[0].body).toEqual({
      fields: { type: '1' },
      files: {
        'files[]': { name: 'front.jpg', type: 'image/jpeg', content: Buffer.from('x') },
        'files[]1': { name: 'back.jpg', type: 'image/jpeg', content: Buffer.from('x') },
      },
    });
    expect(reply.data).toHaveLength(2);
    const gone = await common.uploadFiles([{ ...photo('x'), uri: 'gone:x' }], 1);
    expect(isSuccess(gone)).toBe(false);
    expect(gone).toMatchObject({ code: FILE_GONE, message: expect.stringMatching(/chọn lại/) });
  });
});

describe('analytics', () => {
  const events = () => record.mock.calls.map(([name, properties]) => [name, properties] as const);
  const accepted = { body: { errors: null, data: true } };
  const pack = {
    code: 'VK60',
    efficiency: 30,
    efficiencyType: 2,
    data: '2.5GB/Ngày',
    point: '50',
    type_name: 'Topping',
  };
  const register = (record_: Partial<Package> | undefined) =>
    packages.registerPackage(1, null, 1, true, 'home', undefined, record_ as Package);

  it('tell of a package once it is registered, with its data and its end', async () => {
    standin().order('/package/register', accepted, 3);
    await register(undefined);
    expect(standin().requests[0].body).toEqual({ package_id: 1, confirm_cancel: 1, ref: 'home' });
    expect(events()).toEqual([]);
    await register(pack);
    expect(events()).toEqual([
      ['Virtual_Currency_Earned', { currency_name: 'Zorbit', amount: 50, source: 'topping_activated' }],
      [
        'Package_Updated',
        expect.objectContaining({
          package_name: 'VK60',
          status: 'activated',
          cycle: 30,
          data_allowance_GB: 2.5,
        }),
      ],
    ]);
    record.mockClear();
    // A package may count in months
    await register({ code: '3VK60', efficiency: 3, efficiencyType: 3, data: '500MB' });
    const end = events()[0][1]?.expired_date as Date;
    expect(Math.round((end.getTime() - Date.now()) / 86400000)).toBeGreaterThanOrEqual(89);
    expect(events()[0][1]).toMatchObject({ data_allowance_GB: 500 });
  });

  it('tell of a cancellation even when the server refuses it, of a refused registration nothing', async () => {
    standin().order('/package/register', { body: { errors: [{ code: 1, message: '' }], data: null } });
    await register(pack);
    expect(events()).toEqual([]);
    await packages.cancelPackage('VK60', 'Hủy gói VK60');
    expect(events()).toEqual([
      ['Package_Updated', expect.objectContaining({ status: 'cancelled', cycle: 0 })],
    ]);
  });

  it.each([
    [
      '00',
      50000,
      [
        ['Balance_Top_Up', 50000],
        ['Virtual_Currency_Earned', 1000],
      ],
    ],
    ['00', 30000, [['Balance_Top_Up', 30000]]],
    ['02', 50000, []],
  ])('tell of a top-up that ended with %s for %s', async (status, amount, expected) => {
    store.dispatch(
      AppActions.updateConfig({ topupZorbitRewards: '[null,{"amount":"50.000","zorbit":"1.000"}]' }),
    );
    await payment.updatePaymentStatus('1', '09', amount, status, 'VNPAY', 'PT1');
    expect(events().map(([name, properties]) => [name, properties?.amount])).toEqual(expected);
    expect(standin().requests).toHaveLength(1);
  });
});

it('sends a guest who checks in to the login, and the check-in all the same', async () => {
  const navigate = jest.fn();
  appBridge.NavigatorUtil = { navigate } as never;
  await loyalty.checkin('Happy');
  expect(navigate).toHaveBeenCalledWith('DoveHomeLoginScreen');
  expect(standin().requests).toHaveLength(1);
});

it('always reads the inbox anew, a notice once', async () => {
  logIn(standin());
  const list = await notification.getNotificationList(0, 5);
  const id = list.notifications![0].notificationId;
  for (let i = 0; i < 2; i++) {
    await notification.getNotificationList(0, 5);
    await notification.detail(id);
  }
  expect(standin().requests.filter(({ path }) => path.endsWith('/my'))).toHaveLength(3);
  expect(standin().requests.filter(({ path }) => path.endsWith(`/view/${id}`))).toHaveLength(1);
});

it.each([
  ['notification/view', notification.detail],
  ['chat/thread', ChatApi.getThreadDetail],
  ['group/detail', ChatApi.getGroupDetail],
  ['pet/detail', DoveApi.detailPet],
  ['clan/event', DoveApi.getClanEventDetail],
  ['clan/vote', (id: string) => DoveApi.voteClanEvent(id, { vote: 'GOING' })],
  ['reward-history', CommunityApi.rewardHistoryDetail],
  ['gift-box/app-history', GiftBoxApi.getDetailHistory],
])('asks %s alone, whatever id a link names', async (path, ask: (id: string) => Promise<unknown>) => {
  logIn(standin());
  for (const id of ['../../../../media/0/a.json?x#', '/..']) await ask(id);
  expect(standin().requests.every((one) => one.path.includes(`/${path}/`))).toBe(true);
  expect(standin().requests[0].path).toMatch(/\/media0a\.json[^/]*$/);
});

it('finds shops by area and text', async () => {
  const { data } = await CmsApi.getProvinces();
  const stores = await CmsApi.getStores({ provinceId: data![0].areaId, q: 'quận 3', limit: 50, page: 0 });
  expect(stores.data).toMatchObject({ count: 1, rows: [{ name: 'Cửa hàng Velkor Quận 3' }] });
});
