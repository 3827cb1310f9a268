import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { useOnTop } from '@/hooks/useInView';
import { QuizRun, type JudgedLike, type QuestionLike, type QuizLike, type QuizRules } from './QuizRun';

/** Plays a quiz for as long as its screen is there. The rules of the first moment hold. */
export function useQuiz<Quiz extends QuizLike, Question extends QuestionLike, Judged extends JudgedLike>(
  rules: QuizRules<Quiz, Question, Judged>,
) {
  const [run] = useState(() => new QuizRun(rules));
  useEffect(() => {
    void run.open();
    const app = AppState.addEventListener('change', (state) => run.setAway(state !== 'active'));
    return () => {
      app.remove();
      run.leave();
    };
  }, [run]);
  const isOnTop = useOnTop();
  useEffect(() => run.setCovered(!isOnTop), [run, isOnTop]);
  return { run, ...useSyncExternalStore(run.subscribe, run.look) };
}
