import type { Speech } from './types';

/** Browsers say aloud only what comes into a place that was there before: here one out of sight. */
const place = document.createElement('div');
place.setAttribute('aria-live', 'polite');
place.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
document.body.append(place);

export const speech: Speech = {
  say(words) {
    // A line of its own: the same words are said again.
    const line = document.createElement('p');
    line.textContent = words;
    place.append(line);
    setTimeout(() => line.remove(), 3000);
  },
  live: (isCalm) => (isCalm ? { 'aria-live': 'polite' } : { role: 'alert' }),
};
