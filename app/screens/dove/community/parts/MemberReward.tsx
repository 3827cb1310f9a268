import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  Text,
  View,
  type ImageRequireSource,
  type ScrollView,
} from 'react-native';
import { nativeDriver } from '@/platform/animation';
import CachedImage from '@/platform/cachedImage';
import type { CommunityReward } from '@/store/community/records';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { units, WIDTH } from './measures';

interface Props {
  memberRewards: CommunityReward[];
  imgTitle: ImageRequireSource;
  /** Counts what is left instead of what there was. */
  remainingQuantity?: boolean;
}

const CARD = units(160);
const HEIGHT = (CARD * 176) / 160;
const SETTLED = 1000;
const SMALL = 0.7;

/** The rewards for students, side by side; the one in the middle is the largest. */
export default function MemberReward({ memberRewards, imgTitle, remainingQuantity = false }: Props) {
  const themeName = useThemeName();
  const scroll = useRef<ScrollView>(null);
  const [x] = useState(() => new Animated.Value(0));
  const show = (index: number, animated = true) => scroll.current?.scrollTo({ x: index * CARD, animated });

  // Loaded again, the same rewards stay where the user has left them.
  const rows = JSON.stringify(memberRewards);
  const middle = Math.ceil(memberRewards.length / 2) - 1;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (middle >= 0) timer.current = setTimeout(() => show(middle), SETTLED);
    return () => clearTimeout(timer.current);
  }, [rows, middle]);

  return (
    <View style={styles.block}>
      <ErrorableImage source={imgTitle} width={units(195)} />
      <Animated.ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={CARD}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScrollBeginDrag={() => clearTimeout(timer.current)}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
          useNativeDriver: nativeDriver,
        })}
        style={styles.slider}
        contentContainerStyle={styles.cards}
      >
        {memberRewards.map((reward, i) => {
          const scale = x.interpolate({
            inputRange: [(i - 1) * CARD, i * CARD, (i + 1) * CARD],
            outputRange: [SMALL, 1, SMALL],
            extrapolate: 'clamp',
          });
          const picture = reward.images?.[0];
          const count = (remainingQuantity ? reward.remainingQuantity : reward.quantity) ?? 0;
          return (
            <Pressable
              key={`${reward.order} ${reward.name}`}
              accessibilityLabel={`${reward.name}, ${remainingQuantity ? 'còn' : 'có'} ${count}`}
              style={styles.snap}
              onPress={() => show(i)}
            >
              <Animated.View style={[styles.card, { transform: [{ scale }] }]}>
                {picture && (
                  <CachedImage source={{ uri: picture }} contentFit="contain" style={styles.full} />
                )}
                <Text numberOfLines={2} style={[Styles.Text.dayName(themeName), styles.label]}>
                  <Text style={styles.count}>{count}</Text>
                  {`  ${reward.name}`}
                </Text>
              </Animated.View>
            </Pressable>
          );
        })}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 32, alignItems: 'center' },
  slider: { width: WIDTH, flexGrow: 0, scrollSnapType: 'x mandatory' } as object,
  cards: { paddingHorizontal: (WIDTH - CARD) / 2 },
  // Browsers need to know where a swipe may end.
  snap: { scrollSnapAlign: 'center' } as object,
  card: { width: CARD, height: HEIGHT },
  full: { width: '100%', height: '100%' },
  label: {
    position: 'absolute',
    left: 10,
    right: 10,
    bottom: 5,
    lineHeight: 20,
    textAlign: 'center',
    color: '#FFFFFF',
    textShadowColor: 'rgba(22,18,93,0.9)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  count: { color: '#75E5DC' },
});
