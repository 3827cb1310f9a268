import type { ComponentProps } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import QuizPage from '@/shared/quiz/QuizPage';
import type { useQuiz } from '@/shared/quiz/useQuiz';
import { useLogged } from '@/store/account/selectors';
import type {
  CommunityMission,
  CommunityQuestion,
  CommunityQuiz,
  ContestAnswerResult,
} from '@/store/community/records';
import { useAppSelector } from '@/store/hooks';
import { DENSE_PANEL } from './measures';
import TwicePoints from './TwicePoints';

interface Props extends Pick<
  ComponentProps<typeof QuizPage>,
  'number' | 'sumLabel' | 'sendLabel' | 'helps' | 'helpSize' | 'onExplain' | 'board' | 'ink'
> {
  quiz: ReturnType<typeof useQuiz<CommunityQuiz, CommunityQuestion, ContestAnswerResult>>;
  /** None was handed over: quizzes open from the map. */
  mission?: CommunityMission;
}

const PURPLE = ['#BE91EF', '#9248E5'] as const;

/** A quiz of the contest. Its board and its helps are the caller's. */
export default function ContestQuiz({ quiz, mission, ...looks }: Props) {
  const doubled = useAppSelector(({ community }) => Boolean(community.rewardDoublePoint?.redeemed));
  const logged = useLogged();
  // Who got no quiz loses nothing by leaving.
  useUnderWay(Boolean(quiz.quiz) || quiz.stage !== 'failed');
  const toTheMap = {
    words: 'Đố vui mở từ Bản đồ Mission, bạn vào đó chọn nha!',
    title: 'Về Bản đồ Mission',
    onPress: () => NavigatorUtil.replace('CommunityMyMissionScreen'),
  };
  const toTheLogin = {
    words: 'Bạn cần đăng nhập để chơi đố vui.',
    title: 'Đăng nhập',
    onPress: NavigatorUtil.logInFirst,
  };
  return (
    <QuizPage
      {...looks}
      quiz={quiz}
      notice={doubled && <TwicePoints />}
      luckySeconds={quiz.question?.VELKOR_COMMUNITY_LEVEL?.timeLuckStar}
      face={PURPLE}
      ground={DENSE_PANEL}
      lack={!logged ? toTheLogin : !mission ? toTheMap : undefined}
    />
  );
}
