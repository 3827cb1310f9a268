import type { Page } from 'playwright-core';
import { inView, press, see } from './enter';

/** From the numbers on sale to the checkout of the first one. */
export async function reserveNumber(page: Page, { eSim = false } = {}) {
  await inView(page.getByLabel('Tiếp tục')).click();
  await see(page, 'Gói cước đi kèm');
  if (eSim) await press(page, 'eSIM', 'checkbox');
  await press(page, 'Thanh toán');
  await inView(page.getByPlaceholder('Họ và tên')).waitFor();
}
