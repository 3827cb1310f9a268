import { AccountActions } from './account/AccountSlice';
import { rootReducer } from './rootReducer';
import type { RootState } from './RootState';

const start = rootReducer(undefined, { type: 'start' });

/** The start state with some fields of some slices replaced. */
const stateWith = (fields: { [K in keyof RootState]?: Partial<RootState[K]> }) =>
  Object.fromEntries(
    Object.entries(start).map(([name, slice]) => [name, { ...slice, ...fields[name as keyof RootState] }]),
  ) as unknown as RootState;

const loyalty = {
  loyaltyTransactions: [1],
  checkinStatuses: [{ referenceId: 'Sad', time: '' }],
};
const opened = () => 'kept';
const before = stateWith({
  account: {
    userInfo: { userId: 7, apiSecret: 'personal' },
    gafType: 'GOOGLE',
    biometricId: 5,
    currentPhone: '0912345678',
    profile: [{ balance: 1 }],
  },
  app: { language: 'en', env: 'DEV' },
  dove: {
    pako: { userId: 7 } as RootState['dove']['pako'],
    season: { seasonCode: 'SEASON_SAO_THUY', name: 'Sao Thủy' },
    missions: [{ missionId: 1 }] as RootState['dove']['missions'],
    petTicket: 3,
    openedMiniApps: ['A'],
    showDownloadRefScreen: true,
  },
  notification: {
    deviceToken: 'token',
    notifications: [{ notificationId: 1 }],
    totalUnreadCount: 4,
    total: 9,
  },
  community: {
    myCommunity: { point: 1 },
    topSchool: [{ schoolId: 1, name: 'A', point: 1 }],
    giveAway: [{ rewardHistoryId: 1, name: 'A' }],
  },
  loyalty: {
    ...loyalty,
    myLoyalty: { point: 5 },
    teleGifts: [{ teleVoucherTranId: 1 }] as RootState['loyalty']['teleGifts'],
    velkorTransactions: [{ transactionId: 2 }] as RootState['loyalty']['velkorTransactions'],
  },
  topup: { topUpFailedCount: 2 },
  packageReducer: { searchFeature: [new Date(0), opened] },
  nct: { confirmToUse: true },
  pakoAI: { token: 'guest', customer: { customerId: 1 }, isLoggedIn: true },
  qozStar: { expiringStars: 4 },
  miniApps: { recentSearch: [{ appId: 1 }], miniApps: [{ appId: 1 }] },
});

it('takes the user out at logout and leaves what belongs to the phone', () => {
  const after = rootReducer(before, AccountActions.logout());

  expect(after.account).toMatchObject({
    userInfo: {},
    gafType: 'VELKOR',
    biometricId: 5,
    currentPhone: '0912345678',
  });
  expect(after.account.profile).toEqual([{ balance: 1 }]);
  expect(after.dove).not.toHaveProperty('petTicket');
  expect(after.dove).toMatchObject({
    pako: null,
    openedMiniApps: [],
    showDownloadRefScreen: true,
  });
  expect(after.dove.season).toBe(before.dove.season);
  expect(after.dove.missions).toEqual([{ missionId: 1 }]);
  expect(after.notification).toMatchObject({ deviceToken: 'token', total: 9 });
  for (const field of ['notifications', 'totalUnreadCount'])
    expect(after.notification).not.toHaveProperty(field);
  expect(after.community).toMatchObject({ myCommunity: null, topSchool: [{ schoolId: 1 }] });
  expect(after.community).not.toHaveProperty('giveAway');
  expect(after.loyalty.myLoyalty).toBeNull();
  for (const field of ['loyaltyTransactions', 'myGifts', 'teleGifts', 'velkorTransactions', 'danhSachQua'])
    expect(after.loyalty).not.toHaveProperty(field);
  expect(after.nct.confirmToUse).toBe(false);
  expect(after.pakoAI).toMatchObject({ isLoggedIn: false });
  expect(after.pakoAI).not.toHaveProperty('token');
  expect(after.pakoAI).not.toHaveProperty('customer');
  expect(after.qozStar).toEqual(start.qozStar);
  expect(after.miniApps).toMatchObject({ recentSearch: [], miniApps: [{ appId: 1 }] });
  expect(after.chat.chatgpt.user1.avatar).toBeTruthy();
  expect(after.otp).toMatchObject({ faceid: null, payment: null, expiration: {} });
  expect(after.transaction.monthlyHistories).toHaveLength(6);
  for (const name of ['app', 'topup', 'popup'] as const) expect(after[name]).toBe(before[name]);
  // Records may hold dates and functions: they come through as they are
  expect(after.packageReducer.searchFeature).toEqual([new Date(0), opened]);
});

it('leaves the loyalty lists when no profile was loaded', () => {
  const guest = stateWith({ loyalty });
  expect(rootReducer(guest, AccountActions.logout()).loyalty).toMatchObject(loyalty);
});

it('keeps the traces of a user for the same user only', () => {
  const ekycInfo = { cmt: { fullName: 'Nguyễn Minh Anh' } };
  const used = stateWith({
    account: { userInfo: { userId: 7, apiSecret: 'personal' }, profile: [{ balance: 1 }] },
    activationSubscriber: { ekycInfo },
    subscriber: { cart: [{ id: 'a', sim: { msisdn: '0912000111' }, packages: [], services: [] }] },
    topup: { lastestReceivers: [{ phone: '0987654321', name: 'Huy' }], topUpFailedCount: 4 },
  });
  const left = rootReducer(used, AccountActions.logout());
  // A card is for nobody to find who picks the phone up.
  expect(left.activationSubscriber.ekycInfo).toEqual({});
  const again = rootReducer(left, AccountActions.enter({ userId: '7' }));
  expect(again.subscriber.cart).toBe(used.subscriber.cart);

  const other = rootReducer(left, AccountActions.enter({ userId: 8, apiSecret: 'another' }));
  expect(other.account).toMatchObject({ userInfo: { userId: 8, apiSecret: 'another' } });
  expect(other.account).not.toHaveProperty('profile');
  expect(other.activationSubscriber).toEqual(start.activationSubscriber);
  expect(other.subscriber.cart).toEqual([]);
  expect(other.topup).toMatchObject({ lastestReceivers: [], topUpFailedCount: 4 });
});

it('lets a login over a live session inherit nothing of it', () => {
  const live = stateWith({
    account: {
      userInfo: { userId: 7, apiSecret: 'personal', zodiac: 'Leo' },
      registeredPackages: [{ packageCode: 'VK60' }],
    },
    otp: { charge: 'code' },
    miniApps: { recentSearch: [{ appId: 1 }] },
  });
  const { account, otp, miniApps } = rootReducer(
    live,
    AccountActions.enter({ userId: 8, apiSecret: 'another' }),
  );
  expect(account).toMatchObject({ userInfo: { userId: 8, apiSecret: 'another' } });
  expect(account).not.toHaveProperty('registeredPackages');
  expect(account.userInfo).not.toHaveProperty('zodiac');
  expect(otp.charge).toBeFalsy();
  expect(miniApps.recentSearch).toEqual([]);
});
