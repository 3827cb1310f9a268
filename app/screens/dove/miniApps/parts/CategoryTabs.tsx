/*
 * Shows the categories as a horizontal strip of picture tabs. The parent owns the selection and
 * passes it in; a press only reports the tab's index. Whenever the selection changes, from
 * whichever side, the strip scrolls to bring that tab towards the middle.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import type { MiniAppCategory } from '@/store/miniApps/MiniAppSlice';
import { sameId } from '@/utils/sameId';

/**
 * EDGE and GAP serve the width, the scroll target and the row's styles alike; these must agree or
 * the chosen tab ends up off centre.
 */
const EDGE = 20;
const GAP = 16;

/** Few tabs fill the width; more of them scroll, with the next one in sight. */
export const tabWidthOf = (count: number, width: number) => {
  // No categories, no width: this avoids dividing by zero.
  if (!count) return 0;
  // From four tabs on the width no longer depends on their number: on 390 it is (390 - 72) / 3 +
  // 20 = 126.
  return count >= 4 ? (width - 72) / 3 + 20 : (width - 2 * EDGE - GAP * (count - 1)) / count;
};

interface Props {
  categories: MiniAppCategory[];
  selected: MiniAppCategory['categoryId'] | undefined;
  /**
   * The index is the position in `categories`, not an id.
   */
  onPress: (index: number) => void;
}

export default function CategoryTabs({ categories, selected, onPress }: Props) {
  const width = tabWidthOf(categories.length, Const.fullScreenWidth);
  const strip = useRef<ScrollView>(null);
  // -1 when nothing matches; the effect then leaves the strip where it is.
  const chosen = categories.findIndex(({ categoryId }) => sameId(categoryId, selected));
  // The list below chooses, too: its category stays in sight, in the middle where it can.
  useEffect(() => {
    // The tab's left edge less half of the free width. On 390 with tabs of 126, index 2 gives 20 +
    // 2 * 142 - 132 = 172; index 0 gives -112, which is raised to 0.
    const x = EDGE + chosen * (width + GAP) - (Const.fullScreenWidth - width) / 2;
    if (chosen >= 0) strip.current?.scrollTo({ x: Math.max(0, x), animated: true });
  }, [chosen, width]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {categories.map(({ categoryId, name, thumbnail }, i) => {
        // The selected tab is disabled, so pressing it doesn't scroll the list back to its
        // section's start.
        const isSelected = sameId(categoryId, selected);
        return (
          <TouchableOpacity
            key={categoryId}
            accessibilityRole="tab"
            accessibilityLabel={name}
            aria-selected={isSelected}
            disabled={isSelected}
            style={{ width }}
            onPress={() => onPress(i)}
          >
            <View style={[styles.frame, isSelected && styles.lit]}>
              <CachedImage source={{ uri: thumbnail ?? '' }} contentFit="cover" style={styles.picture} />
              {!isSelected && <View style={styles.veil} />}
            </View>
            <AppText
              center
              kind={isSelected ? 'titleS14' : 'primary'}
              color={isSelected ? '#FFFFFF' : '#E3EAFF'}
              numberOfLines={1}
              style={styles.name}
            >
              {name}
            </AppText>
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { gap: GAP, paddingHorizontal: EDGE, paddingVertical: 8 },
  frame: {
    height: 88,
    borderRadius: 18,
    borderWidth: 2.5,
    borderColor: 'transparent',
    padding: 2,
  },
  lit: { borderColor: '#47DCD1' },
  picture: { flex: 1, borderRadius: 14, overflow: 'hidden' },
  veil: { position: 'absolute', inset: 2, borderRadius: 14, backgroundColor: 'rgba(0,0,0,0.7)' },
  name: { marginTop: 6 },
});
