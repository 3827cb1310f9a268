import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { LOGIN } from '../../standins/world';
import { show } from '../away';
import {
  answer,
  arrive,
  askForCode,
  enter,
  enterAlso,
  inView,
  openRoute,
  press,
  pressInPage,
  see,
  seeHome,
  typeCode,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';

const ME = { phone: LOGIN.phone, name: 'Minh Anh' };
const HUY = { phone: '0987654321', name: 'Huy Trần' };
const [ANH_ID, HUY_ID] = ['100201', '100202'];
const ORDER = 'VK26120002';

const bank = (page: Page) => page.frameLocator('iframe').getByText('Thanh toán', { exact: true });
const words = (page: Page) => inView(page.getByLabel('Tin nhắn', { exact: true }));

/**
 * Whatever would bring the old phone back to the line, it leaves that to the new one: where the last one to come wins,
 * it would throw that out.
 */
async function staysAway(page: Page, { standin }: Stage) {
  // The new one may come to the line a while after its home is seen.
  await page.waitForFunction(() => velkor.store.getState().account.isElsewhere);
  const logins = () => standin.line.frames.filter(({ command }) => command === 'login').length;
  const before = logins();
  for (const way of ['cellular', 'wifi'])
    await page.evaluate(
      (type) => (window as unknown as Window & { velkorNetwork: (type: string) => void }).velkorNetwork(type),
      way,
    );
  for (const state of ['hidden', 'visible']) await page.evaluate(show, state);
  // A line that has ended is tried again after 5 seconds.
  await page.waitForTimeout(6000);
  assert.equal(logins(), before);
}

/** The phone that was in use before is nobody's any more. */
async function isLeft(page: Page) {
  await see(page, 'Bạn đã bị đăng xuất do đăng nhập trên một thiết bị khác');
  await answer(page, 'Đăng nhập');
  await arrive(page, 'DoveHomeLoginScreen');
}

async function logInAgain(page: Page, who = ME) {
  await askForCode(page, who.phone);
  await typeCode(page);
  await seeHome(page, who.name);
}

export default [
  flow(
    'who pays on one phone and logs in on another reads how it ended first, and what they had written waits for them',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.lastLineWins = true;
      await enter(stage);
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await words(page).fill('Tối nay đi ăn');
      await page.waitForFunction(() => Object.keys(velkor.store.getState().chat.drafts).length);
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await press(page, /^Thanh toán .*đ$/);
      await bank(page).waitFor();
      const payer = standin.world.subscribers.find(({ phone }) => phone === ME.phone)!;
      const { balance } = payer;

      const other = await enterAlso(stage, ME);
      await staysAway(page, stage);
      await pressInPage(bank(page));
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
      await until(() => payer.balance === balance + 100_000);
      await answer(page, 'Đóng');
      await isLeft(page);

      await logInAgain(page);
      await isLeft(other);
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      assert.equal(await words(page).inputValue(), 'Tối nay đi ăn');

      await openRoute(page, 'DoveOrderResultScreen', { orderCode: ORDER });
      await press(page, 'Thanh toán');
      await bank(page).waitFor();
      await logInAgain(other);
      await pressInPage(bank(page));
      await see(page, 'Yay ! Thành công');
      await answer(page, 'Về trang chủ');
      await isLeft(page);
      await openRoute(other, 'DoveOrderResultScreen', { orderCode: ORDER });
      await inView(other.getByText('Thanh toán thành công', { exact: true })).waitFor();
    },
    { expectErrors: /40[12]/ },
  ),

  flow(
    'who talks on one phone and logs in on another talks to the end, and both can call again',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      const huy = await enterAlso(stage, HUY);
      const talks = (one: Page) => see(one, /^00:\d\d$/);
      for (const one of [page, huy]) await one.context().grantPermissions(['camera', 'microphone']);
      await openRoute(page, 'DoveThreadDetailScreen', { partnerId: HUY_ID });
      await press(page, 'Gọi điện');
      await press(huy, 'Trả lời');
      for (const one of [page, huy]) await talks(one);

      const other = await enterAlso(stage, ME);
      await staysAway(page, stage);
      for (const one of [page, huy]) await talks(one);
      const state = () => standin.world.liveCalls!.at(-1)!.state;
      await huy.clock.install();
      await press(page, 'Kết thúc cuộc gọi');
      await isLeft(page);

      // Nobody hears her old phone hang up: his own finds out, and tells the server half a minute later.
      await see(huy, 'Kết nối yếu, đang thử lại...');
      await huy.clock.fastForward(30_000);
      await see(huy, 'Mất kết nối với người kia, cuộc gọi đã kết thúc');
      await until(() => state() === 'over');
      await other.context().grantPermissions(['camera', 'microphone']);
      await openRoute(other, 'DoveThreadDetailScreen', { partnerId: HUY_ID });
      await press(other, 'Gọi điện');
      await press(huy, 'Trả lời');
      for (const one of [other, huy]) await talks(one);
      await press(huy, 'Kết thúc cuộc gọi');
      await until(() => state() === 'over');
      await openRoute(huy, 'DoveThreadDetailScreen', { partnerId: ANH_ID });
      await press(huy, 'Gọi điện');
      await press(other, 'Trả lời');
      for (const one of [other, huy]) await talks(one);
    },
  ),
];
