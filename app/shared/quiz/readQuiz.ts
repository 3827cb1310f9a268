import type { OptionState } from './Option';
import type { QuestionLike, QuizView } from './QuizRun';

type View = QuizView<unknown, QuestionLike>;

/** Something can be picked or taken. */
export const isAnswering = ({ stage, taking }: Pick<View, 'stage' | 'taking'>) =>
  stage === 'answering' && taking !== 'swap';

/** Which helps can be taken now: another question, fewer answers, double points. */
export function helpsOf(quiz: View) {
  const can = isAnswering(quiz);
  return {
    swap: can && Boolean(quiz.question?.greenStar),
    halve: can && Boolean(quiz.question?.pakoStar) && !quiz.excluded,
    wish: can && quiz.luckyUntil !== null && !quiz.luckyTaken,
  };
}

/** Address of the picture that a question asks about. */
export function pictureOf({ question }: View) {
  const first: unknown = Array.isArray(question?.images) ? question.images[0] : undefined;
  return typeof first === 'string' ? first : undefined;
}

/** How an answer is drawn. */
export function optionState({ picks, judged, excluded }: View, key: string): OptionState {
  if (picks.includes(key)) return judged ? (judged.point > 0 ? 'right' : 'wrong') : 'chosen';
  return excluded?.includes(key) ? 'out' : 'idle';
}
