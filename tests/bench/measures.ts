import type { Page } from 'playwright-core';
import { LOGIN } from '../../standins/world';
import { askForCode, enter, openApp, skipTour, typeCode } from '../enter';
import type { Standin } from '../../standins/server';

export interface Bench {
  page: Page;
  standin: Standin;
  app: string;
  /** Bytes of JavaScript that arrived so far, as gzip packs them. */
  scripts: () => number;
}

/** One row of the table; `from` and `to` say exactly what is measured. */
export interface Measure {
  name: string;
  from: string;
  to: string;
  unit: 'ms' | 'kB';
  /** A value that doesn't vary is taken once. */
  once?: boolean;
  run: (bench: Bench) => Promise<number>;
}

/** The first start opens its pictures over the login, which is usable below them by then. */
const openLogin = async ({ page, app }: Bench) => {
  await page.goto(app, { waitUntil: 'commit' });
  await page.getByRole('textbox').first().waitFor({ state: 'attached' });
};

const now = (page: Page) => page.evaluate(() => performance.now());

export const measures: Measure[] = [
  {
    name: 'cold start',
    from: 'the page is asked for',
    to: 'the phone number can be typed',
    unit: 'ms',
    run: async (bench) => {
      await openLogin(bench);
      return now(bench.page);
    },
  },
  {
    name: 'JavaScript of the start',
    from: 'the page is asked for',
    to: 'the phone number can be typed',
    unit: 'kB',
    once: true,
    run: async (bench) => {
      await openLogin(bench);
      return bench.scripts() / 1000;
    },
  },
  {
    name: 'opening a route',
    from: 'a navigation is asked for',
    to: 'its screen is drawn',
    unit: 'ms',
    run: async (bench) => {
      await openLogin(bench);
      const { page } = bench;
      await page.waitForTimeout(3000);
      return page.evaluate(async () => {
        const { navigate } = (globalThis as unknown as { velkor: { navigate: (name: string) => void } })
          .velkor;
        const from = performance.now();
        const before = document.body.innerText;
        navigate('DovePasswordLoginScreen');
        while (document.body.innerText === before) await new Promise(requestAnimationFrame);
        return performance.now() - from;
      });
    },
  },
  {
    name: 'login to a usable home',
    from: 'the code is complete',
    to: 'the mascot can be fed',
    unit: 'ms',
    run: async (bench) => {
      const { page } = bench;
      await openApp(page, bench.app);
      await askForCode(page);
      await typeCode(page, LOGIN.code.slice(0, -1));
      const from = Date.now();
      await page.keyboard.type(LOGIN.code.slice(-1));
      await page.getByLabel(/^Cho ăn/).waitFor();
      return Date.now() - from;
    },
  },
  {
    name: 'script of a tab switch',
    from: 'the finger comes down on a tab that was open before',
    to: 'the other tab has slid in',
    unit: 'ms',
    run: async (bench) => {
      const { page } = bench;
      await enter(bench);
      await skipTour(page);
      const tab = (name: string) => page.getByRole('tab', { name }).click();
      await tab('Menu');
      await tab('Trang chủ');
      await page.waitForTimeout(6000);
      const devtools = await page.context().newCDPSession(page);
      await devtools.send('Performance.enable');
      const script = async () =>
        (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration')!
          .value;
      // A bare touch: looking for the tab would count as script of the page.
      const { x, y } = (await page.getByRole('tab', { name: 'Menu' }).boundingBox())!;
      const before = await script();
      await page.touchscreen.tap(x + 30, y + 30);
      await page.waitForTimeout(300);
      return ((await script()) - before) * 1000;
    },
  },
];
