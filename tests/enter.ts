import type { Locator, Page } from 'playwright-core';
import type { steer } from '../app/steer';
import type { Standin } from '../standins/server';
import { LOGIN } from '../standins/world';
import type { Stage } from './flow';
import { openPage, PHONE } from './phone';
import { patience, until } from './until';

export { patience, until };

declare global {
  /** What the app hands to scripts. It exists in the page: use it in `page.evaluate`. */
  const velkor: typeof steer;
}

/** Screens stay on the stack below the one in view. */
export const inView = (locator: Locator) => locator.filter({ visible: true });

type Words = string | RegExp;
type Role = 'button' | 'tab' | 'radio' | 'checkbox' | 'switch' | 'link';

/** The newest in view of that name. A text is the whole name, a pattern may be a part of it. */
export const button = (page: Page, name: Words, role: Role = 'button') =>
  inView(page.getByRole(role, { name, exact: typeof name === 'string' })).last();

/** The name of a card with that title: all that it says is its name, and the title comes first. */
export const card = (title: string) =>
  new RegExp(`^${title.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}(?!\\p{L})`, 'u');

/**
 * A move begins on the frame after a press. Who looks for the next button before that finds the one of the screen that
 * is about to go, and waits for it forever.
 */
const nextScreen = (page: Page) =>
  page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));

/**
 * The driver stays with the element that it has found first, also when that is covered and goes with its screen: here
 * it looks anew every few seconds, until nothing stands in the way.
 */
async function whenFree(target: Locator) {
  const isFree = () =>
    target.click({ trial: true, timeout: 3000 }).then(
      () => true,
      () => false,
    );
  const end = Date.now() + patience.ms;
  let free = await isFree();
  while (!free && Date.now() < end) free = await isFree();
  return free;
}

async function click(target: Locator) {
  const ready = target.and(target.page().locator(':not([aria-busy=true])'));
  const free = await whenFree(ready);
  // Where nothing helped, the last try tells what stood in the way.
  await ready.click(free ? {} : { timeout: 1000 });
}

/** Presses what `button` finds. */
export async function press(page: Page, name: Words, role?: Role) {
  await click(button(page, name, role));
  await nextScreen(page);
}

/**
 * Presses on a page within the app. The browser hands a press to the page only when it has drawn it for a moment, and
 * loses one that comes before: no finger is that fast.
 */
export async function pressInPage(target: Locator) {
  await whenFree(target);
  await target.page().waitForTimeout(250);
  await target.click();
}

/**
 * Before something is pressed a second time on purpose: so soon after the first answer the app takes a press for the
 * second one of a double tap.
 */
export const takeTime = (page: Page) => page.waitForTimeout(700);

/** What a dialog's button does begins when the dialog has gone. */
const HANDLER_DELAY = 300;

async function choose(page: Page, option: Locator) {
  await click(option);
  // The page's timers keep their order, however busy the machine is.
  await page.evaluate((delay) => new Promise((done) => setTimeout(done, delay)), HANDLER_DELAY);
  await nextScreen(page);
}

const dialogButtons = (page: Page, options?: Parameters<Page['getByRole']>[1]) =>
  page.getByRole('dialog').last().getByRole('button', options);

/** Presses a button of the dialog on top. */
export const answer = (page: Page, name: Words) =>
  choose(page, dialogButtons(page, { name, exact: typeof name === 'string' }).last());

export const closeDialog = (page: Page) => choose(page, dialogButtons(page).first());

/** The dialog on top hears the key from the frame on that follows its words. */
export async function escape(page: Page) {
  await page.getByRole('dialog').last().waitFor();
  await nextScreen(page);
  await page.keyboard.press('Escape');
}

/** Waits for words in view; a text may be a part of them. */
export const see = (page: Page, words: Words) => inView(page.getByText(words)).first().waitFor();

/** What the app has asked the back end under an address that ends so. */
export const sent = ({ requests }: Pick<Standin, 'requests'>, path: string) =>
  requests.filter((one) => one.path.endsWith(path));

/** Scrolls down until something is there, and gives what it found. */
export async function scrollUntil<Found>(page: Page, condition: () => Promise<Found>) {
  await page.mouse.move(200, 600);
  return until(async () => {
    await page.mouse.wheel(0, 600);
    return condition();
  });
}

/** Opens the app for the first time and leaves the first start's pictures behind. */
export async function openApp(page: Page, app: string) {
  await page.goto(app);
  // An Android phone asks once whether the app may show its calls.
  await page.evaluate(() => localStorage.setItem('velkor-call-account', '1'));
  await page.getByLabel('Trang 4').click();
  await press(page, 'Bắt đầu thuiii');
  await page.getByLabel('Số điện thoại').waitFor();
}

