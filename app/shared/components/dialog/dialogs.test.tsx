import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { Toast } from '@/services/Toast';
import { provideDialogs } from '@/services/withDialogs';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import * as classic from './classicDialogs';
import DialogHosts from './DialogHosts';
import * as dialogs from './dialogs';
import { ScaleToastRef } from './overlayRefs';
import ScaleToast from './ScaleToast';
import type { OtpResult } from './types';

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const flags = () =>
  Object.entries(store.getState().modal.forceClose).flatMap(([flag, on]) => (on ? flag : []));
const button = (name: string) => screen.getByRole('button', { name });
const isOpen = () => screen.queryByRole('dialog') !== null;
const CLOSE = 'Đóng hộp thoại';

const mountHosts = () =>
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Provider store={store}>
        <ThemeContextProvider>
          <ScaleToast toastRef={ScaleToastRef} />
          <DialogHosts />
        </ThemeContextProvider>
      </Provider>
    </SafeAreaInsetsContext>,
  );

beforeEach(async () => {
  jest.useFakeTimers();
  mountHosts();
  await pass(1);
});
afterEach(() => {
  cleanup();
  store.dispatch(AppActions.switchDoveVersion(true));
  jest.useRealTimers();
});

test('two buttons are shown; one runs its handler when the dialog has gone, and it is no dismissal', async () => {
  const [onPress, onDimiss] = [jest.fn(), jest.fn()];
  const options = [{ title: 'A', onPress }, { title: 'B', type: 'cancel' }, { title: 'C' }];
  dialogs.showDoveConfirmDialog({ title: 'Hỏi', options, onDimiss });
  await pass(500);
  expect(screen.queryByRole('button', { name: 'C' })).toBeNull();
  fireEvent.click(button('A'));
  await pass(299);
  expect([isOpen(), onPress.mock.calls.length]).toEqual([false, 0]);
  await pass(300);
  expect([onPress.mock.calls.length, onDimiss.mock.calls.length, flags()]).toEqual([1, 0, []]);
});

test.each([
  [undefined, true],
  [null, true],
  [false, false],
  [0, false],
  ['', false],
])('dismissable %p: the user may close it: %p', async (dismissable, may) => {
  const onDimiss = jest.fn();
  dialogs.showDoveNotificationDialog({ title: 'Tin', confirmText: 'Ừ', dismissable, onDimiss });
  await pass(500);
  expect(screen.queryByRole('button', { name: CLOSE }) !== null).toBe(may);
  fireEvent.keyUp(document, { key: 'Escape' });
  await pass(300);
  expect([isOpen(), onDimiss.mock.calls.length]).toEqual([!may, may ? 1 : 0]);
  dialogs.hideDoveConfirmDialog();
  await pass(300);
});

test.each([
  ['no buttons, nothing said', {}, true],
  ['no buttons, locked', { dismissable: false }, false],
  ['a button, nothing said', { buttons: [{ text: 'Ừ' }] }, false],
  ['a button, null', { buttons: [{ text: 'Ừ' }], dismissable: null }, false],
  ['a button, open', { buttons: [{ text: 'Ừ' }], dismissable: true }, true],
])('a dialog from the server with %s', async (_, payload, may) => {
  dialogs.showDoveAPIResponseDialog({ title: 'Tin', ...payload });
  await pass(500);
  expect([isOpen(), screen.queryByRole('button', { name: CLOSE }) !== null]).toEqual([true, may]);
  dialogs.hideDoveConfirmDialog();
  await pass(300);
});

