import { settings } from '@/constants/settings';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { signBody, signWithTime } from '@/services/http/signBody';
import { changing } from './changing';
import { get, post, quiet, type SendOptions } from './send';

type Id = string | number;

const at = (path: string) => `${EndpointConfig.baseUrl}/api/community/v1/app/${path}`;
const fresh: SendOptions = { notShowError: true, noCache: true };

/** The running contest. */
const promotionCode = 'COMMUNITY_VIZ2025';

interface Page {
  limit: number;
  /** Counts from 0. */
  page: number;
}
/** Local times, "YYYY-MM-DD HH:mm:ss". */
interface TimeRange {
  from?: string;
  to?: string;
}
/** The present moment (ms) makes each question another one, so that none is answered from the last replies. */
type FreshRange = TimeRange & { time?: number };

export interface SchoolMembersQuery extends Partial<Page> {
  schoolId: Id;
  promotionCode?: string;
}

export interface ContestAnswer {
  quizId: Id;
  /** Keys of the chosen options. */
  answer: string[];
  index: number;
  startedAt: string;
  submitedAt: string;
  luckyStar: 0 | 1;
  luckyStarUsedAt?: string;
}

interface Lifeline {
  userQuestionId: Id;
  index: number;
  usedAt: string;
}

const signed = (path: string) => (body: object) =>
  post(at(path), signWithTime(body, settings.contestDigestKey), quiet);

/** What was won is read in several places; taking it changes all of them. */
const takeReward = (path: string, body: object) => changing(at(''), post(at(path), body, quiet));

/** The school contest. A reply is a success when its `status` is 0; see `isSuccess`. */
export const CommunityApi = {
  getSchools: (page: number, limit: number, q?: string) => get(at('school'), { page, limit, q }, quiet),
  getMyCommunity: () => get(at('member/info'), null, fresh),
  joinCommunity: (schoolId: Id) => post(at('user/join-school'), { schoolId }),
  getCommunityConfig: (query?: object) => get(at('config'), query, quiet),

  getRankSchool: ({ limit, page }: Page) => get(at('rank/school'), { limit, page, promotionCode }, fresh),
  getRankSchoolByDate: (query: TimeRange & Partial<Page> & { top?: number; weekIndex?: number }) =>
    get(at('rank/school-by-date'), query, quiet),
  getRankUser: ({ limit, page }: Page) => get(at('rank/user'), { limit, page }, quiet),
  getRankMemberMySchool: (query: SchoolMembersQuery) => get(at('rank/user'), query, quiet),
  getRankMemberByDate: (query: TimeRange & Page) => get(at('rank/member-by-date'), query, quiet),
  getRankMemberInSchool: (query: SchoolMembersQuery) => get(at('school/rank-member'), query, quiet),
  getNumMemberOfSchool: (query: { schoolId: Id }) => get<number>(at('school/num-member'), query, quiet),

  getCommunityMissions: () => get(at('mission'), { promotionCode }, quiet),
  getMyMissions: () => get(at('mission/user'), { promotionCode }, fresh),
  getMyMissionsToday: () => get(at('mission/today'), { promotionCode }, fresh),
  doMission: signed('member/do-mission'),
  completeMission: signed('mission/complete'),

  genQuiz: (missionId: Id) => post(at('quiz/generate'), { missionId }, quiet),
  genQuestion: (quizId: Id, index: number) => post(at('quiz/question'), { quizId, index }, quiet),
  /** The digest travels in the body and as a header. */
  submitQuestion(body: ContestAnswer) {
    const answer = signBody(body, settings.contestDigestKey);
    return post(at('quiz/submit-question'), answer, { ...quiet, headers: { hashed: answer.hashed } });
  },
  /** Another question in place of this one. */
  appUseBlueStar: (body: Lifeline) => post(at('quiz/green-star'), body, quiet),
  /** `data.wrongAnswers`: keys of options to strike out. */
  appUsePakoStar: (body: Lifeline) => post(at('quiz/pako-star'), body, quiet),
  luckyCard: (body: { quizId: Id }) => post<number>(at('quiz/lucky-card'), body, quiet),

  appGetPointHistories: (query: TimeRange & Page) => get(at('member/point-history'), query, quiet),
  myCommnunityPointByDate: (query: TimeRange) => get(at('my-community-point-by-date'), query, quiet),

  getRewards: (query?: object) => get(at('reward'), query, quiet),
  getWeekRewards: (query: FreshRange) => get(at('week-rewards'), query, quiet),
  getSchoolWeekRewardHistories: (query: FreshRange) => get(at('school/week-reward-histories'), query, quiet),
  getSchoolRemainGifts: (query: TimeRange) => get(at('school-remain-gifts'), query, quiet),
  getSchoolTotalGifts: (query: TimeRange) => get(at('school-total-gifts'), query, quiet),
  rewardDoublePoint: (query?: object) => get(at('reward-double'), query, quiet),
  getGiveAway: (query?: object) => get(at('give-away'), query, quiet),
  redeemReward: (body: { rewardHistoryId: Id; rewardId?: Id }) => takeReward('reward/redeem', body),
  redeemSchoolVoucher: (body: { schoolRewardHistoryId: Id }) => takeReward('reward/redeem-school', body),
  getAllRewardHistories: (query?: object) => get(at('all-reward-history'), query, quiet),
  rewardHistoryDetail: (rewardHistoryId: Id) => get(at(`reward-history/${rewardHistoryId}`), null, quiet),
  myGifts: (query?: object) => get(at('reward-history'), query, quiet),

  findSNBMachine: (place: { longitude: number; latitude: number }) =>
    post(at('snb/find-machine'), place, quiet),
};
