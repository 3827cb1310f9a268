import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  answer,
  arrive,
  askForCode,
  button,
  enter,
  inView,
  openRoute,
  press,
  pressInPage,
  see,
  seeHome,
  skipTour,
  typeCode,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';

type Step = (stage: Stage) => Promise<unknown>;

/**
 * What comes back spends nothing but what its button or question names: a route that takes money gets its row here. The
 * subscriber goes `upTo` its spending button; `meanwhile` things change; they come `back` and press the first button
 * there is. `press` gives what that has named in đồng, 0 where nothing may be taken any more.
 */
interface Row {
  name: string;
  upTo: Step;
  meanwhile: Step;
  back: Step;
  press: (stage: Stage) => Promise<number>;
}

interface Order {
  orderCode: string;
  custPhone: string;
  amount: number;
  status: number;
  charges?: string[];
}
const ordersIn = ({ standin }: Stage) => (standin.world.orders ?? []) as Order[];
const sum = (amounts: number[]) => amounts.reduce((all, one) => all + one, 0);

/** The books: what banks have paid so far, and what has been bought from balances. */
function taken(stage: Stage) {
  const { payments = {}, subscribers } = stage.standin.world;
  const topUps = sum(Object.values(payments).map(({ paid, amount }) => (paid ? amount : 0)));
  const orders = sum(ordersIn(stage).map(({ charges = [], amount }) => charges.length * amount));
  return orders + topUps + (topUps - sum(subscribers.map(({ balance }) => balance)));
}

/** "Thanh toán 240.000 đ". */
const sumOn = (text: string | null) => Number(/([\d.]+) đ/.exec(text ?? '')?.[1].replaceAll('.', ''));

const NOTICE = /^Thông báo: Lan nhắn/;
/** A friend's words lie above the screen for a while. */
async function look({ page, standin }: Stage) {
  standin.phone.send('push', { title: 'Lan nhắn cho bạn', threadId: 302 });
  await page.getByRole('button', { name: NOTICE }).click();
  await arrive(page, 'DoveThreadDetailScreen');
}
const back: Step = ({ page }) => press(page, 'Quay lại');

const bank = (page: Page) => page.frameLocator('iframe >> nth=-1').getByText('Thanh toán', { exact: true });

/** Reserves a number as an eSIM and gives what the button of the checkout names. */
async function toCheckout({ page }: Stage) {
  await openRoute(page, 'DoveSearchSubscriberScreen');
  await inView(page.getByLabel('Tiếp tục')).click();
  await see(page, 'Gói cước đi kèm');
  await press(page, 'eSIM', 'checkbox');
  await press(page, 'Thanh toán');
  await inView(page.getByPlaceholder('Email')).fill('minhanh@example.com');
  await inView(page.getByRole('checkbox')).last().click();
}
const payButton = (page: Page) => button(page, /^Thanh toán \d/);
async function pay({ page }: Stage) {
  const named = sumOn(await payButton(page).textContent());
  await press(page, /^Thanh toán \d/);
  return named;
}
const toBank: Step = async (stage) => {
  await toCheckout(stage);
  await pay(stage);
  await bank(stage.page).waitFor();
};
/** What happens to the newest order on another phone. */
const elsewhere = (change: object) => async (stage: Stage) => {
  await look(stage);
  Object.assign(ordersIn(stage)[0], change);
};
const CANCELLED = { status: 6 };

