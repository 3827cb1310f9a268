import { rootReducer } from './rootReducer';
import type { RootState } from './RootState';

const start = rootReducer(undefined, { type: 'start' });
const odd = [null, 'text', 7, [], {}];

/** What the state holds after a reply. */
const after = (type: string, payload: object, arg: object = {}) =>
  rootReducer(start, { type: `${type}/fulfilled`, payload, meta: { arg, requestId: '1' } });

it.each<[string, object, (state: RootState) => unknown, object]>([
  [
    'dove/thunkGetAllItem',
    { status: 0, data: { rows: odd } },
    ({ dove }) => dove.allItems,
    { itemId: 'A', image: [], requireLevelCode: '' },
  ],
  ['dove/thunkGetAllBadge', { status: 0, data: { rows: odd } }, ({ dove }) => dove.badges, { badgeId: 1 }],
  [
    'loadMyGifts',
    { result: 'success', transactions: odd },
    ({ loyalty }) => loyalty.myGifts,
    { transactionId: 1, gifts: [] },
  ],
  [
    'loadVoucherInCategory',
    { result: 'success', gifts: odd },
    ({ loyalty }) => loyalty.voucherDicts.null.gifts,
    { giftId: 1 },
  ],
  [
    'thunkGetNotifications',
    { result: 'success', notifications: odd },
    (state) => state.notification.notifications,
    { notificationId: 1 },
  ],
])('only well-formed entries of %s enter the state', (type, reply, read, good) => {
  odd.push(good);
  expect(read(after(type, reply, { catId: null, page: 0, limit: 10 }))).toEqual([good]);
  odd.pop();
});

it('gives what the home reads without a second look its form', () => {
  const mission = { missionId: 1, status: 1, name: null, images: 'none', coin: { a: 1 }, badgeIds: null };
  const { missions } = after('dove/thunkGetAllMission', { status: 0, data: { rows: [mission] } }).dove;
  const lists = { images: [], itemIds: [], giftBoxIds: [], badgeIds: [] };
  expect(missions).toEqual([{ missionId: 1, status: 1, name: '', coin: 0, ...lists }]);
  const thumbnail = { name: 'thumbail', url: 'a.png' };
  const holed = { ...mission, images: [null, thumbnail] };
  const [first] = after('dove/thunkGetAllMission', { status: 0, data: { rows: [holed] } }).dove.missions!;
  expect(first.images).toEqual([thumbnail]);
  const contest = { missionId: 1, status: 1, level: null, requireMission: '[2]' };
  const { community } = after('community/thunkGetMissions', { status: 0, data: [contest] });
  expect(community.missions).toEqual([{ ...contest, level: '', requireMission: [] }]);
  const { pako } = after('dove/thunkGetDoveUser', {
    status: 0,
    data: { userId: 1, equippedItems: 'x', Level: { pakoSticker: 'x' } },
  }).dove;
  expect(pako).toMatchObject({ userId: 1, equippedItems: [], badgeIds: [], Level: { pakoSticker: [] } });
});

it('leaves out pictures of a season that come without an address', () => {
  const theme = ['a.png', null, 'b.png'].map((url) => ({ name: 'welcomeUserBanners', url }));
  const { season } = after('dove/thunkGetDoveSeason', { status: 0, data: { theme } }).dove;
  expect(season?.theme).toEqual({ welcomeUserBanners: ['a.png', 'b.png'] });
});

it('takes a flag that is sent as text for what it says', () => {
  const rows = ['0', '1', 0].map((isCompleted, missionId) => ({ missionId, isCompleted }));
  const { userMissions } = after('dove/thunkGetUserMission', { status: 0, data: { rows } }).dove;
  expect(userMissions?.map(({ isCompleted }) => isCompleted)).toEqual([false, true, false]);
});

it('reads the game’s settings as they were meant: one comma too many took everybody’s passport', () => {
  const limits = start.dove.config.DOVE_PASSPORT_CONFIG;
  const read = (value: string) => {
    const rows = [{ key: 'DOVE_PASSPORT_CONFIG', value }];
    return after('dove/thunkGetDoveConfig', { status: 0, data: { rows } }).dove.config.DOVE_PASSPORT_CONFIG;
  };
  expect(read(' {"NORMAL":100,"PREMIUM":1000,} ')).toEqual({ NORMAL: 100, PREMIUM: 1000 });
  expect(read('{"NORMAL":100,"PREMIUM"')).toEqual(limits);
});
