import { configureStore } from '@reduxjs/toolkit';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { socialSignIn } from '@/platform/socialSignIn';
import { keepLocalCopy, localCopyOf } from '@/services/localCopies';
import { recorder } from '@/services/recorder/recorder';
import { rehydrate } from '@/store/persistence/rehydrate';
import { rootReducer } from '@/store/rootReducer';
import { AccountActions } from './AccountSlice';
import { followSession } from './followSession';

const mockForget = jest.fn();
jest.mock('@/platform/traces', () => ({ forgetTraces: (kept: string[]) => mockForget(kept) }));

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

it('keeps the photos that wait in a chat while their owner may be back, also over a restart', () => {
  mockForget.mockClear();
  const { dispatch, getState } = follow();
  const photo = { bubbleId: 'b', type: 'image', content: 'file:///a.jpg', sendStatus: 'sending' };
  const chat = { threads: [{ threadId: 1, chats: [photo] }] as never };
  dispatch(rehydrate({ account: { userInfo: user }, chat }));
  dispatch(AccountActions.logout('ended'));
  expect(mockForget.mock.calls).toEqual([[['file:///a.jpg']]]);

  for (const [userId, calls] of [
    [7, []],
    [8, [[[]]]],
  ]) {
    mockForget.mockClear();
    const next = follow();
    next.dispatch(rehydrate(getState()));
    next.dispatch(AccountActions.setCurrentPhone('0912345678'));
    next.dispatch(AccountActions.enter({ ...user, userId: Number(userId) }));
    expect(mockForget.mock.calls).toEqual(calls);
  }
});

it('leaves nobody else the requests of who has left, nor the copies of their photos', () => {
  const clear = jest.spyOn(recorder, 'clear');
  const { dispatch } = follow();
  dispatch(AccountActions.enter(user));
  keepLocalCopy('https://chat/1.jpg', 'file:///1.jpg');
  // How the login went is for a developer to read.
  expect(clear).not.toHaveBeenCalled();
  dispatch(AccountActions.logout());
  expect(clear).toHaveBeenCalledTimes(1);
  expect(localCopyOf('https://chat/1.jpg')).toBe('https://chat/1.jpg');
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
