import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useEffectEvent } from '../useEffectEvent';
import type { RefreshControlType } from './types';

/** The list follows the finger at half its speed, and asks from here on. */
const ENOUGH = 56;
const SPEED = 0.5;
const FURTHEST = 96;
const SLOP = 4;

interface Pull {
  x: number;
  y: number;
  scroller?: Element | null;
  pulls?: boolean;
}

const isTouch = (event: MouseEvent | TouchEvent): event is TouchEvent => 'touches' in event;
const placeOf = (event: MouseEvent | TouchEvent) => (isTouch(event) ? event.touches[0] : event);

/** Browsers don't have it: the list is drawn down by a finger or the mouse, and a ring turns above it. */
const PullToRefresh: RefreshControlType = ({ refreshing, onRefresh, color, style, children }) => {
  const [drawn, setDrawn] = useState(0);
  const [held, setHeld] = useState(false);
  const area = useRef<View>(null);
  const refresh = useEffectEvent(() => !refreshing && onRefresh());

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    let pull: Pull | null = null;
    let far = 0;

    const start = (event: MouseEvent | TouchEvent) => {
      if (!isTouch(event) && event.button) return;
      const { clientX: x, clientY: y } = placeOf(event);
      pull = { x, y, scroller: element.lastElementChild?.firstElementChild };
    };
    const move = (event: MouseEvent | TouchEvent) => {
      if (!pull) return;
      const { clientX, clientY } = placeOf(event);
      const [x, y] = [clientX - pull.x, clientY - pull.y];
      // The first movement decides: down from the top of the list, or nothing of ours.
      if (pull.pulls === undefined && Math.abs(x) + Math.abs(y) >= SLOP) {
        pull.pulls = y > Math.abs(x) && (pull.scroller?.scrollTop ?? 0) <= 0;
        if (pull.pulls) setHeld(true);
      }
      if (!pull.pulls) return;
      if (event.cancelable) event.preventDefault();
      far = Math.max(0, Math.min(FURTHEST, y * SPEED));
      setDrawn(far);
    };
    const end = () => {
      if (pull?.pulls && far >= ENOUGH) refresh();
      if (pull?.pulls && far > SLOP) {
        // The row under the finger wasn't meant.
        const swallow = (event: Event) => event.stopPropagation();
        element.addEventListener('click', swallow, { capture: true, once: true });
        setTimeout(() => element.removeEventListener('click', swallow, { capture: true }));
      }
      pull = null;
      far = 0;
      setHeld(false);
      setDrawn(0);
    };

    const active = { passive: false };
    element.addEventListener('touchstart', start, { passive: true });
    element.addEventListener('touchmove', move, active);
    element.addEventListener('touchend', end);
    element.addEventListener('touchcancel', end);
    element.addEventListener('mousedown', start);
    window.addEventListener('mousemove', move);
    window.addEventListener('mouseup', end);
    return () => {
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
    };
  }, []);

  const y = held ? drawn : refreshing ? ENOUGH : 0;
  const slide = { transitionProperty: 'transform', transitionDuration: held ? '0s' : '0.2s' };
  return (
    <View ref={area} style={[style, { overflow: 'hidden' }]}>
      <View
        aria-hidden={!refreshing}
        style={[
          { position: 'absolute', top: -40, left: 0, right: 0, height: 40, justifyContent: 'center' },
          { opacity: Math.min(1, y / ENOUGH), transform: [{ translateY: y - 4 }] },
          slide as object,
        ]}
      >
        <ActivityIndicator color={color} animating={refreshing || drawn >= ENOUGH} hidesWhenStopped={false} />
      </View>
      <View style={[{ flex: 1, transform: [{ translateY: y }] }, slide as object]}>{children}</View>
    </View>
  );
};

export default PullToRefresh;
