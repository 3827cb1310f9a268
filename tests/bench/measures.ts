import type { Page } from 'playwright-core';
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

const openLogin = async ({ page, app }: Bench) => {
  await page.goto(app, { waitUntil: 'commit' });
  await page.getByRole('textbox').first().waitFor();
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
];
