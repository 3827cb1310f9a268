import type { BrowserContext, Page } from 'playwright-core';

/** A phone's screen, and what its own bars take of it: the status bar, and a home line or three buttons. */
export interface Phone {
  width: number;
  height: number;
  top: number;
  bottom: number;
}

/** The journeys' own. */
export const PHONE: Phone = { width: 390, height: 844, top: 47, bottom: 34 };

/** The one with the least room. */
export const SHORTEST: Phone = { width: 360, height: 640, top: 24, bottom: 48 };

/** What is only said stands out of sight for a moment: journeys look for words on the screen. */
const takeSaid = () =>
  new MutationObserver((changes) => {
    for (const { target, addedNodes } of changes)
      if (target instanceof Element && target.matches('body > [aria-live]'))
        for (const line of addedNodes) (line as Element).remove();
  }).observe(document, { subtree: true, childList: true });

/** A page that lies below the phone's bars, as the app does: a browser alone has none. */
export async function openPage(context: BrowserContext, phone = PHONE): Promise<Page> {
  const page = await context.newPage();
  await page.addInitScript(takeSaid);
  const { width, height, top, bottom } = phone;
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', {
    insets: { top, topMax: top, bottom, bottomMax: bottom },
  });
  await page.setViewportSize({ width, height });
  return page;
}

/** Controls of the screen in view that stay below the phone's own bars, however the page is scrolled. */
export const outOfReach = (page: Page, phone: Phone) =>
  page.evaluate(({ top, bottom, height }) => {
    const controls = '[role=button],[role=link],[role=radio],[role=checkbox],[role=switch],[role=tab],input';
    const scrolled = [...document.querySelectorAll<HTMLElement>('div')].filter(
      (one) => one.scrollHeight > one.clientHeight + 4,
    );
    const places = scrolled.map((one) => one.scrollTop);
    const beyond = [...document.querySelectorAll<HTMLElement>(controls)].filter((one) => {
      if (!one.checkVisibility({ opacityProperty: true, visibilityProperty: true })) return false;
      let isClear = false;
      for (const scrolls of [false, true]) {
        if (isClear) break;
        if (scrolls) one.scrollIntoView({ block: 'center' });
        const place = one.getBoundingClientRect();
        const isAside = place.right < 4 || place.left > innerWidth - 4 || !place.width;
        const isGround = place.height > (height - top - bottom) * 0.9;
        isClear = isAside || isGround || (place.top >= top - 1 && place.bottom <= height - bottom + 1);
      }
      scrolled.forEach((each, i) => (each.scrollTop = places[i]));
      return !isClear;
    });
    return [...new Set(beyond.map((one) => one.ariaLabel ?? one.textContent.trim()))];
  }, phone);

/** Pages that go on below a bar without saying so: each by its first words. */
export const untold = (page: Page, phone: Phone) =>
  page.evaluate(({ bottom, height }) => {
    const seen = [...document.querySelectorAll('div,[aria-label="Xem tiếp"]')].filter((one) =>
      one.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
    );
    const signs = seen.filter((one) => one.ariaLabel === 'Xem tiếp');
    const mute = seen.filter((one) => {
      if (one.scrollHeight - one.clientHeight - one.scrollTop < 30) return false;
      const { overflowY, transform } = getComputedStyle(one);
      // A conversation is a list upside down: it begins at its end.
      if (!/auto|scroll/.test(overflowY) || transform.includes('-1')) return false;
      const place = one.getBoundingClientRect();
      // What reaches down to the phone's own bar stands above no other.
      if (place.width < innerWidth / 2 || place.height < 60 || place.bottom > height - bottom - 24)
        return false;
      if (!one.contains(document.elementFromPoint(place.x + place.width / 2, place.bottom - 12)))
        return false;
      return !signs.some((sign) => Math.abs(sign.getBoundingClientRect().bottom - place.bottom) < 16);
    });
    return mute.map((one) => one.textContent.slice(0, 60));
  }, phone);
