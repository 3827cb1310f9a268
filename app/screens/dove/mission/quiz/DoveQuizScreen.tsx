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
import BoardTags from '@/shared/quiz/BoardTags';
import Clock, { HURRY } from '@/shared/quiz/Clock';
import Lifeline from '@/shared/quiz/Lifeline';
import Option, { answersStyle } from '@/shared/quiz/Option';
import QuizFoot from '@/shared/quiz/QuizFoot';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { helpsOf, isAnswering, optionState } from '@/shared/quiz/readQuiz';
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
  const { run, stage, question, judged, seconds } = quiz;
  // Who got no quiz loses nothing by leaving.
  useUnderWay(Boolean(quiz.quiz) || stage !== 'failed');
  const { icons, images } = useAppTheme();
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

  const timeIsUp = seconds === 0 && stage !== 'answering' && !judged;
  const face = judged
    ? judged.point > 0
      ? icons.icQuizPakoRight
      : icons.icQuizPakoWrong
    : timeIsUp
      ? icons.icQuizPakoWrong
      : seconds !== null && seconds <= HURRY && stage === 'answering'
        ? icons.icQuizPakoHurry
        : icons.icQuizPako;
  const can = helpsOf(quiz);
  const picture = Array.isArray(question?.images) ? (question.images[0] as unknown) : undefined;
  const options = Object.entries(question?.options ?? {});
  const roomy = IS_ROOMY && !picture;
  // There a picture takes the place of who looks over the board.
  const packed = IS_SHORT && Boolean(picture);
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
        <View style={styles.lifelines}>
          <Lifeline
            name="Ngôi sao xanh"
            picture={images.img_bts2024_blue_star}
            open={can.swap}
            onPress={() => void run.swap()}
          />
          <Lifeline
            name="Thiên thần Pako"
            picture={images.img_bts2024_pako_star}
            open={can.halve}
            onPress={() => void run.halve()}
          />
          <Lifeline
            name="Ngôi sao hy vọng"
            picture={quiz.luckyTaken ? images.img_bts2024_lucky_star_used : images.img_bts2024_lucky_star}
            open={can.wish}
            taken={quiz.luckyTaken}
            until={quiz.luckyTaken ? null : quiz.luckyUntil}
            seconds={question?.timeLuckStar}
            onPress={run.wish}
          />
        </View>

        <View
          style={[styles.boardPlace, packed && styles.raised]}
          onLayout={({ nativeEvent }) => setBoardTop(nativeEvent.layout.y)}
        >
          <Board style={styles.board}>
            {question ? (
              <Animated.View
                style={[
                  styles.question,
                  !IS_ROOMY && picture ? styles.beside : null,
                  { opacity: arrival, transform: [{ translateY: rise }] },
                ]}
              >
                <AppText
                  kind="titleS16"
                  color="#FFFFFF"
                  center
                  style={[
                    styles.words,
                    !IS_ROOMY && picture ? styles.wordsBeside : roomy && styles.wordsAlone,
                  ]}
                >
                  {question.question}
                </AppText>
                {typeof picture === 'string' && picture ? (
                  <ErrorableImage
                    source={{ uri: picture }}
                    {...PICTURE}
                    resizeMode="cover"
                    style={styles.picture}
                  />
                ) : null}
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
          {!packed && <Image source={face} style={styles.pako} />}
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
        {seconds !== null && (
          <Clock
            seconds={seconds}
            deadline={quiz.deadline}
            limit={question?.limitTime ?? 0}
            width={WIDTH - 88}
          />
        )}

        <Animated.View
          role="radiogroup"
          style={[answersStyle, { opacity: arrival, transform: [{ translateY: rise }] }]}
        >
          {options.map(([key, words], place) => (
            <Option
              key={key}
              place={place}
              label={words}
              state={optionState(quiz, key)}
              onPress={isAnswering(quiz) ? () => run.pick(key) : undefined}
            />
          ))}
        </Animated.View>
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
  lifelines: { flexDirection: 'row', marginTop: -4 },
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
