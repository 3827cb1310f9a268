import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import AppText from '@/shared/components/text/AppText';
import Answers from '@/shared/quiz/Answers';
import Clock from '@/shared/quiz/Clock';
import Lifelines, { type Helps } from '@/shared/quiz/Lifelines';
import QuizFoot from '@/shared/quiz/QuizFoot';
import { pictureOf } from '@/shared/quiz/readQuiz';
import type { useQuiz } from '@/shared/quiz/useQuiz';
import type {
  CommunityMission,
  CommunityQuestion,
  CommunityQuiz,
  ContestAnswerResult,
} from '@/store/community/records';
import { useLogged } from '@/store/account/selectors';
import { useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { DENSE_PANEL, INNER } from './measures';
import TwicePoints from './TwicePoints';

type Quiz = ReturnType<typeof useQuiz<CommunityQuiz, CommunityQuestion, ContestAnswerResult>>;

interface Props {
  quiz: Quiz;
  /** None was handed over: quizzes open from the map. */
  mission?: CommunityMission;
  /** Stands above the sum of points. */
  sumLabel: string;
  sendLabel: string;
  /** The stars, unless the contest has its own. */
  helps?: Helps;
  helpSize: number;
  onExplain: () => void;
  /** What the question stands on. */
  board: (words: ReactNode) => ReactElement;
  /** Colour of the words on it; the theme's own on a light board. */
  ink?: `#${string}`;
}

const PURPLE = ['#BE91EF', '#9248E5'] as const;

/** A quiz of the contest, from its first question to the last. Its board and its helps are the caller's. */
export default function QuizPage({ quiz, mission, helps, helpSize, board, ink, ...props }: Props) {
  const { icons } = useAppTheme();
  const doubled = useAppSelector(({ community }) => Boolean(community.rewardDoublePoint?.redeemed));
  const { stage, question } = quiz;
  const logged = useLogged();
  // Who got no quiz loses nothing by leaving.
  useUnderWay(Boolean(quiz.quiz) || stage !== 'failed');

  const picture = pictureOf(quiz);

  /** Why there is no quiz to ask for again, and the way out. */
  const lack = !logged
    ? { words: 'Bạn cần đăng nhập để chơi đố vui.', title: 'Đăng nhập', onPress: NavigatorUtil.logInFirst }
    : !mission && {
        words: 'Đố vui mở từ Bản đồ Mission, bạn vào đó chọn nha!',
        title: 'Về Bản đồ Mission',
        onPress: () => NavigatorUtil.replace('CommunityMyMissionScreen'),
      };

  return (
    <>
      <DoveHeader
        headerText="Đố vui trắc nghiệm"
        backgroundColor="transparent"
        rightIcon={icons.icInfo}
        rightLabel="Thông tin trợ giúp"
        onPressRightIcon={props.onExplain}
      />
      <ScrollView showsVerticalScrollIndicator={false} style={styles.asking}>
        {doubled && <TwicePoints />}
        <View style={styles.sum}>
          <AppText color="#FFFFFF">{props.sumLabel}</AppText>
          <AppText kind="titleS24" color="#FFE98A" style={styles.total}>
            {`${quiz.total} điểm`}
          </AppText>
        </View>
        <Lifelines
          quiz={quiz}
          helps={helps}
          seconds={question?.VELKOR_COMMUNITY_LEVEL?.timeLuckStar}
          size={helpSize}
          style={styles.lifelines}
        />

        {board(
          <>
            {stage === 'failed' ? (
              <AppText kind="titleS16" color={ink} center style={styles.words}>
                {lack ? lack.words : 'Ối, câu hỏi chưa tới nơi.'}
              </AppText>
            ) : question ? (
              <View style={picture && styles.pair}>
                <AppText kind="titleS16" color={ink} center style={[styles.words, picture && styles.fill]}>
                  {question.question}
                </AppText>
                <ErrorableImage
                  source={picture}
                  width={PICTURE}
                  height={PICTURE * 0.66}
                  resizeMode="cover"
                  style={styles.picture}
                />
              </View>
            ) : (
              <ActivityIndicator color={ink} style={styles.words} />
            )}
          </>,
        )}
      </ScrollView>
      <View style={styles.answering}>
        <Clock quiz={quiz} width={INNER - 112} style={styles.clock} />
        <Answers quiz={quiz} face={PURPLE} ground={DENSE_PANEL} />
      </View>

      <QuizFoot quiz={quiz} title={props.sendLabel} instead={lack || undefined} />
    </>
  );
}

/** It stands beside the words: below them it would push them out of view. */
const PICTURE = IS_SHORT ? 110 : 140;

const styles = StyleSheet.create({
  // It gives way to the answers.
  asking: { flexGrow: 0, flexShrink: 1 },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  total: { fontSize: 26, ...face('bold'), lineHeight: 34 },
  lifelines: { marginHorizontal: 20, marginTop: 8 },
  words: { lineHeight: 25, marginVertical: 6 },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  picture: { borderRadius: 14, overflow: 'hidden' },
  answering: { marginTop: 8, marginHorizontal: 20, marginBottom: 'auto', paddingBottom: 8, gap: 8 },
  clock: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16, backgroundColor: DENSE_PANEL },
});
