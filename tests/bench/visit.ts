import type { Page } from 'playwright-core';
import { startStandin } from '../../standins/server';
import { LOGIN } from '../../standins/world';
import { openBrowser } from '../browser';
import { askForCode, openRoute, skipTour, typeCode } from '../enter';
import type { MeasureName } from './measures';

/** A new subscriber's phone: a processor four times slower than this machine's, and a line of 10 Mbit/s. */
const SLOWER = 4;
const LINE = { offline: false, latency: 40, downloadThroughput: 10e6 / 8, uploadThroughput: 10e6 / 8 };

/** How long what loads ahead may take. */
const SETTLE = 5000;

/** By then the mascot's film is shown from ready pictures. */
export const FILM_READY = 15_000;

/** Only the mascot's player draws shapes that keep their proportions. */
const seeMascot = (page: Page) =>
  page.locator('svg[preserveAspectRatio="xMidYMid meet"] path').first().waitFor({ state: 'attached' });

/**
 * How long the page takes from a touch, or from an event named "bench", to another picture in its middle: the frame
 * after the one that changes it says that it has been drawn.
 * As text: the page lacks what the compiler adds to functions that have a name.
 */
const WATCH = `(() => {
  const middle = () => document.elementFromPoint(innerWidth / 2, innerHeight / 3);
  const before = middle();
  window.took = new Promise((done) => {
    const start = () => {
      const from = performance.now();
      const look = () =>
        requestAnimationFrame(middle() === before ? look : () => done(performance.now() - from));
      look();
    };
    addEventListener('bench', start, { once: true });
    addEventListener('touchstart', start, { once: true, capture: true });
  });
})()`;
/** The same, to the first row of a list: only rows name a sum of money in their own element. */
const WATCH_ROWS = `(() => {
  window.took = new Promise((done) => {
    addEventListener('bench', () => {
      const from = performance.now();
      const before = new Set(document.querySelectorAll('[dir=auto]'));
      const isRow = (one) => !before.has(one) && /^[\\d.]+ ?đ$/.test(one.textContent);
      const look = () =>
        [...document.querySelectorAll('[dir=auto]')].some(isRow)
          ? done(performance.now() - from)
          : requestAnimationFrame(look);
      look();
    }, { once: true });
  });
})()`;
export const result = (page: Page) => page.evaluate<number>('window.took');

/**
 * Asks for the app and gives how long it takes until a finger would reach what has that name: it is there, and nothing
 * covers it. The page itself looks at each frame; the driver would ask every half second.
 */
export async function timeStart(page: Page, address: string, name: string) {
  await page.goto(address, { waitUntil: 'commit' });
  await page.evaluate(`(() => {
    const isWithinReach = () => {
      const one = document.querySelector('[aria-label^="${name}"]');
      if (!one) return false;
      const { left, top, width, height } = one.getBoundingClientRect();
      return one.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    };
    window.took = new Promise((done) => {
      const look = () => (isWithinReach() ? done(performance.now()) : requestAnimationFrame(look));
      look();
    });
  })()`);
  return result(page);
}

/** One visit to the exported build in `folder`, from the very first start to a home that has been used. */
export async function visit(folder: string): Promise<Record<MeasureName, number>> {
  const standin = await startStandin({ app: folder });
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    await devtools.send('Network.enable');
    await devtools.send('Network.emulateNetworkConditions', LINE);
    const files = new Set<string>();
    let bytes = 0;
    devtools.on(
      'Network.responseReceived',
      ({ type, requestId }) => type === 'Script' && files.add(requestId),
    );
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (files.has(requestId)) bytes += encodedDataLength;
    });

    const firstStart = await timeStart(page, `http://localhost:${standin.port}/`, 'Trang 4');
    const startScript = bytes / 1000;

    await page.getByLabel('Trang 4').click();
    await page.getByRole('button', { name: 'Bắt đầu thuiii' }).click();
    await page.waitForTimeout(SETTLE);
    await askForCode(page);
    await typeCode(page, LOGIN.code.slice(0, -1));
    const complete = Date.now();
    await page.keyboard.type(LOGIN.code.slice(-1));
    const [home, mascot] = await Promise.all(
      [page.getByLabel(/^Cho ăn/).waitFor(), seeMascot(page)].map((seen) =>
        seen.then(() => Date.now() - complete),
      ),
    );

    await skipTour(page);
    // The brake would count as work.
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await page.waitForTimeout(FILM_READY);
    const system = await browser.newBrowserCDPSession();
    const seconds = async () =>
      (await system.send('SystemInfo.getProcessInfo')).processInfo.reduce(
        (sum, { cpuTime }) => sum + cpuTime,
        0,
      );
    const before = await seconds();
    await page.waitForTimeout(5000);
    const idle = ((await seconds()) - before) * 20;
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });

    const tab = (name: string) => page.getByRole('tab', { name });
    await tab('Menu').click();
    await page.waitForTimeout(1500);
    await tab('Trang chủ').click();
    await page.waitForTimeout(1500);
    // A bare touch: looking for the tab would count as work of the page.
    const { x, y, width, height } = (await tab('Menu').boundingBox())!;
    await page.evaluate(WATCH);
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    const tabTime = await result(page);
    await page.waitForTimeout(1500);

    await page.evaluate(WATCH);
    await page.evaluate(() => dispatchEvent(new Event('bench')));
    await openRoute(page, 'DovePasswordLoginScreen');
    const screen = await result(page);
    await page.waitForTimeout(1500);

    await page.evaluate(WATCH_ROWS);
    await page.evaluate(() => dispatchEvent(new Event('bench')));
    await openRoute(page, 'DoveTopUpHistoryScreen');
    const list = await result(page);

    return {
      'first start': firstStart,
      'start script': startScript,
      'login to home': home,
      'login to mascot': mascot,
      'idle home': idle,
      'new screen': screen,
      'new list': list,
      tab: tabTime,
    };
  } finally {
    await browser.close();
    await standin.stop();
  }
}
