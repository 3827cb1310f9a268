import { configureStore } from '@reduxjs/toolkit';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { socialSignIn } from '@/platform/socialSignIn';
import { rootReducer } from '@/store/rootReducer';
import { AccountActions } from './AccountSlice';
import { followSession } from './followSession';

const mockForget = jest.fn();
jest.mock('@/platform/traces', () => ({ forgetTraces: () => mockForget() }));

const signOut = jest.spyOn(socialSignIn, 'signOut');
const user = { userId: 7, apiSecret: 'personal', refreshKey: 'renewal', phone: [{ phone: '0912345678' }] };

const follow = () => {
  const store = configureStore({ reducer: rootReducer });
  followSession(store);
  return store;
};

it('keeps the settings in step with every change of the session', () => {
  const { dispatch } = follow();
  dispatch(AccountActions.enter(user));
  dispatch(AccountActions.renew({ apiSecret: 'newer', refreshKey: 'next' }));
  expect(GlobalSettings).toMatchObject({
    ApiSecret: 'newer',
    RefreshToken: 'next',
    UserId: 7,
    phone: '0912345678',
  });
  dispatch(AccountActions.logout());
  dispatch(AccountActions.renew({ apiSecret: 'late', refreshKey: 'late' }));
  expect(GlobalSettings).toMatchObject({ ApiSecret: '', RefreshToken: '', UserId: null, phone: null });
});

it('clears the traces of who leaves, and of nobody who stays', () => {
  mockForget.mockClear();
  const { dispatch } = follow();
  dispatch(AccountActions.enter(user));
  dispatch(AccountActions.renew({ apiSecret: 'newer', refreshKey: 'next' }));
  expect(mockForget).not.toHaveBeenCalled();
  dispatch(AccountActions.logout());
  expect(mockForget).toHaveBeenCalledTimes(1);
  dispatch(AccountActions.enter(user));
  dispatch(AccountActions.enter({ ...user, userId: 8 }));
  expect(mockForget).toHaveBeenCalledTimes(2);
});

it.each([
  [{ gafType: 'GOOGLE' }, 'GOOGLE'],
  [{ gafProfile: { type: 'APPLE' } }, 'APPLE'],
  [{}, null],
])('signs out of the social account behind %j', async (social, provider) => {
  signOut.mockClear();
  const { dispatch } = follow();
  dispatch(AccountActions.enter({ ...user, ...social }));
  dispatch(AccountActions.logout());
  await new Promise((done) => setTimeout(done, 10));
  expect(signOut.mock.calls).toEqual(provider ? [[provider]] : []);
});
