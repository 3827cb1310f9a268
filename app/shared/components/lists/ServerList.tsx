import {
  memo,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { FlatList, StyleSheet, View, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { List } from '@/hooks/useList';
import PullToRefresh from '@/platform/refreshControl';
import { appBridge } from '@/services/appBridge';
import { useLogged } from '@/store/account/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import FootPicture, { PAGE_END, type FootPictureName } from '../layout/FootPicture';
import { useGoesOn } from '../layout/useGoesOn';
import { useLoginMissing } from '../layout/useLoginMissing';
import AppText from '../text/AppText';
import { FEW_AHEAD } from './fewAhead';
import ListEmptyComponent from './ListEmptyComponent';
import ListLoading from './ListLoading';
import LoadFailed from './LoadFailed';
import LoginFirst from './LoginFirst';

export interface ServerListProps<Row> {
  /** What `useList` gives. */
  list: List<Row>;
  /** For lists that grow long, a function that stays the same: then new pages leave the drawn rows alone. */
  row: (row: Row, index: number) => ReactElement | null;
  /** The heading that a row belongs under, such as its day. Neighbours with the same one share it. */
  section?: (row: Row) => string;
  /** Draws a heading in another way. */
  heading?: (title: string, first: Row) => ReactElement;
  /** More than one makes a grid. */
  columns?: number;
  gap?: number;
  /** Roughly the height of a row, for the plates that stand in its place while it loads. */
  rowHeight?: number;
  /** Every row is exactly `rowHeight` high: then a long list knows its length, and the user may fling through it. */
  fixed?: boolean;
  /** What to say without rows, or a view of your own; null: nothing. */
  empty?: string | ReactElement | null;
  /** Stands in place of the plates. */
  loading?: ReactElement;
  /** Above and below the rows, scrolling with them. */
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** It is all that its white sheet holds: a few rows leave room for a quiet picture at the foot. */
  whole?: boolean;
  /** Fills the room that a few rows leave free; for a whole one. */
  foot?: FootPictureName;
  /** A `MainBar` with the next step: it stays in view below the list, and tells whether that goes on. */
  bar?: ReactNode;
  /** On a blue ground words are white. */
  onBlue?: boolean;
  /** Guests may see it, too: they aren't asked to log in when it doesn't come. */
  open?: boolean;
  listRef?: Ref<FlatList>;
  onScroll?: FlatListProps<unknown>['onScroll'];
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

const FAILED = 'Chưa tải được danh sách.\nBạn thử lại sau ít phút nhé.';

/** A heading, or the rows that stand side by side. */
interface Line<Row> {
  key: string;
  title?: string;
  rows: Row[];
  /** Place of the first of them in the list. */
  index: number;
}

function toLines<Row>(
  rows: readonly Row[],
  idOf: List<Row>['idOf'],
  columns: number,
  section?: (row: Row) => string,
) {
  const lines: Line<Row>[] = [];
  let title: string | undefined;
  let open: Line<Row> | null = null;
  rows.forEach((row, index) => {
    const key = String(idOf(row) ?? `at ${index}`);
    const own = section?.(row);
    if (own !== title) {
      title = own;
      open = null;
      if (own) lines.push({ key: `heading ${key}`, title: own, rows: [row], index });
    }
    if (open && open.rows.length < columns) open.rows.push(row);
    else lines.push((open = { key, rows: [row], index }));
  });
  return lines;
}

interface LineProps {
  line: Line<never>;
  gap: number;
  height?: number;
  draw: (line: Line<never>) => ReactElement | null;
}

/** Each page arranges the lines anew; its rows tell whether one has changed. */
const isSame = (one: Line<never>, other: Line<never>) =>
  one.title === other.title &&
  one.index === other.index &&
  one.rows.length === other.rows.length &&
  one.rows.every((row, i) => row === other.rows[i]);

/** Scrolling moves the window of drawn lines again and again: only new ones are drawn. */
const DrawnLine = memo(
  ({ line, gap, height, draw }: LineProps) => (
    <View style={{ height, paddingBottom: gap }}>{draw(line)}</View>
  ),
  (was, now) =>
    was.gap === now.gap && was.height === now.height && was.draw === now.draw && isSame(was.line, now.line),
);

const HEADING = 20;
/** Above a heading, in place of the gap between rows. */
const ABOVE_HEADING = 20;
/** A heading stands nearer to its own rows than they to each other. */
const BELOW_HEADING = 6;

/** Where each line begins and how high it is, when all rows are alike. */
function toLayout<Row>(lines: Line<Row>[], rowHeight: number, gap: number) {
  let offset = 0;
  return lines.map(({ title, index }) => {
    const above = title !== undefined && index > 0 ? Math.max(0, ABOVE_HEADING - gap) : 0;
    const length = title === undefined ? rowHeight + gap : HEADING + above + Math.min(gap, BELOW_HEADING);
    offset += length;
    return { length, offset: offset - length };
  });
}

interface RestProps {
  message: string;
  words: 'labelColor' | 'secondaryText';
  open?: boolean;
  onAgain: () => void;
}

/** Below the rows when no more of them came. */
function RestFailed({ message, words, open, onAgain }: RestProps) {
  const isGuest = useLoginMissing(open);
  return (
    <View style={styles.failed}>
      <AppText color={words} center>
        {isGuest ? 'Đăng nhập để xem tiếp nhé.' : message}
      </AppText>
      <DoveNegativeButton
        title={isGuest ? 'Đăng nhập' : 'Thử lại'}
        width={160}
        style={styles.again}
        onPress={isGuest ? () => appBridge.NavigatorUtil?.logInFirst() : onAgain}
      />
    </View>
  );
}

/** Every list that comes from the server: rows, sections or a grid, with all that can happen to it. */
export default function ServerList<Row>(props: ServerListProps<Row>) {
  const { list, row, section, heading, columns = 1, gap = 10, rowHeight, fixed, empty, bar } = props;
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { page, sign } = useGoesOn({ ref: props.listRef, onScroll: props.onScroll });
  const words = props.onBlue ? 'labelColor' : 'secondaryText';
  const { status } = list;
  const isEmpty = !list.rows.length;
  const logged = useLogged();

  const plates = (rows?: number) => (
    <ListLoading
      columns={columns}
      gap={gap}
      height={rowHeight}
      headings={Boolean(props.section) && !rows}
      rows={rows}
    />
  );

  const blank = () => {
    if (status === 'loading') return props.loading ?? plates();
    if (status === 'failed')
      return (
        <LoadFailed
          message={list.why ?? FAILED}
          onBlue={props.onBlue}
          open={props.open}
          onAgain={() => void list.again()}
        />
      );
    // Servers answer guests with an empty list, too: that isn't what they will find here.
    if (!logged && !props.open) return <LoginFirst onBlue={props.onBlue} />;
    if (typeof empty === 'object') return empty;
    return (
      <View style={styles.blank}>
        <ListEmptyComponent message={empty} style={styles.notice} messageStyle={{ color: colors[words] }} />
      </View>
    );
  };

  const end = () => {
    if (isEmpty) return null;
    if (status === 'loading') return plates(1);
    if (status !== 'failed') return null;
    return (
      <RestFailed
        message={list.why ?? FAILED}
        words={words}
        open={props.open}
        onAgain={() => void list.again()}
      />
    );
  };

  const lines = useMemo(
    () => toLines(list.rows, list.idOf, columns, section),
    [list.rows, list.idOf, columns, section],
  );
  // The list tells its end once for each length: it may have done so before the rows' own answer was through.
  const missedAt = useRef(0);
  const { more } = list;
  const { length } = lines;
  useEffect(() => {
    if (status !== 'more' || missedAt.current !== length) return;
    missedAt.current = 0;
    void more();
  }, [status, length, more]);
  const layout = useMemo(
    () => (fixed && rowHeight ? toLayout(lines, rowHeight, gap) : null),
    [fixed, lines, rowHeight, gap],
  );
  const draw = useCallback(
    ({ title, rows, index }: Line<Row>) => {
      if (title !== undefined) {
        if (heading) return heading(title, rows[0]);
        return (
          <AppText
            accessibilityRole="header"
            kind="titleS14"
            color={words}
            style={[styles.heading, index > 0 && { marginTop: Math.max(0, ABOVE_HEADING - gap) }]}
          >
            {title}
          </AppText>
        );
      }
      if (columns === 1) return row(rows[0], index);
      return (
        <View style={[styles.line, { gap }]}>
          {Array.from({ length: columns }, (_, column) => (
            <View key={column} style={styles.cell}>
              {column < rows.length && row(rows[column], index + column)}
            </View>
          ))}
        </View>
      );
    },
    [row, heading, columns, gap, words],
  );

  const rows = (
    <FlatList
      {...page}
      data={lines}
      keyExtractor={({ key }) => key}
      getItemLayout={layout ? (_, index) => ({ ...layout[index], index }) : undefined}
      renderItem={({ item, index }) => (
        <DrawnLine
          line={item as Line<never>}
          gap={item.title === undefined || heading ? gap : Math.min(gap, BELOW_HEADING)}
          height={layout?.[index]?.length}
          draw={draw as LineProps['draw']}
        />
      )}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      {...FEW_AHEAD}
      // A row that was never drawn has no place yet: the list stays where it is.
      onScrollToIndexFailed={() => {}}
      onEndReachedThreshold={0.7}
      onEndReached={() => {
        if (status === 'more') void list.more();
        else missedAt.current = lines.length;
      }}
      refreshControl={
        <PullToRefresh
          refreshing={list.refreshing}
          color={props.onBlue ? colors.labelColor : colors.primary}
          onRefresh={() => void list.refresh()}
        />
      }
      ListHeaderComponent={props.header}
      ListHeaderComponentStyle={props.header ? { marginBottom: gap } : undefined}
      ListEmptyComponent={blank()}
      ListFooterComponent={
        <>
          {end()}
          {props.footer}
          {props.whole && (
            <FootPicture name={!isEmpty && status === 'all' && props.foot} aboveBar={Boolean(bar)} />
          )}
        </>
      }
      ListFooterComponentStyle={props.whole && !isEmpty && styles.foot}
      style={[styles.list, props.style]}
      contentContainerStyle={[
        styles.content,
        { paddingBottom: props.whole ? 0 : (bar ? 0 : bottom) + PAGE_END },
        props.contentStyle,
      ]}
    />
  );
  return (
    <>
      {rows}
      {bar && sign}
      {bar}
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 20 },
  heading: { lineHeight: HEADING },
  line: { flexDirection: 'row' },
  cell: { flex: 1 },
  blank: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  notice: { flexGrow: 0, height: 'auto' },
  failed: { alignItems: 'center', paddingVertical: 12 },
  foot: { flexGrow: 1 },
  again: { marginTop: 16, alignSelf: 'center' },
});
