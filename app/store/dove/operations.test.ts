import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { AccountActions } from '@/store/account/AccountSlice';
import { Toast } from '@/services/Toast';
import { store } from '../store';
import {
  thunkCompleteMission,
  thunkEquipItem,
  thunkUnequipItem,
  thunkFeed,
  thunkGetAllItem,
  thunkGetAllMission,
  thunkGetUserMission,
  thunkSleep,
} from './operations';
import { thunkGetDoveUser } from './profile';

const standin = withStandin();
const pako = () => store.getState().dove.pako!;
const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
const asked = (path: string) => standin().requests.filter((one) => one.path.endsWith(path)).length;

beforeEach(async () => {
  standin().requests.length = 0;
  standin().world.game = {};
  logIn(standin());
  await store.dispatch(thunkGetDoveUser());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

test('feeding costs its coins at once, asks after the meal, and ends with the balance of the server', async () => {
  const { coin } = pako();
  // The start still asks for him.
  const late = store.dispatch(thunkGetDoveUser());
  const meal = store.dispatch(thunkFeed({ coin: 50, eatDurationInSeconds: 0.2 }));
  await wait(100);
  expect(pako()).toMatchObject({ coin: coin - 50, FEED_STATUS: 'EATING' });
  expect(asked('/pako/feed')).toBe(0);
  await Promise.all([meal, late]);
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
  await until(() => pako().SLEEP_STATUS === SLEEP_STATUS);
  expect(pako()).toMatchObject({ coin, SLEEP_STATUS });
});

test('without a connection the mascot is as before, and the truth comes as soon as the server can be asked', async () => {
  const { coin } = pako();
  // The meal is served, but no word of it arrives.
  standin().order('/pako/feed', { loseReply: true });
  standin().order('/dove/app/user', { drop: true });
  const meal = await store.dispatch(thunkFeed({ coin: 50 }));
  expect(meal.payload).toMatchObject({ answered: false });
  expect(pako()).toMatchObject({ coin, FEED_STATUS: 'HUNGRY' });
  await until(() => asked('/dove/app/user') >= 2);
  await wait(50);
  window.dispatchEvent(new Event('online'));
  await until(() => pako().FEED_STATUS === 'FULL');
  expect(pako()).toMatchObject({ coin: coin - 50, FEED_STATUS: 'FULL' });
});

test('a mission done counts at once, and the server accepts its signature', async () => {
  await store.dispatch(thunkGetAllMission());
  const mission = store.getState().dove.missions!.find((one) => one.missionType === 'DAILY')!;
  const done = await store.dispatch(thunkCompleteMission({ missionId: String(mission.missionId) }));
  expect(done.payload).toMatchObject({ status: 0 });
  expect(store.getState().dove.userMissions!.at(-1)).toMatchObject({ streak: 1 });
  const unknown = await store.dispatch(thunkCompleteMission({ missionId: 'nobody knows it' }));
  expect(unknown.payload).toBeUndefined();
});

test('who did a mission that the server did not count hears so, once its list is here', async () => {
  await store.dispatch(thunkGetAllMission());
  const { missionId } = store.getState().dove.missions!.find((one) => one.missionType === 'DAILY')!;
  const say = jest.spyOn(Toast, 'show').mockReturnValue();
  const known = async () => {
    const times = asked('/user-mission');
    await until(() => asked('/user-mission') > times);
    await wait(50);
  };
  standin().order('/complete-mission', { body: { status: 1, message: 'no' } });
  await store.dispatch(thunkCompleteMission({ missionId }));
  await known();
  expect(say.mock.calls).toEqual([[expect.stringContaining('chưa được ghi nhận')]]);

  say.mockClear();
  standin().order('/complete-mission', { loseReply: true });
  await store.dispatch(thunkCompleteMission({ missionId }));
  await known();
  expect(say).not.toHaveBeenCalled();
  say.mockRestore();
});

test('a step done again is still one, and a list asked for meanwhile knows it', async () => {
  await store.dispatch(thunkGetAllMission());
  const { missionId } = store.getState().dove.missions!.findLast((one) => one.missionType === 'JOURNEY')!;
  const rows = () =>
    store.getState().dove.userMissions!.filter((row) => String(row.missionId) === String(missionId)).length;
  standin().order('/complete-mission', { delay: 150 });
  const doing = store.dispatch(thunkCompleteMission({ missionId }));
  await store.dispatch(thunkGetUserMission());
  expect(rows()).toBe(1);

  standin().order('/user-mission', { delay: 150 });
  const listing = store.dispatch(thunkGetUserMission());
  await store.dispatch(thunkCompleteMission({ missionId }));
  await listing;
  expect(rows()).toBe(1);
  await doing;

  const times = asked('/complete-mission');
  await store.dispatch(thunkCompleteMission({ missionId }));
  expect([rows(), asked('/complete-mission')]).toEqual([1, times + 1]);
});

test('new clothes take the place of what was worn there', async () => {
  await store.dispatch(thunkGetAllItem());
  const costumes = store.getState().dove.allItems!.filter((item) => item.itemType === 'COSTUME');
  standin().world.game!['100201'].ownedItems.push(costumes[0].itemId, costumes[1].itemId);
  for (const { itemId } of costumes.slice(0, 2)) await store.dispatch(thunkEquipItem(itemId));
  const worn = pako().equippedItems?.filter((id) => costumes.some(({ itemId }) => itemId === id));
  expect(worn).toEqual([costumes[1].itemId]);
});

test('who is dressed in vain hears so, once the mascot is seen as he is', async () => {
  await store.dispatch(thunkGetAllItem());
  const [{ itemId }] = store.getState().dove.allItems!.filter((item) => item.itemType === 'COSTUME');
  const say = jest.spyOn(Toast, 'show').mockReturnValue();
  standin().order('/item/equip', { status: 500 });
  await store.dispatch(thunkGetDoveUser());
  await store.dispatch(thunkUnequipItem(itemId));
  await store.dispatch(thunkEquipItem(itemId));
  await until(() => say.mock.calls.length);
  expect(say.mock.calls).toEqual([[expect.stringContaining('Chưa thay đồ được')]]);
  expect(pako().equippedItems).not.toContain(itemId);
  say.mockRestore();
});

test('a record of the mascot that left before a change brings no old clothes back', async () => {
  await store.dispatch(thunkGetAllItem());
  const { itemId } = store.getState().dove.allItems!.find((item) => item.itemType === 'COSTUME')!;
  const before = { ...pako(), equippedItems: [] };
  standin().world.game!['100201'].ownedItems.push(itemId);
  standin().order('/dove/app/user', { delay: 100, body: { status: 0, data: before } });
  standin().order('/item/equip', { delay: 200 });
  const late = store.dispatch(thunkGetDoveUser());
  await wait(20);
  await store.dispatch(thunkEquipItem(itemId));
  await late;
  expect(pako().equippedItems).toContain(itemId);
});

test('who logs out during the meal pays for nobody else', async () => {
  const meal = store.dispatch(thunkFeed({ coin: 50, eatDurationInSeconds: 0.1 }));
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  await meal;
  expect(asked('/pako/feed')).toBe(0);
});
