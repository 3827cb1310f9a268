import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RankRace } from '@/services/api/DoveApi';
import type { ThemeColors } from '@/theme/AppTheme';
import { endMission } from './begunMissions';
import { doveReducers } from './doveReducers';
import { socialReducers } from './socialReducers';
import type { Forms } from '@/store/known/forms';
import type { Lifetimes } from '@/store/lifetimes';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import { vietnamNow } from '@/utils/vietnamTime';
import type { ClanEvent, PetCatalogueEntry, S2SProfile, S2SReward, SharedPet } from './socialRecords';

type Id = string | number;

export interface NamedUrl {
  name: string;
  url: string;
}

export type FeedStatus = 'FULL' | 'HUNGRY' | 'EATING';
export type SleepStatus = 'AWAKE' | 'SLEEPY' | 'SLEEPING';

export interface PakoLevel {
  levelCode: string;
  name: string;
  expStart: number;
  expEnd: number;
  /** Vector animations by state. */
  pakoSticker?: NamedUrl[];
  /** The level's skeletal animation. */
  pakoSpine2d?: { atlasUrl: string; jsonUrl: string } | null;
  feedConfig: { priceByCoin: number; eatDurationInSeconds: number };
  sleepConfig: { priceByCoin: number; sleepTimeInSeconds: number; wakeTimeInSeconds: number };
}

/** The gamified user and the mascot, as the server sends them. */
export interface PakoProfile {
  userId: Id;
  /** "LEVEL_" and the level's number. */
  levelCode: string;
  Level?: PakoLevel | null;
  exp: number;
  coin: number;
  zorbit: number;
  lifetimeCoin?: number;
  badgeIds?: Id[];
  flexBadge?: Id | null;
  ownedItems?: string[];
  equippedItems?: string[];
  petUserId?: Id | null;
  passportType?: 'PREMIUM' | 'NORMAL' | 'NONE';
  createdAt?: string;
  DOB?: string;
  /** Absent reads as "FULL". */
  FEED_STATUS?: FeedStatus;
  requireFeedAt?: string | null;
  lastFeeding?: string | null;
  /** Absent reads as "AWAKE". */
  SLEEP_STATUS?: SleepStatus;
  requireSleepAt?: string | null;
  wakeAt?: string | null;
  lastSleeping?: string | null;
}

export interface DoveSeason {
  seasonCode: string;
  name: string;
  status?: number | string;
  startTime?: string;
  endTime?: string;
  colorConfig?: Partial<ThemeColors> | null;
  /** Addresses of the season's artwork; a name that the server sent twice holds a list. */
  theme?: Record<string, string | string[]>;
}

export interface JourneyMission {
  missionId: Id;
  missionType: string;
  missionOrder: number;
  missionAction: string;
  /** Days in a row that the mission takes. */
  streak: number;
  status: number | string;
  name: string;
  description?: string;
  /** The mission's window: open from the start, or never closing, without them. */
  startTime?: string | null;
  endTime?: string | null;
  images?: NamedUrl[];
  colorConfig?: Record<string, string>;
  coin?: number;
  itemIds?: string[];
  giftBoxIds?: Id[];
  badgeIds?: Id[];
}

export interface DoveUserMission {
  userMissionId?: Id;
  missionId: Id;
  streak: number;
  completedAt: string;
  isCompleted: boolean | number;
  /** What the completing feature sent. The mood check-in keeps `{data, date}` for each day. */
  customData?: unknown;
  V2_DOVE_MISSION?: Partial<JourneyMission>;
}

export interface ClosetItem {
  /** The kind of item, "_", and the rest. */
  itemId: string;
  itemCode?: string;
  itemType: 'COSTUME' | 'PET' | 'EMOJI' | 'ACCESSORY' | (string & {});
  name: string;
  image?: NamedUrl[];
  gradeItem?: string;
  priceByCoin: number;
  beforeDiscountPriceByCoin?: number;
  requireLevelCode?: string;
  maxLevelCode?: string;
  categoryId?: Id;
  ItemCategory?: { name: string; assets?: { headerIcon?: string } };
}

export interface Badge {
  badgeId: Id;
  name: string;
  image: string;
  description: string;
}

export interface TooltipTutorial {
  /** The step now shown, "Step_1" to "Step_10"; never stored. */
  showingTooltip?: string;
  shownTooltip?: Record<string, boolean>;
  /** Beside them the layout of each step's target, by step name. */
  [step: string]: unknown;
}

interface CheckinTime {
  time: string;
}

