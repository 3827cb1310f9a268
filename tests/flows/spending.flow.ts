import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { spendData } from '../../standins/main/packages';
import { takeMoney } from '../../standins/main/shop';
import { show } from '../away';
import {
  answer,
  arrive,
  askForCode,
  button,
  card,
  enter,
  inView,
  openRoute,
  press,
  pressInPage,
  see,
  seeHome,
  sent,
  startAgain,
  stored,
  typeCode,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';
import { reserveNumber } from '../reserveNumber';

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
  await reserveNumber(page, { eSim: true });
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
/** The next question tells the subscriber, who wants to log in again. */
const endSession: Step = async ({ page, standin }) => {
  standin.world.sessions.splice(0);
  await openRoute(page, 'DoveTopUpHistoryScreen');
  await answer(page, 'Đăng nhập');
};

/** The next question of this kind ends the session. At times any other would be faster, and she'd log in later. */
const endSessionAt = ({ standin }: Stage, path: string) =>
  standin.order(path, { status: 401, onHit: () => standin.world.sessions.splice(0) });

const VK90 = { code: 'VK90', register: true };
const VK120 = { code: 'VK120', register: true };
const packagesOf = ({ standin: { world } }: Stage) =>
  world.registered![world.subscribers[0].userId].map(({ packageCode }) => packageCode);
/** VK90 is cancelled on the way to VK120. */
async function toSecondStep({ page, standin }: Stage) {
  standin.world.subscribers[0].balance = 500_000;
  await openRoute(page, 'DovePackageDetailScreen', VK120);
  await press(page, 'Đăng ký');
  await press(page, 'Huỷ gói cũ và đăng ký gói mới');
  await button(page, 'Đăng ký gói VK120').waitFor();
}
const SWITCH = 'Huỷ gói cũ và đăng ký gói mới';
/** The page names the price that has changed. */
async function switchAnew({ page }: Stage) {
  await see(page, '150K/30 ngày');
  await press(page, SWITCH);
  await press(page, 'Đăng ký gói VK120');
  await see(page, 'Đăng ký gói VK120 thành công');
  return 150_000;
}
/** Presses "Đăng ký" and leaves the app before the shop has answered. */
async function askAndLeave({ page, standin }: Stage) {
  await button(page, 'Đăng ký').waitFor();
  const release = standin.hold(({ path }) => path.endsWith('/package/detail'));
  await press(page, 'Đăng ký');
  await page.evaluate(show, 'hidden');
  release();
  await until(async () => (await button(page, 'Đăng ký').getAttribute('aria-busy')) !== 'true');
}
/** The question names the price that has changed. */
async function buyAnew(page: Page, code: string) {
  const question = inView(page.getByText(`Gói ${code} hiện có giá`));
  const named = sumOn(await question.textContent());
  await answer(page, 'Đăng ký');
  await see(page, `Bạn đã đăng ký thành công gói ${code}`);
  return named;
}

const rows: Row[] = [
  {
    name: 'an order left unpaid by a way home: the next number is an order of its own',
    upTo: toBank,
    async meanwhile({ page, standin }) {
      standin.phone.send('link', 'velkor://?action=home');
      await answer(page, 'Rời đi');
      await answer(page, 'Thoát');
      await arrive(page, 'DoveHomeScreen');
    },
    back: toCheckout,
    async press(stage) {
      const { page } = stage;
      const named = await pay(stage);
      await answer(page, 'Vẫn đặt thêm');
      await pressInPage(bank(page));
      await see(page, 'Yay ! Thành công');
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
      await press(page, card('Thẻ ATM nội địa'), 'radio');
    },
    back: ({ page }) => press(page, 'Thanh toán'),
    async press(stage) {
      const { page } = stage;
      await pressInPage(bank(page));
      await see(page, 'Yay ! Thành công');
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
    name: 'an order that is paid for on another phone while the app lies behind another one, and a slow shop',
    upTo: toBank,
    async meanwhile(stage) {
      const { page, standin } = stage;
      await page.evaluate(show, 'hidden');
      takeMoney(standin.world, ordersIn(stage)[0], 'elsewhere');
    },
    async back({ page, standin }) {
      const release = standin.hold(({ path }) => path.endsWith('/detail-order'));
      await page.evaluate(show, 'visible');
      // Until the shop has answered, no finger reaches the bank's button.
      const { x, y } = (await bank(page).boundingBox())!;
      const below = await page.evaluate((at) => document.elementFromPoint(...at)?.tagName, [
        x + 5,
        y + 5,
      ] as const);
      assert.notEqual(below, 'IFRAME');
      release();
    },
    async press({ page }) {
      await see(page, 'Yay ! Thành công');
      return 0;
    },
  },
  {
    name: 'an order that will be paid for at the door, as was said on another phone',
    upTo: toBank,
    meanwhile: elsewhere({ paymentChannel: 'COD' }),
    back,
    async press({ page }) {
      await see(page, 'Yay ! Thành công');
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
    async press({ page }) {
      await see(page, 'Đơn hàng đã được huỷ.');
      return 0;
    },
  },
  {
    name: 'an order whose first payment goes through late, when the second one has been refused',
    async upTo(stage) {
      const { page } = stage;
      await toBank(stage);
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');
      await answer(page, 'Đổi phương thức thanh toán');
      await pay(stage);
      await pressInPage(page.frameLocator('iframe').getByText('Huỷ giao dịch'));
      await see(page, 'Thanh toán thất bại');
    },
    async meanwhile({ standin }) {
      const { txnRef } = sent(standin, 'detail-vnpay-trans')[0].body as { txnRef: string };
      takeMoney(standin.world, standin.world.orders![0], txnRef);
    },
    // On a busy machine the app asks once more as she is back, and knows it before she can press.
    back: ({ page }) => Promise.race([answer(page, 'Huỷ đơn hàng'), see(page, 'Yay ! Thành công')]),
    async press({ page, standin }) {
      await see(page, 'Yay ! Thành công');
      assert.equal(sent(standin, 'update-order-status').length, 0);
      return 0;
    },
  },
  {
    name: 'an order whose session ends at the bank',
    upTo: toBank,
    meanwhile: endSession,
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
      await see(page, 'Yay ! Thành công');
      return ordersIn(stage)[0].amount;
    },
  },
  {
    name: 'an order that was paid, and a shop that books it later',
    async upTo(stage) {
      const { page, standin } = stage;
      standin.world.booksLate = true;
      await toBank(stage);
      await pressInPage(bank(page));
      await answer(page, 'Xem chi tiết đơn hàng');
      await see(page, 'Thanh toán thành công');
    },
    async meanwhile({ page }) {
      await startAgain(page);
      await seeHome(page);
    },
    async back(stage) {
      await openRoute(stage.page, 'DoveOrderHistoryScreen');
      await inView(
        stage.page.getByRole('button', { name: card(`Mã đơn hàng: ${ordersIn(stage)[0].orderCode}`) }),
      ).click();
    },
    async press({ page }) {
      await see(page, 'Chi tiết đơn hàng');
      await see(page, 'Thanh toán thành công');
      await press(page, /^(Thanh toán|Quay lại)$/);
      await arrive(page, 'DoveOrderHistoryScreen');
      return 0;
    },
  },
  {
    name: 'an order that is paid for when the session has ended',
    upTo: toBank,
    async meanwhile(stage) {
      // The checkout asks for it, too, once the bank's page has opened.
      await until(() => sent(stage.standin, '/detail-order').length);
      endSessionAt(stage, '/detail-order');
    },
    async back({ page }) {
      await pressInPage(bank(page));
      await answer(page, 'Đăng nhập');
      await askForCode(page);
      await typeCode(page);
    },
    async press(stage) {
      // The news had no time to be read.
      await see(stage.page, /Đơn đã được thanh toán/);
      await answer(stage.page, 'Xem đơn hàng');
      await see(stage.page, 'Thanh toán thành công');
      return ordersIn(stage)[0].amount;
    },
  },
  {
    name: 'a package switch, half-way, and another package that is bought above it',
    upTo: toSecondStep,
    async meanwhile({ page, standin }) {
      standin.phone.send('link', 'velkor://?action=detailPackageScreen&code=3VK90&register=true');
      await see(page, '3VK90');
      await press(page, 'Đăng ký');
      await answer(page, 'Đăng ký');
      await see(page, 'Bạn đã đăng ký thành công gói 3VK90');
      await page.waitForFunction(() =>
        velkor.store
          .getState()
          .account.registeredPackages?.some(({ packageCode }) => packageCode === '3VK90'),
      );
    },
    back: ({ page }) => answer(page, 'Trở về'),
    async press(stage) {
      const { page } = stage;
      await arrive(page, 'DovePackageDetailScreen');
      await press(page, 'Đăng ký');
      await see(page, /Gói cước 3VK90, hiệu lực đến .* sẽ bị huỷ/);
      assert.deepEqual(packagesOf(stage), ['3VK90']);
      return 0;
    },
  },
  {
    name: 'a package switch, half-way, and a price that has gone up while the app was closed',
    upTo: toSecondStep,
    async meanwhile({ page, standin, app }) {
      await stored(page);
      await page.goto(app);
      await seeHome(page);
      await openRoute(page, 'DovePackageDetailScreen', VK120);
      await button(page, 'Đăng ký').waitFor();
      standin.world.newPrices = { VK120: 150_000 };
    },
    back: ({ page }) => press(page, 'Đăng ký'),
    press: ({ page }) => buyAnew(page, 'VK120'),
  },
  {
    name: 'the question of a package, and a price that goes up while the app lies behind another one',
    async upTo({ page }) {
      await openRoute(page, 'DovePackageDetailScreen', { code: 'VKT15', register: true });
      await press(page, 'Đăng ký');
      await see(page, 'Bạn có chắc chắn muốn đăng ký gói cước VKT15');
    },
    async meanwhile(stage) {
      const { page, standin } = stage;
      await page.evaluate(show, 'hidden');
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.evaluate(show, 'visible');
      await askAndLeave(stage);
      standin.world.newPrices = { VKT15: 25_000 };
    },
    async back({ page }) {
      await page.evaluate(show, 'visible');
      await press(page, 'Đăng ký');
    },
    press: ({ page }) => buyAnew(page, 'VKT15'),
  },
  {
    name: 'a package switch, and a price that goes up while the app lies behind another one',
    async upTo({ page, standin }) {
      standin.world.subscribers[0].balance = 500_000;
      await openRoute(page, 'DovePackageDetailScreen', VK120);
      await press(page, 'Đăng ký');
      await button(page, SWITCH).waitFor();
    },
    async meanwhile({ page, standin }) {
      await page.evaluate(show, 'hidden');
      standin.world.newPrices = { VK120: 150_000 };
    },
    async back({ page }) {
      await page.evaluate(show, 'visible');
      await press(page, 'Đăng ký');
    },
    press: switchAnew,
  },
  {
    name: 'a package switch that is asked for, and a price that goes up before the app comes back',
    async upTo({ page, standin }) {
      standin.world.subscribers[0].balance = 500_000;
      await openRoute(page, 'DovePackageDetailScreen', VK120);
    },
    async meanwhile(stage) {
      await askAndLeave(stage);
      stage.standin.world.newPrices = { VK120: 150_000 };
    },
    async back({ page }) {
      await page.evaluate(show, 'visible');
      await press(page, 'Đăng ký');
    },
    press: switchAnew,
  },
  {
    name: 'a package switch whose session ends between its steps',
    upTo: toSecondStep,
    meanwhile: endSession,
    async back({ page }) {
      await askForCode(page);
      await typeCode(page);
      await seeHome(page);
      await openRoute(page, 'DovePackageDetailScreen', VK120);
    },
    async press({ page }) {
      await press(page, 'Đăng ký');
      await answer(page, 'Đăng ký');
      await see(page, 'Bạn đã đăng ký thành công gói VK120');
      return 120_000;
    },
  },
  {
    name: 'the package in use, once its data is used up: it is paid for anew and never cancelled',
    upTo: ({ page }) => openRoute(page, 'DovePackageDetailScreen', VK90),
    async meanwhile({ standin: { world, order } }) {
      world.subscribers[0].balance = 100_000;
      spendData(world, world.subscribers[0].userId);
      order('/package/register', { loseReply: true });
    },
    back: ({ page }) => press(page, 'Đăng ký'),
    async press(stage) {
      const { page } = stage;
      await see(page, /^Bạn có chắc chắn muốn đăng ký gói cước VK90 cho thuê bao/);
      await answer(page, 'Đăng ký');
      await see(page, 'Đăng ký gói cước Velkor Vibe thành công');
      assert.deepEqual(packagesOf(stage), ['VK90']);
      return 90_000;
    },
  },
  {
    name: 'a top-up whose session ends at the bank',
    async upTo({ page }) {
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await press(page, /^Thanh toán \d/);
      await bank(page).waitFor();
    },
    meanwhile: async (stage) => endSessionAt(stage, '/update-payment-status'),
    async back({ page }) {
      await pressInPage(bank(page));
      await answer(page, 'Đăng nhập');
      await askForCode(page);
      await typeCode(page);
    },
    async press({ page }) {
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
      return 100_000;
    },
  },
];

export default rows.map(({ name, upTo, meanwhile, back: comeBack, press: pressFirst }) =>
  flow(
    `nobody pays for what has changed meanwhile: ${name}`,
    async (stage) => {
      const { standin } = stage;
      await enter(stage);
      await until(() => standin.phone.isConnected());
      await upTo(stage);
      await meanwhile(stage);
      const before = taken(stage);
      await comeBack(stage);
      const named = await pressFirst(stage);
      await until(() => taken(stage) - before === named);
      for (const { status, charges = [] } of ordersIn(stage)) assert(charges.length <= Number(status <= 4));
    },
    // Sessions end, and a reply is lost.
    { expectErrors: /40[12]|CONTENT_LENGTH_MISMATCH/ },
  ),
);
