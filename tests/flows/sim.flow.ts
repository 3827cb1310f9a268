import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  answer,
  arrive,
  button,
  card,
  closeDialog,
  inView,
  press,
  pressInPage,
  see,
  sent,
  stored,
  until,
} from '../enter';
import { pass } from '../pass';
import { flow, type Stage } from '../flow';
import { reserveNumber } from '../reserveNumber';

const BUYER = '0987111222';

/** A visitor without an account comes with a number and reserves it. */
async function reserve({ page, app, entered }: Stage, { eSim = false } = {}) {
  const numbers = page.waitForResponse(/list-phone/);
  await page.goto(`${app}?open=DoveSearchSubscriberScreen`);
  await numbers;
  entered?.();
  await reserveNumber(page, { eSim });
  await page.getByPlaceholder('Họ và tên').fill('trần thị ánh');
  await page.getByPlaceholder('Số điện thoại').fill('(098) 7111.22-2');
  if (eSim) await page.getByPlaceholder('Email').fill('anh@example.com');
  await agree(page);
}
const agree = (page: Page) => page.getByRole('checkbox').last().click();
const pay = (page: Page) => press(page, /^(Thanh toán|Đặt hàng) \d/);
const seeSuccess = (page: Page) => see(page, 'Yay ! Thành công');

interface Order {
  orderCode: string;
  custPhone: string;
  charges?: string[];
}
const ordersOf = ({ standin }: Stage) =>
  ((standin.world.orders ?? []) as Order[]).filter(({ custPhone }) => custPhone === BUYER);

