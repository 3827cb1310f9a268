import dayjs from 'dayjs';
import { QuizRun } from '@/shared/quiz/QuizRun';
import type { CommunityQuestion, CommunityQuiz, ContestAnswerResult } from '@/store/community/records';
import { calendarWeeks, weekIndexOf } from './parts/calendarWeeks';
import { earlierRules } from './parts/earlierRules';
import { givingState, rewardWindow, sumLeft } from './parts/givingState';
import { missionShare } from './parts/missionShare';

test.each([
  [0, 0, 0, '#9757EC', 5, 0],
  [20, 50, 0.4, '#E797FF', 2, 10],
  [10, 52, 10 / 52, '#D091FF', 0, 10.4],
  [60, 50, 1.2, '#9757EC', 5, 10],
])('%s of %s missions', (done, total, progress, colour, reached, first) => {
  const share = missionShare(done, total);
  expect(share).toMatchObject({ progress, gradient: [expect.any(String), colour] });
  expect(share.marks.filter((mark) => mark.reached)).toHaveLength(reached);
  expect(share.marks[0].value).toBe(first);
});

const week = { startTime: '2026-12-07 00:00:00', endTime: '2026-12-13 23:59:59' };
const giving = [{ ...week, rewardTime: ['2026-12-15 10:00:00', '2026-12-17 10:00:00'] }];
const at = (time: string) => dayjs(`2026-12-${time}`).valueOf();
const gifts = { total: 5, remaining: 3, received: false };

test.each([
  ['10 12:00', gifts, ['soon']],
  ['14 12:00', gifts, ['soon']],
  ['16 12:00', gifts, ['take']],
  ['16 12:00', { ...gifts, remaining: 0 }, ['over']],
  ['16 12:00', { ...gifts, received: true }, ['taken']],
  ['16 12:00', { total: 0, remaining: 0, received: false }, ['notInTop']],
  ['16 12:00', { received: false }, []],
  ['18 12:00', gifts, ['over']],
  ['18 12:00', { ...gifts, received: true }, ['taken']],
])('on the %s a week with %j says %j', (time, left, expected) => {
  const state = givingState(week, rewardWindow(giving, week), left, at(time));
  expect(Object.entries(state).flatMap(([name, holds]) => (holds ? [name] : []))).toEqual(expected);
});

test('a week that hands out nothing only says that it is on; amounts may be texts', () => {
  expect(givingState(week, rewardWindow([], week), gifts, at('10 12:00'))).toEqual({ soon: true });
  expect(givingState(week, rewardWindow([], week), gifts, at('16 12:00'))).toEqual({ soon: false });
  expect(sumLeft([{ remainingQuantity: '5' }, { remainingQuantity: 3 }, {}])).toBe(8);
});

test('weeks begin on Monday, also on a Sunday, and a link to another week shows this one', () => {
  expect(calendarWeeks('2026-12-20')).toEqual([
    week,
    { startTime: '2026-12-14 00:00:00', endTime: '2026-12-20 23:59:59' },
  ]);
  expect([undefined, '', '0', 0, 1, '1', 7, 'x'].map(weekIndexOf)).toEqual([1, 1, 0, 0, 1, 1, 1, 1]);
});

test('the oldest pick gives way, whatever its key, and nothing is sent once the last time is up', async () => {
  jest.useFakeTimers();
  const question = { userQuestionId: 1, question: '?', options: { 1: 'a', 2: 'b', 3: 'c' }, limitTime: 5 };
  const submitQuestion = jest.fn();
  const finish = jest.fn();
  const rules = earlierRules(false);
  const run = new QuizRun<CommunityQuiz, CommunityQuestion, ContestAnswerResult>({
    ...rules,
    api: { ...rules.api, genQuestion: async () => ({ status: 0, data: question }), submitQuestion },
    generate: async () => ({ status: 0, data: { quizId: 1, length: 1, numAnswer: 2 } }),
    finish,
  });
  void run.open();
  await jest.advanceTimersByTimeAsync(100);
  ['3', '1', '2'].forEach(run.pick);
  expect(run.look().picks).toEqual(['1', '2']);
  await jest.advanceTimersByTimeAsync(5000);
  expect(submitQuestion).not.toHaveBeenCalled();
  expect(finish).toHaveBeenCalledWith(expect.objectContaining({ total: 0 }));
  jest.useRealTimers();
});
