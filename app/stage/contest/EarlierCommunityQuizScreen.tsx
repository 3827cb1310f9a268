import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { CommunityApi } from '@/services/api/CommunityApi';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { useQuiz } from '@/shared/quiz/useQuiz';
import type { CommunityQuestion, CommunityQuiz, ContestAnswerResult } from '@/store/community/records';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import { explainHelps } from '@/screens/dove/community/parts/quizHelp';
import ContestQuiz from '@/screens/dove/community/parts/ContestQuiz';
import { useContestResult } from '@/screens/dove/community/parts/useContestResult';
import Board from './parts/Board';
import { earlierRules } from './parts/earlierRules';

const explain = () =>
  explainHelps([
    ['img_bts2024_blue_star', 'Ngôi sao xanh', 'Đổi ngẫu nhiên 1 câu hỏi khác', '#DDF7EC'],
    ['img_bts2024_lucky_star', 'Ngôi sao hy vọng', 'x2 số điểm của câu hỏi', '#FFF0CC'],
    ['img_bts2024_pako_star', 'Thiên thần Pako', 'Loại trừ 50/50', '#FFE3F4'],
  ]);

/** A quiz on a golden board; a card to turn waits at its end. */
export default function EarlierCommunityQuizScreen({ route }: ScreenProps<'CommunityQuizScreen'>) {
  const { mission, isRepeat = false } = route.params ?? {};
  const later = useLaterMove();
  const resultOf = useContestResult(mission);
  const finish = async (end: QuizEnd<CommunityQuiz, ContestAnswerResult>) => {
    // Only an answer whose points got lost leaves the sum in doubt.
    const known = end.unsure ? await resultOf(end) : undefined;
    const totalScore = known?.totalPoint ?? end.total;
    const quizId = String(end.quiz.quizId);
    later(() => NavigatorUtil.replace('CommunityDoneMissionScreen', { totalScore, quizId }));
  };
  const quiz = useQuiz<CommunityQuiz, CommunityQuestion, ContestAnswerResult>({
    ...earlierRules(isRepeat),
    generate: async () => (mission ? CommunityApi.genQuiz(mission.missionId) : { status: 'error' }),
    finish: (end) => void finish(end),
  });

  return (
    <ContestGround>
      <ContestQuiz
        quiz={{ ...quiz, judged: null }}
        mission={mission}
        sumLabel="Bạn đã tích lũy được:"
        sendLabel="Kiểm tra"
        helpSize={72}
        onExplain={explain}
        ink="#FFFFFF"
        number={quiz.index}
        board={(words) => <Board>{words}</Board>}
      />
    </ContestGround>
  );
}
