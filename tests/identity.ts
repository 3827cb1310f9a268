import type { Page } from 'playwright-core';
import { inView, press } from './enter';

/** Takes the three pictures from those that the local back end lends. */
export async function capture(page: Page, card = 'Căn cước rõ nét', face = 'Chủ căn cước') {
  for (const picture of [card, 'Mặt sau căn cước', face]) {
    await press(page, 'Chọn ảnh');
    await press(page, picture);
    await press(page, 'Dùng ảnh này');
  }
}

/** Signs on the open pad. */
export async function drawName(page: Page) {
  const pad = inView(page.locator('iframe[title="Ký tên"]'));
  await pad.scrollIntoViewIfNeeded();
  await pad.contentFrame().getByLabel('Ký tên ở đây').waitFor();
  // The screen may still be moving in.
  let box = (await pad.boundingBox())!;
  for (let before = -1; before !== box.y; box = (await pad.boundingBox())!) {
    before = box.y;
    await page.waitForTimeout(150);
  }
  // What has just closed above it may still catch the finger.
  const isFree = ([x, y]: number[]) => document.elementFromPoint(x, y)?.tagName === 'IFRAME';
  await page.waitForFunction(isFree, [box.x + 30, box.y + 90]);
  await page.mouse.move(box.x + 30, box.y + 90);
  await page.mouse.down();
  await page.mouse.move(box.x + 120, box.y + 40, { steps: 5 });
  await page.mouse.move(box.x + 200, box.y + 120, { steps: 5 });
  await page.mouse.up();
}
