import { useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { AppDimensions } from '@/theme/AppDimensions';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveHeader from '../components/layout/DoveHeader';
import { SIGN_ROOM, useGoesOn } from '../components/layout/useGoesOn';
import Spoken from '../components/text/Spoken';
import Answers from './Answers';
import BoardTags from './BoardTags';
import Clock, { HURRY } from './Clock';
import Lifelines, { type Helps } from './Lifelines';
import { FlyingPoints, Total } from './Points';
import Question from './Question';
import QuizFoot from './QuizFoot';
import type { JudgedLike, QuestionLike, QuizLike, QuizRun, QuizView } from './QuizRun';
import { pictureOf } from './readQuiz';
import { PAKO, TAGS, useQuizRoom } from './useQuizRoom';

type Run = Pick<
  QuizRun<QuizLike, QuestionLike, JudgedLike>,
  'pick' | 'answer' | 'swap' | 'halve' | 'wish' | 'retry'
>;

interface Props {
  quiz: QuizView<unknown, QuestionLike & { question: string }> & { run: Run };
  /** Which question it is, as its tag says. */
  number: string | number;
  /** Stands before the sum of points. */
  sumLabel: string;
  /** Above the sum. */
  notice?: ReactNode;
  /** The stars, unless the quiz has its own. */
  helps?: Helps;
  helpSize?: number;
  /** So long double points can be wished for. */
  luckySeconds?: number;
  onExplain: () => void;
  /** What the question stands on. */
  board: (words: ReactNode) => ReactElement;
  /** Colour of the words on it; the theme's own on a light board. */
  ink?: `#${string}`;
  /** The two colours of a chosen answer. */
  face?: readonly [string, string];
  /** Of clock and answers, where something bright passes behind them. */
  ground?: string;
  sendLabel: string;
  /** Why there is no quiz to ask for again, and the way out. */
  lack?: { words: string; title: string; onPress: () => void };
}

/** How Pako looks over the board. */
function usePako({ judged, seconds, stage }: Props['quiz']) {
  const { icons } = useAppTheme();
  if (judged) return judged.point > 0 ? icons.icQuizPakoRight : icons.icQuizPakoWrong;
  if (seconds === 0) return icons.icQuizPakoWrong;
  return seconds !== null && seconds <= HURRY && stage === 'answering'
    ? icons.icQuizPakoHurry
    : icons.icQuizPako;
}

/** A timed quiz from its first question to the last, on a board of the caller's. */
export default function QuizPage({ quiz, ink, ground, lack, ...props }: Props) {
  const { stage, question, judged } = quiz;
  const { icons } = useAppTheme();
  const pako = usePako(quiz);
  const still = useReducedMotion();
  const [arrival] = useState(() => new Animated.Value(1));
  const scroll = useRef<ScrollView>(null);
  const [pageTop, setPageTop] = useState(0);
  const { page, sign } = useGoesOn(
    { ref: scroll, onLayout: ({ nativeEvent }) => setPageTop(nativeEvent.layout.y) },
    { end: END, onBlue: true },
  );
  const asked = `${quiz.index} ${question?.question}`;
  const { givesWay, measure } = useQuizRoom(asked);
  const hasSum = !givesWay('sum');
  const scrolls = givesWay('page');

  useEffect(() => {
    if (!question) return undefined;
    scroll.current?.scrollTo({ y: 0, animated: false });
    arrival.setValue(0);
    const move = Animated.timing(arrival, { toValue: 1, duration: 220, useNativeDriver: nativeDriver });
    move.start();
    return () => move.stop();
  }, [arrival, question]);

  const rise = arrival.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : 14, 0] });
  const arriving = { opacity: arrival, transform: [{ translateY: rise }] };
  const clock = (
    <Clock
      quiz={quiz}
      width={WIDTH - (ground ? 112 : 88)}
      style={ground ? [styles.pill, { backgroundColor: ground }] : undefined}
    />
  );

  return (
    <>
      <DoveHeader
        headerText="Đố vui trắc nghiệm"
        backgroundColor="transparent"
        rightIcon={icons.icInfo}
        rightLabel="Thông tin trợ giúp"
        onPressRightIcon={props.onExplain}
      />
      <View style={styles.room} onLayout={measure('room')}>
        {hasSum && (
          <View style={styles.sum} onLayout={measure('sum')}>
            {props.notice}
            <Total label={props.sumLabel} total={quiz.total} />
          </View>
        )}
        <View onLayout={measure('helps')}>
          <Lifelines
            quiz={quiz}
            helps={props.helps}
            seconds={props.luckySeconds}
            size={props.helpSize}
            isSmall={givesWay('helps')}
          />
        </View>
        {scrolls && <View style={styles.standing}>{clock}</View>}
        <ScrollView
          {...page}
          showsVerticalScrollIndicator={false}
          style={styles.page}
          contentContainerStyle={styles.content}
        >
          {/* A page of its own tells its height, also when that is the one of the question before. */}
          <View
            key={asked}
            style={[styles.whole, { marginTop: hasSum ? PAKO : TAGS }]}
            onLayout={measure('page')}
          >
            <View>
              {props.board(
                stage === 'failed' ? (
                  <Spoken kind="titleS16" color={ink} center style={styles.words}>
                    {lack?.words ?? 'Ối, câu hỏi chưa tới nơi.'}
                  </Spoken>
                ) : question ? (
                  <Animated.View style={[arriving, stage !== 'answering' && styles.answered]}>
                    <Question
                      words={question.question}
                      picture={pictureOf(quiz)}
                      ink={ink}
                      isSmall={givesWay('words')}
                      until={quiz.deadline}
                    />
                  </Animated.View>
                ) : (
                  <ActivityIndicator color={ink} style={styles.words} />
                ),
              )}
              <BoardTags number={props.number} worth={quiz.worth} />
            </View>
            <View style={styles.clock}>{!scrolls && clock}</View>
            <Answers
              quiz={quiz}
              face={props.face}
              ground={ground}
              isTight={givesWay('answers')}
              style={arriving}
            />
          </View>
          {hasSum && <Image source={pako} style={styles.pako} />}
        </ScrollView>
        {scrolls && <View style={styles.goesOn}>{sign}</View>}
        {hasSum && judged && judged.point > 0 ? (
          <FlyingPoints
            key={quiz.index}
            point={judged.point}
            from={[WIDTH - 16, pageTop + PAKO]}
            to={[Const.fullScreenWidth / 2, 30]}
          />
        ) : null}
      </View>
      <QuizFoot quiz={quiz} title={props.sendLabel} instead={lack} ground={ground} />
    </>
  );
}

const EDGE = AppDimensions.mainPadding;
const WIDTH = Const.fullScreenWidth - 2 * EDGE;
/** Below the last answer. */
const END = 10;

const styles = StyleSheet.create({
  room: { flex: 1 },
  sum: { paddingBottom: 4 },
  // It gives way to nobody: what stands above it makes room.
  page: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: EDGE },
  whole: { paddingBottom: END },
  clock: { marginTop: 12, marginBottom: 8 },
  standing: { marginTop: 4, marginHorizontal: EDGE },
  pill: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16 },
  words: { marginVertical: 4 },
  // Its picture would stay open over the next question.
  answered: { pointerEvents: 'none' },
  // His hands hold on to the upper edge.
  pako: { position: 'absolute', top: PAKO - 55, alignSelf: 'center', width: 84, height: 69 },
  goesOn: { height: SIGN_ROOM },
});
