import type { LoyaltyGift, PartnerVoucherTransaction } from '@/store/loyalty/LoyaltySlice';

type Id = string | number;

export interface CommunitySchool {
  schoolId: Id;
  name: string;
  address?: string;
  image?: string;
  point: number;
  /** 1 is shown. */
  status?: number;
}

/** The user's own school in a ranking; places count from 0. */
export interface MySchoolRank extends Partial<CommunitySchool> {
  rank: number;
  /** Of one week, in its ranking. */
  totalPoint?: number;
}

/** A school in the ranking of one week. */
export interface SchoolOfWeek {
  VELKOR_COMMUNITY_SCHOOLS?: Partial<CommunitySchool>;
  totalPoint: number;
}

export interface CommunityMembership {
  schoolId?: Id;
  point: number;
  totalTurn?: number;
  /** Present once the user has joined a school; the place counts from 0, -1 is none. */
  VELKOR_COMMUNITY_SCHOOL?: CommunitySchool & { mySchoolRank?: number };
}

export type CommunityMissionType =
  | 'MISSION_QUIZ'
  | 'MISSION_MINIGAME'
  | 'MISSION_INTERACT'
  | 'MISSION_INTERACT_REGISTER_PACKAGE'
  | 'MISSION_INTERACT_TOPUP'
  | (string & {});

export interface CommunityMission {
  missionId: Id;
  missionType: CommunityMissionType;
  missionOrder: number;
  /** "LEVEL_" and its number. */
  level: string;
  name: string;
  point: number;
  turn: number;
  startTime?: string;
  endTime?: string;
  requireMission?: Id[];
  /** -1: again on a later day. */
  streak?: number;
  status: number;
}

export interface CommunityUserMission {
  missionId: Id;
  point?: number;
  turnPromotion?: number;
  isCompleted?: number | boolean;
  /** What was sent with the completion. */
  customData?: unknown;
  createdAt: string;
  completedAt?: string;
}

export interface CommunityReward {
  status: number;
  order: number;
  rewardRecipient: 'MEMBER' | 'SCHOOL';
  name: string;
  description?: string;
  images?: string[];
  point?: number;
  quantity?: number;
  remainingQuantity?: number;
}

/** A reward that the user may take now. */
export interface CommunityOffer {
  rewardId?: Id;
  rewardHistoryId: Id;
  name: string;
  images?: string[];
  source?: 'URBOX' | 'SNB' | (string & {});
  voucherExpirationDate?: string;
  redeemExpirationDate?: string;
  /** A give-away is over then. */
  endTime?: string;
  remainingQuantity?: Id;
  redeemed?: number | boolean;
}

/** A voucher that a school may hand out in a week. */
export interface SchoolOffer {
  schoolRewardHistoryId: Id;
  remainingQuantity?: Id;
  redeemed?: number | boolean;
  VELKOR_COMMUNITY_REWARD?: Pick<CommunityOffer, 'name' | 'images' | 'source' | 'voucherExpirationDate'>;
}

/** A reward that the user has taken. Which of the last three it has depends on where it comes from. */
export interface CommunityRewardHistory {
  rewardHistoryId: Id;
  createdAt: string;
  expirationDate?: string;
  giftCode?: string;
  VELKOR_COMMUNITY_REWARD?: {
    name: string;
    images?: string[];
    /** Spelt so by the server. */
    desciption?: string;
    source?: 'URBOX' | 'SNB' | (string & {});
    /** "DD/MM/YYYY" */
    voucherExpirationDate?: string;
  };
  VELKOR_COMMUNITY_URBOX_TRANSACTION?: PartnerVoucherTransaction;
  VELKOR_COMMUNITY_URBOX_GIFT?: Partial<LoyaltyGift>;
  VELKOR_COMMUNITY_SNB_COUPON?: { mainBalance: number; expireAt: string };
}

export interface DoublePointReward {
  rewardHistoryId: Id;
  redeemed: number;
  expirationDate: string;
}

export interface CommunityQuiz {
  quizId: Id;
  /** Questions count from 1. */
  length: number;
  /** How many answers to pick; 1 when absent. */
  numAnswer?: number;
}

export interface CommunityQuestion {
  userQuestionId: Id;
  question: string;
  images?: string[];
  /** Texts by answer key. */
  options: Record<string, string>;
  /** Seconds; -1 is no limit. */
  limitTime: number;
  /** Points by the seconds that are left; a list, or a record of its entries. */
  baremPoint?: unknown;
  greenStar?: unknown;
  pakoStar?: unknown;
  luckyStar?: unknown;
  /** Seconds in which the lucky star can be taken. */
  VELKOR_COMMUNITY_LEVEL?: { timeLuckStar?: number };
}

export interface ContestAnswerResult {
  point: number;
  /** With the last answer. */
  finalResult?: { result?: unknown; totalPoint?: number; turn?: number };
}

export interface CommunityPointHistoryRow {
  detail: string;
  createdAt: string;
  point: number;
  VELKOR_COMMUNITY_MISSIONS?: { level: string; missionOrder: number };
  VELKOR_COMMUNITY_USER_MISSIONS?: { turnPromotion?: number };
}

interface Student {
  nickname?: string;
  fullname?: string;
  avatar?: string;
}
/** Two rankings of members name their people differently. */
export interface RankedStudent {
  point: number;
  /** Of one week, in its ranking. */
  totalPoint?: number;
  USER?: Student;
  USERS?: Student;
}

export interface VendingMachine {
  name: string;
  address: string;
  /** Latitude first. */
  coordinates: [Id, Id];
}
