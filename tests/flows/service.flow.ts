import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { between } from '../../standins/chat/friends';
import { walletOf } from '../../standins/chat/loyalty';
import { now } from '../../standins/clock';
import { changeGift } from '../../standins/content/gifts';
import { missions } from '../../standins/contest/missionMap';
import { meetingsOf } from '../../standins/game/clan';
import { pairsOf } from '../../standins/game/pets';
import type { Standin } from '../../standins/server';
import { show } from '../away';
import {
  answer,
  arrive,
  askForCode,
  button,
  card,
  closeDialog,
  enter,
  goBack,
  inView,
  openRoute,
  press,
  pressInPage,
  see,
  seeHome,
  sent,
  startAgain,
  typeCode,
  until,
} from '../enter';
import { flow, type Flow, type Stage } from '../flow';
import { reserveNumber } from '../reserveNumber';

const ANH = '100201';
const minutesAgo = (count: number) => new Date(now() - count * 60_000).toISOString();

/**
 * The service isn't always as the local back end plays it: whoever runs it takes a way to pay off, ends a contest or
 * pauses the assistant, and its servers say other things. What can still be tapped then leads somewhere, or says why not.
 */
interface Row {
  /** Completes "where …, …". */
  name: string;
  /** The remote configuration of that service, as far as it is another one. */
  config?: Record<string, unknown>;
  /** The same of the game's settings. */
  doveConfig?: Record<string, unknown>;
  /** What else it holds or answers. */
  before?: (stage: Stage) => unknown;
  /** Where the subscriber goes. */
  route?: [name: string, params?: object];
  /** What is seen and pressed there, and what the books say. */
  there: (stage: Stage) => Promise<unknown>;
  more?: Pick<Flow, 'expectErrors' | 'limit'>;
}

/** The service takes other settings while the app is open; it hears of them when its user comes back to it. */
async function resettle({ page, standin }: Stage, config: Record<string, unknown>) {
  Object.assign((standin.world.config ??= {}), config);
  const asked = () => standin.requests.filter(({ path }) => path.endsWith('/auth/getconfig')).length;
  const before = asked();
  // An answer that is still on its way is not asked for again: then the app has to come back once more.
  await until(async () => {
    for (const state of ['hidden', 'visible']) await page.evaluate(show, state);
    await page.waitForTimeout(300);
    return asked() > before;
  });
}

/** The shop's list of ways to pay. */
const paidBy = (...types: string[]) => ({
  paymentMethods: JSON.stringify(types.map((type) => ({ type, name: type }))),
});
const isPaidBy = (page: Page, name: string) =>
  inView(page.getByRole('radio', { name: card(name), checked: true })).waitFor();
/** How the app wanted to pay for SIM orders, and how much. */
const paymentsAsked = ({ requests }: Standin) =>
  requests
    .filter(({ path }) => /(create-order|re-payment)$/.test(path))
    .map(({ body }) => ({ method: String(body.paymentChannel), amount: Number(body.amount) }));

