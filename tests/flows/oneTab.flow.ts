import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { findOrder, inWallet, takeMoney } from '../../standins/main/shop';
import { LOGIN } from '../../standins/world';
import { show } from '../away';
import {
  answer,
  arrive,
  card,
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

/** The app opens in another tab, and stays where it is. */
async function openTab({ page, app }: Stage, query = '') {
  const tab = await openPage(page.context());
  await tab.goto(`${app}${query}`);
  return tab;
}
/** How a wallet hands a payer back to a browser. */
const BACK = '?orderType=momo_wallet&orderInfo=VK2612001&resultCode=0';
const seeElsewhere = (tab: Page) => see(tab, 'Velkor đang mở ở một tab khác');
async function goOnHere(tab: Page) {
  await tab.bringToFront();
  await tab.getByRole('button', { name: 'Dùng ở đây' }).click();
}

/** Gives the end of it: the tab then still goes on with what it was doing. */
async function hang(tab: Page) {
  let end = () => {};
  const ended = new Promise<void>((done) => (end = done));
  await tab.route('**/held', async (route) => {
    await ended;
    await route.fulfill({ body: '' });
  });
  const hung = tab.evaluate(() => {
    const request = new XMLHttpRequest();
    request.open('GET', '/held', false);
    request.send();
    velkor.store.dispatch({ type: 'slice/AccountSlice/updateUserInfo', payload: { name: 'late' } });
  });
  return () => {
    end();
    return hung;
  };
}

export default [
  flow(
    'the app stays in its tab until it is wanted in another one, with all that was written',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      const words = (tab: Page) => inView(tab.getByLabel('Tin nhắn', { exact: true }));
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await words(page).fill('Nửa câu');
      await page.waitForFunction(() => Object.keys(velkor.store.getState().chat.drafts).length);
      const tabs = await Promise.all([1, 2, 3, 4].map(() => openTab(stage)));
      for (const tab of tabs) await seeElsewhere(tab);
      assert.equal(await words(page).inputValue(), 'Nửa câu');

      // Of several that want it at once one has it in the end.
      await Promise.all(tabs.map((tab) => tab.getByRole('button', { name: 'Dùng ở đây' }).click()));
      const resting = async () => {
        const notices = [page, ...tabs].map((tab) =>
          tab.getByRole('button', { name: 'Dùng ở đây' }).isVisible(),
        );
        return (await Promise.all(notices)).filter(Boolean).length;
      };
      await until(async () => (await resting()) === 4);
      await seeElsewhere(page);
      await goOnHere(page);
      await seeHome(page);
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      assert.equal(await words(page).inputValue(), 'Nửa câu');
    },
  ),

  flow(
    'who looks at another tab once the first one is closed finds the app, and what they came for',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      const link = encodeURIComponent('velkor://?action=topUpScreen&amount=50000');
      const other = await openTab(stage, `?link=${link}`);
      await seeElsewhere(other);
      await page.close();
      await until(async () => {
        await other.evaluate(show, 'visible');
        return other.evaluate(() => document.getElementById('elsewhere')!.hidden);
      });
      await arrive(other, 'DoveTopUpScreen');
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
      const other = await openTab(stage);
      await see(other, /^Đang thanh toán, gọi điện/);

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

  flow(
    'no address and no frame takes the app from a tab where somebody pays, and the money arrives',
    async (stage) => {
      const { page, app, standin } = stage;
      await enter(stage);
      const payer = standin.world.subscribers.find(({ phone }) => phone === LOGIN.phone)!;
      const { balance } = payer;
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await press(page, /^Thanh toán .*đ$/);
      const pay = page.frameLocator('iframe').getByText('Thanh toán', { exact: true });
      await pay.waitFor();

      await seeElsewhere(await openTab(stage, BACK));
      await seeElsewhere(await openTab(stage, `?push=${encodeURIComponent('{"title":"Chào"}')}`));
      // A page of our own, of a sibling site and of a stranger shows the app in a frame.
      for (const host of ['localhost', 'shop.localhost', '127.0.0.1']) {
        const around = await openPage(page.context());
        await around.goto(`${app.replace('localhost', host)}metadata.json`);
        await around.evaluate((src) => {
          document.body.append(Object.assign(document.createElement('iframe'), { src, height: 500 }));
        }, `${app}${BACK}`);
        await around.frameLocator('iframe').getByText('Chưa mở được trang này').waitFor();
        await around.close();
      }

      await page.bringToFront();
      await pressInPage(pay);
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
      await until(() => payer.balance === balance + 100_000);
    },
  ),

  flow(
    'who comes back from the bank in another tab, on a wide window too, goes on there if they want, and is told once',
    async (stage) => {
      const { page, app } = stage;
      await enter(stage);
      const wide = await page.context().newPage();
      await wide.setViewportSize({ width: 1280, height: 800 });
      const phone = wide.frameLocator('iframe');
      await wide.goto(`${app}${BACK}`);
      await phone.getByRole('button', { name: 'Dùng ở đây' }).click();
      await phone.getByText('Kết quả thanh toán MOMO').waitFor();
      await seeElsewhere(page);
      await wide.reload();
      await phone.getByText('Minh Anh', { exact: true }).first().waitFor();
      assert.equal(await phone.getByText('Kết quả thanh toán MOMO').count(), 0);
    },
  ),

  flow(
    'a wallet’s page that leads back to the app’s own address closes, and the order is paid',
    async (stage) => {
      const { page, app, standin } = stage;
      await enter(stage);
      const orderCode = 'VK26120002';
      await page.route('**/wallet/result*', (route) => {
        takeMoney(standin.world, findOrder(standin.world, orderCode)!, inWallet(orderCode));
        return route.fulfill({ status: 302, headers: { location: `${app}${BACK}` } });
      });
      await openRoute(page, 'DoveOrderResultScreen', { orderCode });
      await press(page, card('Ví MOMO'), 'radio');
      await press(page, 'Thanh toán');
      await pressInPage(page.frameLocator('iframe').getByText('Xác nhận trả tiền'));
      await see(page, 'Yay ! Thành công');
    },
  ),

  flow('who goes on in another tab in the middle of a call has hung up', async (stage) => {
    const { page } = stage;
    await enter(stage);
    const huy = await enterAlso(stage, { phone: '0987654321', name: 'Huy Trần' });
    for (const one of [page, huy]) await one.context().grantPermissions(['camera', 'microphone']);
    await openRoute(page, 'DoveThreadDetailScreen', { partnerId: '100202' });
    await press(page, 'Gọi điện');
    await press(huy, 'Trả lời');
    await see(huy, /^00:\d\d$/);
    const other = await openTab(stage);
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
      let renew = () => {};
      const after = new Promise<void>((done) => (renew = done));
      const renewal = new Promise<void>((onHit) => standin.order('/refreshlogin', { after, onHit }));
      await page.evaluate(show, 'hidden');
      await page.evaluate(show, 'visible');
      await renewal;
      const other = await openTab(stage);
      await goOnHere(other);
      // The first one is leaving and has written the rest: all that holds it is the new login.
      await until(() =>
        other.evaluate(async () =>
          (await navigator.locks.query()).held?.some(({ name }) => name === 'velkor leaving'),
        ),
      );
      await stored(page);
      renew();
      await seeHome(other);
      await openRoute(other, 'DoveTopUpHistoryScreen');
      await until(() => sent(standin, '/get-payment-history-v2').some(({ userId }) => userId));
      assert.equal(sent(standin, '/refreshlogin').length, 1);
      // Until it says so, the first one still looks for an app that is free.
      await seeElsewhere(page);
      await startAgain(other);
      await seeHome(other);
    },
    { expectErrors: /401/ },
  ),

  flow('a tab that hung while the app went on elsewhere writes nothing afterwards', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await stored(page);
    const goOn = await hang(page);
    const other = await openTab(stage);
    await goOnHere(other);
    await seeHome(other);
    await goOn();
    await seeElsewhere(page);
    await startAgain(other);
    await seeHome(other);
    assert.notEqual(await other.evaluate(() => velkor.store.getState().account.userInfo.name), 'late');

    // Where nothing more can be stored, it leaves all the same.
    await page.evaluate(() => {
      IDBObjectStore.prototype.put = () => {
        throw new DOMException('full', 'QuotaExceededError');
      };
    });
    const goOnAgain = await hang(other);
    await goOnHere(page);
    await seeHome(page);
    await goOnAgain();
    await seeElsewhere(other);
  }),

  flow('a browser that lets nobody store anything says so', async ({ page, app }) => {
    await page.addInitScript(() =>
      Object.defineProperty(window, 'localStorage', {
        get() {
          throw new DOMException('The operation is insecure.', 'SecurityError');
        },
      }),
    );
    await page.goto(app);
    await see(page, 'Trình duyệt đang chặn cookie');
  }),
];
