import type { Locator, Page } from 'playwright-core';
import { LOGIN } from '../standins/world';
import type { Stage } from './flow';

/** Opens the app for the first time and leaves the first start's pictures behind. */
export async function openApp(page: Page, app: string) {
  await page.goto(app);
  await page.getByLabel('Trang 4').click();
  await page.getByRole('button', { name: 'Bắt đầu thuiii' }).click();
  await page.getByLabel('Số điện thoại').waitFor();
}

/** Screens stay on the stack below the one in view. */
export const inView = (locator: Locator) => locator.filter({ visible: true });

export const typeNumber = (page: Page, phone = LOGIN.phone) =>
  inView(page.getByLabel('Số điện thoại')).fill(phone);

export const closeDialog = (page: Page) =>
  page.getByRole('dialog').last().getByRole('button').first().click();

export async function askForCode(page: Page, phone?: string) {
  await typeNumber(page, phone);
  await page.getByRole('button', { name: 'Đăng nhập bằng OTP' }).click();
}

/** Types into the open code dialog. The last digit sends it. */
export async function typeCode(page: Page, code = LOGIN.code) {
  await page.getByLabel('Mã OTP').focus();
  await page.keyboard.type(code);
}

/** The home shows whose room it is. */
export const seeHome = (page: Page, name = 'Minh Anh') =>
  page.getByText(name, { exact: true }).first().waitFor();

/** From a clean profile to the home. */
export async function enter({ page, app, entered }: Stage) {
  await openApp(page, app);
  await askForCode(page);
  await typeCode(page);
  await seeHome(page);
  entered?.();
}

/** A second person with a phone of their own, from a clean profile to the home. */
export async function enterAlso({ page, app }: Stage, who: { phone: string; name: string }): Promise<Page> {
  const context = await page
    .context()
    .browser()!
    .newContext({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      locale: 'vi-VN',
      timezoneId: 'Asia/Ho_Chi_Minh',
    });
  page.context().on('close', () => void context.close());
  const other = await context.newPage();
  await openApp(other, app);
  await askForCode(other, who.phone);
  await typeCode(other);
  await seeHome(other, who.name);
  return other;
}

/** Goes straight to a screen. */
export const openRoute = (page: Page, route: string, params?: object) =>
  page.evaluate(
    ([name, given]) => {
      const { velkor } = window as unknown as {
        velkor: { navigate: (name: string, params?: object) => void };
      };
      velkor.navigate(name, given);
    },
    [route, params] as const,
  );

/** The guided tour greets everybody once. */
export const skipTour = (page: Page) => page.getByLabel('Bỏ qua hướng dẫn').click();

/** Shows a component by its name, whoever is logged in. What was changed last is stored a moment later. */
export async function showStage({ page, app }: Pick<Stage, 'page' | 'app'>, name: string) {
  await page.waitForTimeout(500);
  await page.goto(`${app}?show=${name}`);
}