export interface DoveState {
  /** Null while nobody is logged in or before the first load. */
  pako: PakoProfile | null;
  season: DoveSeason | null;
  allItems?: ClosetItem[];
  missions?: JourneyMission[];
  badges?: Badge[];
  /** What the user set out to do last, for the feature that does it to complete. Never stored. */
  pendingCompleteMission: string | null;
  /** All that they set out to do and haven't done yet: see `hasBegun`. */
  begunMissions: string[];
  justBoughtItemId: { itemId: string; missionCommunityId?: string | null } | null;
  userMissions?: DoveUserMission[];
  /** Actions of the missions whose reward has been shown, whoever showed it. */
  rewarded: string[];
  config: Record<string, unknown>;
  comicShown: Record<string, string> | null;
  journeyComicShown: Record<string, string>;
  journeyMisison1ComicShown: Record<string, string>;
  onboardingBypassed: boolean;
  rankRaces?: RankRace[];
  checkinWatering: CheckinTime[];
  tooltipTutorial: TooltipTutorial;
  checkinRoastTurkey: CheckinTime[];
  checkinMakeBottery: CheckinTime[];
  /** Codes of the mini apps opened since the last clear. */
  openedMiniApps: string[];
  allPets?: PetCatalogueEntry[];
  myPets?: SharedPet[];
  petTicket?: number;
  clanEvents?: ClanEvent[];
  myClanEvents?: ClanEvent[];
  s2sProfile?: S2SProfile;
  s2sRewards?: S2SReward[];
  s2sHistories: never[];
  showDownloadRefScreen: boolean;
  updateTime?: string;
}

const initialState: DoveState = {
  pako: null,
  season: null,
  pendingCompleteMission: null,
  begunMissions: [],
  justBoughtItemId: null,
  rewarded: [],
  config: {
    DOVE_JOURNEY_NAME: { SEASON_SAO_THUY: 'Giúp Thuỷ vương sắp xếp phòng thí nghiệm' },
    DOVE_PASSPORT_CONFIG: { NORMAL: 1, PREMIUM: 2000001 },
  },
  comicShown: null,
  journeyComicShown: {},
  journeyMisison1ComicShown: {},
  onboardingBypassed: false,
  checkinWatering: [],
  tooltipTutorial: {},
  checkinRoastTurkey: [],
  checkinMakeBottery: [],
  openedMiniApps: [],
  s2sHistories: [],
  showDownloadRefScreen: false,
};

const isoNow = () => new Date(serverNow()).toISOString();

/** True once the clock has reached a deadline; false without a valid one. */
const hasPassed = (time: string | null | undefined) => (readDate(time)?.valueOf() ?? Infinity) <= serverNow();

const STEPS = Array.from({ length: 10 }, (_, i) => `Step_${i + 1}`);

const markComic =
  (key: 'comicShown' | 'journeyComicShown' | 'journeyMisison1ComicShown') => (state: DoveState) => {
    const userId = state.pako?.userId;
    if (userId !== undefined) state[key] = { ...state[key], [userId]: isoNow() };
  };

const checkIn =
  (key: 'checkinWatering' | 'checkinRoastTurkey' | 'checkinMakeBottery') => (state: DoveState) => {
    state[key] = [...(state[key] ?? []), { time: vietnamNow() }];
  };

export const doveForms: Forms<DoveState> = {
  allItems: 'list',
  missions: 'list',
  badges: 'list',
  userMissions: 'list',
  rankRaces: 'list',
  allPets: 'list',
  myPets: 'list',
  clanEvents: 'list',
  myClanEvents: 'list',
  s2sRewards: 'list',
  petTicket: 'number',
  s2sProfile: 'record',
};

export const doveLifetimes: Lifetimes<DoveState> = {
  pako: 'untilLogout',
  season: 'always',
  allItems: 'untilLogout',
  missions: 'always',
  badges: 'untilLogout',
  pendingCompleteMission: 'untilLogout, unstored',
  begunMissions: 'untilLogout, unstored',
  justBoughtItemId: 'untilLogout',
  userMissions: 'untilLogout',
  rewarded: 'untilLogout, unstored',
  config: 'always',
  comicShown: 'always',
  journeyComicShown: 'always',
  journeyMisison1ComicShown: 'always',
  onboardingBypassed: 'always',
  rankRaces: 'always',
  checkinWatering: 'untilLogout',
  tooltipTutorial: { rest: 'always', showingTooltip: 'always, unstored' },
  checkinRoastTurkey: 'untilLogout',
  checkinMakeBottery: 'untilOtherUser',
  openedMiniApps: 'untilLogout',
  allPets: 'untilLogout',
  myPets: 'untilLogout',
  petTicket: 'untilLogout',
  clanEvents: 'untilLogout',
  myClanEvents: 'untilLogout',
  s2sProfile: 'untilLogout',
  s2sRewards: 'always',
  s2sHistories: 'untilLogout',
  showDownloadRefScreen: 'always',
  updateTime: 'always',
};