test('a dialog takes the toast away and keeps the next one off', async () => {
  Toast.show('Close');
  await pass(10);
  expect(screen.getByText('Đóng')).toBeTruthy();
  dialogs.showDoveConfirmDialog({ title: 'Hỏi' });
  await pass(500);
  Toast.show('Đã lưu');
  await pass(10);
  expect([screen.queryByText('Đóng'), screen.queryByText('Đã lưu'), isOpen()]).toEqual([null, null, true]);
  fireEvent.click(button(CLOSE));
  await pass(5000);
  Toast.show('Đã lưu');
  await pass(10);
  expect(screen.getByText('Đã lưu')).toBeTruthy();
  await pass(4000);
  expect([screen.queryByText('Đã lưu'), flags()]).toEqual([null, []]);
});

test('a dialog that comes long before the code of its host opens with it, and keeps toasts away', async () => {
  cleanup();
  delete appBridge.dialogs;
  dialogs.showDoveConfirmDialog({ title: 'Cũ' });
  dialogs.showDoveConfirmDialog({ title: 'Mới' });
  await pass(20_000);
  provideDialogs({ dialogs, classicDialogs: classic });
  mountHosts();
  await pass(500);
  Toast.show('Đã lưu');
  await pass(10);
  const shown = () => ['Cũ', 'Mới', 'Đã lưu'].filter((text) => screen.queryByText(text));
  expect(shown()).toEqual(['Cũ']);
  fireEvent.click(button(CLOSE));
  await pass(1000);
  expect(shown()).toEqual(['Mới']);
  dialogs.hideDoveConfirmDialog();
  await pass(5000);
});

test('a choice that is asked for before its host stands opens with it', async () => {
  cleanup();
  dialogs.showDoveSelectActionSheet({ data: [{ id: 1, title: 'Hà Nội' }] });
  await pass(1000);
  mountHosts();
  await pass(500);
  expect(screen.getByText('Hà Nội')).toBeTruthy();
});

test('openers that open nothing leave no flag behind', async () => {
  dialogs.showDoveConfirmDialog({ options: [{ title: 'Ừ' }] });
  dialogs.showDoveOTPDialog({ title: '', onConfirm: () => {} });
  await pass(500);
  expect([isOpen(), flags()]).toEqual([false, []]);
});

test('classic calls open the dialog in the classic presentation only', async () => {
  classic.showNotificationDialog({ title: 'Tin cũ' });
  await pass(500);
  expect([isOpen(), flags()]).toEqual([false, []]);
  store.dispatch(AppActions.switchDoveVersion(false));
  classic.showNotificationDialog({ title: 'Tin cũ' });
  await pass(500);
  expect(screen.getByText('Tin cũ')).toBeTruthy();
  classic.hideConfirmDialog();
  await pass(300);
});

test('the picker finds without accents, marks the current entry and hands back the very record', async () => {
  const onSelectItem = jest.fn();
  const data = [{ id: 5, title: 'Hà Nội' }, { id: 6, title: 'VCB', subtitle: 'Hải Phòng' }, { id: 7 }];
  dialogs.showDoveSelectActionSheet({ data: [], headerTitle: 'Rỗng' });
  dialogs.showDoveSelectActionSheet({ data, defaultSelectedItem: { id: '5' }, onSelectItem });
  await pass(500);
  expect(screen.queryByText('Rỗng')).toBeNull();
  const row = (title: string) => screen.queryByText(title)?.closest('[role=button]');
  expect([row('Hà Nội'), row('VCB')].map((one) => one?.getAttribute('aria-selected'))).toEqual([
    'true',
    'false',
  ]);
  fireEvent.change(screen.getByLabelText('Tìm trong danh sách'), { target: { value: 'HAI phong' } });
  expect([row('Hà Nội'), screen.queryAllByText(/./, { selector: 'button *' }).length]).toEqual([
    undefined,
    2,
  ]);
  fireEvent.click(row('VCB')!);
  await pass(299);
  expect(onSelectItem).not.toHaveBeenCalled();
  await pass(1);
  expect(onSelectItem.mock.calls).toEqual([[data[1]]]);
  expect(onSelectItem.mock.calls[0][0]).toBe(data[1]);
});

