import fs from 'node:fs';
import path from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { loginRecord } from '../../standins/sessions';
import { startStandin } from '../../standins/server';
import { openBrowser } from '../browser';
import { openPage, PHONE, untold } from '../phone';
import { writeSheet, type Picture } from './sheet';

/** Opens screens with the seeded subscriber on four phones and writes one sheet of pictures, a row for each screen. */
const PHONES = [
  { name: '360 short', width: 360, height: 640, top: 24, bottom: 48, os: 'android' },
  { name: '360', width: 360, height: 800, top: 30, bottom: 48, os: 'android' },
  { name: '412', width: 412, height: 915, top: 40, bottom: 24, os: 'android' },
  { name: 'iPhone 390', ...PHONE, os: 'ios' },
];
type Phone = (typeof PHONES)[number];
/** How many pictures of a tall screen stand below each other at most. */
const STEPS = 12;
const QUIET = 400;
const OVERLAYS = 800;
const PATIENCE = 10_000;

interface Routes {
  routeNames: string[];
}
interface Velkor {
  store: { dispatch: (action: object) => void };
  navigation: {
    isReady: () => boolean;
    getRootState: () => Routes & { routes: { name: string; state?: Routes }[] };
    getCurrentRoute: () => { name: string };
  };
}
declare const velkor: Velkor;
/** True in the page once the app shows a screen. */
const hasStarted = () => typeof velkor !== 'undefined' && velkor.navigation.isReady();

/** `DoveTopUpScreen`, `DoveTopUpScreen:{"card":"bank"}`, or `show=ControlStates` for something on the stage. */
function readTarget(text: string) {
  const [, part] = /^show=(\w+)$/.exec(text) ?? [];
  if (part) return { text, name: part, query: text, shown: 'Stage' };
  const [, name, params = '{}'] = /^(\w+)(?::(.*))?$/s.exec(text) ?? [];
  if (!name) throw new Error(`"${text}" is no route: write NAME or NAME:'{"param":1}'`);
  JSON.parse(params);
  return { text, name, query: `open=${encodeURIComponent(text)}`, shown: name };
}
type Target = ReturnType<typeof readTarget>;

/** What only guests see; a subscriber would be taken home. */
const GUEST_SCREENS = /^Dove(Home|Phone|Password)LoginScreen$|ForgotPassword|Onboarding/;

/** The pages that follow find the stored session of the subscriber, if any, and nothing that greets newcomers. */
async function prepare(context: BrowserContext, app: string, user: object | null) {
  const page = await context.newPage();
  await page.goto(app);
  await page.waitForFunction(hasStarted);
  await page.evaluate(async (payload) => {
    const { dispatch } = velkor.store;
    dispatch({ type: 'slice/DoveSlice/setOnboardingBypassed', payload: true });
    if (payload) dispatch({ type: 'slice/AccountSlice/enter', payload });
    dispatch({ type: 'slice/AccountSlice/setLastTimeShowND13' });
    dispatch({ type: 'slice/DoveSlice/showTooltipTutorial', payload: 'skip' });
    await new Promise((done) => setTimeout(done, 600));
  }, user);
  await page.close();
}

/** Waits until nothing has been asked for a moment and no busy sign turns. */
async function settle(page: Page, isBusy: () => boolean) {
  const end = Date.now() + PATIENCE;
  let since = Date.now();
  while (Date.now() - since < QUIET && Date.now() < end) {
    await page.waitForTimeout(50);
    const turns = await page.evaluate(
      () =>
        [...document.querySelectorAll('[role=progressbar]:not([aria-valuenow])')].some((one) =>
          one.checkVisibility(),
        ) || [...document.images].some((one) => !one.complete),
    );
    if (isBusy() || turns) since = Date.now();
  }
}

/** Moves the tallest list in view one page on; false at its end. */
const scrollOn = (page: Page) =>
  page.evaluate(() => {
    const tall = [...document.querySelectorAll<HTMLElement>('div')].filter((one) => {
      const { left, top, width, height } = one.getBoundingClientRect();
      if (one.scrollHeight < one.clientHeight + 8 || height < innerHeight / 3) return false;
      if (!/auto|scroll/.test(getComputedStyle(one).overflowY)) return false;
      const inFront = document.elementFromPoint(left + width / 2, top + height / 2);
      return one.contains(inFront);
    });
    const [list] = tall.sort((a, b) => b.scrollHeight - a.scrollHeight);
    if (!list) return false;
    const before = list.scrollTop;
    list.scrollTop += list.clientHeight * 0.85;
    return list.scrollTop > before + 4;
  });

