import { renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { leaveWorks } from '@/services/whileBusy';
import { provideDialogs } from '@/services/withDialogs';
import type { OtpDialogParams } from '@/shared/components/dialog/types';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { sleepFor } from '../../tests/asleep';
import { logIn } from '../../tests/logIn';
import { until } from '../../tests/until';
import { withStandin } from '../../tests/withStandin';
import { useDoveOtpRetreiver, type OtpAction } from './useDoveOtpRetreiver';

const standin = withStandin();
const showDoveOTPDialog = jest.fn<void, [OtpDialogParams]>();
const showDoveNotificationDialog = jest.fn();
provideDialogs({
  dialogs: { showDoveOTPDialog, emptyPicture: jest.fn(), showDoveNotificationDialog },
} as never);

const ask = (action: OtpAction, check?: (code: string) => unknown) =>
  renderHook(() => useDoveOtpRetreiver(), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  }).result.current(action, check);

async function dialog() {
  await until(() => showDoveOTPDialog.mock.calls.length);
  return showDoveOTPDialog.mock.calls.shift()![0];
}

beforeEach(() => {
  standin().clearOrders();
  showDoveOTPDialog.mockClear();
  logIn(standin());
});
afterEach(() => {
  store.dispatch(AccountActions.logout());
});

it('exchanges a code for a token that serves for an hour', async () => {
  const check = jest.fn();
  const answer = ask('charge', check);
  const first = await dialog();
  expect(first.message).toContain('xxxxxxx678.');
  expect(await first.onConfirm('9999')).toEqual({ error: 'Mã OTP không đúng hoặc đã hết hạn' });
  expect(await first.onConfirm('1234')).toEqual({ error: null });
  first.onHidden?.();
  const { otpToken } = (await answer)!;
  expect(otpToken).toMatch(/^\w{32}$/);
  expect(check).not.toHaveBeenCalled();
  // The refused code has been corrected: nobody reads of it once the dialog has gone.
  await new Promise((done) => setTimeout(done, 400));
  expect(showDoveNotificationDialog).not.toHaveBeenCalled();

  sleepFor(59 * 60_000);
  expect(await ask('charge')).toEqual({ errors: null, otpToken });
  sleepFor(2 * 60_000);
  const again = ask('charge');
  (await dialog()).onHidden?.();
  expect(await again).toBeNull();
});

it('hands a typed code over before its own request has judged it', async () => {
  const refuse = jest.fn(() => ({ error: 'Sai rồi' }));
  const answer = ask('Biometric', refuse);
  const { onConfirm } = await dialog();
  expect(await onConfirm('1111')).toEqual({ error: 'Sai rồi' });
  expect(await answer).toEqual({ otpToken: '1111' });
  await onConfirm('2222');
  expect(refuse.mock.calls).toEqual([['1111'], ['2222']]);
});

it.each<[what: string, reply: object, errors: object[]]>([
  ['refused', { errors: [{ message: 'Thử lại sau' }], data: null }, [{ message: 'Thử lại sau' }]],
  ['without a word', { data: null }, [{ message: 'Unknown error' }]],
  ['an ended session', { errors: [], data: null }, [{ message: 'Unknown error' }]],
])('opens no dialog when no code was sent: %s', async (_, body, errors) => {
  standin().order('/auth/getotpfactor2', { body });
  expect(await ask('updateinfo')).toEqual({ errors });
  expect(showDoveOTPDialog).not.toHaveBeenCalled();
});

it.each(['charge', 'Biometric'] as const)(
  'opens no dialog for who has left the busy sign: %s',
  async (action) => {
    const path = action === 'charge' ? '/auth/getotpfactor2' : '/auth/getotp';
    const asked = new Promise<void>((onHit) => standin().order(path, { delay: 50, onHit }));
    const answer = ask(action);
    await asked;
    leaveWorks();
    expect(await answer).toBeNull();
    expect(showDoveOTPDialog).not.toHaveBeenCalled();
  },
);

it('opens no dialog above a screen that a link has opened meanwhile', async () => {
  let key = 'bills';
  appBridge.rootNavigation = { getCurrentRoute: () => ({ key }) } as never;
  standin().order('/auth/getotpfactor2', { onHit: () => (key = 'badges') });
  expect(await ask('charge')).toBeNull();
  expect(showDoveOTPDialog).not.toHaveBeenCalled();
  appBridge.rootNavigation = undefined;
});

it('keeps nothing for the next user', async () => {
  const answer = ask('charge');
  const { onConfirm, onHidden } = await dialog();
  standin().order('/auth/verifyotpfactor2', { delay: 50 });
  const checking = onConfirm('1234');
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  await checking;
  onHidden?.();
  expect(await answer).toBeNull();
  expect(store.getState().otp.charge).toBeFalsy();
  store.dispatch(AccountActions.logout());
  expect(await ask('charge')).toEqual({ errors: [{ message: 'Not logged in' }] });
});
