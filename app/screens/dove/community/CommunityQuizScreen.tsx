import {
  ActivityIndicator,
  Image,
  ImageBackground,
  ScrollView,
  StyleSheet,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { CommunityApi } from '@/services/api/CommunityApi';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import AppText from '@/shared/components/text/AppText';
import Clock from '@/shared/quiz/Clock';
import Lifeline from '@/shared/quiz/Lifeline';
import Option, { type OptionState } from '@/shared/quiz/Option';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { useQuiz } from '@/shared/quiz/useQuiz';
import { thunkMyMissionsToday } from '@/store/community/operations';
import type {
  CommunityMission,
  CommunityQuestion,
  CommunityQuiz,
  CommunityUserMission,
  ContestAnswerResult,
} from '@/store/community/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './parts/ContestGround';
import { INNER } from './parts/measures';
import { entryOf } from './parts/missionState';
import { showContestHelp } from './parts/quizHelp';
import { contestRules } from './parts/quizRules';
import TwicePoints from './parts/TwicePoints';

const PURPLE = ['#BE91EF', '#9248E5'] as const;

/** Opens the result in the quiz's place, also when the reply comes while something else is in view. */
function useEnding(mission: CommunityMission | undefined) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  return async ({ total, last, unsure }: QuizEnd<CommunityQuiz, ContestAnswerResult>) => {
    let result = last?.finalResult;
    if (unsure && mission) {
      // The last word got lost on its way: the day's missions say how it ended.
      const reply = await dispatch(thunkMyMissionsToday())
        .unwrap()
        .catch(() => null);
      const done = entryOf((reply?.data ?? []) as CommunityUserMission[], mission.missionId);
      if (done) result = { result: done.isCompleted, totalPoint: done.point, turn: done.turnPromotion };
    }
    later(() =>
      NavigatorUtil.replace('CommunityDoneMissionScreen', {
        result: Boolean(result?.result),
        totalScore: result ? result.totalPoint : total,
        turn: result?.turn,
        mission,
      }),
    );
  };
}

