import type { Rows } from '@/services/http/ApiResponse';
import type {
  CommunityMembership,
  CommunityMission,
  CommunityOffer,
  CommunityQuestion,
  CommunityQuiz,
  CommunityReward,
  CommunityRewardHistory,
  CommunitySchool,
  CommunityUserMission,
  ContestAnswerResult,
  DoublePointReward,
  MySchoolRank,
  CommunityPointHistoryRow,
  RankedStudent,
  SchoolOffer,
  SchoolOfWeek,
  VendingMachine,
} from '@/store/community/records';
import { settings } from '@/constants/settings';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { signBody, signWithTime } from '@/services/http/signBody';
import { changing } from './changing';
import type { Lifeline, QuizAnswer } from './DoveApi';
import { fresh, get, inPath, own, ownFresh, post, quiet } from './send';

type Id = string | number;

const at = (path: string) => `${EndpointConfig.baseUrl}/api/community/v1/app/${path}`;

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
  schoolId?: Id;
}

export type CommunityAnswer = QuizAnswer;

type SchoolRanking = Rows<CommunitySchool> & { mySchoolRank?: MySchoolRank };
type SchoolWeek = Rows<SchoolOfWeek> & { mySchoolRank?: MySchoolRank };
type MemberRanking = Rows<RankedStudent> & { myRank?: { rank: number; point?: number; totalPoint?: number } };

const signed = (path: string) => (body: object) =>
  post<Omit<CommunityUserMission, 'missionId'>>(
    at(path),
    signWithTime(body, settings.contestDigestKey),
    quiet,
  );

/** What was won is read in several places; taking it changes all of them. */
const takeReward = (path: string, body: object) => changing(at(''), post(at(path), body, quiet));

/** The school contest. A reply is a success when its `status` is 0; see `isSuccess`. */
export const CommunityApi = {
  getSchools: (page: number, limit: number, q?: string) =>
    get<Rows<CommunitySchool>>(at('school'), { page, limit, q }, quiet),
  getMyCommunity: () => get<CommunityMembership>(at('member/info'), null, ownFresh),
  joinCommunity: (schoolId: Id) => post<CommunityMembership>(at('user/join-school'), { schoolId }),
  getCommunityConfig: (query?: object) => get<{ key: string; value: unknown }[]>(at('config'), query, quiet),

  getRankSchool: ({ limit, page }: Page) =>
    get<SchoolRanking>(at('rank/school'), { limit, page, promotionCode }, fresh),
  getRankSchoolByDate: (query: TimeRange & Partial<Page> & { top?: number; weekIndex?: number }) =>
    get<SchoolWeek>(at('rank/school-by-date'), query, quiet),
  getRankUser: ({ limit, page }: Page) => get<MemberRanking>(at('rank/user'), { limit, page }, quiet),
  getRankMemberMySchool: (query: SchoolMembersQuery) =>
    get<MemberRanking>(at('rank/user'), { ...query, promotionCode }, quiet),
  getRankMemberByDate: (query: TimeRange & Page) =>
    get<MemberRanking>(at('rank/member-by-date'), query, quiet),
  getRankMemberInSchool: (query: SchoolMembersQuery) =>
    get<MemberRanking>(at('school/rank-member'), { ...query, promotionCode }, quiet),
  getNumMemberOfSchool: (query: { schoolId: Id }) => get<number>(at('school/num-member'), query, quiet),

  getCommunityMissions: () => get<CommunityMission[]>(at('mission'), { promotionCode }, quiet),
  getMyMissions: () => get<CommunityUserMission[]>(at('mission/user'), { promotionCode }, ownFresh),
  getMyMissionsToday: () => get<CommunityUserMission[]>(at('mission/today'), { promotionCode }, ownFresh),
  doMission: signed('member/do-mission'),
  completeMission: signed('mission/complete'),

  genQuiz: (missionId: Id) => post<CommunityQuiz>(at('quiz/generate'), { missionId }, quiet),
  genQuestion: (quizId: Id, index: number) =>
    post<CommunityQuestion>(at('quiz/question'), { quizId, index }, quiet),
  /** The digest travels in the body and as a header. */
  submitQuestion(body: CommunityAnswer) {
    const answer = signBody(body, settings.contestDigestKey);
    return post<ContestAnswerResult>(at('quiz/submit-question'), answer, {
      ...quiet,
      headers: { hashed: answer.hashed },
    });
  },
  /** Another question in place of this one. */
  appUseBlueStar: (body: Lifeline) => post(at('quiz/green-star'), body, quiet),
  /** `data.wrongAnswers`: keys of options to strike out. */
  appUsePakoStar: (body: Lifeline) => post<{ wrongAnswers: string[] }>(at('quiz/pako-star'), body, quiet),
  luckyCard: (body: { quizId: Id }) => post<number>(at('quiz/lucky-card'), body, quiet),

  appGetPointHistories: (query: TimeRange & Page) =>
    get<Rows<CommunityPointHistoryRow>>(at('member/point-history'), query, own),
  myCommnunityPointByDate: (query: TimeRange) => get(at('my-community-point-by-date'), query, own),

  getRewards: (query?: object) => get<Rows<CommunityReward>>(at('reward'), query, quiet),
  getWeekRewards: (query: FreshRange) => get<CommunityOffer[]>(at('week-rewards'), query, quiet),
  getSchoolWeekRewardHistories: (query: FreshRange) =>
    get<SchoolOffer[]>(at('school/week-reward-histories'), query, own),
  getSchoolRemainGifts: (query: TimeRange) => get(at('school-remain-gifts'), query, quiet),
  getSchoolTotalGifts: (query: TimeRange) => get(at('school-total-gifts'), query, quiet),
  rewardDoublePoint: (query?: object) => get<DoublePointReward | null>(at('reward-double'), query, own),
  getGiveAway: (query?: object) => get<CommunityOffer[]>(at('give-away'), query, own),
  redeemReward: (body: { rewardHistoryId: Id; rewardId?: Id }) => takeReward('reward/redeem', body),
  redeemSchoolVoucher: (body: { schoolRewardHistoryId: Id }) => takeReward('reward/redeem-school', body),
  getAllRewardHistories: (query?: object) =>
    get<CommunityRewardHistory[]>(at('all-reward-history'), query, own),
  rewardHistoryDetail: (rewardHistoryId: Id) =>
    get<CommunityRewardHistory>(at(`reward-history/${inPath(rewardHistoryId)}`), null, own),
  myGifts: (query?: object) => get<CommunityRewardHistory[]>(at('reward-history'), query, own),

  findSNBMachine: (place: { longitude: number; latitude: number }) =>
    post<VendingMachine[]>(at('snb/find-machine'), place, quiet),
};
