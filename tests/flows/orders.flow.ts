import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { answer, button, enter, inView, openRoute, press, pressInPage, see, seeHome, sent } from '../enter';
import { flow, type Stage } from '../flow';

const ORDER = 'VK26120002';
const field = (page: Page) => page.getByPlaceholder(/^Nhập Mã đơn hàng/);
const bank = (page: Page) => page.frameLocator('iframe');

interface Order {
  orderCode: string;
  status: number;
  charges?: string[];
}
const orderOf = ({ standin }: Stage) =>
  (standin.world.orders as Order[]).find(({ orderCode }) => orderCode === ORDER)!;

export default [
  flow(
    'an order is looked up without a network and with one, refused at the bank, and paid once',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveLookupOrderScreen');
      await page.getByLabel(`Mã đơn hàng: ${ORDER}`).waitFor();
      await field(page).fill(` ${ORDER.toLowerCase()}`);
      standin.order('/detail-order', { drop: true });
      await press(page, 'Tra cứu');
      await page.getByRole('alert').waitFor();
      assert.equal(await page.getByText('Không tìm thấy đơn hàng').count(), 0);
      await field(page).fill('VK0');
      await press(page, 'Tra cứu');
      await see(page, 'Không tìm thấy đơn hàng');
      await field(page).fill('0912 345 678');
      await press(page, 'Tra cứu');
      await page.getByLabel(`Mã đơn hàng: ${ORDER}`).waitFor();

      await field(page).fill(` ${ORDER.toLowerCase()}`);
      standin.order('/detail-order', { delay: 10 });
      standin.order('/detail-order', { status: 500 });
      await press(page, 'Tra cứu');
      await press(page, 'Thử lại');
      await press(page, 'Thẻ quốc tế', 'radio');
      await press(page, 'Thanh toán');
      await pressInPage(bank(page).getByText('Huỷ giao dịch'));
      await answer(page, 'Đổi phương thức thanh toán');
      await press(page, 'Thẻ ATM nội địa', 'radio');
      await press(page, 'Thanh toán');
      await bank(page).getByText('Thanh toán', { exact: true }).waitFor();
      // Paid is paid, however long the shop takes to say so.
      const release = standin.hold(({ path }) => path.endsWith('/detail-order'));
      await pressInPage(bank(page).getByText('Thanh toán', { exact: true }));
      await see(page, 'Yay! Thành công');
      await answer(page, 'OK');
      assert.deepEqual(
        sent(stage.standin, 're-payment').map(
          ({ body }) => (body as { paymentChannel: string }).paymentChannel,
        ),
        ['VISA', 'ATM'],
      );
      assert.equal(orderOf(stage).charges?.length, 1);
      await inView(page.getByText('Thanh toán thành công', { exact: true })).waitFor();
      release();
      await button(page, 'Huỷ đơn hàng').waitFor({ state: 'detached' });
      await press(page, 'Quay lại');
      const row = inView(page.getByLabel(`Mã đơn hàng: ${ORDER}`));
      await row.getByText('Thanh toán thành công').waitFor();
    },
    { expectErrors: /500|ERR_|CONTENT_LENGTH/ },
  ),

  flow(
    'an order is put to cash and cancelled, once each, though both replies get lost; another one’s parcel is followed',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveOrderHistoryScreen');
      await page.getByLabel('Mã đơn hàng: VK26120001').click();
      await page.getByLabel('Lịch trình giao hàng: Theo dõi').click();
      await bank(page).getByText('Đang giao hàng').waitFor();
      await inView(page.getByLabel('Quay lại')).last().click();
      await inView(page.getByLabel('Quay lại')).last().click();

      await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      await press(page, 'Thanh toán khi nhận hàng', 'radio');
      standin.order('/re-payment', { loseReply: true });
      await press(page, 'Thanh toán');
      await see(page, 'Yay! Thành công');
      assert.equal(sent(stage.standin, 're-payment').length, 1);
      await answer(page, 'Về trang chủ');
      await seeHome(page);

      await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      await press(page, 'Huỷ đơn hàng');
      standin.order('/update-order-status', { loseReply: true });
      await answer(page, 'Huỷ đơn hàng');
      await see(page, 'Đơn hàng đã được huỷ.');
      assert.equal(orderOf(stage).status, 6);
      await answer(page, 'Về trang chủ');
      await seeHome(page);
    },
    { expectErrors: /ERR_|CONTENT_LENGTH/ },
  ),
];
