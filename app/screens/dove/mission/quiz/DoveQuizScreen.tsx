import { useEffect } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import type { ScreenProps } from '@/navigation/params';
import { rootNavigation } from '@/navigation/rootNavigation';
import { haptics } from '@/platform/haptics';
import { DoveApi, type QuizInfo, type QuizQuestion } from '@/services/api/DoveApi';
import { rowsOf } from '@/services/http/rowsOf';
import { untilAnswered } from '@/services/http/untilAnswered';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import NextPicture from '@/shared/components/mission/NextPicture';
import QuizPage from '@/shared/quiz/QuizPage';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { useQuiz } from '@/shared/quiz/useQuiz';
import type { DoveUserMission } from '@/store/dove/DoveSlice';
import { thunkGetUserMission } from '@/store/dove/operations';
import { useDoneQuizBg, useNotDoneQuizBg, useQuizBg } from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import { sameId } from '@/utils/sameId';
import Board from './Board';
import { showQuizHelp } from './quizHelp';

/** For as long the answer is seen as right or wrong; the next question loads meanwhile. */
const LINGER = 700;

type End = QuizEnd<QuizInfo, { point: number }>;

/** Opens the end of a quiz; a total that grew afterwards only changes an end that is still in view. */
function useEnding(missionId: string | number | undefined) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  // Nobody hears that they have lost only because the line is bad.
  const isCounted = async (quizId: string | number) => {
    let counted = false;
    await untilAnswered(`quiz ${quizId}`, async () => {
      const reply = await dispatch(thunkGetUserMission()).unwrap();
      counted = rowsOf<DoveUserMission>(reply.data?.rows, 'missionId', { isCompleted: false }).some(
        (row) => sameId(row.missionId, missionId) && row.isCompleted,
      );
      return reply;
    });
    return counted;
  };

  return async ({ quiz, total, last, unsure, corrected }: End) => {
    const { quizId, minPoint } = quiz;
    // The points of an answer got lost on the way: the server knows whether they were enough.
    const passed = total >= Number(minPoint ?? Number.NaN) || (unsure && (await isCounted(quizId)));
    const open = () =>
      NavigatorUtil.replace(passed ? 'DoveDoneQuizScreen' : 'DoveNotDoneQuizScreen', {
        totalScore: total,
        quizId,
      });
    if (!corrected) return later(open, last ? LINGER : 0);
    const top = rootNavigation.getCurrentRoute();
    const shown = (top?.params as { quizId?: string | number } | undefined)?.quizId;
    if (/^Dove(Not)?DoneQuizScreen$/.test(top?.name ?? '') && sameId(shown, quizId)) open();
    // The end may still wait to be opened: then it opens with the new total.
    else later(open);
  };
}

/** The timed quiz of a journey. The server judges it and counts the mission. */
export default function DoveQuizScreen({ route }: ScreenProps<'DoveQuizScreen'>) {
  const missionId = route.params?.mission?.missionId;
  const finish = useEnding(missionId);
  const quiz = useQuiz<QuizInfo, QuizQuestion, { point: number }>({
    generate: async () => (missionId === undefined ? { status: 'error' } : DoveApi.genQuiz(missionId)),
    api: DoveApi,
    luckySeconds: ({ timeLuckStar }) => timeLuckStar,
    finish: (end) => void finish(end),
    linger: LINGER,
  });
  const { judged } = quiz;
  // Who got no quiz loses nothing by leaving.
  useUnderWay(Boolean(quiz.quiz) || quiz.stage !== 'failed');
  const background = useQuizBg();
  const ends = [useDoneQuizBg(), useNotDoneQuizBg()];

  useEffect(() => {
    if (judged) (judged.point > 0 ? haptics.success : haptics.failure)();
  }, [judged]);

  return (
    <DoveBackground backgroundImage={background} fromTop>
      <NextPicture uri={ends[0]} />
      <NextPicture uri={ends[1]} />
      <QuizPage
        quiz={quiz}
        number={quiz.index}
        sumLabel="Bạn đã tích lũy được:"
        sendLabel="Kiểm tra"
        luckySeconds={quiz.question?.timeLuckStar}
        onExplain={showQuizHelp}
        ink="#FFFFFF"
        board={(words) => <Board>{words}</Board>}
        lack={missionId === undefined ? GONE : undefined}
      />
    </DoveBackground>
  );
}

const GONE = {
  words: 'Nhiệm vụ này không còn ở đây nữa. Quay lại bản đồ nha!',
  title: 'Quay lại',
  onPress: () => NavigatorUtil.goBack(),
};
