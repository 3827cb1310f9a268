import type { QuizAnswer } from '@/services/api/DoveApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { QuizRun, type QuestionLike, type QuizRules } from './QuizRun';

type Rules = QuizRules<
  { quizId: number; length: number; numAnswer?: number },
  QuestionLike,
  { point: number }
>;

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 23, 20, 0, 0) }));
afterEach(() => jest.useRealTimers());

const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const good = <T>(data: T): ApiResponse<T> => ({ status: 0, data });
const lost: ApiResponse<never> = { status: 'error', errors: null, answered: false };
const refused: ApiResponse<never> = { status: 1, message: 'no' };

const bands = [
  { time: 20, point: 10 },
  { time: 5, point: 4 },
];
const question = (more: Partial<QuestionLike> = {}): QuestionLike => ({
  userQuestionId: 7,
  options: { A: 'a', B: 'b', C: 'c' },
  limitTime: 20,
  baremPoint: bands,
  greenStar: 1,
  pakoStar: '1',
  luckyStar: 1,
  ...more,
});

/** A quiz of two questions, unless the case says otherwise. */
async function start(rules: Partial<Rules> = {}, quiz: object = {}) {
  const api = {
    genQuestion: jest.fn(async () => good(question())),
    submitQuestion: jest.fn<Promise<ApiResponse<{ point: number }>>, [QuizAnswer]>(async () =>
      good({ point: 10 }),
    ),
    appUseBlueStar: jest.fn(async (): Promise<ApiResponse> => good(true)),
    appUsePakoStar: jest.fn(async (): Promise<ApiResponse<{ wrongAnswers: string[] }>> =>
      good({ wrongAnswers: ['B'] }),
    ),
  };
  const finish = jest.fn();
  const run = new QuizRun({
    generate: async () => good({ quizId: 1, length: 2, ...quiz }),
    api,
    finish,
    luckySeconds: () => 8,
    ...rules,
  });
  void run.open();
  await pass();
  return { run, api, finish };
}
const later = <T>(ms: number, value: T) => new Promise<T>((done) => setTimeout(() => done(value), ms));

test('while a question is on its way nothing can be answered or taken, and no clock runs', async () => {
  const { run, api, finish } = await start();
  api.genQuestion.mockImplementation(() => later(60_000, good(question())));
  run.pick('A');
  run.answer();
  run.answer();
  await pass(30_000);
  run.pick('B');
  run.answer();
  run.wish();
  void run.swap();
  await pass(29_000);
  expect(run.look()).toMatchObject({ stage: 'loading', index: 1, total: 10, deadline: null });
  expect(
    [api.submitQuestion, api.appUseBlueStar, api.genQuestion].map((one) => one.mock.calls.length),
  ).toEqual([1, 0, 2]);
  await pass(2000);
  expect(run.look()).toMatchObject({ stage: 'answering', picks: [], seconds: 19, worth: 10 });
  run.pick('C');
  run.answer();
  await pass();
  expect(finish.mock.calls).toEqual([
    [{ quiz: { quizId: 1, length: 2 }, total: 20, last: { point: 10 }, unsure: false, corrected: false }],
  ]);
});

test('time away counts once, a question that arrives meanwhile waits, and the lucky star too', async () => {
  const { run, api } = await start();
  await pass(3000);
  run.setAway(true);
  jest.setSystemTime(Date.now() + 10_000);
  run.setAway(false);
  expect(run.look()).toMatchObject({ seconds: 7, index: 1 });
  expect(run.look().luckyUntil! - Date.now()).toBe(5000);
  api.genQuestion.mockImplementation(() => later(1000, good(question())));
  run.setAway(true);
  jest.setSystemTime(Date.now() + 90_000);
  run.setAway(false);
  expect(run.look()).toMatchObject({ stage: 'loading', index: 1 });
  run.setAway(true);
  await pass(100_000);
  run.setAway(false);
  expect(run.look()).toMatchObject({ stage: 'answering', index: 2, seconds: 20 });
  expect(api.submitQuestion).not.toHaveBeenCalled();
});

test('below another screen a question runs out, and the next one waits to be seen', async () => {
  const { run } = await start();
  run.setCovered(true);
  await pass(60_000);
  expect(run.look()).toMatchObject({ stage: 'loading', index: 1 });
  run.setCovered(false);
  expect(run.look()).toMatchObject({ stage: 'answering', index: 2, seconds: 20 });
});

test('an answer that is late adds its points, also to an end that was told already', async () => {
  const { run, api, finish } = await start();
  api.submitQuestion.mockImplementation(() => later(25_000, good({ point: 10 })));
  const answerLate = async () => {
    await pass(19_000);
    run.pick('A');
    run.answer();
    await pass(1200);
  };
  await answerLate();
  expect(run.look()).toMatchObject({ index: 2, total: 0, stage: 'answering', picks: [] });
  await answerLate();
  run.leave();
  await pass(60_000);
  expect(finish.mock.calls.map(([{ total, corrected }]) => [total, corrected])).toEqual([
    [0, false],
    [10, true],
    [20, true],
  ]);
});

