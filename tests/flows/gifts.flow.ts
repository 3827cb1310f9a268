import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button, enter, inView, openRoute, press, see, sent } from '../enter';
import { flow } from '../flow';
import { scan } from '../readCode';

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
      await enter(stage);
      await openRoute(page, 'MemberCommunityScreen');
      await press(page, 'Thông báo, 10');
      // The list doesn't know the whole of it: its words and its button come with the second answer.
      standin.order((request) => /\/notification\/view\//.test(request.path), { status: 500 });
      await press(page, /^Chưa đọc. Quà tuần 2 đã mở!\./);
      await see(page, 'Trà sữa, kem, bánh của đối tác');
      await press(page, 'Thu thập quà');

      // The week whose gifts are handed out now; what is gone can't be chosen.
      assert.ok(await inView(page.getByRole('radio', { name: /^Combo.*Còn 0/ })).isDisabled());
      standin.order('/reward/redeem-school', { loseReply: true });
      await collect(page, /^Trà sữa trân châu/, () => button(page, 'Đồng ý').dblclick());
      await press(page, 'Vào kho đồ ngay thuii');
      await press(page, /^Trà sữa trân châu/);
      assert.deepEqual(await scan(page, 'Mã QR'), ['VK1012026']);
      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await button(page, 'Đã nhận quà').waitFor();

      await press(page, 'Quà cá nhân', 'tab');
      await collect(page, /^Thẻ quà tặng sách/);
      await press(page, /^Đóng/);
      await press(page, 'Give away', 'tab');
      await collect(page, /^Quà thứ Sáu/);
      await press(page, 'Vào kho đồ ngay thuii');
      for (const name of [/^Trà sữa/, /^Thẻ quà/, /^Quà thứ Sáu/]) await button(page, name).waitFor();
      assert.deepEqual(
        [sent(standin, '/reward/redeem-school').length, sent(standin, '/reward/redeem').length],
        [1, 2],
      );

      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await button(page, 'Thông báo, 9').waitFor();
    },
    { expectErrors: /ERR_|500/ },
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
      await press(page, 'Máy bán gần bạn', 'tab');
      const machines = inView(page.getByRole('radio'));
      await machines.first().waitFor({ timeout: 15_000 });
      assert.match((await machines.first().textContent())!, /^Máy S&B Hồ Gươm/);
      await machines.first().click();
      await see(page, '21°1′50″ N 105°51′8″ E');
      await machines.last().click();
      await see(page, 'Tìm kiếm trên bản đồ');
      const searches = sent(standin, '/snb/find-machine');
      assert.deepEqual(searches.at(-1)?.body, { latitude: 21.0285, longitude: 105.8542 });
    },
    { expectErrors: /500/ },
  ),
];
