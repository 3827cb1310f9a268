import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { biometrics } from '@/platform/biometrics';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import { useBiometricSwitch } from './useBiometricSwitch';

const standin = withStandin();
const keys = { keyExists: async () => false, createKey: jest.fn(async () => 'key') };
Object.assign(biometrics, keys);

function Switch() {
  const { isOn, toggle } = useBiometricSwitch();
  return <button onClick={toggle}>{isOn ? 'on' : 'off'}</button>;
}

beforeEach(() => {
  keys.createKey.mockClear();
  logIn(standin());
});

it('leaves no login to another number whose key it has replaced', async () => {
  store.dispatch(AccountActions.updateState({ biometricId: 7, biometricPhone: '0987654321' }));
  showScreen(Switch);
  fireEvent.click(await waitFor(() => screen.getByText('off')));
  await waitFor(() => screen.getByLabelText('Mã OTP'));
  fireEvent.click(screen.getByText('Đóng'));
  await act(() => new Promise((done) => setTimeout(done, 600)));
  expect(store.getState().account.biometricId).toBe(-1);
  expect(screen.queryByText('Cài đặt thành công')).toBeNull();
});

it('makes no other key while the server is being told of one', async () => {
  showScreen(Switch);
  standin().order('/userbiometrics/update-status-biometrics', { delay: 500 });
  fireEvent.click(await waitFor(() => screen.getByText('off')));
  const code = await waitFor(() => screen.getByLabelText('Mã OTP'));
  await act(async () => void fireEvent.change(code, { target: { value: '1234' } }));

  // The whole app shows that it waits, and a tap that gets through all the same does nothing.
  await waitFor(() => screen.getByLabelText('Đang tải'));
  expect(screen.queryByLabelText('Mã OTP')).toBeNull();
  fireEvent.click(screen.getByText('off'));
  await waitFor(() => screen.getByText('on'));
  await waitFor(() => screen.getByText('Cài đặt thành công'));
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  expect(keys.createKey).toHaveBeenCalledTimes(1);
});

it('knows its number without the prefix, as the server writes it after a link with a social account', async () => {
  const phone = String(store.getState().account.userInfo?.phone?.[0]?.phone);
  store.dispatch(AccountActions.updateState({ biometricId: 7, biometricPhone: phone.replace(/^0/, '') }));
  showScreen(Switch);
  await waitFor(() => screen.getByText('on'));
});
