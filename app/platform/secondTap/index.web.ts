import type { SecondTap } from './types';

const controlOf = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest('[tabindex],a,button,input,textarea') ?? target) : null;

let pressed: Element | null = null;

/** A finger that stays so long holds a part down, which may open something (ms). */
const HELD = 350;
/** A touch's own click comes as soon as this (ms). */
const SOON = 300;
let touch = { control: null as Element | null, from: 0, to: -Infinity };

/** The browser clicks on what lies under the finger in the end: a held message's menu closed at once. */
const endsHold = (control: Element | null, { timeStamp, pointerType }: PointerEvent) =>
  pointerType !== 'mouse' &&
  timeStamp - touch.to < SOON &&
  touch.to - touch.from >= HELD &&
  control !== touch.control;

if (typeof document !== 'undefined') {
  const early = { capture: true, passive: true };
  window.addEventListener(
    'touchstart',
    ({ target, timeStamp }) => (touch = { control: controlOf(target), from: timeStamp, to: -Infinity }),
    early,
  );
  window.addEventListener('touchend', ({ timeStamp }) => (touch.to = timeStamp), early);
  // Before React hears of it. The browser counts the clicks that follow each other at one spot.
  window.addEventListener(
    'click',
    (event) => {
      const control = controlOf(event.target);
      const isUnmeant = (event.detail > 1 && control !== pressed) || endsHold(control, event);
      if (!isUnmeant) {
        pressed = control;
        return;
      }
      // A third one means the first, too.
      event.stopImmediatePropagation();
      event.preventDefault();
    },
    true,
  );
  // Browsers mark the words around a second click, and those of a whole page where the first one has opened it.
  window.addEventListener('mousedown', (event) => {
    const isField = event.target instanceof Element && event.target.closest('input,textarea');
    if (event.detail > 1 && !isField) event.preventDefault();
  });
}

export const secondTap: SecondTap = () => ({});
