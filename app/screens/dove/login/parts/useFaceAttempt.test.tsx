import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import { loginByBiometrics } from './loginByBiometrics';
import { useFaceAttempt } from './useFaceAttempt';

jest.mock('./loginByBiometrics', () => ({ loginByBiometrics: jest.fn() }));

test.each([
  ['opens by itself', 'FaceID', 1],
  ['doesn’t for who has taken their face off the phone since', '', 0],
])('the face login %s', (_, now, times) => {
  jest.useFakeTimers();
  jest.mocked(loginByBiometrics).mockClear();
  store.dispatch(AccountActions.updateState({ biometricId: 7, biometricPhone: '0912345678' }));
  store.dispatch(AppActions.setBiometryType('FaceID'));
  GlobalSettings.activeScreen = 'DoveHomeLoginScreen';
  renderHook(() => useFaceAttempt('0912345678'), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => void store.dispatch(AppActions.setBiometryType(now)));
  jest.advanceTimersByTime(2000);
  expect(loginByBiometrics).toHaveBeenCalledTimes(times);
  jest.useRealTimers();
});