async function picture(
  context: BrowserContext,
  app: string,
  target: Target,
  phone: Phone,
  scroll: boolean,
): Promise<Picture> {
  const page = await openPage(context, phone);
  const problems = new Set<string>();
  const open = new Set<object>();
  page.on('pageerror', (error) => problems.add(String(error)));
  page.on('console', (line) => line.type() === 'error' && problems.add(line.text()));
  page.on('request', (request) => open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  try {
    await page.goto(`${app}?os=${phone.os}&${target.query}`);
    await page.waitForFunction(hasStarted);
    // The app's overlays and listeners come a moment after its first screen.
    await page.waitForTimeout(OVERLAYS);
    await settle(page, () => open.size > 0);
    const { outer, inner, all } = await page.evaluate(() => {
      const { routes, routeNames } = velkor.navigation.getRootState();
      return {
        outer: routes.at(-1)!.name,
        inner: velkor.navigation.getCurrentRoute().name,
        all: [...routeNames, ...routes.flatMap(({ state }) => state?.routeNames ?? [])],
      };
    });
    if (!all.includes(target.shown)) throw new Error(`the app has no route "${target.shown}"`);
    if (![outer, inner].includes(target.shown)) problems.add(`the app shows ${inner} instead`);
    for (const words of await untold(page, phone)) problems.add(`goes on without a word of it: ${words}`);
    const shots = [await page.screenshot()];
    while (scroll && shots.length < STEPS && (await scrollOn(page))) {
      await settle(page, () => open.size > 0);
      shots.push(await page.screenshot());
    }
    return { ...phone, title: phone.name, shots, problems: [...problems] };
  } finally {
    await page.close();
  }
}

async function main() {
  const [, , app, folder, ...rest] = process.argv;
  const scroll = rest.includes('--scroll');
  const targets = rest.filter((one) => one !== '--scroll').map(readTarget);

  const missing = new Set<string>();
  const standin = await startStandin({ app, log: (line) => missing.add(line) });
  const browser = await openBrowser();
  try {
    const address = `http://localhost:${standin.port}/`;
    const { world } = standin;
    // One login on one phone: the subscriber is logged out of every other.
    const user = loginRecord(world, world.subscribers[0]);
    const newContext = async (phone: Phone, isGuest: boolean) => {
      const context = await browser.newContext({
        viewport: phone,
        hasTouch: true,
        locale: 'vi-VN',
        timezoneId: 'Asia/Ho_Chi_Minh',
      });
      await context.addInitScript(() => localStorage.setItem('velkor-device-id', 'look'));
      await prepare(context, address, isGuest ? null : user);
      return context;
    };
    // Pages of one context share a window, which has the size of the last of them.
    const contexts = new Map<string, Promise<BrowserContext>>();
    const contextOf = (phone: Phone, isGuest: boolean) => {
      const key = `${phone.name} ${isGuest}`;
      const context = contexts.get(key) ?? newContext(phone, isGuest);
      contexts.set(key, context);
      return context;
    };
    const rows = [];
    for (const target of targets) {
      const isGuest = GUEST_SCREENS.test(target.name);
      const pictures = await Promise.all(
        PHONES.map(async (phone) => picture(await contextOf(phone, isGuest), address, target, phone, scroll)),
      );
      rows.push({ title: target.text, pictures });
      for (const problem of new Set(pictures.flatMap(({ problems }) => problems)))
        console.log(`${target.name}: ${problem}`);
    }
    for (const line of missing) console.log(line);
    fs.mkdirSync(folder, { recursive: true });
    const file = path.join(
      folder,
      `${targets
        .map(({ name }) => name)
        .join('+')
        .slice(0, 120)}.png`,
    );
    await writeSheet(file, rows);
    console.log(file);
  } finally {
    await browser.close();
    await standin.stop();
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
