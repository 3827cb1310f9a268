type Id = string | number;

export interface PetOwner {
  id?: Id;
  avatar?: string;
  nickname?: string;
  fullname?: string;
  phone?: string;
}

/** A pet that two friends raise together. */
export interface SharedPet {
  petUserId: Id;
  petId?: Id;
  userId1: Id;
  userId2: Id;
  User1?: PetOwner;
  User2?: PetOwner;
  /** "OFF" pets are gone. */
  state: 'NORMAL' | 'TIRED' | 'LOCK' | 'OFF' | (string & {});
  /** Days in a row on which the friends were in touch. */
  streak: number;
  name?: string;
  /** Empty until the friends have chosen a pet. */
  image?: string;
  /** A record, or its JSON text: the tired pet, and pictures by streak. */
  assets?: Record<string, unknown> | string | null;
  lastTiredTime?: string | null;
  /** The pet they raise now; those they have unlocked (a text joined by ",", or one id); and their names. */
  petIdCurrent?: Id;
  pets?: Id;
  petUnlocks?: { petId: Id; name?: string }[];
}

/** A pet of the catalogue. */
export interface PetCatalogueEntry {
  petId: Id;
  name?: string;
  image?: string;
  assets?: { lockImage?: string } | null;
}

/** Days in a row that unlock a pet. */
export interface PetStreakMilestone {
  petRewardId: Id;
  streak: number;
  name?: string;
  assets?: { streakImages?: string } | null;
  PetInfo?: PetCatalogueEntry;
}

export type ClanEventVote = 'NOT_VOTE' | 'GOING' | 'NOT_GOING' | 'MAYBE';

export interface ClanEventHost {
  avatar?: string;
  nickname?: string;
  fullname?: string;
  username?: string;
}

export interface ClanEventAttendee extends ClanEventHost {
  /** Their profile's id; votes match by `userId`. */
  id?: Id;
  userId: Id;
  status: ClanEventVote;
}

/** A meeting that its host invites friends to. */
export interface ClanEvent {
  clanEventId: Id;
  userId?: Id;
  name: string;
  description?: string;
  location?: string;
  /** A local time as text, or milliseconds. */
  startTime: Id;
  endTime?: Id;
  images?: string[];
  /** The lists may leave it out. */
  hostDetail?: ClanEventHost;
  attendeesDetail?: ClanEventAttendee[];
  /** The chat group it was made from. */
  groupId?: Id | null;
  createdAt?: Id;
}

export interface S2SProfile {
  /** The user's code for friends; all links carry it. */
  refDownload: string;
  refPackage: string;
  refPtm: string | number;
  totalCoin: number;
  totalZorbit: number;
  totalPromotionTurn: number;
  totalAirTime?: number;
  pendingCoin?: number;
  pendingZorbit?: number;
  pendingAirTime?: number;
  pendingPromotionTurn?: number;
  countDownload?: number;
  countPackage?: number;
  countPtm?: number;
  /** Set once the user has changed the code: that is possible once. */
  refEdit?: number | boolean | string | null;
  /** Who brought the user here. */
  referer?: ClanEventHost | null;
  s2sDownloadRefId?: Id | null;
}

/** Who brought the user here. Servers also send a record that holds nothing: that is nobody. */
export const refererOf = (profile: Pick<S2SProfile, 'referer'> | null | undefined) =>
  Object.values(profile?.referer ?? {}).some((one) => one !== null) ? profile?.referer : undefined;

/** A friend who came, and what that earned. */
export interface S2SHistoryRow {
  type: S2SReward['type'];
  packageCodes?: string | null;
  createdAt?: string;
  invitedPhone?: string | number | null;
  airTime?: number;
  /** "promotion,turns", joined by ";". */
  promotions?: string | null;
  coin?: number;
  zorbit?: number;
}

/** What a friend's SIM, package or installation earns. */
export interface S2SReward {
  type: 'PTM' | 'PACKAGE' | 'DOWNLOAD';
  Package?: {
    code: string;
    data?: string;
    efficiency?: number;
    /** 1 hours, 2 days, 3 months. */
    efficiencyType?: number;
    price?: number;
  };
  airTime?: number;
  /** "promotion,turns", joined by ";". */
  promotions?: string | null;
  coin?: number;
  zorbit?: number;
}

export const noReferral = (): S2SProfile => ({
  refDownload: '',
  refPackage: '',
  totalCoin: 0,
  refPtm: 0,
  totalZorbit: 0,
  totalPromotionTurn: 0,
});
