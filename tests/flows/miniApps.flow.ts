import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { playerOf } from '../../standins/game/players';
import type { StandinRequest } from '../../standins/http';
import { button, enter, inView, openRoute, press, pressInPage, see, sent } from '../enter';
import { flow } from '../flow';

const inPage = (page: Page, text: string | RegExp) => page.frameLocator('iframe').last().getByText(text);

export default [
  flow('a subscriber agrees to a small app, plays, and comes back to the right coins', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await openRoute(page, 'DoveListMiniAppScreen');
    await press(page, 'Mở Quyết hộ tui');
    await press(page, 'Đồng ý');
    await inPage(page, /^Chào Minh Anh/).waitFor();
    await pressInPage(inPage(page, /^Chơi và nhận/));
    await pressInPage(inPage(page, 'Về Velkor'));
    await button(page, 'Từ chối').waitFor();
    await press(page, 'Từ chối');
    await press(page, 'Quay lại');
    const { coin } = playerOf(standin.world, '100201');
    assert.equal(coin, 12950);
    await see(page, '12.950');
  }),

  flow(
    "the game of one of the day's missions says itself that it is over, also when opened from the list",
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveListMiniAppScreen');
      await press(page, 'Mở Quyết hộ tui');
      await press(page, 'Đồng ý');
      await pressInPage(inPage(page, 'Nghe lời khuyên'));
      await see(page, 'Yay! Bạn đã hoàn thành nhiệm vụ');
      assert.equal(await page.locator('iframe').count(), 0);
      assert.equal(sent(standin, '/complete-mission').length, 1);
    },
  ),

  flow(
    'whatever a partner does, there is a way out',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveListMiniAppScreen');
      // The assistant asks at the same address for a token of his own.
      const opening = ({ method, path }: StandinRequest) => method === 'POST' && path.endsWith('/app/open');
      // The cover goes when the token is refused.
      standin.order(opening, { body: { result: 'failed', reason: 'Đối tác đang bảo trì' }, delay: 1500 });
      await press(page, 'Mở Đập hộp');
      await see(page, /^Chờ xíu nè/);
      await see(page, 'Đối tác đang bảo trì');
      assert.equal(await inView(page.getByText(/^Chờ xíu nè/)).count(), 0);
      await page.getByRole('dialog').last().getByRole('button').last().click();
      // Who leaves while an app is on its way isn't taken there.
      let letGo = () => {};
      standin.order(opening, { after: new Promise<void>((done) => (letGo = done)) });
      await press(page, 'Mở Quay số Pako');
      await press(page, 'Quay lại');
      letGo();
      await page.waitForTimeout(1500);
      assert.equal(await page.locator('iframe').count(), 0);
      await openRoute(page, 'DoveListMiniAppScreen');
      // A dead page says so, under its header.
      await press(page, 'Mở Chợ đồ cũ');
      await see(page, /^Chưa mở được trang này/);
      await press(page, 'Quay lại');
      await press(page, 'Mở Đập hộp');
      await pressInPage(inPage(page, 'Đóng'));
      await button(page, 'Mở Đập hộp').waitFor();
    },
    { expectErrors: /ERR_/ },
  ),
];
