import { CommunityApi } from '@/services/api/CommunityApi';
import type { QuizRules } from '@/shared/quiz/QuizRun';
import type { CommunityQuestion, CommunityQuiz, ContestAnswerResult } from '@/store/community/records';

type Rules = QuizRules<CommunityQuiz, CommunityQuestion, ContestAnswerResult>;

/** The server takes a few seconds for reading off the time that an answer has needed. */
const READING = 5000;
const isWhole = (key: string) => /^(0|[1-9]\d*)$/.test(key);

/** Keys that are whole numbers come first, by size; the others in the order in which they were picked. */
export const orderOfPicks = (picks: string[]) => [
  ...picks.filter(isWhole).sort((a, b) => Number(a) - Number(b)),
  ...picks.filter((key) => !isWhole(key)),
];

/** Where the contest's quiz differs from the journey's. A mission that is played again has its own table of points. */
export const contestRules = (isRepeat: boolean): Omit<Rules, 'generate' | 'finish'> => ({
  api: CommunityApi,
  luckySeconds: ({ VELKOR_COMMUNITY_LEVEL: level }) => level?.timeLuckStar,
  worth: ({ point, repeatPoint }) => (isRepeat ? (repeatPoint ?? point) : point),
  order: orderOfPicks,
  startedAt: (_, now) => now - READING,
  restsWhileSending: true,
  sendsLastInTime: true,
  swapsTwice: true,
  linger: 500,
});
