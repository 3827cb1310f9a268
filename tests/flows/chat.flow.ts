import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { askForCode, enter, inView, openApp, seeHome, typeCode } from '../enter';
import { flow, type Stage } from '../flow';

const HUY = '0987654321';

/** A second person with a phone of their own. */
async function enterAsHuy({ page, app }: Stage): Promise<Page> {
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
  await askForCode(other, HUY);
  await typeCode(other);
  await seeHome(other, 'Huy Trần');
  return other;
}

/** What was changed last is stored a moment later. */
async function open(page: Page, app: string, params: object) {
  await page.waitForTimeout(500);
  await page.goto(`${app}?open=${encodeURIComponent(`DoveThreadDetailScreen:${JSON.stringify(params)}`)}`);
}

const say = async (page: Page, text: string) => {
  await inView(page.getByLabel('Tin nhắn', { exact: true })).fill(text);
  await inView(page.getByRole('button', { name: 'Gửi', exact: true })).click();
};
const sees = (page: Page, text: string) => inView(page.getByText(text, { exact: true })).waitFor();

export default [
  flow(
    'two friends write to each other, and a broken line loses nothing',
    async (stage) => {
      const { page, app, standin } = stage;
      await enter(stage);
      const huy = await enterAsHuy(stage);
      await open(huy, app, { threadId: 301 });
      await say(huy, 'Tối nay đá banh không?');

      await page.getByRole('button', { name: 'Thông báo: Trần Gia Huy' }).click();
      await sees(page, 'Tối nay đá banh không?');
      await say(page, '  Đi chứ!  ');
      await sees(huy, 'Đi chứ!');

      standin.line.cut();
      await say(page, 'Mấy giờ vậy?');
      await say(huy, 'Nhớ mang nước nha');
      await say(page, 'Alo?');
      standin.line.mend();
      for (const one of [page, huy]) {
        for (const text of ['Nhớ mang nước nha', 'Mấy giờ vậy?', 'Alo?']) await sees(one, text);
        await one.getByText('Đang gửi').waitFor({ state: 'detached' });
        assert.equal(await one.getByText('Alo?', { exact: true }).count(), 1);
      }
    },
    { expectErrors: /WebSocket/ },
  ),
];
