import { memo, use, useCallback, useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useDrag, type Offset } from '@/hooks/useDrag';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import CachedImage from '@/platform/cachedImage';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { nearestGap, SolidsContext } from '@/shared/components/chat/solids';
import AppText from '@/shared/components/text/AppText';
import { petAssets } from '@/store/dove/petAssets';
import type { SharedPet } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const SIZE = 100;
const HALF = SIZE / 2;
/** Between the edge and a pet that is wholly on the screen. */
const MARGIN = 4;
/** There the messages need all the room that there is: it only looks in. */
const IS_SHORT = H < 700;
/** It comes out whole where that leads it no farther away from its place than this. */
const NEAR = 200;
/** So much of its square is air, above and below. */
const AIR = 4;
/** Between a pet that is wholly on the screen and what stands above or below it. */
const GAP = 6;
/** How far it steps back while the messages move: what is left of it stands in their margin. */
const BACK = 34;
/** The header's height. */
const HEADER = 72;
/** The messages have found their places by then (ms). */
const SETTLED = 50;
/** So long after that it comes: a conversation that opens gets more messages meanwhile. */
const COMES = 350;
const FADE = 120;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const boxOf = (view: View) =>
  new Promise<Box>((done) => view.measureInWindow((x, y, width, height) => done({ x, y, width, height })));

/** Where a release leaves the pet: half outside the nearer edge, clear of header and composer. */
export function restOf(x: number, y: number, dragged: Offset): Offset {
  const free = y >= 200 && y <= H - 150;
  return {
    x: Math.abs(x) <= Math.abs(W - x) ? 0 : W,
    y: free ? dragged.y : y <= H - y ? -(H / 2 - 200) : H / 2 - 150,
  };
}

interface Props {
  pet: SharedPet;
  /** Goes to 1 while the messages move. */
  aside: Animated.Value;
  onPress: (pet: SharedPet) => void;
}

/**
 * The pet of the two stands where no face, word or button is, in the free place nearest to where the user has put it.
 * Where there is no room for all of it, it looks in from the edge.
 */
function FloatingPairPet({ pet, aside, onPress }: Props) {
  const { icons } = useAppTheme();
  const { top: inset } = useSafeAreaInsets();
  const isStill = useReducedMotion();
  const solids = use(SolidsContext);
  const layer = useRef<View>(null);
  const wish = useRef<Offset>({ x: 0, y: 0 });
  const [atRight, setAtRight] = useState(false);
  const [isWhole, setIsWhole] = useState(false);
  const [shown] = useState(() => new Animated.Value(0));
  const fade = useCallback(
    (toValue: number, delay = 0) =>
      Animated.timing(shown, { toValue, delay, duration: FADE, useNativeDriver: nativeDriver }),
    [shown],
  );
  /** Where it can be seen; before it has come, nowhere. */
  const side = useRef<'left' | 'right'>(undefined);

  const settle = useCallback(
    (...[x, y, dragged]: Parameters<typeof restOf>) => {
      wish.current = restOf(x, y, dragged);
      setAtRight(wish.current.x > 0);
      side.current = wish.current.x > 0 ? 'right' : 'left';
      solids?.changed();
      return wish.current;
    },
    [solids],
  );
  const { style, handlers, control, unlessDragged, moveTo } = useDrag(settle);

  const look = useEffectEvent(async () => {
    if (!layer.current || !solids) return;
    const [ground, ...boxes] = await Promise.all([layer.current, ...solids.views].map(boxOf));
    const first = ground.height - H / 2 - SIZE;
    const wishedTop = first + wish.current.y;
    const placeAt = (right: boolean, depth: number, gap = -AIR) => {
      const taken = boxes
        .filter(({ x, width, height }) => {
          const left = x - ground.x;
          return height > 0 && (right ? left + width > ground.width - depth : left < depth);
        })
        .map(({ y, height }) => ({ top: y - ground.y, bottom: y - ground.y + height }));
      const room = { top: inset + HEADER, bottom: ground.height };
      const top = nearestGap(taken, SIZE + 2 * gap, wishedTop - gap, room);
      return top === undefined ? undefined : top + gap;
    };
    const wished = wish.current.x > 0;
    const sides = [wished, !wished];
    const whole =
      !IS_SHORT &&
      sides
        .map((right) => ({ right, top: placeAt(right, SIZE + MARGIN, GAP), inwards: HALF + MARGIN }))
        .find(({ top }) => top !== undefined && Math.abs(top - wishedTop) <= NEAR);
    const {
      right,
      top,
      inwards,
      // Without any free place it stays back.
    } = (whole ||
      sides
        .map((side) => ({ right: side, top: placeAt(side, HALF - AIR), inwards: 0 }))
        .find((one) => one.top !== undefined)) ?? { right: wished, top: undefined, inwards: -BACK };
    const go = (still: boolean) => {
      setAtRight(right);
      setIsWhole(Boolean(whole));
      moveTo(
        { x: right ? W - inwards : inwards, y: top === undefined ? wish.current.y : top - first },
        still,
      );
    };
    const last = side.current;
    side.current = right ? 'right' : 'left';
    if (last === side.current) go(isStill);
    else if (last === undefined) {
      go(true);
      fade(1, COMES).start();
    } else {
      // It never walks across the messages.
      fade(0).start(({ finished }) => {
        if (!finished) return;
        go(true);
        fade(1).start();
      });
    }
  });
  useEffect(() => {
    let timer = setTimeout(() => void look(), SETTLED);
    const stop = solids?.listen(() => {
      clearTimeout(timer);
      timer = setTimeout(() => void look(), SETTLED);
    });
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, [solids]);

  const uri = (pet.state === 'TIRED' && petAssets(pet).tiredImage) || pet.image;
  if (!uri) return null;
  const way = (from: number, to: number) =>
    aside.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const outwards = BACK + (isWhole ? HALF + MARGIN : 0);
  // Who asked for less movement sees it fade instead.
  const back = isStill
    ? { opacity: way(1, 0) }
    : { transform: [{ translateX: way(0, atRight ? outwards : -outwards) }] };
  return (
    <View ref={layer} style={styles.layer}>
      <Animated.View style={[styles.pet, { opacity: shown }, style]} {...handlers}>
        <Animated.View style={back}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Pet của hai bạn"
            {...control}
            onPress={unlessDragged(() => onPress(pet))}
          >
            <CachedImage source={{ uri }} contentFit="contain" style={styles.picture} />
            <View style={[styles.streak, atRight ? styles.inLeftHalf : styles.inRightHalf]}>
              <Image source={icons.icDoveStreak} style={styles.fire} />
              <AppText kind="titleS14" color="#FFFFFF" style={styles.days}>
                {pet.streak}
              </AppText>
            </View>
          </TouchableOpacity>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

export default memo(FloatingPairPet);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 3, pointerEvents: 'box-none' },
  pet: { position: 'absolute', left: -HALF, bottom: H / 2, width: SIZE, height: SIZE },
  picture: { width: SIZE, height: SIZE },
  streak: {
    position: 'absolute',
    bottom: 8,
    width: 28,
    height: 40,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  // The half that can be seen.
  inLeftHalf: { left: 12 },
  inRightHalf: { right: 12 },
  fire: { ...StyleSheet.absoluteFill, width: 28, height: 40, resizeMode: 'contain' },
  // On the flame's bright heart nobody could read it.
  days: {
    minWidth: 18,
    paddingHorizontal: 3,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#A3212B',
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
  },
});
