import { Children, useEffect, type ReactElement, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useRowGap, widthOf, type Place } from './rowGap';

interface Props {
  /** Between two of them. */
  gap?: number;
  /** Room for their shadows, or up to what follows. */
  below?: number;
  ref?: Ref<ScrollView>;
  /** Hears where each of them lies, as far as that is known. */
  onPlaces?: (places: readonly (Place | undefined)[]) => void;
  children: ReactNode;
}

/** Cards or chips in one row, which runs off both edges of the page. */
export default function Strip({ gap = GAP, below = 0, ref, onPlaces, children }: Props) {
  const tiles = Children.toArray(children) as ReactElement[];
  const row = useRowGap(
    tiles.map(({ key }) => String(key)),
    gap,
  );
  useEffect(() => onPlaces?.(row.places));
  return (
    <ScrollView
      ref={ref}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      onLayout={({ nativeEvent }) => row.setRoom(nativeEvent.layout.width)}
      contentContainerStyle={{ gap: row.gap, paddingHorizontal: EDGE, paddingBottom: below }}
    >
      {tiles.map((tile) => (
        <View
          key={tile.key}
          style={styles.tile}
          onLayout={({ nativeEvent }) => row.place(String(tile.key), nativeEvent.layout)}
        >
          {tile}
        </View>
      ))}
    </ScrollView>
  );
}

const EDGE = 20;
const GAP = 12;

/** So wide are the pictures of a row, near the wish: the last one in view is cut in its middle. */
export const tileWidth = (wish: number) => widthOf(wish, GAP, Const.fullScreenWidth - EDGE);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -EDGE },
  // All of them are as high as the highest.
  tile: { flexDirection: 'row' },
});
