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

/** A page that lies below the phone's bars, as the app does: a browser alone has none. */
export async function openPage(context: BrowserContext, phone = PHONE): Promise<Page> {
  const page = await context.newPage();
  const { width, height, top, bottom } = phone;
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', {
    insets: { top, topMax: top, bottom, bottomMax: bottom },
  });
  await page.setViewportSize({ width, height });
  return page;
}
