import type { LetMouseDrag } from './types';

const SLOP = 8;
/** How far a list runs on after the mouse has let it go, in milliseconds of its last speed. */
const RUN = 250;
/** So much of a page must be drawn, or thrown, for it to turn. */
const TURN = 0.4;
/** The browser has scrolled to the page by then, and may hold it there again. */
const SETTLED = 500;

type Axis = 'x' | 'y';

interface Drag {
  x: number;
  y: number;
  target: Element;
  /** Null: nothing here scrolls that way. */
  scroller?: HTMLElement | null;
  axis: Axis;
  from: number;
  /** Where the mouse was a moment ago. */
  last: { at: number; time: number };
  speed: number;
}

const scrolls = (element: Element, axis: Axis) => {
  const style = getComputedStyle(element);
  return axis === 'x'
    ? /auto|scroll/.test(style.overflowX) && element.scrollWidth > element.clientWidth
    : /auto|scroll/.test(style.overflowY) && element.scrollHeight > element.clientHeight;
};

function scrollerOf(target: Element, axis: Axis) {
  for (let one: Element | null = target; one; one = one.parentElement) {
    // What is dragged itself says so to fingers, too.
    if (getComputedStyle(one).touchAction === 'none') return null;
    if (scrolls(one, axis)) return one as HTMLElement;
  }
  return null;
}

/** Lets go: a list runs on a little, pages go to the next one. */
function release({ scroller, axis, speed, from }: Drag) {
  if (!scroller) return;
  const { snap } = scroller.dataset;
  const side = axis === 'x' ? 'left' : 'top';
  const now = axis === 'x' ? scroller.scrollLeft : scroller.scrollTop;
  const size = axis === 'x' ? scroller.clientWidth : scroller.clientHeight;
  const to = now - speed * RUN;
  if (snap === undefined) {
    if (speed) scroller.scroll({ [side]: to, behavior: 'smooth' });
    return;
  }
  const turned = (to - from) / size;
  const page = Math.round(from / size) + (Math.abs(turned) >= TURN ? Math.sign(turned) : 0);
  scroller.scroll({ [side]: page * size, behavior: 'smooth' });
  setTimeout(() => {
    scroller.style.scrollSnapType = snap;
    delete scroller.dataset.snap;
  }, SETTLED);
}

export const letMouseDrag: LetMouseDrag = () => {
  if (typeof window === 'undefined') return;
  let drag: Drag | null = null;
  // The browser would carry pictures away and mark words.
  window.addEventListener('dragstart', (event) => event.preventDefault());
  window.addEventListener('selectstart', (event) => drag?.scroller && event.preventDefault());

  window.addEventListener('mousedown', (event) => {
    const target = event.target as Element;
    if (event.button || target.closest('input, textarea, select, canvas, iframe')) return;
    const { clientX: x, clientY: y } = event;
    drag = { x, y, target, axis: 'y', from: 0, last: { at: 0, time: 0 }, speed: 0 };
  });

  window.addEventListener('mousemove', (event) => {
    if (!drag) return;
    const [x, y] = [event.clientX - drag.x, event.clientY - drag.y];
    if (drag.scroller === undefined) {
      if (Math.abs(x) + Math.abs(y) < SLOP) return;
      drag.axis = Math.abs(x) > Math.abs(y) ? 'x' : 'y';
      drag.scroller = scrollerOf(drag.target, drag.axis);
      if (!drag.scroller) return;
      drag.from = drag.axis === 'x' ? drag.scroller.scrollLeft : drag.scroller.scrollTop;
      if (getComputedStyle(drag.scroller).scrollSnapType !== 'none') {
        drag.scroller.dataset.snap ??= drag.scroller.style.scrollSnapType;
        drag.scroller.style.scrollSnapType = 'none';
      }
    }
    const { scroller, axis, last } = drag;
    if (!scroller) return;
    const by = axis === 'x' ? x : y;
    if (axis === 'x') scroller.scrollLeft = drag.from - by;
    else scroller.scrollTop = drag.from - by;
    drag.speed = last.time ? (by - last.at) / Math.max(1, event.timeStamp - last.time) : 0;
    drag.last = { at: by, time: event.timeStamp };
  });

  window.addEventListener('mouseup', (event) => {
    const ended = drag;
    drag = null;
    if (!ended?.scroller) return;
    if (event.timeStamp - ended.last.time > 80) ended.speed = 0;
    release(ended);
    // What lies under the mouse was drawn along, not pressed.
    const swallow = (click: Event) => click.stopPropagation();
    window.addEventListener('click', swallow, { capture: true, once: true });
    setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
  });
};
