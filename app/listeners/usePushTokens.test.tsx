import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { inFlightRequestLimit } from '@/services/http/axiosSendRequest';
import { PackageApi } from '@/services/api/PackageApi';
import { AppActions } from '@/store/app/AppSlice';
import { NotificationActions } from '@/store/notification/NotificationSlice';
import { store } from '@/store/store';
import { logIn } from '../../tests/logIn';
import { withStandin } from '../../tests/withStandin';
import { useForcedPresentation } from './useForcedPresentation';
import { usePushTokens } from './usePushTokens';

const standin = withStandin();
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
const sentTo = (path: string) => standin().requests.filter((one) => one.path.endsWith(path));

test('a forced logout unregisters the phone while the session stands, however busy the line is', async () => {
  store.dispatch(AppActions.switchDoveVersion(false));
  store.dispatch(AppActions.updateConfig({ inReview: 'false', forceDoveVersion: 'true' }));
  store.dispatch(NotificationActions.setDeviceToken('this phone'));
  logIn(standin());
  standin().order('/package/register', { body: { errors: null }, delay: 200 }, inFlightRequestLimit);
  const busy = Array.from({ length: inFlightRequestLimit }, (_, i) => PackageApi.registerPackage(i, ''));

  renderHook(() => [usePushTokens(true), useForcedPresentation(true)], { wrapper });
  await act(async () => {
    await Promise.all(busy);
    await wait(1200);
  });
  expect(sentTo('/user/clearToken')).toMatchObject([{ userId: '100201', body: { token: 'this phone' } }]);
  expect(sentTo('/user/updateToken')).toEqual([]);
});

test('a phone whose registration got lost registers again', async () => {
  store.dispatch(AppActions.updateConfig({ forceDoveVersion: 'false' }));
  logIn(standin());
  standin().order('/user/updateToken', { drop: true });
  const { unmount } = renderHook(() => usePushTokens(true), { wrapper });
  await act(async () => wait(3000));
  expect(sentTo('/user/updateToken').map(({ body }) => body)).toMatchObject([
    { token: 'this phone' },
    { token: 'this phone' },
  ]);
  unmount();
});
