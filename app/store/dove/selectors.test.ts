import { rootReducer } from '@/store/rootReducer';
import type { RootState } from '@/store/RootState';
import { selectDailyMissions, selectJourneyMissions, selectMyPako } from './selectors';

const initial = rootReducer(undefined, { type: 'start' }) as RootState;
const withDove = (dove: object, rest: object = {}): RootState =>
  ({ ...initial, ...rest, dove: { ...initial.dove, ...dove } }) as RootState;

describe('daily missions', () => {
  const missions = [
    { missionId: 1, missionType: 'DAILY' },
    { missionId: 2, missionType: 'DAILY', streak: 7 },
    { missionId: 3, missionType: 'DAILY', streak: 7 },
    { missionId: 4, missionType: 'JOURNEY' },
  ];
  const userMissions = [
    { missionId: '1', streak: 1, isCompleted: 1 },
    { missionId: 2, streak: 4, isCompleted: 0 },
    { missionId: 3, streak: 7, isCompleted: true },
  ].map((row) => ({ ...row, completedAt: '2026-06-15T20:00:00' }));
  const doneOn = (day: string) =>
    selectDailyMissions(withDove({ missions, userMissions }), day).map((one) => one.streakCompleted);

  it.each([
    ['2026-06-15', [1, 4, 7]],
    // After midnight yesterday's mission is open again, a streak still stands, and a whole week is over.
    ['2026-06-16', [0, 4, 0]],
    ['2026-06-17', [0, 0, 0]],
  ])('on %s are done %j times', (day, done) => expect(doneOn(day)).toEqual(done));
});

test('a step of the journey that the server counted twice leaves the next one open', () => {
  const missions = [1, 2, 3].map((missionId) => ({
    missionId,
    missionType: 'JOURNEY',
    missionOrder: missionId,
  }));
  const userMissions = [1, 1].map((missionId) => ({ missionId, isCompleted: 1 }));
  expect(selectJourneyMissions(withDove({ missions, userMissions })).finished).toBe(1);
});

describe('the record of the mascot', () => {
  const account = { userInfo: { apiSecret: 's', userId: 1 } };
  const config = { DOVE_PASSPORT_CONFIG: { NORMAL: 100, PREMIUM: 1000 } };

  it.each([
    [99, 'NONE'],
    [100, 'NORMAL'],
    [1000, 'PREMIUM'],
    [undefined, 'NONE'],
  ])('with %s Zorbit earned has the passport %s', (lifetimePoint, passportType) => {
    const loyalty = { ...initial.loyalty, myLoyalty: { point: 5, lifetimePoint } };
    const state = withDove({ pako: { userId: 1 }, config }, { account, loyalty });
    expect(selectMyPako(state).passportType).toBe(passportType);
  });

  it('is the same one until something in it changes, and knows what the mascot wears', () => {
    const allItems = [
      { itemId: 'COSTUME_1', itemType: 'COSTUME', name: 'a' },
      { itemId: 'PET_1', itemType: 'PET', name: 'b' },
    ];
    const state = withDove({ pako: { userId: 1, equippedItems: ['PET_1'] }, allItems });
    const pako = selectMyPako(state);
    expect(pako).toMatchObject({ petId: 'PET_1', FEED_STATUS: 'FULL', SLEEP_STATUS: 'AWAKE' });
    expect(pako.costume).toBeUndefined();
    expect(selectMyPako({ ...state, app: { ...state.app } })).toBe(pako);
  });
});
