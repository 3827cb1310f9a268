import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import type { Place } from '@/shared/components/layout/rowGap';
import Strip from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  titles: string[];
  selected: number;
  /** One that was asked for from outside: the row moves to it once it has settled, and again when it changes. */
  shown?: number;
  onSelect: (index: number) => void;
}

/** So much of the chip before stays in sight. */
const BEFORE = 50;
const SETTLED = 750;

/** One choice of several in a row that runs off the screen's edge; the chosen one comes into view. */
export default function Chips({ titles, selected, shown, onSelect }: Props) {
  const { colors } = useAppTheme();
  const scroll = useRef<ScrollView>(null);
  const places = useRef<readonly (Place | undefined)[]>([]);
  const moveTo = (i: number) =>
    scroll.current?.scrollTo({ x: Math.max(0, (places.current[i]?.x ?? 0) - BEFORE) });
  useEffect(() => {
    if (shown === undefined) return undefined;
    const timer = setTimeout(() => places.current[shown] && moveTo(shown), SETTLED);
    return () => clearTimeout(timer);
  }, [shown]);
  return (
    <Strip
      ref={scroll}
      gap={8}
      onPlaces={(now) => {
        places.current = now;
      }}
    >
      {titles.map((title, i) => {
        const isChosen = i === selected;
        return (
          <TouchableOpacity
            key={i}
            accessibilityRole="tab"
            accessibilityLabel={title}
            aria-selected={isChosen}
            hitSlop={{ top: 4, bottom: 4 }}
            style={[
              styles.chip,
              { borderColor: colors.border },
              isChosen && { borderColor: colors.primary, backgroundColor: colors.backgroundPrimary },
            ]}
            onPress={() => {
              onSelect(i);
              moveTo(i);
            }}
          >
            <AppText
              kind={isChosen ? 'titleS14' : 'primary'}
              color={isChosen ? 'primaryShadow' : 'secondaryText'}
            >
              {title}
            </AppText>
          </TouchableOpacity>
        );
      })}
    </Strip>
  );
}

const styles = StyleSheet.create({
  chip: { height: 36, borderRadius: 18, borderWidth: 1.5, paddingHorizontal: 14, justifyContent: 'center' },
});
