import type { Rows } from '@/services/http/ApiResponse';
import type {
  Badge,
  ClosetItem,
  DoveSeason,
  DoveUserMission,
  JourneyMission,
  NamedUrl,
  PakoLevel,
  PakoProfile,
} from '@/store/dove/DoveSlice';
import type {
  ClanEvent,
  ClanEventVote,
  PetCatalogueEntry,
  PetStreakMilestone,
  S2SHistoryRow,
  S2SProfile,
  S2SReward,
  SharedPet,
} from '@/store/dove/socialRecords';
import { settings } from '@/constants/settings';
import { changing } from './changing';
import { fresh, get, inPath, own, ownFresh, post, quiet, type SendOptions } from './send';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { signBody, signWithTime, sortKeys } from '@/services/http/signBody';

type Id = string | number;
type Body = Record<string, unknown>;

const at = (path: string) => `${EndpointConfig.baseUrl}/api/dove/app/${path}`;

const first: SendOptions = { notShowError: true, skipLimit: true };

const signed =
  (path: string, more: SendOptions = quiet) =>
  (body: object) =>
    post<Reward>(at(path), signWithTime(body, settings.gameDigestKey), more);

interface Balances {
  coin?: number;
  zorbit?: number;
}

/** What a mission gives. A new level opens its own screen. */
export interface Reward extends Balances {
  badgeIds?: Id[];
  levelUp?: unknown;
}

/** After feeding or bedtime. A refusal brings the mascot as it really is, as `user`. */
interface Care {
  coin?: number;
  exp?: number;
  requireFeedAt?: string;
  requireSleepAt?: string;
  wakeAt?: string;
}

/** The pictures come as a list; the state holds them by name. */
type SeasonReply = Omit<DoveSeason, 'theme'> & { theme?: NamedUrl[] };

export interface RankRace {
  rankRaceCode: string;
  name: string;
  /** HTML */
  description?: string;
  image?: string;
  startTime?: string;
  endTime?: string;
  status?: number | string;
}

/** One place of a ranking, with what the user's mascot looks like. */
export interface RankRow {
  userId: Id;
  fullname?: string;
  phone?: string;
  avatar?: string;
  levelCode?: string;
  displayCoin: number;
  equippedItems?: string[];
  Level?: PakoLevel | null;
  /** The level under its older name. */
  FK_USER_LEVEL?: PakoLevel | null;
}

export interface RankPage extends Rows<RankRow> {
  /** The user's own place, counted from 0. */
  position?: number | null;
  displayCoin?: number | null;
  startInterval?: string;
  endInterval?: string;
  /** "WEEKLY", "MONTHLY" or another period. */
  rankRace?: Partial<RankRace> & { rangeInteval?: string };
}

export interface QuizInfo {
  quizId: Id;
  /** Questions count from 1. */
  length: number;
  /** How many answers to pick; 1 when absent. */
  numAnswer?: number;
  /** Points that pass. */
  minPoint: number;
}

export interface QuizQuestion {
  userQuestionId: Id;
  question: string;
  images?: unknown;
  /** Texts by answer key. */
  options: Record<string, string>;
  /** Seconds; -1 is no limit. */
  limitTime: number;
  /** Points by the time taken. */
  baremPoint?: { time: number; point: number }[];
  luckyStar?: unknown;
  timeLuckStar?: number;
  greenStar?: unknown;
  pakoStar?: unknown;
}

export interface PuzzleWord {
  question: string;
  answerLength: number;
  /** The letter that belongs to the keyword, from 0. */
  keyIndex: number;
  answered?: unknown;
  answer?: string;
}

export interface QuizAnswer {
  quizId: Id;
  /** Keys of the chosen options. */
  answer: string[];
  index: number;
  startedAt: string;
  submitedAt: string;
  luckyStar: 0 | 1;
  luckyStarUsedAt?: string;
}

export interface Lifeline {
  userQuestionId: Id;
  index: number;
  usedAt: string;
}

