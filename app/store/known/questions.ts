import { selectLogged } from '@/store/account/selectors';
import type { RootState } from '@/store/RootState';

interface Row {
  /** The answer is everybody's and outlives a logout, as the fields that hold it do. */
  lasting?: true;
  /** Guests may ask, too, but the answer ends with the login. */
  guests?: true;
  /** The answer isn't stored, so after a restart nothing is known. */
  unstored?: true;
  /** What it was asked counts: each pet, each school has a mark of its own. */
  each?: true;
}

const table = {
  'app/getConfig': { lasting: true },
  'app/getBanks': { lasting: true },
  'app/getPackages': { lasting: true },
  'app/getMiniApps': { lasting: true },

  'account/get-profile': {},
  'account/subscriber-info': {},
  initPackages: {},
  'loyalty/loadProfile': {},
  loadMyGifts: {},
  thunkGetDanhSachQua: { unstored: true },
  thunkGetTeleVoucher: { lasting: true },
  thunkGetMyTeleVouchers: {},

  'dove/thunkGetDoveSeason': { lasting: true },
  'dove/thunkGetDoveConfig': { lasting: true },
  'dove/thunkGetRankRaces': { lasting: true },
  'dove/thunkGetAllMission': { lasting: true },
  'dove/thunkGetAllItem': { guests: true },
  'dove/thunkGetAllBadge': { guests: true },
  'dove/thunkGetDoveUser': {},
  'dove/thunkGetUserMission': {},
  'dove/thunkGetAllPets': {},
  'dove/thunkGetMyPets': {},
  'dove/thunkMyPetTickets': {},
  'dove/thunkGetAllClanEvents': {},
  'dove/thunkGetMyClanEvents': {},
  'dove/thunkGetS2SProfile': {},
  'dove/thunkGetS2SRewards': { lasting: true },

  'community/thunkCommunityConfig': { lasting: true },
  'community/thunkGetRewards': { lasting: true },
  'community/thunkGetMissions': { lasting: true },
  'community/thunkGetRankSchool': { guests: true },
  'community/thunkMyCommunity': {},
  'community/thunkMyMissions': {},
  'community/thunkMyMissionsToday': {},
  'community/thunkGetMySchoolNumMember': { each: true },
  'community/thunkGetThisWeekRank': { guests: true, each: true },
  'community/thunkGetGiveAway': {},
  'community/thunkRewardDoublePoint': {},

  'chat/get-threads': {},
  'chat/get-groups': {},
  // Its messages. Those of the latest run are stored, but the other phone may have sent more.
  'chat/get-thread-detail': { unstored: true, each: true },
  'chat/get-group-detail': { unstored: true, each: true },
  // The requests that come with them aren't stored.
  'chat/get-friends': { unstored: true },
} satisfies Record<string, Row>;

/** The type of an operation whose successes are marked. */
export type Question = keyof typeof table;

/** Every question whose answer somebody has to wait for, and what its answer is like. */
export const questions: Readonly<Record<Question, Row>> = table;

export const isQuestion = (type: string): type is Question => type in table;

/** An operation that can be waited for: one row in this table makes it so. */
export interface Asking<Asked> {
  (asked: Asked): unknown;
  typePrefix: Question;
}

export const markOf = (type: Question, asked: unknown) =>
  questions[type].each ? `${type} ${JSON.stringify(asked)}` : type;

export const mayAsk = (state: RootState, type: Question) =>
  Boolean(questions[type].lasting ?? questions[type].guests) || selectLogged(state);
