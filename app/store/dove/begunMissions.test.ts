import { store } from '@/store/store';
import { hasBegun } from './begunMissions';
import { setPendingCompleteMission } from './DoveSlice';

test('a mission that was begun waits until it is done, whatever is begun and done in between', () => {
  const missions = [
    { missionId: 1, missionAction: 'FEED_PAKO_JOURNEY', missionOrder: 1, status: 1 },
    { missionId: 2, missionAction: 'CHECK_MOOD', missionOrder: 2, status: 1 },
  ];
  const payload = { status: 0, data: { rows: missions } };
  const meta = { requestId: '', requestStatus: 'fulfilled' };
  store.dispatch({ type: 'dove/thunkGetAllMission/fulfilled', payload, meta });
  const begun = () => missions.map(({ missionAction }) => hasBegun(store.getState().dove, missionAction));

  for (const { missionAction } of missions) store.dispatch(setPendingCompleteMission(missionAction));
  expect(begun()).toEqual([true, true]);
  const doing = { requestId: '', requestStatus: 'pending', arg: { missionId: 2 } };
  store.dispatch({ type: 'dove/thunkCompleteMission/pending', meta: doing });
  expect([begun(), store.getState().dove.pendingCompleteMission]).toEqual([
    [true, false],
    'FEED_PAKO_JOURNEY',
  ]);
});
