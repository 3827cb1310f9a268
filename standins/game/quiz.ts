import { KEYS, keyOf, optionsOf } from '../contest/questions';
import { bad, fine, textOf, type Routes } from '../http';
import type { World } from '../world';
import { countStep, signed } from './missions';
import { missionsOf } from './missionList';
import { playing } from './players';
import { quizBook } from './quizBook';

declare module '../world' {
  interface World {
    /** Tests play shorter and faster quizzes. */
    quiz?: Partial<Plan>;
    journeyQuizzes?: Quiz[];
  }
}

interface Quiz {
  quizId: number;
  userId: string;
  action: string;
  /** Which question stands at each place; a swap puts another one there. */
  drawn: number[];
  answered: number[];
  total: number;
  counted?: boolean;
}

interface Plan {
  length: number;
  limitTime: number;
  minPoint: number;
}
const planOf = (world: World): Plan => ({
  length: 5,
  limitTime: 20,
  minPoint: 60,
  ...world.quiz,
});
/** What an answer is worth by the seconds that are left. */
const bandsOf = (limitTime: number) => [
  { time: Math.ceil(limitTime / 4), point: 10 },
  { time: Math.ceil(limitTime / 2), point: 15 },
  { time: Math.max(limitTime, 1), point: 20 },
];

const quizzesOf = (world: World): Quiz[] => (world.journeyQuizzes ??= []);
const quizOf = (world: World, quizId: unknown, userId: string | null) =>
  quizzesOf(world).find((one) => String(one.quizId) === textOf(quizId) && one.userId === userId);
const byQuestion = (world: World, userQuestionId: unknown, userId: string | null) => {
  const [quizId, index] = textOf(userQuestionId).split('-');
  const quiz = quizOf(world, quizId, userId);
  return quiz && { quiz, place: Number(index) - 1 };
};
const bookOf = ({ action }: Quiz) => quizBook[action.startsWith('CULTURE') ? 'culture' : 'feasts'];
const millis = (time: unknown) => Date.parse(textOf(time).replace(' ', 'T'));

const at = '/api/dove/app/quiz';

/** The timed quiz of the journeys: it judges the answers, and counts the mission once enough points are there. */
export const routes: Routes = {
  [`POST ${at}/generate`]: playing((_, { body, userId }, world) => {
    const mission = missionsOf(world).find(({ missionId }) => String(missionId) === textOf(body?.missionId));
    if (!mission) return bad('Không tìm thấy câu đố');
    const { length, minPoint } = planOf(world);
    const quiz: Quiz = {
      quizId: 5001 + quizzesOf(world).length,
      userId: userId!,
      action: mission.missionAction,
      drawn: Array.from({ length }, (__, i) => mission.missionOrder + i),
      answered: [],
      total: 0,
    };
    quizzesOf(world).push(quiz);
    return fine({ quizId: quiz.quizId, length, numAnswer: 1, minPoint });
  }),

  [`POST ${at}/question`]: playing((_, { body, userId }, world) => {
    const quiz = quizOf(world, body?.quizId, userId);
    const index = Number(body?.index);
    const drawn = quiz?.drawn[index - 1];
    if (!quiz || drawn === undefined) return bad('Không tìm thấy câu hỏi');
    const book = bookOf(quiz);
    const question = book[drawn % book.length];
    const [words, , , picture] = question;
    const { limitTime } = planOf(world);
    return fine({
      userQuestionId: `${quiz.quizId}-${index}`,
      question: words,
      images: picture ? [picture] : [],
      options: optionsOf(drawn, question),
      limitTime,
      baremPoint: bandsOf(limitTime),
      greenStar: index % 2,
      pakoStar: 1,
      luckyStar: index % 2 ? 0 : 1,
      timeLuckStar: 8,
    });
  }),

  [`POST ${at}/submit-question`]: signed((_, { body, userId, headers }, world) => {
    const quiz = quizOf(world, body.quizId, userId);
    const index = Number(body.index);
    if (!quiz || headers.hashed !== body.hashed) return bad('Không tìm thấy câu hỏi');
    if (quiz.answered.includes(index)) return bad('Câu này đã được trả lời');
    quiz.answered.push(index);
    const { limitTime, minPoint } = planOf(world);
    const left = Math.max(0, limitTime - (millis(body.submitedAt) - millis(body.startedAt)) / 1000);
    const worth = bandsOf(limitTime).find(({ time }) => time >= left)?.point ?? 20;
    const right = [body.answer].flat()[0] === keyOf(quiz.drawn[index - 1]);
    const point = right ? worth * (body.luckyStar ? 2 : 1) : 0;
    quiz.total += point;
    if (quiz.total >= minPoint && !quiz.counted) {
      quiz.counted = true;
      countStep(world, userId!, quiz.action);
    }
    return fine({ point });
  }),

  [`POST ${at}/green-star`]: playing((_, { body, userId }, world) => {
    const found = byQuestion(world, body?.userQuestionId, userId);
    if (!found) return bad('Không tìm thấy câu hỏi');
    found.quiz.drawn[found.place] += found.quiz.drawn.length;
    return fine();
  }),
  [`POST ${at}/pako-star`]: playing((_, { body, userId }, world) => {
    const found = byQuestion(world, body?.userQuestionId, userId);
    if (!found) return bad('Không tìm thấy câu hỏi');
    const right = keyOf(found.quiz.drawn[found.place]);
    return fine({ wrongAnswers: KEYS.filter((key) => key !== right).slice(0, 2) });
  }),
};
