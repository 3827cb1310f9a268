import { useEffect, useRef } from 'react';
import {
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { IS_ROOMY } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import type { RankRace } from '@/services/api/DoveApi';

interface Props {
  races: RankRace[];
  index: number;
  onIndex: (index: number) => void;
}

/** The list below begins in sight. */
const ITEM = IS_ROOMY ? 100 : 60;
/** A swipe has ended when nothing has moved for so long. */
const REST = 120;

/** The races side by side; the one in the middle is shown below. */
export default function RaceCarousel({ races, index, onIndex }: Props) {
  const scroll = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  useEffect(() => scroll.current?.scrollTo({ x: index * ITEM, animated: true }), [index]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.min(races.length - 1, Math.max(0, Math.round(nativeEvent.contentOffset.x / ITEM)));
    clearTimeout(rest.current);
    if (next !== index) rest.current = setTimeout(() => onIndex(next), REST);
  };

  return (
    <ScrollView
      ref={scroll}
      horizontal
      snapToInterval={ITEM}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={styles.window}
      contentContainerStyle={styles.track}
    >
      {races.map(({ rankRaceCode, name, image }, i) => (
        <TouchableOpacity
          key={rankRaceCode}
          accessibilityRole="button"
          accessibilityLabel={name}
          aria-selected={i === index}
          style={[styles.item, i !== index && styles.aside]}
          onPress={() => onIndex(i)}
        >
          {image ? (
            <CachedImage source={{ uri: image }} contentFit="contain" style={styles.picture} />
          ) : (
            <View style={styles.picture} />
          )}
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  window: { width: 3 * ITEM, flexGrow: 0, alignSelf: 'center' },
  track: { paddingHorizontal: ITEM },
  item: { width: ITEM, height: ITEM },
  aside: { opacity: 0.5, transform: [{ scale: 0.7 }] },
  picture: { width: ITEM, height: ITEM },
});
