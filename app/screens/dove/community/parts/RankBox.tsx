import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState, type ReactElement } from 'react';
import {
  ActivityIndicator,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { List } from '@/hooks/useList';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import { HAIR } from '@/shared/components/layout/SoftEdge';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import { useAppTheme } from '@/theme/useAppTheme';
import { isCloseToBottom } from '@/utils/scroll';
import { SOLID_PANEL } from './measures';

interface Props<Row> {
  list: Pick<List<Row>, 'rows' | 'status' | 'more' | 'again'>;
  /** One row from the fourth place on. */
  row: (row: Row, place: number) => ReactElement;
  /** Asks for more rows when their end comes into sight. */
  pages?: boolean;
  /** Room below the last row, for what lies over the box. */
  foot?: number;
  /** How far the user's own place lies over the lower edge. */
  covered?: number;
  style?: StyleProp<ViewStyle>;
}

const NEAR = 20;
/** The least that a row needs, and what stays free below the last one in view, for the sign that others follow. */
const ROW = 46;
const AIR = 12;
/** What may be left to scroll when the last one is in view. */
const END = 9;
/** Rows run out above it. */
const FADE = ['#2A218700', SOLID_PANEL, SOLID_PANEL] as const;

/** The places after the podium, in a box that scrolls by itself within a page that scrolls, too. */
export default function RankBox<Row>({ list, row, pages = true, foot = 0, covered = 0, style }: Props<Row>) {
  const { colors } = useAppTheme();
  const { status, rows } = list;
  const height = useRef({ box: 0, content: 0 });
  const [box, setBox] = useState(0);
  const fade = useTopFade();
  const room = box - covered - AIR;
  // As high as whole rows fill the box: none is cut before it is scrolled.
  const minHeight = room > ROW ? room / Math.floor(room / ROW) : ROW;
  const more = () => pages && status === 'more' && void list.more();
  // A box that isn't full never scrolls.
  const fill = (known: Partial<typeof height.current>) => {
    const { box, content } = Object.assign(height.current, known);
    if (box && content && content - box <= NEAR) more();
  };
  const { page, sign } = useGoesOn(
    {
      onLayout: ({ nativeEvent: { layout } }) => {
        fill({ box: layout.height });
        setBox(layout.height);
      },
      onContentSizeChange: (_, content) => fill({ content }),
      onScroll: (event) => {
        fade.list.onScroll(event);
        if (isCloseToBottom(event.nativeEvent)) more();
      },
    },
    { end: END, onBlue: true },
  );
  return (
    <View style={[styles.box, { backgroundColor: colors.bts2024SchoolRankBg }, style]}>
      <ScrollView
        {...page}
        nestedScrollEnabled
        indicatorStyle="white"
        style={styles.list}
        contentContainerStyle={{ paddingBottom: foot }}
      >
        {rows.slice(3).map((one, i) => (
          <View key={i} style={{ minHeight }}>
            {row(one, i + 4)}
          </View>
        ))}
        {status === 'loading' && (
          <ActivityIndicator size="large" color={colors.primary} style={styles.ring} />
        )}
        {status === 'failed' && (
          <View style={styles.failed}>
            <NotLoaded what="bảng xếp hạng" again={() => void list.again()} />
          </View>
        )}
      </ScrollView>
      <TopFade height={20} color={SOLID_PANEL} opacity={fade.opacity} />
      {covered > 0 && (
        <LinearGradient
          colors={FADE}
          locations={[0, AIR / (covered + 2 * AIR), 1]}
          style={[styles.fade, { height: covered + 2 * AIR }]}
        />
      )}
      <View style={[styles.goesOn, { bottom: covered + AIR }]}>{sign}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 20, borderRadius: 12, overflow: 'hidden' },
  // The box cuts its fade off at its own edge.
  list: { marginTop: HAIR },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  goesOn: { position: 'absolute', alignSelf: 'center' },
  ring: { marginVertical: 16 },
  failed: { padding: 20 },
});
