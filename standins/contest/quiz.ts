import { bad, fine, textOf, type Routes } from '../http';
import { inContest, finish } from './contestants';
import { signed } from './missions';
import { missionOf } from './missionMap';
import { KEYS, keyOf, optionsOf, questions } from './questions';
import type { World } from '../world';

declare module '../world' {
  interface World {
    contestQuizzes?: Quiz[];
  }
}

const LENGTH = 5;
const SECONDS = 20;
const secondsOf = (world: World) => world.quiz?.limitTime ?? SECONDS;
/** Five quick answers bring what the map promises. */
const worthOf = ({ missionId }: Quiz) => missionOf(missionId)!.point / LENGTH;
/** Points by the seconds that are left: a quick answer is worth most. */
const bandsOf = (seconds: number, worth: number) =>
  [0.4, 0.7, 1].map((part, i) => ({
    time: [seconds / 4, seconds * 0.6, seconds][i],
    point: Math.round(worth * part),
    repeatPoint: Math.round((worth * part) / 2),
  }));
/** More than half of the answers must be right. */
const PASS = 3;

interface Quiz {
  quizId: number;
  userId: string;
  missionId: number;
  /** Which question stands at each place; a swap puts another one there. */
  drawn: number[];
  right: number;
  total: number;
  answered: number[];
  /** Its lucky card has been turned. */
  isTurned?: boolean;
}

const quizzesOf = (world: World): Quiz[] => (world.contestQuizzes ??= []);
const quizOf = (world: World, quizId: unknown, userId: string | null) =>
  quizzesOf(world).find((one) => String(one.quizId) === textOf(quizId) && one.userId === userId);

const idOf = (quizId: number, index: number) => `${quizId}-${index}`;
const questionOf = (world: World, userQuestionId: unknown, userId: string | null) => {
  const [quizId, index] = textOf(userQuestionId).split('-');
  const quiz = quizOf(world, quizId, userId);
  return quiz && { quiz, index: Number(index) };
};

const at = '/api/community/v1/app/quiz';

/** The contest's timed quiz with its three lifelines. */
export const routes: Routes = {
  [`POST ${at}/generate`]: inContest((_, { body, userId }, world) => {
    const mission = missionOf(body?.missionId);
    if (mission?.missionType !== 'MISSION_QUIZ') return bad('Không tìm thấy câu đố');
    const quizId = 9001 + quizzesOf(world).length;
    const drawn = Array.from(
      { length: LENGTH },
      (__, i) => (mission.missionOrder + i * 5) % questions.length,
    );
    quizzesOf(world).push({
      quizId,
      userId: userId!,
      missionId: mission.missionId,
      drawn,
      right: 0,
      total: 0,
      answered: [],
    });
    return fine({ quizId, length: LENGTH, numAnswer: 1 });
  }),
  [`POST ${at}/question`]: inContest((_, { body, userId }, world) => {
    const quiz = quizOf(world, body?.quizId, userId);
    const index = Number(body?.index);
    const question = quiz?.drawn[index - 1];
    if (!quiz || question === undefined) return bad('Không tìm thấy câu hỏi');
    const [words, , , picture] = questions[question];
    return fine({
      userQuestionId: idOf(quiz.quizId, index),
      question: words,
      images: picture ? [picture] : [],
      options: optionsOf(question, questions[question]),
      limitTime: secondsOf(world),
      baremPoint: bandsOf(secondsOf(world), worthOf(quiz)),
      greenStar: index % 2,
      pakoStar: 1,
      luckyStar: index === LENGTH ? 1 : 0,
      VELKOR_COMMUNITY_LEVEL: { timeLuckStar: secondsOf(world) * 0.4 },
    });
  }),
  [`POST ${at}/submit-question`]: signed((me, { body, userId, headers }, world) => {
    const quiz = quizOf(world, body.quizId, userId);
    const index = Number(body.index);
    if (!quiz || headers.hashed !== body.hashed) return bad('Không tìm thấy câu hỏi');
    if (quiz.answered.includes(index)) return bad('Câu này đã được trả lời');
    quiz.answered.push(index);
    const isRight = [body.answer].flat()[0] === keyOf(quiz.drawn[index - 1]);
    const point = isRight ? worthOf(quiz) * (body.luckyStar ? 2 : 1) : 0;
    quiz.total += point;
    quiz.right += isRight ? 1 : 0;
    if (index < LENGTH) return fine({ point });
    const mission = missionOf(quiz.missionId)!;
    const passed = quiz.right >= PASS;
    const done = passed ? finish(me, mission, undefined, { ...mission, point: quiz.total }) : null;
    return fine({
      point,
      finalResult: { result: passed, totalPoint: quiz.total, turn: done?.turnPromotion ?? 0 },
    });
  }),

  [`POST ${at}/green-star`]: inContest((_, { body, userId }, world) => {
    const found = questionOf(world, body?.userQuestionId, userId);
    if (!found) return bad('Không tìm thấy câu hỏi');
    const { quiz, index } = found;
    quiz.drawn[index - 1] = (quiz.drawn[index - 1] + 1) % questions.length;
    return fine();
  }),
  [`POST ${at}/pako-star`]: inContest((_, { body, userId }, world) => {
    const found = questionOf(world, body?.userQuestionId, userId);
    if (!found) return bad('Không tìm thấy câu hỏi');
    const right = keyOf(found.quiz.drawn[found.index - 1]);
    return fine({ wrongAnswers: KEYS.filter((key) => key !== right).slice(0, 2) });
  }),
  [`POST ${at}/lucky-card`]: inContest((me, { body, userId }, world) => {
    const quiz = quizOf(world, body?.quizId, userId);
    if (!quiz) return bad('Không tìm thấy câu đố');
    if (quiz.isTurned) return bad('Bạn đã lật bài của câu đố này rồi');
    quiz.isTurned = true;
    const won = [5, 10, 20][Number(body.quizId) % 3];
    me.point += won;
    return fine(won);
  }),
};
