import { createSlice } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';
import type { ThemeColors } from '@/theme/AppTheme';
import { closet, type ClosetState } from './parts/closet';
import { mascot, type MascotState } from './parts/mascot';
import { meetings, type MeetingsState } from './parts/meetings';
import { missions, type MissionsState } from './parts/missions';
import { pets, type PetsState } from './parts/pets';
import { referral, type ReferralState } from './parts/referral';
import { season, type SeasonState } from './parts/season';
import { tour, type TourState } from './parts/tour';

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

export interface CheckinTime {
  time: string;
}

/** Everything that the game knows: each subject's part, its rules and replies stand in its own file. */
export interface DoveState
  extends
    MascotState,
    SeasonState,
    MissionsState,
    ClosetState,
    PetsState,
    MeetingsState,
    ReferralState,
    TourState {}

const initialState: DoveState = {
  ...mascot.state,
  ...season.state,
  ...missions.state,
  ...closet.state,
  ...pets.state,
  ...meetings.state,
  ...referral.state,
  ...tour.state,
};

export const doveLifetimes: Lifetimes<DoveState> = {
  ...mascot.lifetimes,
  ...season.lifetimes,
  ...missions.lifetimes,
  ...closet.lifetimes,
  ...pets.lifetimes,
  ...meetings.lifetimes,
  ...referral.lifetimes,
  ...tour.lifetimes,
};

export const DoveSlice = createSlice({
  name: 'slice/DoveSlice',
  initialState,
  reducers: {
    ...mascot.reducers,
    ...season.reducers,
    ...missions.reducers,
    ...referral.reducers,
    ...tour.reducers,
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
  },
  extraReducers: (builder) => {
    mascot.replies(builder);
    season.replies(builder);
    missions.replies(builder);
    closet.replies(builder);
    pets.replies(builder);
    meetings.replies(builder);
    referral.replies(builder);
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
