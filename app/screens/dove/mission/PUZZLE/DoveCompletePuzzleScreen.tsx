import { useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import { haptics } from '@/platform/haptics';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { cutAbove, footOf } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import { usePuzzleCompleteBg } from '@/store/dove/season';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

const Celebration = lazyPart(() => import('@/shared/components/mission/Celebration'));

const APART = 70;

/** A letter that drops into its place, `turn` letters after the first. */
function Tile({ letter, turn }: { letter: string; turn: number }) {
  const still = useReducedMotion();
  const [fall] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.timing(fall, {
      toValue: 1,
      delay: still ? 0 : 250 + APART * turn,
      duration: still ? 150 : 320,
      easing: still ? Easing.linear : Easing.out(Easing.back(1.6)),
      useNativeDriver: nativeDriver,
    });
    run.start(({ finished }) => finished && haptics.impactLight());
    return () => run.stop();
  }, [fall, turn, still]);
  const y = fall.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : -40, 0] });
  return (
    <Animated.View style={[styles.tile, { opacity: fall, transform: [{ translateY: y }] }]}>
      <AppText kind="titleS24" color="#FFFFFF">
        {letter}
      </AppText>
    </Animated.View>
  );
}

/** The keyword of a solved crossword, letter by letter; a word never breaks. */
export default function DoveCompletePuzzleScreen({ route }: ScreenProps<'DoveCompletePuzzleScreen'>) {
  const words = (route.params?.keyword ?? '').normalize('NFC').split(' ').filter(Boolean);
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const ground = usePuzzleCompleteBg();
  const turnOf = (word: number) => words.slice(0, word).join('').length;

  useEffect(() => haptics.success(), []);

  return (
    <DoveBackground backgroundImage={ground} backgroundImageStyle={cutAbove()}>
      {device.os === 'ios' && <Celebration />}
      <DoveHeader backgroundColor="transparent" isHideLeftIcon />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <ErrorableImage source={images.imgDoveCompletePuzzleKeyword} width={WIDTH} />
        <View role="heading" aria-label={words.join(' ')} style={styles.keyword}>
          {words.map((word, i) => (
            <View key={i} style={styles.word}>
              {Array.from(word, (letter, n) => (
                <Tile key={n} letter={letter} turn={turnOf(i) + n} />
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
      <DovePrimaryButton
        title="Tiếp theo"
        height={48}
        delta={3}
        width={WIDTH}
        style={[styles.button, { marginBottom: footOf(bottom) }]}
        onPress={() => NavigatorUtil.goBack()}
      />
    </DoveBackground>
  );
}

const WIDTH = Const.fullScreenWidth - 2 * AppDimensions.mainPadding;
const SIDE = Math.min(46, WIDTH / 8) - 4;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 60 },
  keyword: {
    width: WIDTH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 22,
    marginTop: 16,
  },
  word: { flexDirection: 'row', marginVertical: 10 },
  tile: {
    width: SIDE,
    height: SIDE,
    marginHorizontal: 2,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.6)',
    backgroundColor: '#3D72F4',
    ...hardEdge('#1F3FA8', 4),
  },
  button: { alignSelf: 'center' },
});
