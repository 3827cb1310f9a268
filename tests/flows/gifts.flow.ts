import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, inView, openRoute, skipTour } from '../enter';
import { flow } from '../flow';
import { scan } from '../readCode';

const button = (page: Page, name: string | RegExp) => inView(page.getByRole('button', { name })).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const openTab = (page: Page, name: string) => inView(page.getByRole('tab', { name, exact: true })).click();
const see = (page: Page, text: string | RegExp) => inView(page.getByText(text)).first().waitFor();

/** Chooses a gift and collects it; `agree` presses the question's button. */
async function collect(page: Page, name: RegExp, agree = () => press(page, 'Đồng ý')) {
  await inView(page.getByRole('radio', { name })).click();
  await press(page, 'Thu thập ngay');
  await agree();
  await see(page, 'Nhận quà thành công');
}

export default [
  flow(
    'a notification of the contest leads to its gifts: each is collected once, stands in the history, and can be scanned',
    async (stage) => {
      const { page, standin } = stage;
      const sent = (path: string) => standin.requests.filter((one) => one.path.endsWith(path)).length;
      await enter(stage);
      await skipTour(page);
      await openRoute(page, 'MemberCommunityScreen');
      await press(page, 'Thông báo, 10');
      await press(page, /^Chưa đọc. Quà tuần 2 đã mở!\./);
      await see(page, 'Trà sữa, kem, bánh của đối tác');
      await press(page, 'Thu thập quà');

      // The week whose gifts are handed out now; what is gone can't be chosen.
      assert.ok(await inView(page.getByRole('radio', { name: /^Combo.*Còn 0/ })).isDisabled());
      standin.order('/reward/redeem-school', { loseReply: true });
      await collect(page, /^Trà sữa trân châu/, () =>
        inView(page.getByRole('button', { name: 'Đồng ý' }))
          .last()
          .dblclick(),
      );
      await press(page, 'Xem lịch sử nhận quà');
      await press(page, /^Trà sữa trân châu/);
      assert.deepEqual(await scan(page, 'Mã QR'), ['VK1012026']);
      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await inView(page.getByRole('button', { name: 'Đã nhận quà' })).waitFor();

      await openTab(page, 'Quà cá nhân');
      await collect(page, /^Thẻ quà tặng sách/);
      await press(page, 'Đóng');
      await openTab(page, 'Give away');
      await collect(page, /^Quà thứ Sáu/);
      await press(page, 'Xem lịch sử nhận quà');
      for (const name of [/^Trà sữa/, /^Thẻ quà/, /^Quà thứ Sáu/]) await button(page, name).waitFor();
      assert.deepEqual([sent('/reward/redeem-school'), sent('/reward/redeem')], [1, 2]);

      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await button(page, 'Thông báo, 9').waitFor();
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'a coupon shows the next machine on its map, and the way there',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'CommunityMyGiftsHistory');
      await press(page, /^Coupon máy bán hàng 10.000đ/);
      await see(page, 'SNB-6901-10');
      // A search that fails is repeated by itself.
      standin.order('/snb/find-machine', { status: 500 });
      await openTab(page, 'Máy bán gần bạn');
      const machines = inView(page.getByRole('radio'));
      await machines.first().waitFor({ timeout: 15_000 });
      assert.equal(await machines.first().getAttribute('aria-label'), 'Máy S&B Hồ Gươm');
      await machines.first().click();
      await see(page, '21°1′50″ N 105°51′8″ E');
      await machines.last().click();
      await see(page, 'Tìm kiếm trên bản đồ');
      const searches = standin.requests.filter(({ path }) => path.endsWith('/snb/find-machine'));
      assert.deepEqual(searches.at(-1)?.body, { latitude: 21.0285, longitude: 105.8542 });
    },
    { expectErrors: /500/ },
  ),
];