/** A mission of the contest that is a quiz: one question after the other, against the clock, with three helps. */
export default function CommunityQuizScreen2025({ route }: ScreenProps<'CommunityQuizScreen'>) {
  const { mission, isRepeat = false } = route.params ?? {};
  const { images, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const doubled = useAppSelector(({ community }) => Boolean(community.rewardDoublePoint?.redeemed));
  const finish = useEnding(mission);
  const quiz = useQuiz<CommunityQuiz, CommunityQuestion, ContestAnswerResult>({
    ...contestRules(isRepeat),
    generate: async () => (mission ? CommunityApi.genQuiz(mission.missionId) : { status: 'error' }),
    finish: (end) => void finish(end),
  });
  const { run, stage, question, picks, judged, seconds } = quiz;

  const answering = stage === 'answering' && quiz.taking !== 'swap';
  const stateOf = (key: string): OptionState => {
    if (picks.includes(key)) return judged ? (judged.point > 0 ? 'right' : 'wrong') : 'chosen';
    return quiz.excluded?.includes(key) ? 'out' : 'idle';
  };
  const help = (name: 'blue' | 'pako' | 'lucky', lit: boolean): ImageSourcePropType =>
    icons[`bts_2025_quiz_${name}_star${lit ? '_focus' : ''}`];
  const canSwap = answering && Boolean(question?.greenStar);
  const canHalve = answering && Boolean(question?.pakoStar) && !quiz.excluded;
  const canWish = answering && quiz.luckyUntil !== null && !quiz.luckyTaken;
  const picture = Array.isArray(question?.images) ? question.images[0] : undefined;

  return (
    <ContestGround picture={images.viz2025_quiz_bgr}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom + 20 }}>
        <DoveHeader
          headerText="Đố vui trắc nghiệm"
          backgroundColor="transparent"
          rightIcon={icons.icInfo}
          rightLabel="Thông tin trợ giúp"
          onPressRightIcon={showContestHelp}
        />
        {doubled && <TwicePoints />}
        <AppText color="#FFFFFF" center>
          Điểm của bạn là:
        </AppText>
        <AppText kind="titleS24" color="#FFE98A" center style={styles.total}>
          {`${quiz.total} điểm`}
        </AppText>
        <View style={styles.lifelines}>
          <Lifeline
            name="Ghế nhựa xanh"
            picture={help('blue', canSwap)}
            open={canSwap}
            size={56}
            onPress={() => void run.swap()}
          />
          <Lifeline
            name="Thiên thần Pako"
            picture={help('pako', canHalve)}
            open={canHalve}
            size={56}
            onPress={() => void run.halve()}
          />
          <Lifeline
            name="Ngôi sao hy vọng"
            picture={help('lucky', canWish || quiz.luckyTaken)}
            open={canWish}
            taken={quiz.luckyTaken}
            until={quiz.luckyTaken ? null : quiz.luckyUntil}
            seconds={question?.VELKOR_COMMUNITY_LEVEL?.timeLuckStar}
            size={56}
            onPress={run.wish}
          />
        </View>

        <ImageBackground
          source={images.viz2025_bgr_question}
          resizeMode="stretch"
          imageStyle={styles.paper}
          style={styles.card}
        >
          <Image
            source={
              judged ? (judged.point > 0 ? icons.icQuizPakoRight : icons.icQuizPakoWrong) : icons.icQuizPako
            }
            resizeMode="contain"
            style={styles.pako}
          />
          <View style={[styles.tag, styles.number]}>
            <AppText kind="titleS14" color="#FFFFFF">{`Câu ${quiz.index}/${quiz.quiz?.length ?? 0}`}</AppText>
          </View>
          <View style={[styles.tag, styles.worth]}>
            <AppText kind="titleS14" color="#FFFFFF">{`${quiz.worth} điểm`}</AppText>
          </View>
          {stage === 'failed' ? (
            <AppText kind="titleS16" center style={styles.words}>
              {mission
                ? 'Mạng chập chờn quá, câu hỏi chưa tới nơi.'
                : 'Đố vui mở từ Bản đồ Mission, bạn vào đó chọn nha!'}
            </AppText>
          ) : question ? (
            <AppText kind="titleS16" center style={styles.words}>
              {question.question}
            </AppText>
          ) : (
            <ActivityIndicator style={styles.words} />
          )}
          {picture && stage !== 'failed' ? (
            <ErrorableImage source={{ uri: picture }} width={INNER - 32} style={styles.picture} />
          ) : null}
        </ImageBackground>

        {question && seconds !== null && (
          <View style={styles.clock}>
            <Clock seconds={seconds} deadline={quiz.deadline} limit={question.limitTime} width={INNER - 88} />
          </View>
        )}
        <View accessibilityRole="radiogroup" style={styles.options}>
          {Object.entries(question?.options ?? {}).map(([key, words], place) => (
            <Option
              key={key}
              place={place}
              label={words}
              state={stateOf(key)}
              face={PURPLE}
              onPress={answering ? () => run.pick(key) : undefined}
            />
          ))}
        </View>

        {quiz.unsent && (
          <AppText color="#FFE98A" center style={styles.unsent}>
            Câu trả lời chưa gửi được, bấm lại nha!
          </AppText>
        )}
        {stage === 'failed' ? (
          <DovePrimaryButton
            title={mission ? 'Thử lại' : 'Về Bản đồ Mission'}
            width={INNER}
            style={styles.button}
            onPress={mission ? run.retry : () => NavigatorUtil.replace('CommunityMyMissionScreen')}
          />
        ) : question ? (
          <DovePrimaryButton
            title="Okiee"
            width={INNER}
            busy={stage !== 'answering'}
            disabled={stage === 'answering' && !quiz.ready}
            style={styles.button}
            onPress={run.answer}
          />
        ) : null}
      </ScrollView>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  total: { fontSize: 26, fontWeight: '700', lineHeight: 34 },
  lifelines: { flexDirection: 'row', marginHorizontal: 20, marginTop: 8 },
  card: { width: INNER, minHeight: 110, alignSelf: 'center', marginTop: 58, padding: 16, paddingTop: 28 },
  paper: { height: '100%' },
  pako: { position: 'absolute', top: -62, alignSelf: 'center', width: 92, height: 75 },
  words: { lineHeight: 25, marginVertical: 6 },
  picture: { borderRadius: 14, overflow: 'hidden', marginTop: 6 },
  tag: {
    position: 'absolute',
    top: -14,
    height: 30,
    borderRadius: 15,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.6)',
  },
  number: { left: 14, backgroundColor: '#6A55E0', boxShadow: '0 3px 0 #2E1C8E' },
  worth: { right: 14, backgroundColor: '#D92C98', boxShadow: '0 3px 0 #7A0F5E' },
  clock: { marginHorizontal: 20, marginTop: 14 },
  options: { gap: 10, marginHorizontal: 20, marginTop: 14 },
  unsent: { marginTop: 12 },
  button: { alignSelf: 'center', marginTop: 20 },
});
