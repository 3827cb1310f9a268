import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { book, takeMoney } from '../../standins/main/shop';
import { show } from '../away';
import {
  answer,
  arrive,
  button,
  card,
  enter,
  goBack,
  inView,
  logOut,
  openRoute,
  press,
  pressInPage,
  see,
  seeHome,
  sent,
  startAgain,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';
import { pass } from '../pass';

const ORDER = 'VK26120002';
const REFUND = /đã được huỷ.*gọi hotline [\d\s]+ để được hỗ trợ hoàn tiền/;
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
      await button(page, card(`Mã đơn hàng: ${ORDER}`)).waitFor();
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
      await button(page, card(`Mã đơn hàng: ${ORDER}`)).waitFor();

      await field(page).fill(` ${ORDER.toLowerCase()}`);
      standin.order('/detail-order', { delay: 10 });
      standin.order('/detail-order', { status: 500 });
      await press(page, 'Tra cứu');
      await press(page, 'Thử lại');
      await press(page, card('Thẻ quốc tế'), 'radio');
      await press(page, 'Thanh toán');
      await pressInPage(bank(page).getByText('Huỷ giao dịch'));
      await answer(page, 'Đổi phương thức thanh toán');
      await press(page, card('Thẻ ATM nội địa'), 'radio');
      await press(page, 'Thanh toán');
      await bank(page).getByText('Thanh toán', { exact: true }).waitFor();
      // Paid is paid, however long the shop takes to say so.
      const release = standin.hold(({ path }) => path.endsWith('/detail-order'));
      await pressInPage(bank(page).getByText('Thanh toán', { exact: true }));
      await see(page, 'Yay ! Thành công');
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
      const row = button(page, card(`Mã đơn hàng: ${ORDER}`));
      await row.getByText('Thanh toán thành công').waitFor();
    },
    { expectErrors: /500|ERR_|CONTENT_LENGTH/ },
  ),

  flow(
    'a shop books late: its order is paid once, by the first of two tries, and says so after a logout, too',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.booksLate = true;
      await enter(stage);
      const row = button(page, card(`Mã đơn hàng: ${ORDER}`));
      await openRoute(page, 'DoveOrderHistoryScreen');
      await row.click();
      await press(page, 'Thanh toán');
      await bank(page).getByText('Thanh toán', { exact: true }).waitFor();
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');
      await press(page, card('Thẻ quốc tế'), 'radio');
      await press(page, 'Thanh toán');
      await pressInPage(bank(page).getByText('Huỷ giao dịch'));
      await answer(page, 'Đổi phương thức thanh toán');
      // The first one was confirmed in the bank's own app.
      const [{ body }] = sent(standin, 'detail-vnpay-trans');
      takeMoney(standin.world, orderOf(stage), body.txnRef as string);

      const isPaid = async () => {
        await inView(page.getByText('Thanh toán thành công', { exact: true })).waitFor();
        assert.equal(await button(page, 'Thanh toán').count(), 0);
      };
      await press(page, 'Thanh toán');
      await see(page, 'Yay ! Thành công');
      await answer(page, 'OK');
      await isPaid();
      await press(page, 'Quay lại');
      await row.getByText('Thanh toán thành công').waitFor();

      await logOut(page);
      await startAgain(page);
      await arrive(page, 'DoveHomeLoginScreen');
      const held = () => page.evaluate(() => velkor.store.getState().payment.underWay.length);
      assert.notEqual(await held(), 0);
      await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      await isPaid();
      assert.equal(orderOf(stage).charges?.length, 1);
      const look = async () => {
        await goBack(page);
        await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      };
      book(orderOf(stage));
      await look();
      await isPaid();
      await until(async () => (await held()) === 1);
      // The next answer comes from a copy of the shop's books that lags behind. Later it is the shop's own word.
      Object.assign(orderOf(stage), { paymentStatus: 0, buttonOrderValue: 3 });
      await look();
      await isPaid();
      await pass(stage, 11 * 60_000);
      await see(page, 'Chưa thanh toán');
      await button(page, 'Thanh toán').waitFor();
      assert.equal(orderOf(stage).charges?.length, 1);
    },
  ),

  flow(
    'nobody takes back an order that the bank has charged, or may have: of two tries the first goes through late',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.booksLate = true;
      await enter(stage);
      await openRoute(page, 'DoveOrderHistoryScreen');
      const row = button(page, card(`Mã đơn hàng: ${ORDER}`));
      await row.click();
      await press(page, 'Thanh toán');
      await bank(page).getByText('Thanh toán', { exact: true }).waitFor();
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');
      const [{ body }] = sent(standin, 'detail-vnpay-trans');
      await press(page, card('Thẻ quốc tế'), 'radio');
      await press(page, 'Thanh toán');
      await pressInPage(bank(page).getByText('Huỷ giao dịch'));
      await see(page, 'Opps ! Thất bại');
      standin.order('/detail-vnpay-trans', { status: 500 }, 99);
      await answer(page, 'Huỷ đơn hàng');
      await see(page, 'Chưa rõ kết quả');
      standin.clearOrders();
      await answer(page, 'Để sau');

      // She confirms the first one in the bank's own app.
      takeMoney(standin.world, orderOf(stage), body.txnRef as string);
      await press(page, 'Huỷ đơn hàng');
      await answer(page, 'Huỷ đơn hàng');
      await see(page, 'Yay ! Thành công');
      await answer(page, 'OK');
      const { status, charges } = orderOf(stage);
      assert.deepEqual([status, charges?.length, sent(standin, 'update-order-status').length], [0, 1, 0]);

      // The shop wouldn't know yet whom to pay back.
      await press(page, 'Quay lại');
      await row.getByText('Thanh toán thành công').waitFor();
      await row.click();
      await see(page, 'Liên hệ Hotline');
      assert.equal(await button(page, 'Huỷ đơn hàng').count(), 0);
      // Once it has booked the money, its own word decides.
      book(orderOf(stage));
      Object.assign(orderOf(stage), { buttonOrderValue: 2 });
      await press(page, 'Quay lại');
      await row.click();
      await press(page, 'Huỷ đơn hàng');
      await answer(page, 'Huỷ đơn hàng');
      await see(page, REFUND);
    },
    { expectErrors: /500/ },
  ),

  flow(
    'who comes back from the bank’s app reads that they have paid, in place of the refusal of another try',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      await press(page, 'Thanh toán');
      await bank(page).getByText('Thanh toán', { exact: true }).waitFor();
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');
      await press(page, 'Thanh toán');
      await pressInPage(bank(page).getByText('Huỷ giao dịch'));
      await see(page, 'Thanh toán thất bại');
      await page.evaluate(show, 'hidden');
      const [{ body }] = sent(standin, 'detail-vnpay-trans');
      takeMoney(standin.world, orderOf(stage), body.txnRef as string);
      await page.evaluate(show, 'visible');
      await see(page, 'Yay ! Thành công');
      await answer(page, 'Về trang chủ');
      await seeHome(page);
      assert.equal(orderOf(stage).charges?.length, 1);
    },
  ),

  ...[false, true].map((isSlow) =>
    flow(
      `who pays for an order that was cancelled meanwhile reads so, and whom to call${isSlow ? ', also from a slow shop' : ''}`,
      async (stage) => {
        const { page, standin } = stage;
        standin.world.booksLate = true;
        await enter(stage);
        await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER, backToHome: false });
        await press(page, 'Thanh toán');
        const pay = bank(page).getByText('Thanh toán', { exact: true });
        await pay.waitFor();
        // On another phone.
        orderOf(stage).status = 6;
        const release = standin.hold(({ path }) => isSlow && path.endsWith('/detail-order'));
        await pressInPage(pay);
        if (isSlow) await see(page, 'Yay ! Thành công');
        release();
        await see(page, REFUND);
        await page.getByText('Yay ! Thành công').waitFor({ state: 'detached' });
        await answer(page, 'OK');
        await see(page, 'Đơn hàng này đã huỷ');
        await see(page, 'Thanh toán thành công');
        await see(page, 'Liên hệ Hotline');
      },
    ),
  ),

  flow(
    'an order is put to cash and cancelled, once each, though both replies get lost; another one’s parcel is followed',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveOrderHistoryScreen');
      await button(page, card('Mã đơn hàng: VK26120001')).click();
      await page.getByLabel('Lịch trình giao hàng: Theo dõi').click();
      await bank(page).getByText('Đang giao hàng').waitFor();
      await inView(page.getByLabel('Quay lại')).last().click();
      await inView(page.getByLabel('Quay lại')).last().click();

      await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      await press(page, card('Thanh toán khi nhận hàng'), 'radio');
      standin.order('/re-payment', { loseReply: true });
      await press(page, 'Thanh toán');
      await see(page, 'Yay ! Thành công');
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
