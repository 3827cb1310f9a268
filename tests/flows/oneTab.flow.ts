import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { LOGIN } from '../../standins/world';
import { show } from '../away';
import {
  answer,
  enter,
  enterAlso,
  inView,
  openRoute,
  press,
  pressInPage,
  see,
  seeHome,
  sent,
  startAgain,
  stored,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';
import { openPage } from '../phone';

const newTab = async ({ page, app }: Stage) => {
  const tab = await openPage(page.context());
  await tab.goto(app);
  return tab;
};
const seeElsewhere = (tab: Page) => see(tab, 'Velkor đang mở ở một thẻ khác');
const goOnHere = async (tab: Page) => {
  await tab.bringToFront();
  await tab.getByRole('button', { name: 'Dùng ở đây' }).click();
};

export default [
  flow(
    'the app goes on in a new tab with all that was written, and in the old one when asked',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      const words = (tab: Page) => inView(tab.getByLabel('Tin nhắn', { exact: true }));
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await words(page).fill('Nửa câu');
      await page.waitForFunction(() => Object.keys(velkor.store.getState().chat.drafts).length);
      const tabs = await Promise.all([1, 2, 3].map(() => newTab(stage)));
      // Of those that open at once one has it in the end, and all others say so.
      const isHere = async (tab: Page) =>
        !(await tab.getByRole('button', { name: 'Dùng ở đây' }).isVisible());
      const withApp = async () => {
        const here = await Promise.all(tabs.map(isHere));
        return tabs.filter((_, i) => here[i]);
      };
      await until(async () => (await withApp()).length === 1);
      await seeHome((await withApp())[0]);
      await seeElsewhere(page);

      await goOnHere(page);
      await seeHome(page);
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      assert.equal(await words(page).inputValue(), 'Nửa câu');
      for (const tab of tabs) await seeElsewhere(tab);
    },
  ),

  flow(
    'who pays in a tab that sleeps is asked in another one first, and the money arrives',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      const payer = standin.world.subscribers.find(({ phone }) => phone === LOGIN.phone)!;
      const { balance } = payer;
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await press(page, /^Thanh toán .*đ$/);
      const pay = page.frameLocator('iframe').getByText('Thanh toán', { exact: true });
      await pay.waitFor();
      await page.evaluate(show, 'hidden');
      const devtools = await page.context().newCDPSession(page);
      await devtools.send('Page.setWebLifecycleState', { state: 'frozen' });
      const other = await newTab(stage);
      await see(other, 'Bạn đang thanh toán ở đó');

      await devtools.send('Page.setWebLifecycleState', { state: 'active' });
      await page.bringToFront();
      await page.evaluate(show, 'visible');
      await pressInPage(pay);
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
      assert.equal(payer.balance, balance + 100_000);
      await answer(page, 'Đóng');
      await goOnHere(other);
      await seeHome(other);
      await seeElsewhere(page);
    },
  ),

  flow('who goes on in another tab in the middle of a call has hung up', async (stage) => {
    const { page } = stage;
    await enter(stage);
    const huy = await enterAlso(stage, { phone: '0987654321', name: 'Huy Trần' });
    for (const one of [page, huy]) await one.context().grantPermissions(['camera', 'microphone']);
    await openRoute(page, 'DoveThreadDetailScreen', { partnerId: '100202' });
    await press(page, 'Gọi thoại');
    await press(huy, 'Trả lời');
    await see(huy, /^00:\d\d$/);
    const other = await newTab(stage);
    await see(other, 'Bạn đang gọi điện ở đó');
    await goOnHere(other);
    await huy.getByRole('button', { name: 'Kết thúc cuộc gọi' }).waitFor({ state: 'detached' });
    await seeHome(other);
  }),

  flow(
    'another tab waits for the login that is just being renewed',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await stored(page);
      for (const session of standin.world.sessions) session.expiresAt = 0;
      const renewal = new Promise<void>((onHit) => standin.order('/refreshlogin', { delay: 4000, onHit }));
      await page.evaluate(show, 'hidden');
      await page.evaluate(show, 'visible');
      await renewal;
      const other = await newTab(stage);
      await seeHome(other);
      assert.equal(sent(standin, '/refreshlogin').length, 1);
      await startAgain(other);
      await seeHome(other);
    },
    { expectErrors: /401/ },
  ),

  flow('a tab that hung while the app went on elsewhere writes nothing afterwards', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await stored(page);
    let goOn = () => {};
    const held = new Promise<void>((done) => (goOn = done));
    await page.route('**/held', async (route) => {
      await held;
      await route.fulfill({ body: '' });
    });
    const hung = page.evaluate(() => {
      const request = new XMLHttpRequest();
      request.open('GET', '/held', false);
      request.send();
      velkor.store.dispatch({ type: 'slice/AccountSlice/updateUserInfo', payload: { name: 'late' } });
      void velkor.stored();
    });
    const other = await newTab(stage);
    await seeHome(other);
    goOn();
    await hung;
    await seeElsewhere(page);
    await startAgain(other);
    await seeHome(other);
    assert.notEqual(await other.evaluate(() => velkor.store.getState().account.userInfo.name), 'late');
  }),

  flow('a browser that lets nobody store anything says so', async ({ page, app }) => {
    await page.addInitScript(() =>
      Object.defineProperty(window, 'sessionStorage', {
        get() {
          throw new DOMException('The operation is insecure.', 'SecurityError');
        },
      }),
    );
    await page.goto(app);
    await see(page, 'Trình duyệt đang chặn cookie');
  }),
];