test('a dismissal is told when the closing run has ended, or when the next dialog cuts it short', async () => {
  const onDimiss = jest.fn();
  dialogs.showDoveConfirmDialog({ title: 'Hỏi', onDimiss });
  await pass(500);
  fireEvent.click(button(CLOSE));
  await pass(200);
  expect([isOpen(), onDimiss.mock.calls.length]).toEqual([false, 0]);
  await pass(100);
  expect(onDimiss).toHaveBeenCalledTimes(1);
  dialogs.showDoveConfirmDialog({ title: 'Hỏi', onDimiss });
  await pass(500);
  fireEvent.click(button(CLOSE));
  await pass(10);
  dialogs.showDoveConfirmDialog({ title: 'Hỏi tiếp' });
  await pass(200);
  expect([onDimiss.mock.calls.length, screen.queryByText('Hỏi tiếp') !== null]).toEqual([2, true]);
  dialogs.hideDoveConfirmDialog();
  await pass(1000);
});

test('a dialog waits for the one that is open, and the same words are shown once', async () => {
  const ask = () => dialogs.showDoveConfirmDialog({ title: 'Mua gói?', options: [{ title: 'Mua' }] });
  ask();
  // Whoever asked last can take it back, too.
  const taken = ask();
  const message = dialogs.emptyPicture('Mất kết nối');
  for (let n = 0; n < 5; n++) dialogs.showDoveNotificationDialog({ title: 'Oops!', message });
  const never = dialogs.showDoveConfirmDialog({ title: 'Không còn ai hỏi' });
  const last = dialogs.showDoveConfirmDialog({ title: 'Xong' });
  const titles = [];
  for (const hide of [taken, () => fireEvent.click(button(CLOSE)), last]) {
    await pass(1000);
    titles.push(screen.queryByRole('dialog')?.getAttribute('aria-label'));
    // Taken back before it has opened, and again when it is long gone: that closes nobody else's.
    act(() => {
      never();
      hide();
    });
    taken();
  }
  await pass(1000);
  expect([titles, isOpen(), flags()]).toEqual([['Mua gói?', 'Oops!', 'Xong'], false, []]);
});

test('a dialog that is taken back while it opens never stands there, in whichever moment that is', async () => {
  for (let moment = 0; moment < 5; moment++) {
    const onHidden = jest.fn();
    const openers = [
      () => dialogs.showDoveConfirmDialog({ title: 'Hỏi' }),
      () => dialogs.showDoveOTPDialog({ title: 'Mã', confirmTitle: 'Gửi', onConfirm: () => ({}), onHidden }),
    ];
    for (const open of openers) {
      const hide = open();
      for (let n = 0; n < moment; n++) act(() => jest.advanceTimersToNextTimer());
      act(hide);
      await pass(1000);
      expect([moment, isOpen(), flags()]).toEqual([moment, false, []]);
    }
    expect(onHidden).toHaveBeenCalledTimes(1);
  }
});

test('what a pressed button opens comes before what has waited, and nothing outlasts its login', async () => {
  dialogs.showDoveConfirmDialog({
    title: 'Hỏi',
    options: [{ title: 'Ừ', onPress: () => dialogs.showDoveConfirmDialog({ title: 'Tiếp' }) }],
  });
  await pass(500);
  dialogs.showDoveConfirmDialog({ title: 'Của phiên cũ' });
  fireEvent.click(button('Ừ'));
  await pass(1000);
  expect(screen.queryByText('Tiếp')).not.toBeNull();
  store.dispatch(AccountActions.enter({ userId: 'somebody else', apiSecret: 'personal' }));
  dialogs.showDoveConfirmDialog({ title: 'Xin chào' });
  await pass(1000);
  expect(screen.getByRole('dialog').getAttribute('aria-label')).toBe('Xin chào');
  fireEvent.click(button(CLOSE));
  await pass(1000);
  expect(isOpen()).toBe(false);
});