/** Coins that came (above 0) or went. */
export interface CoinTransactionRecord {
  transactionId?: Id;
  coin: number;
  description?: string;
  createdAt: string;
  /** What earned or cost them. */
  actionCode?: string;
}

interface HistoryQuery {
  page?: number;
  limit?: number;
  type?: string;
  from?: string;
  to?: string;
}

interface ReferralHistory {
  rows: S2SHistoryRow[];
  /** How many there are on all pages. */
  count?: number;
}

/** The game service. A reply is a success when its `status` is 0; see `isSuccess`. */
export const DoveApi = {
  getUser: () => get<PakoProfile>(at('user'), null, { ...first, noCache: true, personal: true }),
  getSeason: () => get<SeasonReply>(at('season'), null, first),
  getAllBadges: (limit?: number, page?: number) => get<Rows<Badge>>(at('badge'), { limit, page }, quiet),
  getAllMissions: (limit?: number, page?: number) =>
    get<Rows<JourneyMission>>(at('mission'), { limit, page }, quiet),
  feed: () => post<Care, { user: PakoProfile }>(at('pako/feed'), null, quiet),
  sleep: () => post<Care, { user: PakoProfile }>(at('pako/sleep'), null, quiet),
  getAllItem: () => get<Rows<ClosetItem>>(at('item'), null, { ...quiet, sameForAll: true }),
  getUserMission: (date: string) => get<Rows<DoveUserMission>>(at('user-mission'), { date }, ownFresh),
  buyItem: (body: object) => post<Balances>(at('item/buy'), body, quiet),
  equipItem: (itemId: string) => post(at('item/equip'), { itemId }, quiet),
  unequipItem: (itemId: string) => post(at('item/unequip'), { itemId }, quiet),
  completeMission: signed('complete-mission'),
  getRankCoin: (page?: number, limit?: number) => get<RankPage>(at('rank-coin'), { page, limit }, quiet),
  getDoveConfig: () => get<Rows<{ key: string; value: unknown }>>(at('dove-config'), null, first),
  getDoveTransaction: (transactionType?: string, limit?: number, page?: number, from?: string, to?: string) =>
    get<Rows<CoinTransactionRecord>>(at('transaction'), { transactionType, limit, page, from, to }, own),
  flexBadge: (badgeId: Id) => post(at('flex-badge'), { badgeId }),
  pakoHungry: () => post(at('pako/hungry'), {}, quiet),
  updateUserMission: signed('update-user-mission'),
  getRandomTalk: () => get<string>(at('random-talk'), null, quiet),
  getRankRace: (page?: number, limit?: number) => get<RankRace[]>(at('rank-race'), { page, limit }, quiet),
  getRankRaceDetail: (rankRaceCode: string, page?: number, limit?: number) =>
    get<RankPage>(at('rank-race/detail'), { rankRaceCode, page, limit }, quiet),
  doMission: signed('mission/do-mission'),
  exchangeMission: signed('exchange-mission', {}),

  genQuiz: (missionId: Id) => post<QuizInfo>(at('quiz/generate'), { missionId }, quiet),
  genQuestion: (quizId: Id, index: number) =>
    post<QuizQuestion>(at('quiz/question'), { quizId, index }, quiet),
  /** The digest travels in the body and as a header. */
  submitQuestion(body: QuizAnswer) {
    const answer = signBody(body, settings.gameDigestKey);
    return post<{ point: number }>(at('quiz/submit-question'), answer, {
      ...quiet,
      headers: { hashed: answer.hashed },
    });
  },
  appUsePakoStar: (body: Body) => post<{ wrongAnswers: string[] }>(at('quiz/pako-star'), body, quiet),
  appUseBlueStar: (body: Body) => post(at('quiz/green-star'), body, quiet),
  genPuzzle: (missionId: Id) => post<{ words: PuzzleWord[] }>(at('puzzle/generate'), { missionId }, quiet),
  submitPuzzle: (missionId: Id, wordIndex: number, answer: string) =>
    post<{ result: unknown; keyword?: string }>(at('puzzle/submit'), { missionId, wordIndex, answer }, quiet),

  allPets: (priority = false) =>
    get<PetCatalogueEntry[]>(at('pet/all'), null, { ...quiet, skipLimit: priority }),
  myPets: (priority = false) => get<SharedPet[]>(at('pet/my'), null, { ...ownFresh, skipLimit: priority }),
  streakDays: () => get<PetStreakMilestone[]>(at('pet/streak'), null, quiet),
  detailPet: (petUserId: Id) => get<SharedPet>(at(`pet/detail/${inPath(petUserId)}`), null, ownFresh),
  updatePet: (petUserId: Id, params: Body) =>
    post<SharedPet>(at(`pet/update/${inPath(petUserId)}`), params, quiet),
  myPetTicket: () => get<number>(at('pet/tickets'), null, ownFresh),
  resurrectPet: (petUserId: Id) => post(at(`pet/resurrect/${inPath(petUserId)}`), null, quiet),
  showPet: (petUserId: Id) => post(at('pet/show-pet'), { petUserId }, quiet),
  partnerPet: (userId: Id) => get<SharedPet>(at(`pet/partner/${inPath(userId)}`), null, ownFresh),
  newPetReward: () => get(at('pet/new-reward'), null, ownFresh),
  checkGetPet: (body: { userId1: Id; userId2: Id }) =>
    post<{ data: boolean; title?: string; content?: string }>(at('pet/check-get-pet'), body),

  createClanEvent: (body: Body) => post<ClanEvent>(at('clan/create-event'), body),
  getAllClanEvents: () => get<ClanEvent[]>(at('clan/all-events'), null, fresh),
  getClanEventDetail: (clanEventId: Id) =>
    get<ClanEvent>(at(`clan/event/${inPath(clanEventId)}`), null, fresh),
  getMyClanEvents: () => get<ClanEvent[]>(at('clan/my-events'), null, ownFresh),
  updateClanEvent: (clanEventId: Id, data: Body) =>
    post<ClanEvent>(at(`clan/update-event/${inPath(clanEventId)}`), data),
  voteClanEvent: (clanEventId: Id, data: { vote: Exclude<ClanEventVote, 'NOT_VOTE'> }) =>
    post<{ userId: Id; status: ClanEventVote }>(at(`clan/vote/${inPath(clanEventId)}`), data),

  s2sProfile: () => get<S2SProfile>(at('s2s/profile'), null, own),
  getS2SReward: () => get<S2SReward[]>(at('s2s/rewards'), null, quiet),
  getS2SHistories: (params: HistoryQuery) => get<ReferralHistory>(at('s2s/histories'), params, ownFresh),
  s2sUpdateRef: (body: { ref: string }) => changing(at('s2s'), post<S2SProfile>(at('s2s/update-ref'), body)),
  getS2PendingSHistories: (params: HistoryQuery) =>
    get<ReferralHistory>(at('s2s/pending-histories'), params, ownFresh),
  s2sUpdateDownloadRef: (body: { ref: string }) =>
    changing(
      at('s2s'),
      post<Pick<S2SProfile, 's2sDownloadRefId' | 'referer'>>(at('s2s/update-download-ref'), body),
    ),
};

const levelOf = (code: string | null | undefined) => {
  const number = String(code ?? '')
    .toUpperCase()
    .split('_')[1];
  return number ? Number(number) : NaN;
};

export const DoveUtils = {
  sortKeys,
  /** Below 0 when the first level is the lower one; not a number when a code has none. */
  compareLevelCode: (a: string | null | undefined, b: string | null | undefined) => levelOf(a) - levelOf(b),
  /** "COSTUME" of "COSTUME_12". */
  getItemType: (itemId: string | null | undefined) => (itemId ? itemId.split('_')[0] : undefined),
};
