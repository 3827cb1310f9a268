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
      pressed = control;
      if (!isUnmeant) return;
      event.stopImmediatePropagation();
      event.preventDefault();
    },
    true,
  );
}

export const secondTap: SecondTap = () => ({});
