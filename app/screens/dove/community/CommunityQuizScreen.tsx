import { ImageBackground, StyleSheet, type ImageSourcePropType } from 'react-native';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { CommunityApi } from '@/services/api/CommunityApi';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { useQuiz } from '@/shared/quiz/useQuiz';
import type {
  CommunityMission,
  CommunityQuestion,
  CommunityQuiz,
  ContestAnswerResult,
} from '@/store/community/records';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './parts/ContestGround';
import ContestQuiz from './parts/ContestQuiz';
import { INNER } from './parts/measures';
import { showContestHelp } from './parts/quizHelp';
import { contestRules } from './parts/quizRules';
import { useContestResult } from './parts/useContestResult';

/** Opens the result in the quiz's place, also when the reply comes while something else is in view. */
function useEnding(mission: CommunityMission | undefined) {
  const later = useLaterMove();
  const resultOf = useContestResult(mission);
  return async (end: QuizEnd<CommunityQuiz, ContestAnswerResult>) => {
    const result = await resultOf(end);
    later(() =>
      NavigatorUtil.replace('CommunityDoneMissionScreen', {
        result: Boolean(result?.result),
        totalScore: result ? result.totalPoint : end.total,
        turn: result?.turn,
        mission,
      }),
    );
  };
}

/** A mission of the contest that is a quiz: one question after the other, against the clock, with three helps. */
export default function CommunityQuizScreen({ route }: ScreenProps<'CommunityQuizScreen'>) {
  const { mission, isRepeat = false } = route.params ?? {};
  const { images, icons } = useAppTheme();
  const finish = useEnding(mission);
  const quiz = useQuiz<CommunityQuiz, CommunityQuestion, ContestAnswerResult>({
    ...contestRules(isRepeat),
    generate: async () => (mission ? CommunityApi.genQuiz(mission.missionId) : { status: 'error' }),
    finish: (end) => void finish(end),
  });
  const star = (name: 'blue' | 'pako' | 'lucky', lit: boolean): ImageSourcePropType =>
    icons[`bts_2025_quiz_${name}_star${lit ? '_focus' : ''}`];

  return (
    <ContestGround picture={images.viz2025_quiz_bgr}>
      <ContestQuiz
        quiz={quiz}
        mission={mission}
        number={quiz.quiz ? `${quiz.index}/${quiz.quiz.length}` : quiz.index}
        sumLabel="Điểm của bạn là:"
        sendLabel="Okiee"
        helps={(can) => [
          { name: 'Ghế nhựa xanh', picture: star('blue', can.swap) },
          { name: 'Thiên thần Pako', picture: star('pako', can.halve) },
          { name: 'Ngôi sao hy vọng', picture: star('lucky', can.wish || quiz.luckyTaken) },
        ]}
        helpSize={56}
        onExplain={showContestHelp}
        board={(words) => (
          <ImageBackground
            source={images.viz2025_bgr_question}
            resizeMode="stretch"
            imageStyle={styles.paper}
            style={styles.card}
          >
            {words}
          </ImageBackground>
        )}
      />
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  card: {
    width: INNER,
    minHeight: 76,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 22,
  },
  paper: { height: '100%' },
});
