import type { Speech } from './types';

/** Browsers say aloud only what stands in the page: here out of sight. */
let place: HTMLElement | undefined;

export const speech: Speech = {
  say(words) {
    if (!place) {
      place = document.createElement('div');
      place.setAttribute('aria-live', 'polite');
      place.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
      document.body.append(place);
    }
    // A line of its own: the same words are said again.
    const line = document.createElement('p');
    line.textContent = words;
    place.replaceChildren(line);
    setTimeout(() => line.remove(), 3000);
  },
  live: (isCalm) => (isCalm ? { 'aria-live': 'polite' } : { role: 'alert' }),
};
