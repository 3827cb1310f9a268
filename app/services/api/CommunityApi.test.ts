import { isSuccess } from '@/services/http/isSuccess';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { CommunityApi } from './CommunityApi';

const standin = withStandin();
const last = () => standin().requests.at(-1)!;

beforeEach(() => {
  standin().requests.length = 0;
  logIn(standin());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

it('signs what counts, as the contest checks it', async () => {
  const done = await CommunityApi.completeMission({
    missionId: 514,
    customData: { z: 1, activityType: 'copy' },
  });
  expect(isSuccess(done)).toBe(true);
  expect(last().body).toMatchObject({
    time: expect.any(Number),
    hashed: expect.stringMatching(/^[\da-f]{64}$/),
  });
  expect(isSuccess(await CommunityApi.doMission({ missionOrder: 7 }))).toBe(true);

  const { data: quiz } = await CommunityApi.genQuiz(501);
  const times = { startedAt: '2026-12-22 20:00:00', submitedAt: '2026-12-22 20:00:05' };
  const answer = { quizId: quiz!.quizId, answer: ['A'], index: 1, luckyStar: 0 as const, ...times };
  expect(isSuccess(await CommunityApi.submitQuestion(answer))).toBe(true);
  expect(last().headers.hashed).toBe(last().body.hashed);
  expect(last().body).not.toHaveProperty('time');
});

it('shows a reward as taken at once, though the lists were read a moment ago', async () => {
  const offers = async () => (await CommunityApi.getGiveAway()).data!;
  const [offer] = await offers();
  expect(offer.redeemed).toBe(0);
  standin().order('/reward/redeem', { loseReply: true });
  await CommunityApi.redeemReward({ rewardHistoryId: offer.rewardHistoryId, rewardId: offer.rewardId });
  expect((await offers())[0].redeemed).toBe(1);
});