/** What happens to texts, numbers to call and addresses that people type by hand. */
const slips: [how: string, slip: (text: string) => string | null][] = [
  ['is null', () => null],
  ['is empty', () => ''],
  ['names a page without its host', (text) => text.replace(/^https?:\/\/[^/]+\/(?=.)/, '')],
  [
    'has a blank at each end, each host capitals, and the way back from the bank a slash too many',
    (text) =>
      ` ${text.replace(/^https?:\/\/[^/]*/, (host) => host.toUpperCase()).replace(/(redirect|callback|returnUrl)$/, '$1/')} `,
  ],
];
const isWords = (value: unknown): value is string =>
  typeof value === 'string' && !/^([[{]|true$|false$|$)/.test(value);

const rows: Row[] = [
  {
    name: 'the bank’s gateway is off and its wallet fails next, a SIM is paid for by what is left',
    config: { ...paidBy('MOMO', 'COD'), online_feeship_discount: '0', dateActivateBefore: '' },
    route: ['DoveSearchSubscriberScreen'],
    async there(stage) {
      const { page, standin } = stage;
      await reserveNumber(page);
      await press(page, card('COD'), 'radio');
      assert.equal(await page.getByText(/^Tiết kiệm/).count(), 0);
      await press(page, 'Tại cửa hàng', 'radio');
      await isPaidBy(page, 'MOMO');
      await inView(page.getByPlaceholder(/^Nhập mã giảm giá/)).fill('MOMO20');
      await press(page, 'Áp dụng');
      await see(page, 'Đã áp voucher');
      await press(page, 'Chọn cửa hàng');
      await press(page, /Quận 3/, 'radio');
      await press(page, 'Chọn');
      await inView(page.getByPlaceholder('Họ và tên')).fill('Trần Ánh');
      await inView(page.getByRole('checkbox')).last().click();
      await press(page, /^Thanh toán \d/);
      const wallet = page.frameLocator('iframe');
      await pressInPage(wallet.getByText('Từ chối'));
      await answer(page, 'Đổi phương thức thanh toán');

      // There is an order now: how it is paid may change, and nothing else. Who goes back to its own way has its voucher.
      await resettle(stage, paidBy('VISA', 'MOMO', 'COD'));
      await isPaidBy(page, 'MOMO');
      await press(page, card('VISA'), 'radio');
      await answer(page, 'Đổi sang VISA');
      await see(page, 'chỉ với MOMO');
      await press(page, card('MOMO'), 'radio');
      await see(page, '-20K');
      await resettle(stage, { ...paidBy('COD'), hinh_thuc_giao_hang: JSON.stringify([{ type: 'SHIP' }]) });
      await see(page, /^Thanh toán khi nhận hàng chỉ dành cho/);
      await see(page, /^Chưa có cách thanh toán phù hợp/);
      assert(await button(page, /^Thanh toán \d/).isDisabled());
      await resettle(stage, paidBy('VISA', 'COD'));
      await isPaidBy(page, 'VISA');
      await isPaidBy(page, 'Tại cửa hàng');
      await press(page, /^Thanh toán \d/);
      await pressInPage(wallet.getByText('Thanh toán', { exact: true }));
      await see(page, 'Nhận SIM tại:');
      assert.equal(await page.getByText('Vui lòng kích hoạt trước').count(), 0);
      const [first, second] = paymentsAsked(standin);
      assert.deepEqual([first.method, second.method, second.amount - first.amount], ['MOMO', 'VISA', 20_000]);
    },
  },
  {
    name: 'an unpaid order’s own way to pay has been taken off, it is paid by another, or not yet',
    config: paidBy(),
    route: ['DoveOrderResultScreen', { orderCode: 'VK26120002' }],
    async there(stage) {
      const { page, standin } = stage;
      await see(page, /^Các cách thanh toán đang tạm ngưng/);
      const pay = button(page, 'Thanh toán');
      assert(await pay.isDisabled());
      // Nobody gets it for cash unasked.
      await resettle(stage, paidBy('COD'));
      await see(page, 'Bạn chọn một cách thanh toán nhé!');
      assert(await pay.isDisabled());
      await resettle(stage, paidBy('COD', 'MOMO'));
      await isPaidBy(page, 'MOMO');
      await press(page, 'Thanh toán');
      await page.frameLocator('iframe').getByText('Từ chối').waitFor();
      assert.deepEqual(paymentsAsked(standin), [{ method: 'MOMO', amount: 820_000 }]);
    },
  },
  {
    name: 'no SIM card can be had, none is sold but an eSIM, which can be given up when there are none either',
    config: { hinh_thuc_giao_hang: '[]' },
    route: ['DoveSearchSubscriberScreen'],
    async there(stage) {
      const { page } = stage;
      await reserveNumber(page);
      await inView(page.getByRole('checkbox')).last().click();
      await see(page, /^SIM vật lý đang tạm ngưng giao/);
      await see(page, /^Chưa có cách nhận SIM phù hợp/);
      const pay = button(page, /^Thanh toán \d/);
      assert(await pay.isDisabled());
      await press(page, 'eSIM', 'checkbox');
      await until(() => pay.isEnabled());
      await resettle(stage, { is_esim_disabled: 1 });
      await press(page, 'eSIM', 'checkbox');
      await until(() => pay.isDisabled());
      // Who has never said how, sells them.
      await resettle(stage, { hinh_thuc_giao_hang: null });
      await until(() => pay.isEnabled());
      assert.equal(await page.getByText(/tạm ngưng giao/).count(), 0);
    },
  },
  {
    name: 'one of the ways to top up comes and goes, the others keep what is typed',
    route: ['DoveTopUpScreen', { card: 'bank' }],
    async there(stage) {
      const { page } = stage;
      const auto = page.getByRole('tab', { name: 'Auto Pay' });
      const number = inView(page.getByPlaceholder('Nhập số điện thoại'));
      await number.fill('0987654321');
      await press(page, /^100.000 đ/);
      await resettle(stage, { disableAutopay: 1 });
      await auto.waitFor({ state: 'detached' });
      assert.equal(await number.inputValue(), '0987654321');
      await see(page, 'Thanh toán 95.000 đ');

      await press(page, 'Nạp thẻ cào', 'tab');
      const code = page.getByLabel('Điền thông tin thẻ cào');
      await code.fill('582109463371');
      await resettle(stage, { disableAutopay: 0 });
      await auto.waitFor();
      assert.equal(await code.inputValue(), '582109463371');
    },
  },
  {
    name: 'nobody answers what nobody reads, a payment is reported once',
    route: ['DoveTopUpScreen', { card: 'bank', amount: '100000' }],
    async there({ page, standin }) {
      const [me] = standin.world.subscribers;
      const before = me.balance;
      await press(page, 'Thanh toán 95.000 đ');
      await pressInPage(page.frameLocator('iframe').getByText('Thanh toán', { exact: true }));
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
      await until(() => page.evaluate(() => !velkor.store.getState().payment.underWay.length));
      assert.equal(sent(standin, '/update-payment-status').length, 1);
      assert.equal(me.balance, before + 100_000);
    },
  },
  {
    name: 'the contest’s news are slower than one of them, that one keeps its words and its button',
    route: ['CommunityNotificationListScreen'],
    async there({ page, standin }) {
      await see(page, 'Quà tuần 2 đã mở!');
      await goBack(page);
      const release = standin.hold(({ path }) => path.endsWith('/notification/my'));
      await openRoute(page, 'CommunityNotificationListScreen');
      await press(page, /^Chưa đọc. Quà tuần 2 đã mở!\./);
      await see(page, 'Trà sữa, kem, bánh của đối tác');
      release();
      const isRenewed = () => !velkor.store.getState().community.notification.notifications[0].content;
      await until(() => page.evaluate(isRenewed));
      await see(page, 'Trà sữa, kem, bánh của đối tác');
      await press(page, 'Thu thập quà');
      await arrive(page, 'CommunityGiftStoreScreen');
    },
  },
  {
    name: 'a contest’s gift has been received and the time of another one is over, only that still names its steps',
    before: ({ standin }) => changeGift(standin.world, 45, { expiredAt: minutesAgo(1) }),
    route: ['CommunityDetailGiftScreen', { transactionId: 43 }],
    async there({ page }) {
      await see(page, 'Đã nhận');
      assert.equal(await inView(page.getByText(/quà sẽ về lại kho/)).count(), 0);
      await goBack(page);
      await openRoute(page, 'CommunityDetailGiftScreen', { transactionId: 45 });
      await see(page, 'Chờ xác minh');
      await see(page, /quà sẽ về lại kho/);
      assert.equal(await button(page, 'Xác minh ngay').count(), 0);
      // The server decides whether it is too late.
      await openRoute(page, 'CommunityMyGiftsScreen');
      await press(page, 'Xác minh ngay');
      await arrive(page, 'DoveVerifyGiftBoxScreen');
    },
  },
  {
    name: 'a voucher has run out at its partner, it counts as used',
    before({ standin }) {
      const [voucher] = walletOf(standin.world, ANH).myGifts.filter(({ cartId }) => cartId === 8103);
      Object.assign(voucher, { itemStates: [{ id: 9103, deliveryCode: 4, delivery: 'Hết hạn' }] });
    },
    route: ['DoveDetailExchangedGiftScreen', { cartId: 8103, cart_detail_id: 9103 }],
    async there({ page }) {
      await inView(page.getByLabel('Đã dùng', { exact: true })).waitFor();
      assert.equal(await button(page, 'Đánh dấu').count(), 0);
      const used = 3;
      await openRoute(page, 'DoveMyGiftsScreen', { tab: used });
      await button(page, card('Combo bánh mì và cà phê sữa')).waitFor();
      assert.equal(await button(page, 'Sử dụng').count(), 0);
    },
  },
  {
    name: 'the contest’s first level has ended, its map says so, and the way there stays',
    before({ standin }) {
      const data = missions.map((one) =>
        one.level === 'LEVEL_1' ? { ...one, endTime: minutesAgo(1) } : one,
      );
      standin.order('/app/mission', { body: { status: 0, data } }, 99);
    },
    route: ['MemberCommunityScreen'],
    async there({ page }) {
      await see(page, /^Điểm tích lũy Tuần \d/);
      await press(page, 'Thực hiện ngay');
      await page.getByText('Cấp này đã kết thúc').waitFor();
      // It was played today.
      await press(page, /^2\. Check mood cùng Pako/);
      await see(page, /Hẹn bạn chơi lại vào ngày mai/);
    },
  },
  {
    name: 'one season has ended and the next not begun, the planet says so',
    before: ({ standin }) => (standin.world.season = null),
    async there({ page }) {
      await press(page, 'Bản đồ hành tinh');
      await see(page, 'Chưa có mùa mới. Bạn quay lại sau nhé!');
    },
  },
  {
    name: 'a season has ended over night and its missions go after one’s own have come, the home knows the day’s',
    async there({ page, standin }) {
      standin.world.season = null;
      const release = standin.hold(({ path }) => path.endsWith('/app/mission'));
      const before = sent(standin, '/app/user-mission').length;
      await startAgain(page);
      await until(() => sent(standin, '/app/user-mission').length > before);
      await page.waitForFunction(() => velkor.store.getState().known.mine.now['dove/thunkGetUserMission']);
      release();
      await see(page, 'Chưa có mùa mới. Bạn quay lại sau nhé!');
      await button(page, /^Check mood, thưởng/).waitFor();
    },
  },
  {
    name: 'assistant and music are switched off, their buttons say so until they are back',
    config: { pakoEnable: 0, nctEnabled: 0 },
    route: ['DoveListMiniAppScreen'],
    async there(stage) {
      const { page } = stage;
      const isOff = async () => {
        await see(page, /^Tính năng không khả dụng/);
        await closeDialog(page);
      };
      await press(page, 'Mở Velkor xập xình');
      await isOff();
      await openRoute(page, 'DoveUtilitiesScreen');
      await press(page, 'Pako AI');
      await isOff();
      await resettle(stage, { pakoEnable: 1 });
      await page.waitForFunction(() => velkor.store.getState().app.config?.pakoEnable === 1);
      await press(page, 'Pako AI');
      await see(page, 'Chat lun!');
    },
  },
  {
    name: 'a pet is locked, its page is empty',
    before: ({ standin }) => Object.assign(pairsOf(standin.world)[0], { state: 'LOCK' }),
    route: ['DoveThreadDetailScreen', { partnerId: '100202' }],
    async there({ page }) {
      await press(page, 'Nuôi pet');
      await arrive(page, 'DoveDetailPetScreen');
      await inView(page.getByRole('heading', { name: 'Nuôi pet' })).waitFor();
      assert.equal(await inView(page.getByText('Streak days')).count(), 0);
    },
  },
  {
    name: 'somebody may go back to the old look, their next login finds the game all the same',
    config: { showDoveSwitchButton: 1 },
    route: ['DoveSettingScreen'],
    async there({ page }) {
      await press(page, /^Chuyển vể phiên bản/);
      await askForCode(page);
      await typeCode(page);
      await page.getByRole('button', { name: /^Trò chuyện, thưởng/ }).waitFor();
    },
  },
  ...slips.map(([how, slip]): Row => ({
    name: `each text of the settings ${how}, a top-up arrives, and there are people to call and terms to read`,
    async there({ page, standin }) {
      const [me] = standin.world.subscribers;
      const before = me.balance;
      const settings = await page.evaluate(() => velkor.store.getState().app.config);
      const typed = Object.entries(settings).flatMap(([key, value]) =>
        isWords(value) ? [[key, slip(value)]] : [],
      );
      assert(typed.length > 30);
      standin.world.config = Object.fromEntries(typed);
      await startAgain(page);
      await page.waitForFunction(() => velkor.store.getState().known.everybody.now['app/getConfig']);
      await press(page, 'Menu', 'tab');
      await press(page, 'Đội chăm sóc Velkor');
      const lines = page.getByRole('dialog').getByRole('button');
      for (const number of ['1789', '0900000001']) await lines.getByText(number, { exact: true }).waitFor();
      await closeDialog(page);

      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await press(page, 'Thanh toán 95.000 đ');
      const within = page.frameLocator('iframe');
      await pressInPage(within.getByText('Thanh toán', { exact: true }));
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
      await until(() => me.balance === before + 100_000);
      await closeDialog(page);

      await openRoute(page, 'DoveSearchSubscriberScreen');
      await reserveNumber(page);
      assert.equal(await page.getByText(/null|undefined/).count(), 0);
      await press(page, 'điều khoản & điều kiện giao dịch', 'link');
      await within.getByText('Giá và phí').waitFor();
    },
  })),
  {
    name: 'each list of the settings has a comma too many, or of one thing no brackets, the shop sells as its lists say',
    config: Object.fromEntries(
      Object.entries({
        ...paidBy('MOMO'),
        hinh_thuc_giao_hang: '{"type":"Offline"}',
        floatButton: '{"icon":"data:image/svg+xml,<svg xmlns=\'http://www.w3.org/2000/svg\'/>"}',
        popupBanner: '[]',
      }).map(([key, list]) => [key, list.replace(/(?=[\]}]$)/, ',')]),
    ),
    route: ['DoveSearchSubscriberScreen'],
    async there(stage) {
      const { page } = stage;
      await reserveNumber(page);
      await isPaidBy(page, 'MOMO');
      await isPaidBy(page, 'Tại cửa hàng');
      assert.equal(await page.getByRole('radio', { name: /VNPAY/ }).count(), 0);
      // What nobody can read changes nothing, also after another start; an empty list is meant.
      await resettle(stage, { paymentMethods: '[{"type":"VISA"' });
      await isPaidBy(page, 'MOMO');
      await startAgain(page);
      await seeHome(page);
      await openRoute(page, 'DoveSearchSubscriberScreen');
      await reserveNumber(page);
      await isPaidBy(page, 'MOMO');
      await resettle(stage, { paymentMethods: '{"type":"Visa"}' });
      await isPaidBy(page, 'VISA');
      await resettle(stage, { paymentMethods: '[]' });
      await see(page, /^Các cách thanh toán đang tạm ngưng/);
    },
  },
  {
    name: 'a friend has chosen no nickname, she goes by her full name',
    before({ standin: { world } }) {
      const linh = '100304';
      Object.assign(between(world, ANH, linh)!, { from: linh, to: ANH, confirmed: 0 });
      meetingsOf(world)[0].attendees.push({ userId: linh, status: 'GOING' });
    },
    route: ['DoveFriendRequestScreen'],
    async there({ page }) {
      const name = 'Vũ Khánh Linh';
      await press(page, `Đồng ý: ${name}`);
      await goBack(page);
      await press(page, 'Clan', 'tab');
      await inView(page.getByText('Linh', { exact: true })).waitFor();
      await openRoute(page, 'DoveAttendeeEventAttendeesScreen', { clanEventId: 31 });
      await see(page, name);
      await openRoute(page, 'DoveFriendList');
      await press(page, new RegExp(name));
      await see(page, name);
      await press(page, 'Gọi điện');
      await arrive(page, 'DialCallScreen');
      await see(page, name);
    },
  },
];

export default rows.map(({ name, config, doveConfig, before, route, there, more }) =>
  flow(
    `where ${name}`,
    async (stage) => {
      // Copies: a second try begins with the same settings, whatever the first one has made of them.
      Object.assign(stage.standin.world, structuredClone({ config, ...(doveConfig && { doveConfig }) }));
      await before?.(stage);
      await enter(stage);
      if (route) await openRoute(stage.page, ...route);
      await there(stage);
    },
    more,
  ),
);
