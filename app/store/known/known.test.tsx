/*
 * Runs the hooks and `whenKnown` against the app's real store and a test server, and checks when
 * an answer counts as seen (`here`), as given since this start (`sure`) or as failed. Operations
 * go out through the store, the server notes the requests, and the hooks read the marks that the
 * replies leave. The store and `appBridge.dialogs` are shared by the tests, so the order of the
 * tests matters for what outlives a logout. Later tests feed in stored states through `rehydrate`
 * and look at what is left of them.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { AccountActions } from '@/store/account/AccountSlice';
import { fetchConfig } from '@/store/app/operations';
import { thunkGetUserMission } from '@/store/dove/operations';
import { thunkGetMySchoolNumMember } from '@/store/community/operations';
import { FORGET_ANSWERS, rehydrate, type StoredState } from '@/store/persistence/rehydrate';
import { partFor } from '@/store/persistence/fields';
import { store } from '@/store/store';
import { appBridge } from '@/services/appBridge';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { knownLifetimes } from './KnownSlice';
import { useKnown } from './useKnown';
import { whenKnown } from './whenKnown';

const standin = withStandin();
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const progress = () => renderHook(() => useKnown(thunkGetUserMission), { wrapper });
/**
 * Counts by a part of the path, over all requests noted so far. That is why the tests compare with
 * a count taken before instead of expecting a fixed number.
 */
const asked = (path: string) => standin().requests.filter((one) => one.path.includes(path)).length;
// The next test must begin as a guest. Answers whose row in the questions table is `lasting`
// survive this.
afterEach(() => act(() => void store.dispatch(AccountActions.logout())));

it('asks nothing of its own for a guest, and once for whoever logs in', async () => {
  const { result } = progress();
  expect(result.current).toMatchObject({ here: false, sure: false, failed: false });
  const before = asked('mission');
  act(() => void logIn(standin()));
  await waitFor(() => expect(result.current).toMatchObject({ here: true, sure: true }));
  expect(asked('mission')).toBe(before + 1);
  act(() => void store.dispatch(AccountActions.logout()));
  expect(result.current.here).toBe(false);
});

it('holds against nobody who logs in what was asked for a guest before', async () => {
  // Dispatched directly, since `useKnown` wouldn't ask this for a guest: `mayAsk` is false for it
  // without a login.
  await act(() => store.dispatch(thunkGetUserMission()));
  // Replies are held back so that `failed` is read before the new user's own answer can arrive. A
  // success coming first would hide a failure left over from the guest.
  const release = standin().hold();
  act(() => void logIn(standin()));
  const { result } = progress();
  const { failed } = result.current;
  release();
  await waitFor(() => expect(result.current.sure).toBe(true));
  expect(failed).toBe(false);
});

it('asks anew after a refusal when the user comes back', async () => {
  act(() => void logIn(standin()));
  // Spoils one request; the try after the return finds the usual answer again.
  standin().order('/user-mission', { body: { status: 1, message: 'Bận' } });
  const { result } = progress();
  await waitFor(() => expect(result.current).toMatchObject({ sure: false, failed: true }));
  const appears = (state: DocumentVisibilityState) =>
    act(() => {
      jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
    });
  // Coming back is a change from hidden to visible, so both states are announced in turn.
  appears('hidden');
  appears('visible');
  await waitFor(() => expect(result.current).toMatchObject({ sure: true, failed: false }));
});

it('takes a stored answer for looking at, never for paying', async () => {
  act(() => void logIn(standin()));
  await act(() => store.dispatch(thunkGetUserMission()));
  // Cuts the marks down to what would be written to the phone, so that the rehydrate below acts
  // like a restart.
  const known = partFor('stored', store.getState().known as never, knownLifetimes as never);
  act(() => void store.dispatch(AccountActions.logout()));
  act(() => void store.dispatch(rehydrate({ known } as StoredState)));
  const { result } = renderHook(() => useKnown(null), { wrapper });
  expect(result.current.here).toBe(false);
  // Nobody is logged in here, so the hook doesn't ask and `sure` can't turn true through a fresh
  // reply.
  expect(progress().result.current).toMatchObject({ here: true, sure: false });
});

