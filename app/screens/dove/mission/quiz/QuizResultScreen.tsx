import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { footOf } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import { useDoneQuizBg, useNotDoneQuizBg } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

const Celebration = lazyPart(() => import('@/shared/components/mission/Celebration'));

/** Where the score stands in each picture, of its height, and the picture's own measures. */
const PASSED = { ratio: 472 / 390, middle: 75 / 472, size: 54, color: '#8E1166' } as const;
const FAILED = { ratio: 352 / 390, middle: 236 / 352, size: 48, color: '#3A4ED1' } as const;

const NOTE = 'Điểm số của bạn chưa đủ lắm...\nQuay lại chiến tiếp nha 🎯 Cố lên!';
/** Not every phone's font has the target: it is drawn. */
const [before, after] = NOTE.split('🎯');

/** How a quiz ended: both ends are one design. Pako shows the score; a lost one is an evening, not a punishment. */
export default function QuizResultScreen({
  route,
}: ScreenProps<'DoveDoneQuizScreen' | 'DoveNotDoneQuizScreen'>) {
  const passed = route.name === 'DoveDoneQuizScreen';
  const score = Number(route.params?.totalScore) || 0;
  const { images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const still = useReducedMotion();
  const grounds = { done: useDoneQuizBg(), not: useNotDoneQuizBg() };
  const ground = passed ? grounds.done : grounds.not;
  const { ratio, middle, size, color } = passed ? PASSED : FAILED;
  const [place, setPlace] = useState<number>();
  const [rise] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (passed) haptics.success();
    const run = Animated.timing(rise, {
      toValue: 1,
      duration: still ? 150 : 420,
      easing: still ? Easing.linear : Easing.out(Easing.back(1.4)),
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [rise, passed, still]);

  // The picture gives way on short phones, its words a little less.
  const full = Const.fullScreenWidth * ratio;
  const height = Math.min(full, place ?? 0);
  const scale = still ? 1 : rise.interpolate({ inputRange: [0, 1], outputRange: [0.7, 1] });

  return (
    <DoveBackground backgroundImage={ground} fromTop>
      {passed && <Celebration />}
      <View style={[styles.words, { marginTop: top + (IS_SHORT ? 20 : passed ? 40 : 100) }]}>
        <AppText kind="titleS24" color="#FFFFFF" center role="heading" style={styles.title}>
          {passed ? 'Yayyyy \nNhiệm vụ hoàn thành' : 'Nhiệm vụ\nchưa thành công rùi!'}
        </AppText>
        {!passed && (
          <AppText accessibilityLabel={NOTE} color="#FFFFFF" center style={styles.note}>
            {before}
            <Image source={images.img_target} style={styles.target} />
            {after}
          </AppText>
        )}
      </View>
      <View style={styles.place} onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout.height)}>
        {height > 0 && (
          <Animated.View style={{ opacity: rise, transform: [{ scale }] }}>
            <ErrorableImage
              source={passed ? images.img_dove_done_quiz_bg : images.img_dove_fail_quiz_bg}
              width={height / ratio}
            />
            <View
              style={[
                styles.score,
                { top: height * middle - 50, transform: [{ scale: Math.max(0.7, height / full) }] },
              ]}
            >
              <AppText
                style={[styles.number, { fontSize: size, lineHeight: size * 1.1, color }]}
                numberOfLines={1}
                adjustsFontSizeToFit
              >
                {String(score)}
              </AppText>
              <AppText kind="titleS16" style={{ color }}>
                điểm
              </AppText>
            </View>
          </Animated.View>
        )}
      </View>
      <DovePrimaryButton
        title="Okayy"
        height={48}
        delta={3}
        width={Const.fullScreenWidth - 40}
        style={[styles.button, { marginBottom: footOf(bottom) }]}
        onPress={() => NavigatorUtil.goBack()}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  words: { minHeight: 130, justifyContent: 'flex-end', marginHorizontal: 20 },
  title: {
    lineHeight: 34,
    textShadowColor: 'rgba(42,22,144,0.6)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 4,
  },
  target: { width: 18, height: 18, marginBottom: -3 },
  note: { marginTop: 12, fontSize: 15, lineHeight: 23 },
  place: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', marginTop: 16, overflow: 'visible' },
  score: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { fontFamily: Font.GrandstanderSemiBold, maxWidth: 150, textAlign: 'center' },
  button: { alignSelf: 'center', marginTop: 4 },
});
