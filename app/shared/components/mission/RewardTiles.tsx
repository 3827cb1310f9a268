import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { Const } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { elapsed } from '@/utils/elapsed';
import { formatCurrency } from '@/utils/formatCurrency';
import AppText from '../text/AppText';

export interface Prize {
  kind: 'coin' | 'badge' | 'box' | 'costume';
  picture: ImageRequireSource | { uri: string };
  count: number;
  /** Colour of the band under the picture. */
  color: string;
  /** Room around a picture that has no light of its own. */
  inset?: number;
}

const EDGE = AppDimensions.mainPadding;
const GAP = 8;
const SIZE = (Const.fullScreenWidth - 2 * EDGE - 2 * GAP) / 3;
const BAND = 32;
const APART = 90;
const RISE = 320;

const NAMES = { coin: 'xu', badge: 'huy hiệu', box: 'hộp quà', costume: 'trang phục' };

/** Counts up to the amount, once the prize has stepped out. */
function useCounted(amount: number, delay: number, still: boolean) {
  const [shown, setShown] = useState(0);
  useEffect(() => {
    if (still || amount < 2) return undefined;
    const from = elapsed() + delay;
    const timer = setInterval(() => {
      const part = Math.min(1, Math.max(0, (elapsed() - from) / RISE));
      setShown(Math.round(amount * (1 - (1 - part) ** 3)));
      if (part === 1) clearInterval(timer);
    }, 32);
    return () => clearInterval(timer);
  }, [amount, delay, still]);
  return still || amount < 2 ? amount : shown;
}

function Tile({ prize, place }: { prize: Prize; place: number }) {
  const { kind, picture, count, color, inset = 0 } = prize;
  const still = useReducedMotion();
  const [rise] = useState(() => new Animated.Value(0));
  const [step] = useState(() => new Animated.Value(0));
  const shown = useCounted(count, place * APART + RISE, still);

  useEffect(() => {
    const run = Animated.sequence([
      Animated.delay(still ? 0 : place * APART),
      Animated.timing(rise, {
        toValue: 1,
        duration: still ? 150 : RISE,
        easing: still ? Easing.linear : Easing.out(Easing.back(1.6)),
        useNativeDriver: nativeDriver,
      }),
      Animated.timing(step, { toValue: 1, duration: still ? 0 : RISE, useNativeDriver: nativeDriver }),
    ]);
    run.start();
    const tick = setTimeout(() => haptics.impactLight(), place * APART + RISE);
    return () => {
      run.stop();
      clearTimeout(tick);
    };
  }, [rise, step, still, place]);

  const between = (from: number, to: number) =>
    still ? to : rise.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  return (
    <Animated.View
      accessible
      role="img"
      aria-label={`+${count} ${NAMES[kind]}`}
      style={[
        styles.tile,
        {
          opacity: rise.interpolate({ inputRange: [0, 0.6], outputRange: [0, 1], extrapolate: 'clamp' }),
          transform: [{ translateY: between(60, 0) }, { scale: between(0.6, 1) }],
        },
      ]}
    >
      <View style={styles.glass}>
        <View style={[styles.band, { backgroundColor: color }]} />
      </View>
      <Animated.View
        style={[
          styles.prize,
          {
            transform: [
              { scale: step.interpolate({ inputRange: [0, 0.6, 1], outputRange: [0.85, 1.16, 1.08] }) },
            ],
          },
        ]}
      >
        <ErrorableImage source={picture} width={SIZE - 2 * inset} height={SIZE - 2 * inset} />
      </Animated.View>
      <View style={styles.count}>
        <AppText
          kind="titleS16"
          color="#FFFFFF"
          style={styles.number}
        >{`+${formatCurrency(shown, true)}`}</AppText>
      </View>
    </Animated.View>
  );
}

/** What was won, one after the other: each prize steps out of its tile. */
export default function RewardTiles({ prizes }: { prizes: Prize[] }) {
  return (
    <View style={[styles.row, prizes.length > 3 && styles.four]}>
      {prizes.map((prize, place) => (
        <Tile key={prize.kind} prize={prize} place={place} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: GAP,
    marginHorizontal: EDGE,
    minHeight: SIZE + BAND,
  },
  // All four kinds at once are wider than a phone.
  four: { transform: [{ scale: (3 * SIZE + 2 * GAP) / (4 * SIZE + 3 * GAP) }] },
  tile: { width: SIZE, height: SIZE + BAND },
  glass: {
    ...StyleSheet.absoluteFill,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,2,40,0.32)',
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.4)',
    boxShadow: 'inset 0 0 12px rgba(255,255,255,0.5)',
  },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, height: BAND },
  prize: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  count: { height: BAND, alignItems: 'center', justifyContent: 'center' },
  number: {
    textShadowColor: 'rgba(138,42,16,0.55)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
