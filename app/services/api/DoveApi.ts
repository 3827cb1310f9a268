import { settings } from '@/constants/settings';
import { get, post, quiet, type SendOptions } from './send';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { signBody, signWithTime, sortKeys } from '@/services/http/signBody';

type Id = string | number;
type Body = Record<string, unknown>;

const at = (path: string) => `${EndpointConfig.baseUrl}/api/dove/app/${path}`;

const fresh: SendOptions = { notShowError: true, noCache: true };
const first: SendOptions = { notShowError: true, skipLimit: true };

const signed =
  (path: string, more: SendOptions = quiet) =>
  (body: object) =>
    post(at(path), signWithTime(body, settings.gameDigestKey), more);

export interface QuizAnswer {
  quizId: Id;
  answer: string[];
  index: number;
  startedAt: string;
  submitedAt: string;
  luckyStar: 0 | 1;
  luckyStarUsedAt?: string;
}

interface HistoryQuery {
  page?: number;
  limit?: number;
  type?: string;
  from?: string;
  to?: string;
}

/** The game service. A reply is a success when its `status` is 0; see `isSuccess`. */
export const DoveApi = {
  getUser: () => get(at('user'), null, { ...first, noCache: true }),
  getSeason: () => get(at('season'), null, first),
  getAllBadges: (limit?: number, page?: number) => get(at('badge'), { limit, page }, quiet),
  getAllMissions: (limit?: number, page?: number) => get(at('mission'), { limit, page }, quiet),
  feed: () => post(at('pako/feed'), null, quiet),
  sleep: () => post(at('pako/sleep'), null, quiet),
  getAllItem: () => get(at('item')),
  getUserMission: (date: string) => get(at('user-mission'), { date }, fresh),
  buyItem: (body: object) => post(at('item/buy'), body, quiet),
  equipItem: (itemId: string) => post(at('item/equip'), { itemId }, quiet),
  unequipItem: (itemId: string) => post(at('item/unequip'), { itemId }, quiet),
  completeMission: signed('complete-mission'),
  getRankCoin: (page?: number, limit?: number) => get(at('rank-coin'), { page, limit }, quiet),
  getDoveConfig: () => get(at('dove-config'), null, first),
  getDoveTransaction: (transactionType?: string, limit?: number, page?: number, from?: string, to?: string) =>
    get(at('transaction'), { transactionType, limit, page, from, to }, quiet),
  flexBadge: (badgeId: Id) => post(at('flex-badge'), { badgeId }),
  pakoHungry: () => post(at('pako/hungry'), {}, quiet),
  updateUserMission: signed('update-user-mission'),
  getRandomTalk: () => get<string>(at('random-talk'), null, quiet),
  getRankRace: (page?: number, limit?: number) => get(at('rank-race'), { page, limit }, quiet),
  getRankRaceDetail: (rankRaceCode: string, page?: number, limit?: number) =>
    get(at('rank-race/detail'), { rankRaceCode, page, limit }, quiet),
  doMission: signed('mission/do-mission'),
  exchangeMission: signed('exchange-mission', {}),

  genQuiz: (missionId: Id) => post(at('quiz/generate'), { missionId }, quiet),
  genQuestion: (quizId: Id, index: number) => post(at('quiz/question'), { quizId, index }, quiet),
  /** The digest travels in the body and as a header. */
  submitQuestion(body: QuizAnswer) {
    const answer = signBody(body, settings.gameDigestKey);
    return post(at('quiz/submit-question'), answer, { ...quiet, headers: { hashed: answer.hashed } });
  },
  appUsePakoStar: (body: Body) => post(at('quiz/pako-star'), body, quiet),
  appUseBlueStar: (body: Body) => post(at('quiz/green-star'), body, quiet),
  genPuzzle: (missionId: Id) => post(at('puzzle/generate'), { missionId }, quiet),
  submitPuzzle: (missionId: Id, wordIndex: number, answer: string) =>
    post(at('puzzle/submit'), { missionId, wordIndex, answer }, quiet),

  allPets: (priority = false) => get(at('pet/all'), null, { ...quiet, skipLimit: priority }),
  myPets: (priority = false) => get(at('pet/my'), null, { ...fresh, skipLimit: priority }),
  streakDays: () => get(at('pet/streak'), null, quiet),
  detailPet: (petUserId: Id) => get(at(`pet/detail/${petUserId}`), null, fresh),
  updatePet: (petUserId: Id, params: Body) => post(at(`pet/update/${petUserId}`), params, quiet),
  myPetTicket: () => get(at('pet/tickets'), null, fresh),
  resurrectPet: (petUserId: Id) => post(at(`pet/resurrect/${petUserId}`), null, quiet),
  showPet: (petUserId: Id) => post(at('pet/show-pet'), { petUserId }, quiet),
  partnerPet: (userId: Id) => get(at(`pet/partner/${userId}`), null, fresh),
  newPetReward: () => get(at('pet/new-reward'), null, fresh),
  checkGetPet: (body: { userId1: Id; userId2: Id }) => post(at('pet/check-get-pet'), body),

  createClanEvent: (body: Body) => post(at('clan/create-event'), body),
  getAllClanEvents: () => get(at('clan/all-events'), null, fresh),
  getClanEventDetail: (clanEventId: Id) => get(at(`clan/event/${clanEventId}`), null, fresh),
  getMyClanEvents: () => get(at('clan/my-events'), null, fresh),
  updateClanEvent: (clanEventId: Id, data: Body) => post(at(`clan/update-event/${clanEventId}`), data),
  voteClanEvent: (clanEventId: Id, data: { vote: 'GOING' | 'NOT_GOING' | 'MAYBE' }) =>
    post(at(`clan/vote/${clanEventId}`), data),

  s2sProfile: () => get(at('s2s/profile'), null, quiet),
  getS2SReward: () => get(at('s2s/rewards'), null, quiet),
  getS2SHistories: (params: HistoryQuery) => get(at('s2s/histories'), params, fresh),
  s2sUpdateRef: (body: { ref: string }) => post(at('s2s/update-ref'), body),
  getS2PendingSHistories: (params: HistoryQuery) => get(at('s2s/pending-histories'), params, fresh),
  s2sUpdateDownloadRef: (body: { ref: string }) => post(at('s2s/update-download-ref'), body),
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
