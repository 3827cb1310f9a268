import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '../store';
import {
  thunkCompleteMission,
  thunkEquipItem,
  thunkFeed,
  thunkGetAllItem,
  thunkGetAllMission,
  thunkSleep,
} from './operations';
import { thunkGetDoveUser } from './profile';

const standin = withStandin();
const pako = () => store.getState().dove.pako!;
const asked = (path: string) => standin().requests.filter((one) => one.path.endsWith(path)).length;

beforeEach(async () => {
  logIn(standin());
  await store.dispatch(thunkGetDoveUser());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

test('feeding costs its coins at once, asks after the meal, and ends with the balance of the server', async () => {
  const { coin } = pako();
  const meal = store.dispatch(thunkFeed({ coin: 50, eatDurationInSeconds: 0.2 }));
  expect(pako()).toMatchObject({ coin: coin - 50, FEED_STATUS: 'EATING' });
  expect(asked('/pako/feed')).toBe(0);
  await meal;
  expect(asked('/pako/feed')).toBe(1);
  expect(pako()).toMatchObject({ coin: coin - 50, FEED_STATUS: 'FULL' });
});

test.each([
  // The stand-in says what the mascot is really like; a lost connection makes the app ask.
  ['refused', undefined],
  ['lost', { drop: true }],
])('a %s bedtime gives the coins back and leaves the mascot awake', async (_, order) => {
  const { coin, SLEEP_STATUS } = pako();
  if (order) standin().order('/pako/sleep', order);
  else standin().order('/pako/sleep', { body: { status: 1, message: 'Pako chưa buồn ngủ' } });
  await store.dispatch(thunkSleep({ coin: 30, sleepTimeInSeconds: 60, wakeTimeInSeconds: 60 }));
  for (let i = 0; i < 50 && pako().coin !== coin; i++) await new Promise((done) => setTimeout(done, 20));
  expect(pako()).toMatchObject({ coin, SLEEP_STATUS });
});

test('a mission done counts at once, and the server accepts its signature', async () => {
  await store.dispatch(thunkGetAllMission());
  const mission = store.getState().dove.missions.find((one) => one.missionType === 'DAILY')!;
  const done = await store.dispatch(thunkCompleteMission({ missionId: String(mission.missionId) }));
  expect(done.payload).toMatchObject({ status: 0 });
  expect(store.getState().dove.userMissions.at(-1)).toMatchObject({ streak: 1 });
  const unknown = await store.dispatch(thunkCompleteMission({ missionId: 'nobody knows it' }));
  expect(unknown.payload).toBeUndefined();
});

test('new clothes take the place of what was worn there', async () => {
  await store.dispatch(thunkGetAllItem());
  const costumes = store.getState().dove.allItems.filter((item) => item.itemType === 'COSTUME');
  for (const { itemId } of costumes.slice(0, 2)) await store.dispatch(thunkEquipItem(itemId));
  const worn = pako().equippedItems?.filter((id) => costumes.some(({ itemId }) => itemId === id));
  expect(worn).toEqual([costumes[1].itemId]);
});
