import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { tellFailure } from '@/services/http/tellFailure';
import { AccountActions } from '@/store/account/AccountSlice';
import { setPendingCompleteMission } from '@/store/dove/DoveSlice';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { store } from '@/store/store';
import { useMascotCare } from './useMascotCare';

jest.mock('@/services/http/tellFailure', () => ({ tellFailure: jest.fn() }));
jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => (move: () => void) => move() }));

const standin = withStandin();
const action = 'FEED_PAKO_JOURNEY';
const asked = (path: string) => standin().requests.filter((one) => one.path.endsWith(path)).length;

afterEach(() => act(() => void store.dispatch(AccountActions.logout())));

it.each([
  ['was told', {}, 0, 0],
  ['got lost', { loseReply: true }, 0, 0],
  ['got lost with the whole connection', { loseReply: true }, 2, 1],
])('a meal whose answer %s ends the mission that asked for it, once', async (_, order, silence, told) => {
  const navigate = jest.spyOn(NavigatorUtil, 'navigate').mockReset().mockReturnValue();
  standin().world.game = {};
  standin().requests.length = 0;
  logIn(standin());
  await store.dispatch(thunkGetDoveUser());
  const pako = store.getState().dove.pako!;
  const level = { ...pako.Level!, feedConfig: { priceByCoin: 50, eatDurationInSeconds: 0 } };
  const done = (type: string, data: object) =>
    store.dispatch({ type: `dove/${type}/fulfilled`, payload: { status: 0, data }, meta: { requestId: '' } });
  done('thunkGetDoveUser', { ...pako, Level: level });
  done('thunkGetAllMission', { rows: [{ missionId: 1, missionAction: action, status: 1 }] });
  store.dispatch(setPendingCompleteMission(action));
  standin().order('/pako/feed', order);
  if (silence) standin().order('/dove/app/user', { drop: true }, silence);
  const tell = jest.mocked(tellFailure).mockClear();

  const { result } = renderHook(() => useMascotCare(pako.coin), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current.tiles.feed());
  await waitFor(() => expect(asked('/pako/feed')).toBe(1));
  if (told) await waitFor(() => expect(tell).toHaveBeenCalled());
  act(() => void window.dispatchEvent(new Event('online')));
  await waitFor(() =>
    expect(navigate.mock.calls).toEqual([
      ['DoveCompleteMissionScreen', { missionAction: action, isClaimed: true }],
    ]),
  );
  await waitFor(() => expect(asked('/complete-mission')).toBe(1));
  expect([asked('/pako/feed'), tell.mock.calls.length]).toEqual([1, told]);
});

it('nobody says that he is full before the server has told how he is', async () => {
  logIn(standin());
  const before = asked('/dove/app/user');
  const { result } = renderHook(() => useMascotCare(undefined), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current.tiles.feed());
  await waitFor(() => expect(asked('/dove/app/user')).toBe(before + 1));
  expect(result.current.showFullTalk).toBe(false);
});