describe('the code dialog', () => {
  const field = () => screen.getByLabelText<HTMLInputElement>('Mã OTP');
  const type = (value: string) => fireEvent.change(field(), { target: { value } });
  const open = async (onConfirm: (code: string) => OtpResult | Promise<OtpResult>, more = {}) => {
    const params = { title: 'Mã', confirmTitle: 'Gửi', timeout: 60, onConfirm, ...more };
    dialogs.showDoveOTPDialog(params);
    await pass(500);
    return params;
  };
  afterEach(async () => {
    dialogs.hideDoveOTPDialog();
    await pass(300);
  });

  test('the last digit sends the whole code; a refusal stays in the open dialog, a success closes it', async () => {
    const onConfirm = jest.fn((code: string) => ({ error: code === '1234' ? null : 'Mã không đúng' }));
    const params = await open(onConfirm, { pinCount: 6 });
    type('999');
    expect([onConfirm.mock.calls.length, params]).toMatchObject([0, { pinCount: 4 }]);
    type('9999');
    await pass(10);
    expect(onConfirm).toHaveBeenCalledWith('9999');
    expect([screen.getByRole('alert').textContent, field().value]).toEqual(['Mã không đúng', '9999']);
    // Typing on begins another code.
    type('99991');
    expect(field().value).toBe('1');
    type('1234');
    await pass(300);
    expect([isOpen(), flags()]).toEqual([false, []]);
  });

  test('closes when a notice opens another screen below it, unless a code has left', async () => {
    let [key, moved] = ['bills', () => {}];
    appBridge.rootNavigation = {
      isReady: () => true,
      getCurrentRoute: () => ({ key, name: key }),
      addListener: (_: 'state', listener: () => void) => {
        moved = listener;
        return () => (moved = () => {});
      },
    } as never;
    const goTo = (next: string) => {
      key = next;
      act(() => moved());
      return pass(300);
    };
    const onHidden = jest.fn();
    let refuse: (result: OtpResult) => void = () => {};
    await open(() => new Promise((done) => (refuse = done)), { onHidden });
    await goTo('bills');
    type('1234');
    await goTo('chat');
    expect([isOpen(), onHidden.mock.calls.length]).toEqual([true, 0]);
    refuse({ error: 'Mã không đúng' });
    await pass(10);
    expect(screen.getByRole('alert').textContent).toBe('Mã không đúng');
    await goTo('bills');
    expect([isOpen(), onHidden.mock.calls.length, flags()]).toEqual([false, 1, []]);
    appBridge.rootNavigation = undefined;
  });

  test('a check that fails gives the code back for another try', async () => {
    await open(() => Promise.reject(new Error('offline')));
    type('1234');
    await pass(10);
    expect([field().value, button('Gửi').getAttribute('aria-disabled')]).toEqual(['1234', null]);
    expect(screen.getByRole('alert')).toBeTruthy();
  });

  test.each([
    ['a refusal stands under no other code', 0, 'Mã không đúng', true],
    ['a right code goes on, whatever has been typed since', 0, null, false],
    ['a right code waits for no refusal of the one before it', 1, null, false],
  ])('%s', async (_, which, error, stays) => {
    const answers: ((result: OtpResult) => void)[] = [];
    const onConfirm = jest.fn((_code: string) => new Promise<OtpResult>((resolve) => answers.push(resolve)));
    await open(onConfirm);
    type('1234');
    type('5678');
    await pass(10);
    expect(onConfirm.mock.calls.flat()).toEqual(['1234', '5678']);
    answers[which]({ error });
    await pass(300);
    expect([screen.queryByRole('alert'), isOpen()]).toEqual([null, stays]);
  });

  test('an answer to a closed dialog changes nothing in the next one', async () => {
    let answer: (result: OtpResult) => void = () => {};
    await open(() => new Promise((resolve) => (answer = resolve)));
    type('1234');
    fireEvent.click(button(CLOSE));
    await pass(300);
    await open(() => {}, { title: 'Mã khác' });
    type('56');
    answer({ error: null });
    await pass(300);
    expect([screen.queryByText('Mã khác') !== null, field().value]).toEqual([true, '56']);
  });

  test('a new code starts the count again and empties the boxes before it is asked for', async () => {
    const onResendPress = jest.fn(() => expect(field().value).toBe('12'));
    await open(() => {}, {
      onResendPress,
      resendMessage: 'Chưa có mã?',
      timeoutRemindPlaceholder: 'Còn {{timeout}}s',
    });
    await pass(9600);
    screen.getByText('Còn 50s');
    type('12');
    fireEvent.click(button('Gửi lại mã'));
    await pass(10);
    expect([onResendPress.mock.calls.length, field().value]).toEqual([1, '']);
    screen.getByText('Còn 60s');
    await pass(90_000);
    screen.getByText('Còn 0s');
  });

  test('why no new code was sent stands in the dialog, unless another one was asked for since', async () => {
    const answers: ((result: OtpResult) => void)[] = [];
    const onResendPress = () => new Promise<OtpResult>((resolve) => answers.push(resolve));
    await open(() => {}, { onResendPress, resendMessage: 'Chưa có mã?' });
    fireEvent.click(button('Gửi lại mã'));
    answers[0]({ error: 'Bạn thử lại sau 5 phút' });
    await pass(10);
    expect(screen.getByRole('alert').textContent).toBe('Bạn thử lại sau 5 phút');
    await pass(2000);
    fireEvent.click(button('Gửi lại mã'));
    fireEvent.click(button('Gửi lại mã'));
    expect(answers).toHaveLength(2);
    await pass(2000);
    fireEvent.click(button('Gửi lại mã'));
    answers[2]({ error: null });
    answers[1]({ error: 'Mất kết nối' });
    await pass(10);
    expect(screen.queryByRole('alert')).toBeNull();
  });

  test('it goes with whoever was asked, so that they read why their session has ended', async () => {
    const onHidden = jest.fn();
    act(() => void store.dispatch(AccountActions.enter({ userId: 7, apiSecret: 'own', refreshKey: 'key' })));
    await open(() => {}, { onHidden });
    act(() => void store.dispatch(AccountActions.logout()));
    dialogs.showDoveConfirmDialog({ title: 'Đăng nhập trên thiết bị mới' });
    await pass(500);
    expect([screen.queryByLabelText('Mã OTP'), onHidden.mock.calls.length]).toEqual([null, 1]);
    screen.getByText('Đăng nhập trên thiết bị mới');
    dialogs.hideDoveConfirmDialog();
    await pass(300);
  });

  test('an open question stays until it is answered; why a code failed is told in the dialog only', async () => {
    dialogs.showDoveConfirmDialog({ title: 'Hỏi' });
    await pass(500);
    await open(() => {});
    expect([screen.queryByText('Hỏi') !== null, screen.queryByLabelText('Mã OTP')]).toEqual([true, null]);
    fireEvent.click(button(CLOSE));
    await pass(1000);
    expect(field()).toBeTruthy();
    dialogs.showDoveNotificationDialog({ title: 'Oops!', isFailure: true });
    fireEvent.click(button(CLOSE));
    await pass(1000);
    expect([isOpen(), flags()]).toEqual([false, []]);
  });
});

test('a title, message and button that a server sent as records are shown as what can be read of them', async () => {
  const record = (text: string) => ({ vi: text }) as unknown as string;
  dialogs.showDoveAPIResponseDialog({
    title: record('Thông báo'),
    message: record('Gói cước đã hết hạn'),
    buttons: [null, { text: record('Gia hạn') }] as never,
  });
  await pass(1000);
  expect(screen.getByText('Thông báo')).toBeTruthy();
  expect(screen.getByText('Gói cước đã hết hạn')).toBeTruthy();
  expect(button('Gia hạn')).toBeTruthy();
});