export default [
  flow(
    'a number is found by its digits, a sign and a year, and one more joins the cart',
    async (stage) => {
      const { page, app } = stage;
      const searched = () => sent(stage.standin, 'list-phone').at(-1)?.body;
      await page.goto(`${app}?open=DoveSearchSubscriberScreen`);
      await until(searched);
      await page.getByLabel('Ô thứ 9 của số').click();
      await page.keyboard.type('6');
      await page.keyboard.press('Backspace');
      await page.keyboard.press('Backspace');
      await page.keyboard.type('4');
      // A search that nobody answers doesn't mean that there is no such number.
      stage.standin.order('/list-phone', { status: 500 });
      await press(page, 'Tìm số');
      await press(page, 'Thử lại');
      await page.getByRole('radio', { name: /4\d, / }).first().waitFor();
      assert.equal(searched().srcStrs, '["4#9"]');

      await press(page, 'SIM hoàng đạo');
      await press(page, /Sư Tử/);
      await page.getByLabel('Bỏ SIM hoàng đạo').waitFor();
      await until(() => searched().zodiac === 'Leo');
      assert.equal(searched().srcStrs, '["3","4"]');
      assert.equal(await page.getByLabel('Ô thứ 9 của số').inputValue(), '');

      await press(page, 'SIM năm sinh');
      await press(page, 'Xác nhận');
      await page.getByLabel('Bỏ SIM năm sinh').click();
      await page.getByLabel('Tiếp tục').click();
      await press(page, 'Thanh toán');
      await press(page, /Mua thêm SIM/);
      await inView(page.getByLabel('Tiếp tục')).click();
      await see(page, 'Gói cước đi kèm');
      // Whoever reads an add-on's card hasn't bought it: its box chooses.
      await inView(page.getByText('Nhạc chờ', { exact: true })).click();
      const box = button(page, 'Nhạc chờ', 'checkbox');
      assert(!(await box.isChecked()));
      await box.click();
      await inView(page.getByText('Dịch vụ', { exact: true })).waitFor();
      await press(page, 'Thanh toán');
      await page
        .getByLabel(/^Xoá 07/)
        .first()
        .click();
      await press(page, 'Xoá');
      await page
        .getByLabel(/^Xoá 07/)
        .first()
        .waitFor({ state: 'detached' });

      await page.getByLabel('Quay lại').last().click();
      await page.getByRole('dialog').getByText('Xoá giỏ hàng').waitFor();
      await press(page, 'Xoá');
      await button(page, 'Tìm số').waitFor();
    },
    { expectErrors: /500/ },
  ),

  flow(
    'numbers that have waited for ten minutes are not for sale any more: the buyer begins anew',
    async (stage) => {
      const { page } = stage;
      await page.clock.install();
      await reserve(stage);
      const begins = () => page.getByText(/^(10:00|09:5\d)$/).waitFor();
      await begins();
      await page.getByPlaceholder(/Nhập mã giảm giá/).fill('pako20');
      await press(page, 'Áp dụng');
      await see(page, 'Đã áp voucher');
      await pass(stage, 8 * 60_000);
      await page.getByText(/^0[12]:\d\d$/).waitFor();
      await pass(stage, 3 * 60_000);
      await see(page, 'Quá thời gian giữ số');
      assert(await button(page, /^Thanh toán \d/).isDisabled());
      await inView(page.getByLabel('Quay lại')).last().click();
      await answer(page, 'Xoá');
      await reserveNumber(page);
      await begins();
      await see(page, 'Đã áp voucher');
      await agree(page);
      assert(await button(page, /^Thanh toán \d/).isEnabled());
    },
  ),

  flow(
    'a SIM is brought home for cash, without the voucher that was refused, and ordered once when the reply is lost',
    async (stage) => {
      const { page, standin } = stage;
      await reserve(stage);
      // The link lies on the tick box, and may begin a new line.
      await page.getByRole('link', { name: /điều kiện/ }).click({ position: { x: 150, y: 6 } });
      await page.frameLocator('iframe').getByText('Huỷ và hoàn tiền').waitFor();
      await inView(page.getByLabel('Quay lại')).last().click();
      await press(page, 'Chọn địa chỉ');
      for (const place of ['Hà Nội', 'Quận Cầu Giấy', 'Phường Dịch Vọng'])
        await page.getByText(place, { exact: true }).click();
      await page.getByLabel(/Địa chỉ chi tiết/).fill('12 Xuân Thủy');
      await press(page, 'Hoàn thành');
      await press(page, card('Thanh toán khi nhận hàng'), 'radio');
      await page.getByPlaceholder(/Nhập mã giảm giá/).fill('pako20');
      await press(page, 'Áp dụng');
      await see(page, 'Đã áp voucher');
      const refusal = 'Mã giảm giá đã hết lượt';
      standin.order('/create-order', { body: { errors: [{ code: '1', message: refusal }], data: null } });
      await pay(page);
      await see(page, refusal);
      await closeDialog(page);
      await press(page, 'Bỏ voucher');
      standin.order('/create-order', { loseReply: true });
      await pay(page);
      await seeSuccess(page);
      assert.equal(ordersOf(stage).length, 1);
      const [refused, { body }] = sent(stage.standin, 'create-order');
      assert.deepEqual(
        [body.custName, refused.body.voucher_code, body.voucher_code, body.addrDistId, body.receiveOption],
        ['Trần Thị Ánh', 'PAKO20', null, 202, 'SHIP'],
      );
      assert.equal(Number(body.amount) - Number(refused.body.amount), 20_000);
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'an eSIM refused by the bank and the e-wallet is paid by card: one order, one charge',
    async (stage) => {
      const { page } = stage;
      await reserve(stage, { eSim: true });
      await pay(page);
      const frame = page.frameLocator('iframe');
      await pressInPage(frame.getByText('Huỷ giao dịch'));
      await press(page, 'Đổi phương thức thanh toán');
      assert.equal(await page.getByRole('button', { name: /Mua thêm SIM/ }).count(), 0);
      await press(page, card('Ví MOMO'), 'radio');
      await pay(page);
      // Without the wallet's app its page opens in ours, and hands the buyer back by itself.
      await pressInPage(frame.getByText('Từ chối'));
      await press(page, 'Đổi phương thức thanh toán');
      await press(page, card('Thẻ quốc tế'), 'radio');
      await pay(page);
      await pressInPage(frame.getByText('Thanh toán', { exact: true }));
      await seeSuccess(page);
      await see(page, /Email hướng dẫn kích hoạt eSIM/);
      const [order, ...others] = ordersOf(stage);
      assert.equal(others.length, 0);
      assert.equal(order.charges?.length, 1);
      const repaid = sent(stage.standin, 're-payment').map(({ body }) => body as Record<string, string>);
      assert.deepEqual(
        repaid.map(({ orderCode, paymentChannel }) => [orderCode, paymentChannel]),
        [
          [order.orderCode, 'MOMO'],
          [order.orderCode, 'VISA'],
        ],
      );
      await press(page, 'Xem chi tiết đơn hàng');
      await inView(page.getByText('Thanh toán thành công', { exact: true })).waitFor();
      await inView(page.getByLabel('Quay lại')).last().click();
      await page.getByLabel(/^Cho ăn/).waitFor();
    },
  ),

  flow(
    'what was paid in the bank’s own app is not paid for again, though nobody could say at first',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.booksLate = true;
      await reserve(stage, { eSim: true });
      await pay(page);
      await page.frameLocator('iframe').getByText('Huỷ giao dịch').waitFor();
      const opened = (await until(() => sent(standin, 'detail-vnpay-trans').at(-1)))!.body as {
        txnRef: string;
      };
      const back = `/api/payment/vnpay/returnUrl?vnp_TransactionStatus=00&vnp_TxnRef=${opened.txnRef}`;
      await page.evaluate((url) => fetch(url), `http://api.localhost:${standin.port}${back}`);

      standin.order('/detail-vnpay-trans', { status: 500 }, 99);
      await inView(page.getByLabel('Quay lại')).last().click();
      await press(page, 'Thoát');
      await see(page, 'Chưa rõ kết quả');
      await press(page, 'Để sau');
      standin.clearOrders();
      await pay(page);
      await seeSuccess(page);
      assert.equal(sent(stage.standin, 're-payment').length, 0);
      assert.equal(ordersOf(stage)[0].charges?.length, 1);
    },
    { expectErrors: /500/ },
  ),

  flow('a SIM for pickup is paid in the e-wallet’s own app, which hands the buyer back', async (stage) => {
    const { page, standin } = stage;
    standin.world.wallet = true;
    await reserve(stage);
    await press(page, 'Tại cửa hàng', 'radio');
    await page.getByText('Chọn cửa hàng').click();
    await press(page, /Quận 3/, 'radio');
    await press(page, 'Chọn');
    await press(page, card('Ví MOMO'), 'radio');
    const inWallet = async (answer: string) => {
      const opening = page.waitForEvent('popup');
      await pay(page);
      await (await opening).getByText(answer).click();
    };
    await inWallet('Từ chối');
    await press(page, 'Đổi phương thức thanh toán');
    // Asked before the second payment and after it: nobody who has paid looks at a button that asks for the money.
    standin.order('/detail-momo-trans', { delay: 2000 }, 2);
    await inWallet('Xác nhận trả tiền');
    await page.locator('[aria-busy=true]', { hasText: /^Thanh toán \d/ }).waitFor();
    assert.equal(await page.getByText(/đang chờ bạn thanh toán/).count(), 0);
    // Nor gives up an order as unpaid.
    await press(page, 'Quay lại');
    await see(page, 'Velkor đang kiểm tra kết quả thanh toán');
    await seeSuccess(page);
    const [order, ...others] = ordersOf(stage);
    assert.equal(others.length, 0);
    assert.equal(order.charges?.length, 1);
    const { receiveOption, storeId, addrCityId } = sent(stage.standin, 'create-order')[0].body;
    assert.deepEqual([receiveOption, storeId, addrCityId], ['OFFLINE', 102, undefined]);

    await press(page, 'tại đây', 'link');
    await see(page, 'Danh sách các cửa hàng');
    await inView(page.getByLabel('Quay lại')).last().click();
    await page.getByLabel(/^Cho ăn/).waitFor();
  }),

  flow(
    'a visitor whose app closes over an order hears of it when they are back, and buys no second SIM unasked',
    async (stage) => {
      const { page, standin } = stage;
      await reserve(stage, { eSim: true });
      // The shop has the order, and nobody can tell the buyer before they close the app.
      standin.order('/create-order', { loseReply: true });
      standin.order('/list-order', { drop: true }, 500);
      await pay(page);
      await until(() => sent(standin, 'list-order').length);
      await stored(page);

      // Back again, they choose another number.
      await reserve(stage, { eSim: true });
      await pay(page);
      await see(page, 'Chưa rõ đơn trước');
      standin.clearOrders();
      // The line comes back, and with it the news: the question goes by itself.
      await page.context().setOffline(true);
      await page.context().setOffline(false);
      await see(page, 'Đơn hàng của bạn đã có');
      const [{ orderCode }] = ordersOf(stage);
      await answer(page, 'Xem đơn hàng');
      assert.equal(await arrive(page, 'DoveOrderResultScreen').then((given) => given?.orderCode), orderCode);
      assert.equal(ordersOf(stage).length, 1);
    },
    { expectErrors: /ERR_/ },
  ),
];
