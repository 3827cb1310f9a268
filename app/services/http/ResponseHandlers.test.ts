import { GlobalSettings } from '@/constants/GlobalSettings';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { appBridge } from '@/services/appBridge';
import { axiosSendRequest } from './axiosSendRequest';
import { EndpointConfig } from './EndpointConfig';
import { Toast } from '@/services/Toast';

const standin = withStandin();
const address = `${EndpointConfig.baseApiUrl}/common/latbai`;

const shown = jest.fn();
const host = (names: string[]) =>
  Object.fromEntries(names.map((name) => [name, (p: unknown) => shown(name, p)]));
const toast = { show: jest.fn(), hide: jest.fn() };

beforeAll(() => {
  Object.assign(appBridge, {
    dialogs: {
      ...host(['showDoveLoginRequireDialog', 'showDoveNotificationDialog', 'showDoveAPIResponseDialog']),
      ...host(['showDoveResponseDialog']),
      emptyPicture: (text: string) => text,
    },
    classicDialogs: host(['showLoginRequireDialog', 'showNotificationDialog', 'showAPIResponseDialog']),
    NavigatorUtil: {
      navigate: (...route: unknown[]) => shown('navigate', route),
      whenFree: (open: () => void) => open(),
      isLasting: () => false,
    },
    ScaleToastRef: { current: toast },
  });
});
beforeEach(() => {
  standin().requests.length = 0;
  jest.clearAllMocks();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'Date'] });
  store.dispatch(AppActions.switchDoveVersion(true));
});
afterEach(() => {
  jest.useRealTimers();
  store.dispatch(AccountActions.logout());
});

/** Asks while the back end has this answer ready, and lets the chain's delays pass. */
const answered = async (order: object, notShowError = false) => {
  standin().order('/latbai', order);
  const reply = await axiosSendRequest('post', address, {}, {}, notShowError);
  jest.advanceTimersByTime(2000);
  return reply;
};
const notice = (message: string, dismissable?: boolean) => [
  'showDoveNotificationDialog',
  { title: 'Oops!', confirmText: 'Đóng', message, dismissable, isFailure: true },
];

const OFFLINE = 'Mất kết nối với máy chủ. Vui lòng kiểm tra lại Wifi hoặc dữ liệu di động';
const BUSY = 'Máy chủ đang bận. Vui lòng thử lại sau';

it.each([
  ['the first error', { body: { errors: [{ message: 'Sai mã' }] } }, notice('Sai mã', false)],
  ['the detail of a chat reply', { body: { result: 'failed', detail: 'D', reason: 'R' } }, notice('D')],
  ['its reason without a detail', { body: { result: 'failed', reason: 'R' } }, notice('R')],
  ['a lost connection', { drop: true }, notice(OFFLINE, false)],
  ['a server in trouble', { status: 500, body: 'down' }, notice(BUSY, false)],
  ['a failure with an empty list of errors', { status: 400, body: { errors: [] } }, notice(BUSY, false)],
])('shows %s', async (_, order, expected) => {
  await answered(order);
  expect(shown.mock.calls).toEqual([expected]);
});

it.each([
  ['a quiet call', { body: { errors: [{ message: 'Sai mã' }] } }, true],
  ['a quiet call without connection', { drop: true }, true],
  ['a failure without words', { body: { result: 'failed' } }, false],
  ['no points', { body: { errors: null, point: '0' } }, false],
])('shows nothing of %s', async (_, order, quiet) => {
  await answered(order, quiet);
  expect(shown).not.toHaveBeenCalled();
});

const lost = { status: 'error', code: 503, answered: false };

