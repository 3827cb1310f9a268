import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import { Const, IS_ROOMY, IS_SHORT } from '@/constants/Const';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { rootNavigation } from '@/navigation/rootNavigation';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import { DoveApi, type QuizInfo, type QuizQuestion } from '@/services/api/DoveApi';
import { rowsOf } from '@/services/http/rowsOf';
import { untilAnswered } from '@/services/http/untilAnswered';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import NextPicture from '@/shared/components/mission/NextPicture';
import AppText from '@/shared/components/text/AppText';
import Answers from '@/shared/quiz/Answers';
import BoardTags from '@/shared/quiz/BoardTags';
import Clock, { HURRY } from '@/shared/quiz/Clock';
import Lifelines from '@/shared/quiz/Lifelines';
import QuizFoot from '@/shared/quiz/QuizFoot';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { pictureOf } from '@/shared/quiz/readQuiz';
import { useQuiz } from '@/shared/quiz/useQuiz';
import type { DoveUserMission } from '@/store/dove/DoveSlice';
import { thunkGetUserMission } from '@/store/dove/operations';
import { useDoneQuizBg, useNotDoneQuizBg, useQuizBg } from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import Board from './Board';
import { FlyingPoints, Total } from './Points';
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
      counted = rowsOf<DoveUserMission>(reply.data?.rows, 'missionId').some(
        (row) => sameId(row.missionId, missionId) && Boolean(row.isCompleted),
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
  const { stage, question, judged, seconds } = quiz;
  // Who got no quiz loses nothing by leaving.
  useUnderWay(Boolean(quiz.quiz) || stage !== 'failed');
  const { icons } = useAppTheme();
  const background = useQuizBg();
  const ends = [useDoneQuizBg(), useNotDoneQuizBg()];
  const still = useReducedMotion();
  const [arrival] = useState(() => new Animated.Value(1));
  const [boardTop, setBoardTop] = useState(0);

  useEffect(() => {
    if (!question) return undefined;
    arrival.setValue(0);
    const move = Animated.timing(arrival, { toValue: 1, duration: 220, useNativeDriver: nativeDriver });
    move.start();
    return () => move.stop();
  }, [arrival, question]);

  useEffect(() => {
    if (judged) (judged.point > 0 ? haptics.success : haptics.failure)();
  }, [judged]);

  const hurries = seconds !== null && seconds <= HURRY;
  const face = judged
    ? judged.point > 0
      ? icons.icQuizPakoRight
      : icons.icQuizPakoWrong
    : hurries && stage === 'answering'
      ? icons.icQuizPakoHurry
      : seconds === 0
        ? icons.icQuizPakoWrong
        : icons.icQuizPako;
  const picture = pictureOf(quiz);
  const layout = picture ? pictured : plain;
  const rise = arrival.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : 14, 0] });

  return (
    <DoveBackground backgroundImage={background} fromTop>
      <DoveHeader
        headerText="Đố vui trắc nghiệm"
        backgroundColor="transparent"
        rightIcon={icons.icInfo}
        rightLabel="Thông tin trợ giúp"
        onPressRightIcon={showQuizHelp}
      />
      <NextPicture uri={ends[0]} />
      <NextPicture uri={ends[1]} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.asking}
        contentContainerStyle={styles.page}
      >
        <Total total={quiz.total} />
        <Lifelines quiz={quiz} seconds={question?.timeLuckStar} style={styles.lifelines} />

        <View
          style={[styles.boardPlace, layout.place]}
          onLayout={({ nativeEvent }) => setBoardTop(nativeEvent.layout.y)}
        >
          <Board style={styles.board}>
            {question ? (
              <Animated.View
                style={[
                  styles.question,
                  layout.question,
                  { opacity: arrival, transform: [{ translateY: rise }] },
                ]}
              >
                <AppText kind="titleS16" color="#FFFFFF" center style={[styles.words, layout.words]}>
                  {question.question}
                </AppText>
                <ErrorableImage source={picture} {...PICTURE} resizeMode="cover" style={styles.picture} />
              </Animated.View>
            ) : stage === 'failed' ? null : (
              <ActivityIndicator color="#FFFFFF" style={styles.waiting} />
            )}
            {stage === 'failed' && (
              <AppText color="#FFE98A" center style={styles.words}>
                {missionId === undefined
                  ? 'Nhiệm vụ này không còn ở đây nữa. Quay lại bản đồ nha!'
                  : 'Ối, câu hỏi chưa tới nơi.'}
              </AppText>
            )}
          </Board>
          {layout.hasPako && <Image source={face} style={styles.pako} />}
          <BoardTags number={quiz.index} worth={quiz.worth} />
        </View>

        {judged && judged.point > 0 ? (
          <FlyingPoints
            key={quiz.index}
            point={judged.point}
            from={[WIDTH - 36, boardTop + 20]}
            to={[Const.fullScreenWidth / 2, 30]}
          />
        ) : null}
      </ScrollView>
      <View style={styles.answering}>
        <Clock quiz={quiz} width={WIDTH - 88} />
        <Answers quiz={quiz} style={{ opacity: arrival, transform: [{ translateY: rise }] }} />
      </View>
      <QuizFoot
        quiz={quiz}
        title="Kiểm tra"
        instead={
          missionId === undefined ? { title: 'Quay lại', onPress: () => NavigatorUtil.goBack() } : undefined
        }
      />
    </DoveBackground>
  );
}

const EDGE = AppDimensions.mainPadding;
const WIDTH = Const.fullScreenWidth - 2 * EDGE;
/** On all but the tallest phones it stands beside the words. */
const PICTURE = IS_ROOMY ? { width: WIDTH - 60, height: 110 } : { width: 130, height: 80 };

const styles = StyleSheet.create({
  // It gives way to the answers.
  asking: { flexGrow: 0, flexShrink: 1 },
  page: { paddingHorizontal: EDGE, paddingBottom: 12, gap: IS_SHORT ? 6 : 10 },
  answering: { marginHorizontal: EDGE, marginBottom: 'auto', paddingBottom: 8, gap: 8 },
  lifelines: { marginTop: -4 },
  boardPlace: { marginTop: IS_SHORT ? 42 : 50 },
  raised: { marginTop: 18 },
  board: { width: WIDTH, marginBottom: 6 },
  question: { alignItems: 'center', gap: 12 },
  words: { fontSize: 16, lineHeight: 22, marginVertical: 4 },
  picture: { borderRadius: 12, overflow: 'hidden' },
  beside: { flexDirection: 'row-reverse' },
  wordsBeside: { flex: 1, fontSize: 15, lineHeight: 21, marginVertical: 0 },
  waiting: { margin: 24 },
  // Its hands hold on to the upper edge.
  pako: IS_SHORT
    ? { position: 'absolute', top: -44, alignSelf: 'center', width: 68, height: 56 }
    : { position: 'absolute', top: -55, alignSelf: 'center', width: 84, height: 69 },
  // Without a picture there is room for larger words and answers.
  wordsAlone: { fontSize: 20, lineHeight: 29, marginVertical: 30 },
});

const plain = { place: null, question: null, words: IS_ROOMY && styles.wordsAlone, hasPako: true };
/** On short phones the picture takes the place of who looks over the board. */
const pictured = {
  place: IS_SHORT && styles.raised,
  question: !IS_ROOMY && styles.beside,
  words: !IS_ROOMY && styles.wordsBeside,
  hasPako: !IS_SHORT,
};
