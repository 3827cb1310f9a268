import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Image,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { t } from '@/i18n/i18n';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import AppText from '@/shared/components/text/AppText';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

export type CardKind = 'love' | 'career' | 'emotion';

/** What a card is about, with its marks from empty to full and the colours of its face. */
export const kinds = {
  love: {
    title: 'Love',
    marks: ['icHeart', 'icHeartFill'],
    back: 'imgCardBgLove',
    paper: '#FFE3F3',
    ink: '#C21579',
  },
  career: {
    title: 'Career',
    marks: ['icStar', 'icStarFill'],
    back: 'imgCardBgCareer',
    paper: '#E1EDFF',
    ink: '#2D5BD0',
  },
  emotion: {
    title: 'Emotion',
    marks: ['icSmiley', 'icSmileyFill'],
    back: 'imgCardBgEmotion',
    paper: '#DDF8F4',
    ink: '#0A7C82',
  },
} as const;

interface Props {
  type: CardKind | (string & {});
  point?: number | string;
  maxPoint?: number | string;
  reveal: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

interface MarksProps {
  type: CardKind;
  point?: number | string;
  maxPoint?: number | string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** So many of the marks are full. */
export function Marks({ type, point = 0, maxPoint = 5, size = 22, style }: MarksProps) {
  const { icons } = useAppTheme();
  const [empty, full] = kinds[type].marks;
  return (
    <View accessible accessibilityLabel={`${point}/${maxPoint}`} style={[styles.marks, style]}>
      {Array.from({ length: Number(maxPoint) || 0 }, (_, i) => (
        <Image
          key={i}
          source={icons[i < Number(point) ? full : empty]}
          resizeMode="contain"
          style={{ width: size, height: size }}
        />
      ))}
    </View>
  );
}

const FLIP = 300;

/** A card that turns over: half way it is a narrow blade of light. */
export function Card({ type, point, maxPoint, reveal, onPress, style }: Props) {
  const { images } = useAppTheme();
  const reduced = useReducedMotion();
  const [turn] = useState(() => new Animated.Value(reveal ? 1 : 0));
  const isFirst = useRef(true);
  const kind = Object.hasOwn(kinds, type) ? (type as CardKind) : null;

  useEffect(() => {
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }
    if (reveal) haptics.impactLight();
    const run = Animated.timing(turn, {
      toValue: reveal ? 1 : 0,
      duration: FLIP,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [turn, reveal]);

  // Without motion both sides stand upright, and one fades into the other.
  const between = (from: string, to: string) =>
    turn.interpolate({ inputRange: [0, 1], outputRange: reduced ? ['0deg', '0deg'] : [from, to] });
  const side = (angle: ReturnType<typeof between>, shown: number[]) => [
    styles.side,
    {
      transform: [{ perspective: 800 }, { rotateY: angle }],
      // Some phones show the side that is turned away all the same.
      opacity: turn.interpolate({ inputRange: [0, 0.499, 0.501, 1], outputRange: shown }),
    },
  ];
  const light = turn.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0.9, 0] });

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={kind ? t(kinds[kind].title) : undefined}
      aria-expanded={reveal}
      style={[styles.card, style]}
      onPress={onPress}
    >
      <Animated.View style={[styles.light, { opacity: light }]} />
      <Animated.View style={side(between('180deg', '0deg'), [0, 0, 1, 1])}>
        {kind && (
          <View
            style={[styles.face, { backgroundColor: kinds[kind].paper, ...hardEdge(kinds[kind].ink, 4) }]}
          >
            <AppText kind="titleS16" center style={{ color: kinds[kind].ink }}>
              {t(kinds[kind].title)}
            </AppText>
            <Marks type={kind} point={point} maxPoint={maxPoint} style={styles.spread} />
          </View>
        )}
      </Animated.View>
      <Animated.View style={side(between('360deg', '180deg'), [1, 1, 0, 0])}>
        <Image
          source={images[kind ? kinds[kind].back : 'img_card_back']}
          resizeMode="stretch"
          style={styles.back}
        />
      </Animated.View>
    </Pressable>
  );
}

const HEIGHT = 154;

const styles = StyleSheet.create({
  card: { height: HEIGHT },
  light: {
    position: 'absolute',
    top: 12,
    bottom: 12,
    left: '30%',
    right: '30%',
    borderRadius: 30,
    backgroundColor: 'rgba(255,255,255,0.5)',
    boxShadow: '0 0 40px 24px rgba(255,255,255,0.7)',
  },
  side: { position: 'absolute', inset: 0, backfaceVisibility: 'hidden' },
  face: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 18,
    borderRadius: 16,
    borderWidth: 4,
    borderColor: '#FFFFFF',
  },
  back: { width: '100%', height: '100%' },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  spread: { width: 84, marginTop: 16, justifyContent: 'center' },
});
