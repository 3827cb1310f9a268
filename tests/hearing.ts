import type { Page } from 'playwright-core';
import { until } from './until';

declare global {
  /** What a screen reader has said by itself, in the page. */
  var heard: string[];
}

/** A place for news is known to a screen reader once it has stood there for so long (ms). */
const KNOWN = 100;
/** An alert waits for nobody: what has just begun is lost (ms). */
const CUT_SHORT = 1000;

/**
 * Listens like a screen reader, from the next start of the app on: words that come into a live place are said, those that
 * come together with it are lost unless it's an alert, and nobody hears what is hidden or covered.
 */
export const listen = (page: Page) =>
  page.addInitScript(
    ([known, cutShort]) => {
      const LIVE = '[aria-live=polite],[aria-live=assertive],[role=alert]';
      const since = new WeakMap<Element, number>();
      let saidAt = -Infinity;
      globalThis.heard = [];
      const reader = {
        say(place: Element, words: string | null) {
          const isHidden = place.closest('[inert],[aria-hidden=true]') || !place.checkVisibility();
          if (!words?.trim() || isHidden) return;
          const now = performance.now();
          if (place.matches('[role=alert]') && now - saidAt < cutShort) heard.pop();
          heard.push(words.trim());
          saidAt = now;
        },
        notice(place: Element) {
          if (since.has(place)) return;
          since.set(place, performance.now());
          if (place.matches('[role=alert]')) reader.say(place, place.textContent);
        },
      };
      new MutationObserver((changes) => {
        for (const { target, addedNodes } of changes) {
          const at = target instanceof Element ? target : target.parentElement;
          const place = at?.closest(LIVE);
          const news = addedNodes.length ? [...addedNodes] : target instanceof Text ? [target] : [];
          if (place && performance.now() - (since.get(place) ?? Infinity) > known)
            reader.say(place, news.map((one) => one.textContent).join(' '));
        }
        document.querySelectorAll(LIVE).forEach(reader.notice);
      }).observe(document, { subtree: true, childList: true, characterData: true });
    },
    [KNOWN, CUT_SHORT],
  );

/** Waits until one of these words is said, and gives all that was said until then. What comes next is new. */
export const hear = (page: Page, ...words: string[]) =>
  until(() =>
    page.evaluate((wanted) => {
      const at = heard.findIndex((one) => wanted.some((each) => one.includes(each)));
      return at < 0 ? null : heard.splice(0, at + 1);
    }, words),
  );
