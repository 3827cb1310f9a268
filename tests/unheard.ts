import type { Page } from 'playwright-core';

/** Whatever the keys stop at, or a screen reader offers to press. */
const CONTROLS =
  '[role=button],[role=link],[role=tab],[role=radio],[role=checkbox],[role=switch],[role=option],[role=menuitem],input,textarea,[tabindex="0"]:not([role=presentation])';

/**
 * What who can't see the screen in view, or has no finger on it, would stumble over: something to press without a name,
 * something that is covered and still reached, and words that the name of a part hides.
 */
export const unheard = (page: Page) =>
  page.evaluate((controls) => {
    const faults: string[] = [];
    const seen = [...document.querySelectorAll<HTMLElement>(controls)].filter(
      (one) =>
        !one.closest('[inert]') && one.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
    );
    for (const one of seen) {
      // Its own words: a button inside is read by itself, and so is a picture that has a name.
      const words: string[] = [];
      const texts = document.createTreeWalker(one, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        const { parentElement: place, textContent } = texts.currentNode;
        const isOwn = place!.closest(`[aria-hidden=true],[aria-label],${controls}`) === one;
        if (isOwn && textContent!.trim() && place!.checkVisibility({ opacityProperty: true }))
          words.push(textContent!.trim());
      }
      const pictures = [...one.querySelectorAll('[aria-label]')].map((each) => each.ariaLabel);
      const given = one.ariaLabel ?? one.getAttribute('placeholder');
      const name = (given ?? [...words, ...pictures].join(' ')).trim();
      const isHidden = one.closest('[aria-hidden=true]') !== null;
      const { tabIndex } = one;
      if (isHidden && tabIndex >= 0) faults.push(`covered, but the keys reach it: ${name}`);
      if (isHidden) continue;
      // An element of its own, such as a button, says by itself what it is.
      if (!one.matches('[role],button,input,textarea'))
        faults.push(`nobody hears that it can be pressed: ${name}`);
      if (!name) faults.push(`without a name: ${one.outerHTML.slice(0, 200)}`);
      if (!given) continue;
      const told = new Set(given.toLowerCase().match(/[\p{L}\d]+/gu));
      // "1K" is short for what the name tells in full.
      const kept = words.filter(
        (text) =>
          !/^\+?[\d.,]+K$/.test(text) &&
          text
            .toLowerCase()
            .match(/[\p{L}\d]+/gu)
            ?.some((word) => !told.has(word)),
      );
      if (kept.length) faults.push(`"${given}" hides: ${kept.join(' | ')}`);
    }
    return [...new Set(faults)];
  }, CONTROLS);