export const typeNumber = (page: Page, phone = LOGIN.phone) =>
  inView(page.getByLabel('Số điện thoại')).fill(phone);

export async function askForCode(page: Page, phone?: string) {
  await typeNumber(page, phone);
  await press(page, 'Đăng nhập bằng OTP');
}

/** Types into the open code dialog. The last digit sends it. */
export async function typeCode(page: Page, code = LOGIN.code) {
  await page.getByLabel('Mã OTP').focus();
  await page.keyboard.type(code);
}

/** The home shows whose room it is. */
export const seeHome = (page: Page, name = 'Minh Anh') =>
  page.getByText(name, { exact: true }).first().waitFor();

/** The app's first day: from a clean profile to the home, where the guided tour begins. */
export async function enterFirst({ page, app, entered }: Stage) {
  await openApp(page, app);
  await askForCode(page);
  await typeCode(page);
  await seeHome(page);
  entered?.();
}

/**
 * To the home of who has logged in on another day and left the tour behind: the app has started again, with all that the
 * first day has stored.
 */
export async function enter(stage: Stage) {
  const { page, entered } = stage;
  await enterFirst({ ...stage, entered: undefined });
  // A day is long enough for the mascot's record, however late its answer is.
  await page.waitForFunction(() => velkor.store.getState().dove.pako);
  await page.evaluate(() =>
    velkor.store.dispatch({ type: 'slice/DoveSlice/showTooltipTutorial', payload: 'skip' }),
  );
  await startAgain(page);
  await seeHome(page);
  entered?.();
}

/**
 * Another phone or computer, with so many pixels to a point. A second tab of the same one would be held back: browsers
 * draw only the tab in front.
 */
export async function openOther(page: Page, deviceScaleFactor = 1): Promise<Page> {
  const context = await page.context().browser()!.newContext({
    viewport: PHONE,
    deviceScaleFactor,
    hasTouch: true,
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
  });
  page.context().on('close', () => void context.close());
  return openPage(context);
}

/** A second person with a phone of their own, from a clean profile to the home. */
export async function enterAlso({ page, app }: Stage, who: { phone: string; name: string }): Promise<Page> {
  const other = await openOther(page);
  await openApp(other, app);
  await askForCode(other, who.phone);
  await typeCode(other);
  await seeHome(other, who.name);
  return other;
}

/** Goes straight to a screen. */
export async function openRoute(page: Page, route: string, params?: object) {
  await page.evaluate(([name, given]) => velkor.navigate(name as never, given as never), [
    route,
    params,
  ] as const);
  await nextScreen(page);
}

export async function goBack(page: Page) {
  await page.evaluate(() => velkor.navigation.goBack());
  await nextScreen(page);
}

/** Waits for a route, also over a reload, and gives what it was opened with. */
export async function arrive(page: Page, name: string) {
  const here = () =>
    page
      .evaluate(() => (velkor.navigation.isReady() ? velkor.navigation.getCurrentRoute() : undefined))
      .catch(() => undefined);
  let route = await here();
  await until(async () => (route = await here())?.name === name).catch(() => {
    throw new Error(`${name} didn't open, but ${route?.name}`);
  });
  return route?.params as Record<string, unknown> | undefined;
}

/** Out of the account. The login ends a moment after its screen has come: until then a renewed one would lead home. */
export async function logOut(page: Page) {
  await openRoute(page, 'DoveMenuScreen');
  await press(page, 'Đăng xuất');
  await answer(page, 'Đăng xuất');
  await arrive(page, 'DoveHomeLoginScreen');
  await page.waitForFunction(() => !velkor.store.getState().account.userInfo.userId);
}

/** The guided tour greets everybody once. */
export const skipTour = (page: Page) => page.getByLabel('Bỏ qua hướng dẫn').click();

/** Waits until the next start will find what the app knows now, if the page shows it yet. */
export const stored = (page: Page) =>
  page.evaluate(() => (typeof velkor === 'undefined' ? undefined : velkor.stored()));

/** Closes the app and opens it again. */
export async function startAgain(page: Page) {
  await stored(page);
  await page.reload({ waitUntil: 'commit' });
}

/** Shows a component by its name, whoever is logged in. */
export async function showStage({ page, app }: Pick<Stage, 'page' | 'app'>, name: string) {
  await stored(page);
  await page.goto(`${app}?show=${name}`);
}
