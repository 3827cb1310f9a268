import { useEffect, useState } from 'react';
import {
  Animated,
  Image,
  ImageBackground,
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { nativeDriver } from '@/platform/animation';
import { CommunityApi } from '@/services/api/CommunityApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import Celebration from '@/shared/components/mission/Celebration';
import StrokeText from '@/shared/components/text/StrokeText';
import { useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import Camp, { CAMP } from './parts/Camp';
import ContestGround from './parts/ContestGround';
import { INNER, WIDTH } from './parts/measures';
import TwicePoints from './parts/TwicePoints';

const ROWS = [
  [0, 1, 2],
  [3, 4, 5],
];
const BOARD = WIDTH - 10;
const CARD = WIDTH - 80;
const PAUSE = 100;

const useDoubled = () => useAppSelector(({ community }) => Boolean(community.rewardDoublePoint?.redeemed));

/** The picked card, face up, with the points that it holds. */
function Result({ won, onClose }: { won: number | null; onClose: () => void }) {
  const { images, icons } = useAppTheme();
  const doubled = useDoubled();
  const [turned] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turn = Animated.timing(turned, { toValue: won === null ? 0 : 1, useNativeDriver: nativeDriver });
    const timer = setTimeout(() => turn.start(), won === null ? 0 : PAUSE);
    return () => {
      clearTimeout(timer);
      turn.stop();
    };
  }, [turned, won]);
  const rotateY = turned.interpolate({ inputRange: [0, 1], outputRange: ['180deg', '360deg'] });
  return (
    <Modal transparent statusBarTranslucent visible={won !== null} onRequestClose={onClose}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${won ?? 0} điểm. Về Bản đồ Mission`}
        style={styles.backdrop}
        onPress={onClose}
      >
        <View>
          <Animated.View style={{ opacity: turned, transform: [{ perspective: 1000 }, { rotateY }] }}>
            <ImageBackground source={images.img_bts2024_lucky_card_result} style={styles.result}>
              <StrokeText
                text={`${won ?? 0}\nđiểm`}
                fontSize={50}
                color="#FFFFFF"
                strokeColor="#468DFF"
                strokeWidth={20}
                fontFamily={Font.semiBold}
              />
            </ImageBackground>
            {doubled && <Image source={icons.icBts2024DoubleBadge} style={styles.double} />}
          </Animated.View>
        </View>
        <View style={styles.falling}>
          <Celebration />
        </View>
      </Pressable>
    </Modal>
  );
}

/** Six cards, one of them to turn. The server decides what it holds. */
export default function CommunityLuckyCardScreen({ route }: ScreenProps<'CommunityLuckyCardScreen'>) {
  const quizId = route.params?.quizId ?? '';
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const later = useLaterMove();
  const doubled = useDoubled();
  const [selected, setSelected] = useState<number | null>(null);
  const [won, setWon] = useState<number | null>(null);
  /** No card could be turned: without a way back, phones that have no key for it would stay here. */
  const [hasFailed, setFailed] = useState(false);
  const key = `lucky-card/${quizId}`;
  const busy = useBusy(key);

  const flip = async () => {
    const outcome = await sendForSure({
      key,
      wish: null,
      spends: false,
      send: () => CommunityApi.luckyCard({ quizId }),
      again: () => void flip(),
      what: 'lật bài',
    });
    if (outcome.is === 'refused') tellFailure(outcome.reply);
    if (outcome.is === 'refused' || outcome.is === 'lost') setFailed(true);
    if (outcome.is === 'done') setWon(outcome.reply?.data ?? 0);
  };
  const close = () => {
    setWon(null);
    later(() => NavigatorUtil.replace('CommunityMyMissionScreen'));
  };

  return (
    <ContestGround picture={images.viz2025_bg_community_my_school}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <Camp />
        <DoveHeader headerText="Lật bài may mắn" isHideLeftIcon={!hasFailed} backgroundColor="transparent" />
        {doubled && <TwicePoints />}
        <View style={styles.above} />
        <ErrorableImage source={images.img_bts2024_lucky_card_mascot} width={300} style={styles.mascot} />
        <ImageBackground source={images.img_bts2024_lucky_card_bg} resizeMode="stretch" style={styles.board}>
          {ROWS.map((row, i) => (
            <View key={row[0]} accessibilityRole="radiogroup" style={[styles.row, i > 0 && styles.next]}>
              {row.map((card) => (
                <TouchableOpacity
                  key={card}
                  accessibilityRole="radio"
                  accessibilityLabel={`Lá bài ${card + 1}`}
                  aria-checked={selected === card}
                  style={styles.slot}
                  onPress={() => setSelected(card)}
                >
                  {selected === card ? (
                    <Image source={images.img_bts2024_lucky_card_highlight} style={styles.chosen} />
                  ) : (
                    <Image source={images.img_bts2024_lucky_card} style={styles.card} />
                  )}
                </TouchableOpacity>
              ))}
            </View>
          ))}
          <DovePrimaryButton
            title="Lật bài ngay!"
            width={224}
            disabled={selected === null}
            busy={busy}
            style={styles.button}
            onPress={() => void flip()}
          />
        </ImageBackground>
        <View style={[styles.below, { minHeight: Math.max(bottom, CAMP) }]} />
      </ScrollView>
      <Result won={won} onClose={close} />
    </ContestGround>
  );
}

const HIGH = (BOARD * 428) / 335;

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // On tall phones the table stands a little above the middle.
  above: { flexGrow: 2 },
  below: { flexGrow: 3 },
  mascot: { alignSelf: 'center', marginTop: -50, zIndex: 1, pointerEvents: 'none' },
  board: {
    alignSelf: 'center',
    width: BOARD,
    height: HIGH,
    marginTop: -20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { width: INNER, flexDirection: 'row', justifyContent: 'space-evenly' },
  // Cards keep their size: of what the table is higher on large phones, some lies between them.
  next: { marginTop: Math.max(0, (HIGH - 448) / 4) },
  slot: { width: Math.min(102.5, INNER / 3), height: 135, alignItems: 'center', justifyContent: 'center' },
  card: { width: 82, height: 108 },
  chosen: { width: 102.5, height: 135 },
  button: { marginTop: 30 },
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  result: { width: CARD, height: (CARD * 167) / 120, alignItems: 'center', justifyContent: 'center' },
  double: { position: 'absolute', top: -20, right: -20, width: 90, height: 90 },
  falling: {
    position: 'absolute',
    top: Const.fullScreenHeight / 6,
    width: '100%',
    height: (Const.fullScreenHeight * 2) / 3,
    pointerEvents: 'none',
  },
});