test('an answer whose reply got lost while its time ran out leaves the end in doubt', async () => {
  const { run, api, finish } = await start();
  // Told at once: the user lets the time run out instead of sending it again.
  api.submitQuestion.mockResolvedValueOnce(lost);
  run.pick('A');
  run.answer();
  await pass(21_000);
  expect(run.look()).toMatchObject({ index: 2, stage: 'answering' });
  await pass(21_000);
  expect(finish.mock.calls).toEqual([[expect.objectContaining({ total: 0, unsure: true })]]);

  const other = await start({}, { length: 1 });
  other.api.submitQuestion.mockImplementation(() => later(30_000, lost));
  other.run.pick('A');
  other.run.answer();
  await pass(40_000);
  expect(other.finish.mock.calls.map(([{ unsure, corrected }]) => [unsure, corrected])).toEqual([
    [false, false],
    [true, true],
  ]);
});

test.each([
  [-1, 1, 0, null],
  [0, 2, 1, 0],
])('a limit of %i: %i questions come, %i end', async (limitTime, asked, ended, seconds) => {
  const { run, api, finish } = await start({}, { length: 3 });
  api.genQuestion.mockClear().mockImplementation(async () => good(question({ limitTime })));
  run.pick('A');
  run.answer();
  await pass(600_000);
  expect([api.genQuestion.mock.calls.length, finish.mock.calls.length]).toEqual([asked, ended]);
  expect(run.look().seconds).toBe(seconds);
});

test('what failed is asked for again', async () => {
  const generate = jest
    .fn()
    .mockResolvedValueOnce(lost)
    .mockResolvedValue(good({ quizId: 1, length: 1 }));
  const { run, api } = await start({ generate });
  api.genQuestion.mockResolvedValueOnce(lost as never);
  for (const stage of ['failed', 'failed', 'answering']) {
    expect(run.look().stage).toBe(stage);
    run.retry();
    await pass();
  }
  expect(generate).toHaveBeenCalledTimes(2);
});

test('the oldest pick gives way, what is struck out leaves, and a swap begins anew', async () => {
  const { run, api } = await start({}, { numAnswer: 2 });
  for (const key of ['C', 'C', 'A', 'B']) run.pick(key);
  expect(run.look()).toMatchObject({ picks: ['A', 'B'], ready: true });
  void run.halve();
  await pass();
  run.pick('B');
  expect(run.look()).toMatchObject({ picks: ['A'], ready: false, excluded: ['B'] });
  run.wish();
  // A swap whose reply got lost may have happened: only the server knows which question it holds now.
  api.appUseBlueStar.mockResolvedValueOnce(refused).mockResolvedValueOnce(lost);
  void run.swap();
  await pass(4000);
  expect(run.look()).toMatchObject({ picks: ['A'], luckyTaken: true, seconds: 16 });
  void run.swap();
  await pass();
  expect(run.look()).toMatchObject({ picks: [], excluded: null, luckyTaken: false, seconds: 20, index: 1 });
  run.pick('A');
  run.pick('C');
  run.answer();
  await pass();
  expect(api.submitQuestion.mock.calls[0][0]).toEqual({
    quizId: 1,
    answer: ['A', 'C'],
    index: 1,
    startedAt: '2026-12-23 20:00:04',
    submitedAt: '2026-12-23 20:00:04',
    luckyStar: 0,
  });
});

test('where the clock rests, the last answer goes out in time, again after a loss, and counts if refused then', async () => {
  const { run, api, finish } = await start({ restsWhileSending: true, sendsLastInTime: true }, { length: 1 });
  api.submitQuestion.mockResolvedValueOnce(lost).mockResolvedValueOnce(refused);
  run.pick('A');
  await pass(25_000);
  expect(run.look()).toMatchObject({
    stage: 'answering',
    seconds: 0,
    unsent: true,
    refused: false,
    ready: true,
    picks: ['A'],
  });
  run.answer();
  await pass();
  expect(api.submitQuestion).toHaveBeenCalledTimes(2);
  expect(finish).toHaveBeenCalledWith(expect.objectContaining({ total: 0, last: null, unsure: true }));
});

test('where the clock rests, a star that is still free can be taken for the next try', async () => {
  const { run, api } = await start({ restsWhileSending: true }, { length: 1 });
  api.submitQuestion.mockResolvedValueOnce(refused);
  run.pick('A');
  run.answer();
  await pass(1000);
  expect(run.look()).toMatchObject({ unsent: true, refused: true, ready: true });
  run.wish();
  run.answer();
  await pass();
  expect(api.submitQuestion.mock.calls.map(([{ luckyStar }]) => luckyStar)).toEqual([0, 1]);
});