export const DoveSlice = createSlice({
  name: 'slice/DoveSlice',
  initialState,
  reducers: {
    forceUpdateDoveData(state) {
      state.updateTime = isoNow();
    },
    updateFeedStatus({ pako }) {
      const isFull = pako && (pako.FEED_STATUS || 'FULL') === 'FULL';
      if (isFull && hasPassed(pako.requireFeedAt)) pako.FEED_STATUS = 'HUNGRY';
    },
    /** Takes the level's `sleepConfig`. It runs every second, so it writes only valid times. */
    updateSleepStatus({ pako }, { payload }: PayloadAction<Partial<PakoLevel['sleepConfig']> | undefined>) {
      if (!pako) return;
      const isAwake = (pako.SLEEP_STATUS || 'AWAKE') === 'AWAKE';
      if (isAwake && hasPassed(pako.requireSleepAt)) pako.SLEEP_STATUS = 'SLEEPY';
      if (pako.SLEEP_STATUS !== 'SLEEPING' || !hasPassed(pako.wakeAt)) return;
      pako.SLEEP_STATUS = 'AWAKE';
      const awake = Number(payload?.wakeTimeInSeconds);
      if (Number.isFinite(awake)) pako.requireSleepAt = new Date(serverNow() + awake * 1000).toISOString();
    },
    /** Begins a mission beside those begun before; without one nothing is under way any more. */
    setPendingCompleteMission(state, { payload }: PayloadAction<string | null | undefined>) {
      state.pendingCompleteMission = payload ?? null;
      state.begunMissions = payload ? [...state.begunMissions.filter((one) => one !== payload), payload] : [];
    },
    endMission: (state, { payload }: PayloadAction<string | undefined>) => endMission(state, payload),
    noteReward(state, { payload }: PayloadAction<string>) {
      if (!state.rewarded.includes(payload)) state.rewarded.push(payload);
    },
    /** The server hasn't counted the mission after all: its reward is still to come. */
    takeRewardBack(state, { payload }: PayloadAction<string>) {
      state.rewarded = state.rewarded.filter((one) => one !== payload);
    },
    setComicShowTime: markComic('comicShown'),
    setJourneyComicShowTime: markComic('journeyComicShown'),
    setJourneyMission1ComicShowTime: markComic('journeyMisison1ComicShown'),
    setOnboardingBypassed(state, { payload }: PayloadAction<unknown>) {
      state.onboardingBypassed = Boolean(payload);
    },
    /** Nobody is logged in any more: what belonged to the user goes, the season and its missions stay. */
    resetDoveState(state) {
      Object.assign(state, {
        allItems: undefined,
        badges: undefined,
        pendingCompleteMission: null,
        begunMissions: [],
        season: state.season ?? null,
        pako: null,
        userMissions: undefined,
        rewarded: [],
        justBoughtItemId: null,
        config: state.config ?? {},
        comicShown: state.comicShown ?? {},
        journeyComicShown: state.journeyComicShown ?? {},
        journeyMisison1ComicShown: state.journeyMisison1ComicShown ?? {},
      });
    },
    watering: checkIn('checkinWatering'),
    roastTurkey: checkIn('checkinRoastTurkey'),
    makeBottery: checkIn('checkinMakeBottery'),
    /** Keeps the layout of a step's target, from which the tour draws its opening. */
    setTooltipTutorial(state, { payload }: PayloadAction<{ key: string; value: unknown }>) {
      state.tooltipTutorial = { ...state.tooltipTutorial, [payload.key]: payload.value };
    },
    /** Shows a step and marks it, ends the tour ("skip" marks all steps), or hides the step (no payload). */
    showTooltipTutorial(state, { payload }: PayloadAction<string | undefined>) {
      const done = payload === 'skip' ? STEPS : payload ? [payload] : [];
      state.tooltipTutorial = {
        ...state.tooltipTutorial,
        showingTooltip: payload === 'skip' ? undefined : payload,
        shownTooltip: {
          ...state.tooltipTutorial?.shownTooltip,
          ...Object.fromEntries(done.map((step) => [step, true])),
        },
      };
    },
    openMiniApp(state, { payload }: PayloadAction<string>) {
      state.openedMiniApps = [...(state.openedMiniApps ?? []), payload];
    },
    clearMiniApps(state) {
      if (state.openedMiniApps?.length) state.openedMiniApps = [];
    },
    setShowDownloadRefScreen(state, { payload }: PayloadAction<unknown>) {
      state.showDownloadRefScreen = Boolean(payload);
    },
  },
  extraReducers: (builder) => {
    doveReducers(builder);
    socialReducers(builder);
  },
});

export const {
  forceUpdateDoveData,
  updateFeedStatus,
  updateSleepStatus,
  setPendingCompleteMission,
  endMission: endBegunMission,
  setComicShowTime,
  setJourneyComicShowTime,
  setJourneyMission1ComicShowTime,
  setOnboardingBypassed,
  resetDoveState,
  watering,
  setShowDownloadRefScreen,
} = DoveSlice.actions;

export const DoveActions = DoveSlice.actions;
