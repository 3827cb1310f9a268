import { memo, useCallback, useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Lottie from '@/platform/lottie';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { AppActions } from '@/store/app/AppSlice';
import { useEnv, useInReview, useSwitch } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { useDrag } from '@/hooks/useDrag';
import { untilHere } from '@/utils/untilHere';
import { restAtFoot } from './restAtFoot';
import { useMusicRoom } from './TabEnd';

const SIZE = 56;
/** Air between his place and the screen's edge. */
const AIR = 12;
/** So much of him looks in: all that he covers of a page is its margin. */
const PEEK = 34;
const LEAN = AIR + SIZE - PEEK;
const GONE = AIR + SIZE + 12;

/** Its place was made for something wider: at the left it comes as near to the edge as at the right. */
const restOf = (...[x, y, dragged]: Parameters<typeof restAtFoot>) => {
  const rest = restAtFoot(x, y, dragged);
  return rest.x ? { ...rest, x: rest.x - (106 - SIZE) } : rest;
};

interface Props {
  /** What analytics call his being asked from there. */
  event: string;
  /** Goes to 1 while the page below scrolls: he steps aside, since he would lie on what is being read. */
  aside: Animated.Value;
}

/** Pako, who knows the answers, looks in at the edge of a tab. */
function DoveAssistantFloatButton({ event, aside }: Props) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const music = useMusicRoom();
  const [isLeft, setLeft] = useState(false);
  const rest = useCallback((...release: Parameters<typeof restOf>) => {
    const place = restOf(...release);
    setLeft(place.x < 0);
    return place;
  }, []);
  const { style, handlers, control, unlessDragged } = useDrag(rest);
  const inReview = useInReview();
  const isEnabled = useSwitch('pakoEnable');
  const isDeveloping = useEnv() === 'DEV';
  const isHidden = useAppSelector(({ app }) => app.hideChatGPTThumb);
  const isShown = !inReview && !isHidden && (isDeveloping || isEnabled);
  const [film, setFilm] = useState<object | null>(null);

  useEffect(() => {
    if (!isShown) return undefined;
    return untilHere(
      () => import('@/assets/animations/assistant_float.json'),
      (module) => setFilm(module.default),
    );
  }, [isShown]);

  if (!isShown || !film) return null;
  const out = isLeft ? -1 : 1;
  const towardsEdge = (from: number) => [
    { translateX: aside.interpolate({ inputRange: [0, 1], outputRange: [from * out, GONE * out] }) },
  ];
  return (
    <Animated.View style={[styles.float, { bottom: bottom + 105 + music }, style]} {...handlers}>
      <Animated.View style={{ transform: towardsEdge(LEAN) }}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Hỏi Pako AI"
          hitSlop={SIDES}
          {...control}
          onPress={unlessDragged(() => NavigatorUtil.openPakoAI(event))}
        >
          <Lottie source={film} autoPlay loop speed={3} style={styles.film} />
        </TouchableOpacity>
      </Animated.View>
      <Animated.View
        style={[styles.close, isLeft ? styles.atLeft : styles.atRight, { transform: towardsEdge(0) }]}
      >
        <DovePrimaryButton
          accessibilityLabel="Ẩn Pako AI"
          width={20}
          height={20}
          onPress={unlessDragged(() => dispatch(AppActions.hideChatGPTThumb()))}
        >
          <Image source={icons.icClose} style={styles.cross} />
        </DovePrimaryButton>
      </Animated.View>
    </Animated.View>
  );
}

export default memo(DoveAssistantFloatButton);

/** A finger needs more than what can be seen of him. */
const SIDES = { left: 10, right: 10 };

const styles = StyleSheet.create({
  float: { position: 'absolute', right: AIR, width: SIZE, height: SIZE, zIndex: 3 },
  film: { width: SIZE, height: SIZE },
  close: { position: 'absolute', top: -9 },
  atLeft: { left: -11 },
  atRight: { right: -11 },
  cross: { width: 12, height: 12, tintColor: '#FFFFFF' },
});