it('marks each thing that was asked about', async () => {
  act(() => void logIn(standin()));
  await act(() => store.dispatch(thunkGetMySchoolNumMember({ schoolId: 1 })));
  const about = (schoolId: number) =>
    renderHook(() => useKnown(thunkGetMySchoolNumMember, { schoolId }), { wrapper }).result.current.here;
  // Only school 1 was asked about, which marks `community/thunkGetMySchoolNumMember
  // {"schoolId":1}`. The mark for school 2 ends in `{"schoolId":2}` and isn't there.
  expect([about(1), about(2)]).toEqual([true, false]);
});

it('says why a handler has to wait, and goes on when the next try is answered', async () => {
  // Presses the first option, "try again", as soon as the dialog is shown, so `whenKnown` goes
  // round its loop once more without a user.
  const dialogs = jest.fn(({ options }: { options: { onPress: () => void }[] }) => options[0].onPress());
  appBridge.dialogs = { showDoveConfirmDialog: dialogs } as never;
  // The config's answer is `lasting`: had an earlier test received it, `whenKnown` would return
  // true at once and no dialog would appear.
  standin().order('/getconfig', { drop: true });
  expect(await act(() => whenKnown(fetchConfig))).toBe(true);
  expect(dialogs).toHaveBeenCalledTimes(1);
  const before = asked('/getconfig');
  expect(await whenKnown(fetchConfig)).toBe(true);
  expect(asked('/getconfig')).toBe(before);
});

it('leaves no handler waiting: not a second one with the same question, nor one whose user has left', async () => {
  const asked: { options: { onPress: () => void }[] }[] = [];
  appBridge.dialogs = { showDoveConfirmDialog: (one: never) => void asked.push(one) } as never;
  // Never succeeds and leaves no mark, as it is a plain function with a `typePrefix` and not a
  // real thunk. So each `whenKnown` asks and ends up at the dialog.
  const run = () => async () => ({ payload: { status: 'error', answered: false } });
  const lost = Object.assign(run, { typePrefix: 'app/getBanks' as const });
  act(() => void logIn(standin()));
  // Same user and same message give the same key in `offers`, so two waiting handlers share one
  // dialog, and one press on the second option, "later", answers both with false.
  const both = [whenKnown(lost), whenKnown(lost)];
  await waitFor(() => expect(asked).toHaveLength(1));
  asked[0].options[1].onPress();
  expect(await Promise.all(both)).toEqual([false, false]);

  // The settled offer has been removed from `offers`, so this opens a second dialog. Nobody
  // presses anything in it: the logout alone has to end the wait.
  const last = whenKnown(lost);
  await waitFor(() => expect(asked).toHaveLength(2));
  act(() => void store.dispatch(AccountActions.logout()));
  expect(await last).toBe(false);
});

it('takes over what an older build has stored, but no empty list that may never have been loaded', () => {
  // Without `known` this counts as an older build's state. An empty list or a 0 is dropped where a
  // server brings the field again; `openedMiniApps` stays although it is empty, since only the
  // phone knows it.
  const dove = { userMissions: [], myPets: [{ petUserId: 1 }], petTicket: 0, openedMiniApps: [] };
  act(() => void store.dispatch(rehydrate({ dove } as unknown as StoredState)));
  expect(store.getState().dove).toMatchObject({ myPets: dove.myPets, openedMiniApps: [] });
  expect(store.getState().dove).not.toHaveProperty('userMissions');
  expect(store.getState().dove).not.toHaveProperty('petTicket');
});

it('drops what servers have said for a screen that breaks on it, and keeps what only the phone knows', () => {
  const dove = { userMissions: [{ missionId: 1 }], petTicket: 2, pako: { coin: 5 }, openedMiniApps: ['a'] };
  // With `known` present the stored state is taken as it is, so there is something to forget.
  const known = { mine: { ever: { 'dove/thunkGetUserMission': true } } };
  act(() => {
    logIn(standin());
    store.dispatch(rehydrate({ dove, known } as unknown as StoredState));
    store.dispatch({ type: FORGET_ANSWERS });
  });
  const state = store.getState();
  expect(state.dove).toMatchObject({ pako: null, openedMiniApps: ['a'] });
  for (const field of ['userMissions', 'petTicket']) expect(state.dove).not.toHaveProperty(field);
  expect(state.known.mine.ever).toEqual({});
  // Forgetting answers is no logout: the user stays.
  expect(state.account.userInfo.userId).toBeTruthy();
});
