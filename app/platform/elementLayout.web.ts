import { useLayoutEffect, type RefObject } from 'react';

interface Layout {
  x: number;
  y: number;
  width: number;
  height: number;
}
type Listener = (event: { nativeEvent: { layout: Layout; target: Element } }) => void;

const listeners = new WeakMap<Element, Listener>();

/** Where an element stands in the one around it, as its layout says: what moves or grows for a moment doesn't count. */
function layoutOf(node: HTMLElement): Layout {
  const { offsetWidth: width, offsetHeight: height, offsetParent, parentElement: parent } = node;
  let { offsetLeft: x, offsetTop: y } = node;
  if (parent && parent === offsetParent) {
    x += parent.clientLeft - parent.scrollLeft;
    y += parent.clientTop - parent.scrollTop;
  } else if (parent && parent.offsetParent === offsetParent) {
    x -= parent.offsetLeft;
    y -= parent.offsetTop;
  }
  return { x, y, width, height };
}

let changed = new Set<HTMLElement>();

/** First all are measured, then all are told: the page is laid out once, and React draws once. */
function tell() {
  const nodes = [...changed].filter((node) => node.isConnected);
  changed = new Set();
  const layouts = nodes.map(layoutOf);
  for (const [i, target] of nodes.entries())
    listeners.get(target)?.({ nativeEvent: { layout: layouts[i], target } });
}

const observer =
  typeof ResizeObserver === 'undefined'
    ? null
    : new ResizeObserver((entries) => {
        if (!changed.size) setTimeout(tell);
        for (const { target } of entries) changed.add(target as HTMLElement);
      });

/**
 * `onLayout` in browsers, in place of the toolkit's own: that one asks every element up to the page for its place, once
 * for each row of a list, and looks after elements that nobody listens to. metro.config.js puts it there.
 */
export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout?: Listener | null) {
  const isWanted = Boolean(onLayout);
  useLayoutEffect(() => {
    if (ref.current && onLayout) listeners.set(ref.current, onLayout);
  }, [ref, onLayout]);
  useLayoutEffect(() => {
    const node = ref.current;
    if (!node || !isWanted) return undefined;
    observer?.observe(node);
    return () => observer?.unobserve(node);
  }, [ref, isWanted]);
}
