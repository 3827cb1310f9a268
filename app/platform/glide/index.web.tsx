import { View } from 'react-native';
import type { GlideProps, TurnPages } from './types';

/** How long a page takes to turn (ms). */
const TURN = 250;

/**
 * The browser moves things by itself. A step from the script, or the news of one, would have the page laid out and drawn
 * anew for every frame.
 */
export const Glide = ({ to, duration, style, children }: GlideProps) => (
  <View
    style={[
      style,
      {
        transform: [{ translateX: to }],
        transitionProperty: 'transform',
        transitionTimingFunction: 'ease-in-out',
        transitionDuration: `${duration}ms`,
        willChange: 'transform',
      } as object,
    ]}
  >
    {children}
  </View>
);

export const turnPages: TurnPages = (pages, x, animated) => {
  const scroller = pages?.getScrollableNode() as HTMLElement | undefined;
  const row = scroller?.firstElementChild;
  if (!scroller || !row) return;
  const before = scroller.scrollLeft;
  scroller.scrollLeft = x;
  const by = scroller.scrollLeft - before;
  if (!animated || !by) return;
  // Pages that glide would be caught again in every frame.
  scroller.style.scrollSnapType = 'none';
  const glide = row.animate([{ transform: `translateX(${by}px)` }, { transform: 'none' }], {
    duration: TURN,
    easing: 'ease-in-out',
  });
  glide.onfinish = () => {
    scroller.style.removeProperty('scroll-snap-type');
    // Who drew the pages along meanwhile may have left them between two.
    const page = Math.round(scroller.scrollLeft / scroller.clientWidth) * scroller.clientWidth;
    if (Math.abs(scroller.scrollLeft - page) > 1) scroller.scroll({ left: page, behavior: 'smooth' });
  };
};
