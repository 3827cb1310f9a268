import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import {
  answer,
  button,
  enter,
  enterFirst,
  inView,
  openOther,
  openRoute,
  press,
  see,
  showStage,
  until,
} from '../enter';
import { flow } from '../flow';
import { finger } from '../finger';

/** How much of what scrolls away is seen right at the upper edge of the list in view, from 0 to 255. */
async function cutAtEdge(page: Page) {
  /** Gives the list's place once it is there and its screen has come to rest. */
  const scrollTo = (y: number) =>
    until(() =>
      page.evaluate((top) => {
        const list = [...document.querySelectorAll('div')].findLast(
          (one) =>
            getComputedStyle(one).overflowY === 'auto' &&
            one.checkVisibility({ visibilityProperty: true }) &&
            one.scrollHeight > one.clientHeight + 100,
        );
        const place = list?.getBoundingClientRect();
        if (!list || place?.left !== 0) return 0;
        list.scrollTop = top;
        return place.top;
      }, y),
    );
  const pictures: Buffer[] = [];
  for (let y = 30; y < 100; y += 5) {
    const edge = Math.floor(await scrollTo(y));
    const clip = { x: 30, y: edge - 1, width: 300, height: 2 };
    pictures.push(
      await sharp(await page.screenshot({ clip }))
        .greyscale()
        .raw()
        .toBuffer(),
    );
  }
  const changes = Array.from(pictures[0], (_, i) => {
    const seen = pictures.map((one) => one[i]);
    return Math.max(...seen) - Math.min(...seen);
  });
  return Math.max(...changes);
}

export default [
  flow('a page that goes on says so down to its end, and the button below keeps its taps', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await openRoute(page, 'DovePackageDetailScreen', { code: 'VK90' });
    const sign = inView(page.getByLabel('Xem tiếp'));
    await sign.waitFor();
    const { x, y, width } = (await button(page, 'Huỷ đăng ký').boundingBox())!;
    // Its face stands above its base.
    await page.mouse.click(x + width / 2, y - 2);
    await answer(page, 'Đóng');
    await press(page, 'Xem tiếp');
    await sign.waitFor({ state: 'detached' });
  }),

  flow('what scrolls away fades, also where its edge lies between two pixels', async (stage) => {
    const page = await openOther(stage.page, 2.75);
    await enterFirst({ ...stage, page });
    for (const [route, words] of [
      ['DoveTransactionScreen', /^Đăng ký/],
      ['DoveNotificationListScreen', /Zorbit/],
      ['DoveSearchSubscriberScreen', /^\d{4} \d{3} \d{3}$/],
    ] as const) {
      await openRoute(page, route);
      await see(page, words);
      // Some fades come with the first step.
      await until(async () => (await cutAtEdge(page)) < 60);
    }
  }),

  flow(
    'a list loads on, asks again for what failed, is pulled to refresh, and its tab swiped away',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await showStage(stage, 'TestListScreen');
      const row = (n: number) => inView(page.getByText(`Giao dịch ${n}`, { exact: true }));
      const touch = await finger(page);

      await press(page, 'Lỗi', 'tab');
      await press(page, 'Thử lại');
      await row(1).waitFor();
      assert.equal(await page.getByRole('button', { name: 'Thử lại' }).count(), 0);
      await touch.drag([200, 700], [0, -2000]);
      await press(page, 'Thử lại');
      await touch.drag([200, 700], [0, -2000]);
      await row(13).waitFor();

      await page.mouse.move(60, 500);
      await page.mouse.down();
      await page.mouse.move(340, 500, { steps: 12 });
      await page.mouse.up();
      await page.getByRole('tab', { name: 'Trống', selected: true }).waitFor();
      await see(page, 'Ở đây hơi trống trải ha');
      await row(13).waitFor({ state: 'detached' });

      await touch.drag([340, 500], [-280, 0]);
      await page.getByRole('tab', { name: 'Lỗi', selected: true }).waitFor();
      await page.getByRole('button', { name: 'Thử lại' }).waitFor();
      // Pulled down, the list asks again, too.
      await touch.drag([200, 300], [0, 300]);
      await row(1).waitFor();
    },
  ),
];
