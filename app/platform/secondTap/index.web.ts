import type { SecondTap } from './types';

const controlOf = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest('[tabindex],a,button,input,textarea') ?? target) : null;

let pressed: Element | null = null;

if (typeof document !== 'undefined') {
  // Before React hears of it. The browser counts the clicks that follow each other at one spot.
  window.addEventListener(
    'click',
    (event) => {
      const control = controlOf(event.target);
      const isUnmeant = event.detail > 1 && control !== pressed;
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
