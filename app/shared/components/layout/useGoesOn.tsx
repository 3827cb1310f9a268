import { useMemo, useRef, useState, useSyncExternalStore, type Ref } from 'react';
import { StyleSheet, type ScrollView, type ScrollViewProps } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import PictureButton from '../buttons/PictureButton';
import { useGivesWay } from './AboveKeyboard';
import { PAGE_END } from './FootPicture';

/** A `ScrollView`, or whatever list has one in it. */
interface Scroller {
  getScrollResponder: () => unknown;
}

/** A line that lacks no more than this can be read. */
const HAIR = 4;
/** So much of what one has read stays in view after a tap. */
const OVERLAP = 48;

/** Knows how much of a page lies below its edge. Nobody but the sign is drawn anew for it. */
function createGauge(end: number) {
  const heard = new Set<() => void>();
  let scroller: Scroller | null = null;
  const page = { room: 0, height: 0, at: 0 };
  let goesOn = false;
  return {
    hold: (node: Scroller | null) => {
      scroller = node;
    },
    note: (change: Partial<typeof page>) => {
      Object.assign(page, change);
      // Not every phone tells that a page which has become shorter has moved.
      page.at = Math.max(0, Math.min(page.at, page.height - page.room));
      const next = page.room > 0 && page.height - page.room - page.at > end + HAIR;
      if (next === goesOn) return;
      goesOn = next;
      heard.forEach((hear) => hear());
    },
    watch: (hear: () => void) => {
      heard.add(hear);
      return () => void heard.delete(hear);
    },
    read: () => goesOn,
    leadOn: () =>
      (scroller?.getScrollResponder() as ScrollView | undefined)?.scrollTo({
        y: page.at + Math.max(page.room - OVERLAP, page.room / 2),
      }),
  };
}

interface SignProps {
  gauge: ReturnType<typeof createGauge>;
  onBlue: boolean;
}

function Sign({ gauge, onBlue }: SignProps) {
  const { colors, icons } = useAppTheme();
  const goesOn = useSyncExternalStore(gauge.watch, gauge.read);
  const isTyping = useGivesWay();
  if (!goesOn || isTyping) return null;
  return (
    <PictureButton
      label="Xem tiếp"
      icon={icons.icArrowDown}
      iconStyle={[styles.arrow, { tintColor: onBlue ? '#FFFFFF' : colors.primary }]}
      style={styles.sign}
      onPress={gauge.leadOn}
    />
  );
}

interface Own<Node> extends Pick<ScrollViewProps, 'onLayout' | 'onContentSizeChange' | 'onScroll'> {
  ref?: Ref<Node>;
}

interface Options {
  /** What the page keeps free below its last line. */
  end?: number;
  /** The bar has no white ground. */
  onBlue?: boolean;
}

/**
 * For a page above a bar: as long as it goes on below, `sign` stands in the upper edge of that bar, in the room that
 * its padding has (`SIGN_ROOM`). Give `sign` the place between the two, and `page` to what scrolls. `own` is what the
 * caller itself wants to hear of that.
 */
export function useGoesOn<Node extends Scroller>(
  own: Own<Node> = {},
  { end = PAGE_END, onBlue = false }: Options = {},
) {
  const [gauge] = useState(() => createGauge(end));
  const heard = useRef(own);
  heard.current = own;
  const { ref } = own;
  const page = useMemo(
    () =>
      ({
        ref: (node: Node | null) => {
          gauge.hold(node);
          if (typeof ref === 'function') ref(node);
          else if (ref) ref.current = node;
        },
        scrollEventThrottle: 32,
        onLayout: (event) => {
          gauge.note({ room: event.nativeEvent.layout.height });
          heard.current.onLayout?.(event);
        },
        onContentSizeChange: (width, height) => {
          // Browsers give what lies below another screen no height: it keeps its place.
          if (height) gauge.note({ height });
          heard.current.onContentSizeChange?.(width, height);
        },
        onScroll: (event) => {
          gauge.note({ at: event.nativeEvent.contentOffset.y });
          heard.current.onScroll?.(event);
        },
      }) satisfies ScrollViewProps & { ref: unknown },
    [gauge, ref],
  );
  return { page, sign: <Sign gauge={gauge} onBlue={onBlue} /> };
}

/** What a bar keeps free above its first line. */
export const SIGN_ROOM = 16;
/** A layered button rises so far into that. */
const FACE = 4;
const BELOW = SIGN_ROOM - FACE;
/** A thumb that wants the arrow may land so far above the bar, and never on the button below. */
const ABOVE = 16;

const styles = StyleSheet.create({
  // It lies over both and takes no room itself.
  sign: {
    zIndex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: 72,
    height: ABOVE + BELOW,
    marginTop: -ABOVE,
    marginBottom: -BELOW,
  },
  // The picture's middle, which holds its line.
  arrow: { width: 24, height: BELOW },
});