it.each([
  [{ drop: true }, false, { ...lost, message: OFFLINE, errors: [{ message: OFFLINE }] }],
  [{ drop: true }, true, { ...lost, message: null, errors: null }],
  [
    { status: 500, body: '<html>' },
    false,
    { ...lost, code: 500, message: BUSY, errors: [{ message: BUSY }] },
  ],
  [
    { status: 400, body: { status: 0, hint: 'x', errors: [{ message: 'Sai' }] } },
    false,
    { ...lost, answered: true, message: 'Sai', errors: [{ message: 'Sai' }], hint: 'x' },
  ],
  [
    { status: 429, body: { errors: [{ message: 'Bận' }] } },
    true,
    { status: 'error', code: 429, answered: true, message: null, errors: null, detail: 'Bận' },
  ],
])('turns a failed transport into an envelope: %j', async (order, quiet, envelope) => {
  expect(await answered(order, quiet)).toEqual(envelope);
});

it('runs the other steps whatever the caller said about errors', async () => {
  const dialog = { type: 'success', title: 'Quà', buttons: [] };
  const levelUp = { levelCode: 'LEVEL_3' };
  await answered(
    { body: { errors: null, dialog, displayMessage: 'Đã nhận', point: '20', data: { levelUp } } },
    true,
  );
  const text = 'Bạn đã nhận được 20 điểm Zorbit khi Xem bài hằng ngày';
  expect(shown.mock.calls).toEqual([
    ['showDoveAPIResponseDialog', dialog],
    ['showDoveResponseDialog', { type: 'success', title: 'Chúc mừng', messageText: text }],
    ['navigate', ['DoveLevelUpScreen', { levelUp }]],
  ]);
  expect(toast.show).toHaveBeenCalledWith('Đã nhận');
  expect(store.getState().modal.forceClose).toMatchObject({ alert: true, indicator: true });
});

it('reloads the loyalty profile when points were earned', async () => {
  logIn(standin());
  await answered({ body: { errors: null, point: 5 } });
  jest.useRealTimers();
  await until(() => standin().requests.some(({ path }) => path.endsWith('/loyalty/profile')));
});

it('uses the classic dialogs, and no level-up screen, in the classic presentation', async () => {
  store.dispatch(AppActions.switchDoveVersion(false));
  await answered({ body: { errors: [{ message: 'Sai' }], dialog: {}, data: { levelUp: {} } } });
  expect(shown.mock.calls.map(([name]) => name)).toEqual(['showAPIResponseDialog', 'showNotificationDialog']);
});

it.each([
  [402, 'VELKOR', true],
  [401, 'VELKOR', false],
  [401, 'GOOGLE', true],
])('HTTP %s ends the session of a %s account: %s', async (status, type, ends) => {
  logIn(standin());
  Object.assign(GlobalSettings, { gafType: type, RefreshToken: '' });
  const reply = await answered({ status, body: {} }, true);
  expect(Boolean(store.getState().account.userInfo.apiSecret)).toBe(!ends);
  expect(shown.mock.calls.map(([name]) => name)).toEqual(ends ? ['showDoveLoginRequireDialog'] : []);
  if (ends) expect(reply).toEqual({ data: null, errors: [] });
  else expect(reply).toMatchObject({ status: 'error', code: 401 });
});

it('asks nobody for a login while they pay or call', async () => {
  const { NavigatorUtil } = appBridge;
  let end = () => {};
  const whenFree = (open: () => void) => (end = open);
  appBridge.NavigatorUtil = { isLasting: () => true, whenFree } as never;
  logIn(standin());
  await answered({ status: 402, body: {} });
  expect(shown).not.toHaveBeenCalled();
  end();
  expect(shown.mock.calls.map(([name]) => name)).toEqual(['showDoveLoginRequireDialog']);
  appBridge.NavigatorUtil = NavigatorUtil;
});

it('leaves the busy indicator free when a toast has no host yet', () => {
  store.dispatch(setForceCloseModal({ alert: false, indicator: false }));
  appBridge.ScaleToastRef!.current = null;
  Toast.show('Xin chào');
  Toast.hide();
  expect(store.getState().modal.forceClose.indicator).toBe(false);
  appBridge.ScaleToastRef!.current = toast as never;
});
