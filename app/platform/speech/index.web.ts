import type { Speech } from './types';

let latest = { words: '', at: -Infinity };
/** A moment ago, and nothing else since. */
export const hasJustSaid = (words: string) => latest.words === words && performance.now() - latest.at < 1000;

export const speech: Speech = {
  say(words) {
    latest = { words, at: performance.now() };
    // A line of its own: the same words are said again.
    const line = document.createElement('p');
    line.textContent = words;
    // Browsers say aloud only what comes into a place that was there before: the page brings it, out of sight.
    document.getElementById('said')?.append(line);
    setTimeout(() => line.remove(), 3000);
  },
  live: (isCalm) => (isCalm ? { 'aria-live': 'polite' } : { role: 'alert' }),
};
