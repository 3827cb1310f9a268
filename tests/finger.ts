import type { Page } from 'playwright-core';

type Point = [x: number, y: number];
const STEPS = 12;
const FRAME = 16;

/** A finger on the page: the browser scrolls and snaps under it as on a phone. */
export async function finger(page: Page) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: Point) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: at ? [{ x: at[0], y: at[1] }] : [],
    });
  return {
    async drag([x, y]: Point, [dx, dy]: Point) {
      await touch('touchStart', [x, y]);
      for (let step = 1; step <= STEPS; step++) {
        await touch('touchMove', [x + (dx * step) / STEPS, y + (dy * step) / STEPS]);
        await page.waitForTimeout(FRAME);
      }
      await touch('touchEnd');
    },
  };
}
