import dayjs from 'dayjs';
import { devSettings } from '../devSettings';
import { sceneUrl } from '../game/art';
import { bad, fine, type Routes } from '../http';
import { isSigned } from '../signature';
import { doneToday, finish, inContest } from './contestants';
import { missionLinks, missionNamed, missionOf, missionsOf, weeks } from './missionMap';

const { contestDigestKey } = devSettings(0);

/** An endpoint that only takes what the app has signed. */
export const signed = (answer: Parameters<typeof inContest>[0]) =>
  inContest((me, request, world) =>
    isSigned(request, contestDigestKey) ? answer(me, request, world) : bad('Yêu cầu không hợp lệ', 403),
  );

const config = {
  ...missionLinks,
  MISSION_INTRO: {
    1: { key: 'first-quiz', background: sceneUrl('contestQuiz'), confirmText: 'Chơi luôn!' },
    15: { key: 'second-quiz', background: sceneUrl('contestQuiz'), confirmText: 'Chơi luôn!' },
    17: { key: 'first-package', background: sceneUrl('contestPackage'), confirmText: 'Xem gói' },
  },
  COMMUNITY_PROMOTIONS: ['VIZ_GIFT_BOX', 'GIFT_BOX'],
  COMMUNITY_RULES: { deepLink: 'velkor://?action=CommunityMissionRuleScreen' },
  COMMUNITY_STEP_PARTICIPATE: [1, 2, 3, 4].map((n) => sceneUrl(`contestStep${n}`)),
  img_bts2024_home_bg: sceneUrl('contestDoor'),
  img_bts2024_home_bg_registed: sceneUrl('contestHome'),
  HALL_OF_FAME_SCHOOL: weeks,
  HALL_OF_FAME_MEMBER: weeks,
  WEEKLY_PROMOTIONS: weeks.map((week) => ({
    ...week,
    deepLink: 'velkor://?action=MiniApp&appId=201',
    bannerImg: sceneUrl('contestWeek'),
  })),
  // A week's rewards are handed out from the Monday after it.
  COMMUNITY_REWARD_GIVING_TIME: weeks.map((week) => ({
    ...week,
    rewardTime: [dayjs(week.endTime).add(10, 'hour').format('YYYY-MM-DD HH:mm:ss')],
  })),
};

const at = '/api/community/v1/app';

/** The map of missions, what a student has done of it, and the settings of the contest. */
export const routes: Routes = {
  [`GET ${at}/config`]: () => fine(Object.entries(config).map(([key, value]) => ({ key, value }))),
  [`GET ${at}/mission`]: (_, world) => fine(missionsOf(world)),
  [`GET ${at}/mission/user`]: inContest(({ done }) => fine(done)),
  [`GET ${at}/mission/today`]: inContest((me) => fine(doneToday(me))),
  [`POST ${at}/member/do-mission`]: signed(() => fine()),
  [`POST ${at}/mission/complete`]: signed((me, { body }) => {
    const mission = missionNamed(body);
    if (!mission) return bad('Không tìm thấy nhiệm vụ');
    const result = finish(me, mission, body.customData);
    return result ? fine(result) : bad('Hôm nay bạn đã làm nhiệm vụ này rồi');
  }),

  [`GET ${at}/member/point-history`]: inContest(({ done }, { query }) => {
    const [page, limit] = [Number(query.get('page')), Number(query.get('limit')) || 10];
    const [from, to] = [query.get('from') ?? '', query.get('to') ?? '9'];
    const rows = done
      .filter(({ createdAt }) => createdAt >= from && createdAt <= to)
      .toReversed()
      .map(({ missionId, point, createdAt, turnPromotion }) => {
        const { name, level, missionOrder } = missionOf(missionId)!;
        return {
          detail: name,
          createdAt,
          point,
          VELKOR_COMMUNITY_MISSIONS: { level, missionOrder },
          VELKOR_COMMUNITY_USER_MISSIONS: { turnPromotion },
        };
      });
    return fine({ rows: rows.slice(page * limit, (page + 1) * limit), count: rows.length });
  }),
  [`GET ${at}/my-community-point-by-date`]: inContest(({ done }, { query }) => {
    const [from, to] = [query.get('from') ?? '', query.get('to') ?? '9'];
    const counted = done.filter(({ createdAt }) => createdAt >= from && createdAt <= to);
    return fine(counted.reduce((sum, { point }) => sum + point, 0));
  }),
};
