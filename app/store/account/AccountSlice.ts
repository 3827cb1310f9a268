import type { RegisteredPackage, SubscriberInfo, SubscriberProfile } from '@/services/api/AccountApi';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { readDate } from '@/utils/readDate';
import { readDayFirst } from '@/utils/readDayFirst';
import { accountReducers, enterSession } from './accountReducers';
import * as operations from './operations';
import type { Lifetimes } from '@/store/lifetimes';
import { vietnamNow, vietnamTime } from '@/utils/vietnamTime';

export interface UserPhone {
  phone: string;
  isPrimary?: number;
  name?: string;
  type?: string | number;
}

/** The logged-in user as the login replies describe it. */
export interface UserInfo {
  userId?: string | number;
  /** The personal secret: its presence means that somebody is logged in. */
  apiSecret?: string;
  /** Renews the personal secret once it has run out. */
  refreshKey?: string;
  /** The first entry is the user's own number. */
  phone?: UserPhone[];
  type?: string;
  name?: string;
  nickname?: string;
  fullname?: string;
  username?: string;
  avatar?: string;
  hasPass?: boolean | number;
  zodiac?: string;
  subscriberInfo?: SubscriberInfo | null;
  gafId?: string;
  gafType?: string;
  gafProfile?: { type?: string; token?: string; gafEmail?: string };
}

/** Only `enter`, `renew` and `logout` write the session itself. */
type UserDetails = UserInfo & { userId?: never; apiSecret?: never; refreshKey?: never };

export interface AccountState {
  userInfo: UserInfo;
  /** They have logged in on another phone since: the server wants this login on its socket no more. */
  isElsewhere: boolean;
  /** Under which the server holds this phone's biometric key; -1 once the user switched it off. */
  biometricId: number | null;
  biometricPhone: string | null;
  profile?: SubscriberProfile[];
  registeredPackages?: RegisteredPackage[];
  registeredServices?: unknown[];
  /** Whether stars stand in place of the balance. The phone remembers it, though none of today's screens reads it. */
  hiddenBalance: boolean;
  /** The last valid number typed on a login screen. */
  currentPhone: string;
  gafType: string;
  /** User ids that have seen the season's welcome pages. */
  welcomeUserBannerShown: Record<string, true>;
  lastTimeShowND13: string | null;
  lastTimeRemindLaterND13: string | null;
  /** Who used this phone before the last logout. */
  lastUserId?: string | number;
}

const initialState: AccountState = {
  userInfo: {},
  isElsewhere: false,
  biometricId: null,
  biometricPhone: null,
  hiddenBalance: true,
  currentPhone: '',
  gafType: 'VELKOR',
  welcomeUserBannerShown: {},
  lastTimeShowND13: null,
  lastTimeRemindLaterND13: null,
};

export const accountLifetimes: Lifetimes<AccountState> = {
  userInfo: {
    rest: 'untilLogout',
    apiSecret: 'untilLogout, safe',
    refreshKey: 'untilLogout, safe',
    refreshToken: 'untilLogout, safe',
    gafProfile: { rest: 'untilLogout', token: 'untilLogout, safe' },
  },
  isElsewhere: 'untilLogout',
  biometricId: 'always',
  biometricPhone: 'always',
  profile: 'untilOtherUser, served list',
  registeredPackages: 'untilLogout, served list',
  registeredServices: 'untilLogout, served list',
  hiddenBalance: 'always',
  currentPhone: 'always',
  gafType: 'untilLogout',
  welcomeUserBannerShown: 'untilLogout',
  lastTimeShowND13: 'untilLogout',
  lastTimeRemindLaterND13: 'untilLogout',
  lastUserId: 'always',
};

export const AccountSlice = createSlice({
  name: 'slice/AccountSlice',
  initialState,
  reducers: {
    /** Somebody has logged in. A login over another person's session starts without that person's data. */
    enter(state, { payload }: PayloadAction<UserInfo>) {
      enterSession(state, payload);
    },
    /** The server has renewed the secrets of the session. */
    renew({ userInfo }, { payload }: PayloadAction<{ apiSecret: string; refreshKey: string }>) {
      if (userInfo.apiSecret) Object.assign(userInfo, payload);
    },
    /**
     * Nobody is logged in any more. The root reducer does it all, by the lifetimes of the fields. "ended": it wasn't the
     * user's wish. What they were still sending waits until they are back.
     */
    logout(_state, _action: PayloadAction<'ended' | undefined>) {},
    updateState: (state, { payload }: PayloadAction<Partial<AccountState>>) =>
      void Object.assign(state, payload),
    /** What the user says about themselves. */
    updateUserInfo(state, { payload }: PayloadAction<UserDetails>) {
      enterSession(state, payload);
    },
    updateSubscriberInfo(state, { payload }: PayloadAction<SubscriberInfo>) {
      state.userInfo.subscriberInfo = payload;
    },
    setBiometricsId(state, { payload }: PayloadAction<number | null>) {
      state.biometricId = payload;
    },
    setCurrentPhone(state, { payload }: PayloadAction<string>) {
      state.currentPhone = payload;
    },
    updateWelcomeUserShown(state, { payload }: PayloadAction<string | number>) {
      state.welcomeUserBannerShown[payload] = true;
    },
    setLastTimeShowND13(state) {
      state.lastTimeShowND13 = vietnamNow();
    },
    setLastTimeRemindLaterND13(state, { payload }: PayloadAction<string | undefined>) {
      const given = readDate(payload) ?? readDayFirst(payload);
      state.lastTimeRemindLaterND13 = given ? vietnamTime(given) : vietnamNow();
    },
  },
  extraReducers: accountReducers,
});

const { setupBiometric, loadSubscriberInfo, initAccount, initPackages, thunkGetProfile, thunkLoginGAF } =
  operations;

export const AccountActions = {
  ...AccountSlice.actions,
  setupBiometric,
  loadSubscriberInfo,
  initAccount,
  initPackages,
  thunkGetProfile,
  thunkLoginGAF,
};