const rows: Row[] = [
  {
    name: 'an order left unpaid by a way home: the next number is an order of its own',
    upTo: toBank,
    async meanwhile(stage) {
      await look(stage);
      stage.standin.phone.send('link', 'velkor://?action=home');
      await answer(stage.page, 'Rời đi');
      await arrive(stage.page, 'DoveHomeScreen');
    },
    back: toCheckout,
    async press(stage) {
      const { page } = stage;
      const named = await pay(stage);
      await answer(page, 'Vẫn đặt thêm');
      await pressInPage(bank(page));
      await see(page, 'Yay! Thành công');
      assert.equal(ordersIn(stage)[0].amount, named);
      return named;
    },
  },
  {
    name: 'an order that is paid for above its bank page, which is closed then',
    upTo: toBank,
    async meanwhile(stage) {
      const { page, standin } = stage;
      const [{ orderCode }] = ordersIn(stage);
      standin.phone.send('link', `velkor://?action=OrderResultScreen&orderCode=${orderCode}`);
      await press(page, 'Thẻ ATM nội địa', 'radio');
    },
    back: ({ page }) => press(page, 'Thanh toán'),
    async press(stage) {
      const { page } = stage;
      await pressInPage(bank(page));
      await see(page, 'Yay! Thành công');
      await answer(page, 'Xem chi tiết đơn hàng');
      await arrive(page, 'DoveOrderResultScreen');
      await press(page, 'Quay lại');
      await arrive(page, 'DoveHomeScreen');
      return ordersIn(stage)[0].amount;
    },
  },
  {
    name: 'an order that is cancelled above its bank page',
    upTo: toBank,
    async meanwhile(stage) {
      const { page, standin } = stage;
      const [{ orderCode }] = ordersIn(stage);
      standin.phone.send('link', `velkor://?action=OrderResultScreen&orderCode=${orderCode}`);
      await press(page, 'Huỷ đơn hàng');
      await answer(page, 'Huỷ đơn hàng');
    },
    back: ({ page }) => answer(page, 'Về trang chủ'),
    async press({ page }) {
      await arrive(page, 'DoveHomeScreen');
      return 0;
    },
  },
  {
    name: 'an order whose bank page lies open while it is cancelled on another phone',
    upTo: toBank,
    meanwhile: elsewhere(CANCELLED),
    back,
    async press({ page }) {
      await answer(page, 'Về trang chủ');
      await arrive(page, 'DoveHomeScreen');
      return 0;
    },
  },
  {
    name: 'an order that will be paid for at the door, as was said on another phone',
    upTo: toBank,
    meanwhile: elsewhere({ paymentChannel: 'COD' }),
    back,
    async press({ page }) {
      await see(page, 'Yay! Thành công');
      await answer(page, 'Xem chi tiết đơn hàng');
      return 0;
    },
  },
  {
    name: 'a checkout whose order is cancelled on another phone',
    async upTo(stage) {
      const { page } = stage;
      await toBank(stage);
      await pressInPage(page.frameLocator('iframe').getByText('Huỷ giao dịch'));
      await answer(page, 'Đổi phương thức thanh toán');
    },
    meanwhile: elsewhere(CANCELLED),
    back,
    async press(stage) {
      await pay(stage);
      await see(stage.page, 'Đơn hàng đã được huỷ.');
      return 0;
    },
  },
  {
    name: 'an order whose session ends at the bank',
    upTo: toBank,
    async meanwhile({ page, standin }) {
      standin.world.sessions.splice(0);
      await openRoute(page, 'DoveTopUpHistoryScreen');
      await answer(page, 'Đăng nhập');
    },
    async back({ page }) {
      await askForCode(page);
      await typeCode(page);
      await seeHome(page);
      await answer(page, 'Xem đơn hàng');
    },
    async press(stage) {
      const { page } = stage;
      await press(page, 'Thanh toán');
      await pressInPage(bank(page));
      await see(page, 'Yay! Thành công');
      return ordersIn(stage)[0].amount;
    },
  },
];

export default rows.map(({ name, upTo, meanwhile, back: comeBack, press: pressFirst }) =>
  flow(
    `nobody pays for what has changed meanwhile: ${name}`,
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await skipTour(page);
      await until(() => standin.phone.isConnected());
      await upTo(stage);
      await meanwhile(stage);
      const before = taken(stage);
      await comeBack(stage);
      const named = await pressFirst(stage);
      await until(() => taken(stage) - before === named);
      for (const { status, charges = [] } of ordersIn(stage)) assert(charges.length <= Number(status <= 4));
    },
    // Sessions end.
    { expectErrors: /40[12]/ },
  ),
);
