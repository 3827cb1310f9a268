import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_ROOMY, IS_SHORT } from '@/constants/Const';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { haptics } from '@/platform/haptics';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import MissionStep from '@/shared/components/mission/MissionStep';
import AppText from '@/shared/components/text/AppText';
import AskedPicture from '@/shared/quiz/AskedPicture';
import Option from '@/shared/quiz/Option';
import {
  useQuizJourneyBg1,
  useQuizJourneyBg2,
  useQuizJourneyQuizImg,
  useQuizJourneyQuizOptions,
  useQuizJourneySuccessBg,
} from '@/store/dove/season';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { shuffled } from '@/utils/shuffled';
import Intro, { useIntro } from '../steps/Intro';
import Board from './Board';

/** The answers in an order of their own, which stays while the season sends the same pictures again. */
function useMixed(pictures: string[]) {
  const all = pictures.join(' ');
  const [mixed, setMixed] = useState(() => ({ all, list: shuffled(pictures) }));
  if (mixed.all !== all) setMixed({ all, list: shuffled(pictures) });
  return mixed.list;
}

/** One question in pictures: which seed was the king's gift? The first that the season names is the right one. */
export default function DoveQuizJourneyScreen() {
  const { mission, count, complete } = useMissionStep('QUIZ_JOURNEY');
  const [intro, leaveIntro] = useIntro();
  const [view, setView] = useState<'story' | 'question' | 'right'>('story');
  const [chosen, setChosen] = useState<number>();
  const grounds = {
    intro: useQuizJourneyBg1(),
    story: useQuizJourneyBg2(),
    right: useQuizJourneySuccessBg(),
  };
  const picture = useQuizJourneyQuizImg();
  const pictures = useQuizJourneyQuizOptions();
  const options = useMixed(pictures);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    if (view === 'right') haptics.success();
  }, [view]);

  if (intro) return <Intro picture={grounds.intro} next={grounds.story} onPress={leaveIntro} />;
  if (view === 'story') {
    return (
      <MissionStep
        picture={grounds.story}
        next={picture}
        label={mission?.name}
        other={{ title: 'Quay lại', onPress: () => NavigatorUtil.goBack() }}
        act={{ title: 'Thực hiện ngay', onPress: () => setView('question') }}
      />
    );
  }
  if (view === 'right') {
    return (
      <MissionStep
        picture={grounds.right}
        label={mission?.name}
        act={{ title: 'Hoàn thành', onPress: () => complete() || NavigatorUtil.goBack() }}
      />
    );
  }

  const check = () => {
    if (chosen !== undefined && options[chosen] === pictures[0]) {
      count();
      return setView('right');
    }
    haptics.failure();
    showDoveResponseDialog({
      type: 'failed',
      title: 'Sai rồi bạn ơi...',
      messageText: 'Đó không phải là hạt mầm nước rùi',
      confirmText: 'Làm lại',
    });
  };

  return (
    <DoveBackground fromTop>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <DoveHeader headerText="Đố vui trắc nghiệm" backgroundColor="transparent" />
        <Board style={styles.board}>
          <AppText kind="titleS16" color="#FFFFFF" center style={styles.words}>
            Đâu là hạt mầm nước mà Thủy vương đã tặng cho Pako?
          </AppText>
          {picture && <AskedPicture uri={picture} width={WIDTH - 48} height={PICTURE} />}
        </Board>
        <View role="radiogroup" style={styles.options}>
          {options.map((uri, place) => (
            <Option
              key={uri}
              place={place}
              label={`Hạt mầm ${place + 1}`}
              state={place === chosen ? 'chosen' : 'idle'}
              onPress={() => setChosen(place)}
              style={styles.option}
            >
              <View style={styles.seed}>
                <ErrorableImage source={{ uri }} width={SEED} height={SEED} />
              </View>
            </Option>
          ))}
        </View>
        <DovePrimaryButton
          title="Kiểm tra"
          height={48}
          delta={3}
          width={WIDTH}
          disabled={chosen === undefined}
          style={[styles.button, { marginBottom: bottom + 20 }]}
          onPress={check}
        />
      </ScrollView>
    </DoveBackground>
  );
}

const EDGE = AppDimensions.mainPadding;
const WIDTH = Const.fullScreenWidth - 2 * EDGE;
const PICTURE = IS_SHORT ? 104 : (WIDTH - 48) * 0.62;
const SEED = IS_ROOMY ? 120 : IS_SHORT ? 62 : 84;

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  board: { width: WIDTH, alignSelf: 'center', marginTop: 8, marginBottom: IS_SHORT ? 14 : 22 },
  words: { lineHeight: 24, marginBottom: 12 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginHorizontal: EDGE, marginBottom: 'auto' },
  option: { width: (WIDTH - 12) / 2 },
  seed: { flex: 1, alignItems: 'center', paddingVertical: 6 },
  button: { alignSelf: 'center', marginTop: 8 },
});
