import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, inView, openRoute, skipTour } from '../enter';
import { flow } from '../flow';

interface Route {
  name: string;
  params?: Record<string, unknown>;
}
const routeOf = (page: Page) =>
  page.evaluate(() => {
    const { velkor } = window as unknown as { velkor: { navigation: { getCurrentRoute: () => Route } } };
    const { name, params } = velkor.navigation.getCurrentRoute();
    return { name, params };
  });

async function arrive(page: Page, name: string) {
  for (let i = 0; i < 80; i++) {
    const route = await routeOf(page);
    if (route.name === name) return route.params;
    await page.waitForTimeout(100);
  }
  throw new Error(`${name} didn't open, but ${(await routeOf(page)).name}`);
}

/** The browser's own button, once the screen has slid in and isn't busy: before that the press would be gone. */
async function goBack(page: Page) {
  await page.waitForTimeout(500);
  await page.getByRole('dialog').getByLabel('Đang tải').waitFor({ state: 'detached' });
  await page.evaluate(() => history.back());
}

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

export default [
  flow('the passport shows what is left, and balances only when asked', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await skipTour(page);
    await openTab(page, 'Hộ chiếu');
    await page.getByRole('button', { name: 'Hộ chiếu Velkor, 0912 345 678' }).waitFor();
    await page.getByText('3.2/5.0GB').waitFor();
    assert.equal(await page.getByText('86.500 đ').count(), 0, 'the balance was shown unasked');

    const profiles = () => standin.requests.filter(({ path }) => path.endsWith('/user/getprofile')).length;
    const before = profiles();
    await page.getByLabel('Hiện số dư').first().click();
    await page.getByText('86.500 đ').waitFor();
    await page.getByText('15.000 đ').waitFor();
    await page.getByLabel('Ẩn số dư').first().click();
    await page.getByText('86.500 đ').waitFor({ state: 'detached' });
    assert.equal(profiles(), before + 1, 'only showing the balances asks for them');

    await page.getByRole('button', { name: /^VK90, còn/ }).click();
    const params = await arrive(page, 'DovePackageDetailScreen');
    assert.deepEqual([params?.code, params?.register], ['VK90', true]);
  }),

  flow('the journey that sends the user to the passport ends there, after a look about', async (stage) => {
    const { page, standin } = stage;
    standin.world.doveConfig = { CHECK_PASSPORT_TIMER: 5 };
    await enter(stage);
    await skipTour(page);
    await page.evaluate(() => {
      const { velkor } = window as unknown as { velkor: { store: { dispatch: (action: object) => void } } };
      velkor.store.dispatch({
        type: 'slice/DoveSlice/setPendingCompleteMission',
        payload: 'CHECK_PASSPORT',
      });
    });
    await openTab(page, 'Hộ chiếu');
    await page.getByText(/^Lướt \ds để hoàn thành nhiệm vụ$/).waitFor();
    assert.deepEqual(await arrive(page, 'DoveCompleteMissionScreen'), { missionAction: 'CHECK_PASSPORT' });
  }),

  flow('the store leads to a package, and a promotion opens once', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await skipTour(page);
    await openTab(page, 'Cửa hàng');
    await page.getByRole('tab', { name: '3 tháng' }).click();
    await page.getByRole('button', { name: 'Velkor Chill 3 tháng 3VK60' }).click();
    assert.equal((await arrive(page, 'DovePackageDetailScreen'))?.id, 4);
    await goBack(page);
    await page.getByRole('button', { name: /^Nạp 100000, nhận/ }).click();
    assert.deepEqual(await arrive(page, 'DoveTopUpScreen'), { card: 'bank', amount: 100000 });
    await goBack(page);

    await openTab(page, 'Hộ chiếu');
    standin.order('HOPQUA/token', { delay: 1000 });
    await page.getByRole('link', { name: 'Hộp quà của Pako' }).dblclick();
    await page.locator('[role=link][aria-busy=true]').waitFor();
    await arrive(page, 'DoveWebViewScreen');
    assert.equal(standin.requests.filter(({ path }) => path.endsWith('HOPQUA/token')).length, 1);
  }),

  flow(
    'a notification that is read lowers the count, and all can be read at once',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await skipTour(page);
      await page.getByLabel('Thông báo, 6 mới').click();
      await page.getByRole('button', { name: /^Chưa đọc. Gói Velkor Vibe/ }).click();
      await page.getByText('Cảm ơn bạn đã đồng hành cùng').waitFor();
      await page.getByRole('button', { name: 'Đóng', exact: true }).dblclick();
      await page
        .getByRole('button', { name: /^Gói Velkor Vibe/ })
        .first()
        .waitFor();
      await page.getByRole('button', { name: /^Chưa đọc. Cuối tuần/ }).click();
      await page.getByRole('button', { name: 'Xem ngay' }).click();
      await arrive(page, 'DoveTopUpScreen');
      await goBack(page);
      assert.equal((await routeOf(page)).name, 'DoveNotificationListScreen');
      await goBack(page);
      await page.getByLabel('Thông báo, 4 mới').click();

      // What the list holds is shown even when the rest doesn't come.
      standin.order('/api/v1/notification/view/899', { status: 500 });
      await page.getByRole('button', { name: /^Chưa đọc. Pako đói rồi nè/ }).click();
      await page.getByRole('dialog', { name: 'Pako đói rồi nè' }).waitFor();
      await page.keyboard.press('Escape');

      await page.getByLabel('Đánh dấu tất cả là đã đọc').click();
      await page.getByRole('button', { name: 'Đồng ý' }).click();
      await page
        .getByRole('button', { name: /^Chưa đọc/ })
        .first()
        .waitFor({ state: 'detached' });
      await page.waitForTimeout(500);
      assert.equal(await page.getByRole('button', { name: /^Chưa đọc/ }).count(), 0, 'the dots came back');
    },
    { expectErrors: /500/ },
  ),

  flow(
    'old notifications follow the known ones, and a sheet that is covered while it closes goes',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await skipTour(page);
      // The end of the short list that is held is reached before the first page has come anew.
      standin.order('/api/v1/notification/my', { delay: 1500 });
      await page.getByLabel('Thông báo, 6 mới').click();
      await page.waitForFunction(() => {
        const { velkor } = window as unknown as {
          velkor: { store: { getState: () => { notification: { page: number } } } };
        };
        return velkor.store.getState().notification.page > 0;
      });

      await page.getByRole('button', { name: /^Chưa đọc. Pako đói rồi nè/ }).click();
      await page.getByRole('dialog', { name: 'Pako đói rồi nè' }).waitFor();
      await page.getByRole('button', { name: 'Đóng', exact: true }).click();
      await openRoute(page, 'DoveUtilitiesScreen');
      await arrive(page, 'DoveUtilitiesScreen');
      await page.waitForTimeout(300);
      await goBack(page);
      await arrive(page, 'DoveNotificationListScreen');
    },
  ),

  flow(
    'ten taps on the version change the environment, and signing out ends the pushes first',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await skipTour(page);
      await openTab(page, 'Menu');
      const version = page.getByText(/^Phiên bản/);
      for (let i = 0; i < 9; i++) await version.click();
      await openTab(page, 'Trang chủ');
      await openTab(page, 'Menu');
      await version.click();
      assert.equal(await page.getByText(/^Phiên bản.*\.dev$/).count(), 0, 'the taps were counted on');

      await page.getByRole('button', { name: 'Đăng xuất' }).click();
      await inView(page.getByRole('dialog').getByRole('button', { name: 'Đăng xuất' })).click();
      await page.getByLabel('Số điện thoại').waitFor();
      // It leaves a moment after the login screen has come.
      await page.waitForTimeout(1000);
      const cleared = standin.requests.find(({ path }) => path.endsWith('/user/clearToken'));
      assert(cleared?.userId, 'the push token was cleared without the session it belongs to');
    },
  ),

  flow('the hub of utilities leads everywhere', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await skipTour(page);
    const places: [tile: string, route: string][] = [
      ['Nạp thẻ cào', 'DoveTopUpScreen'],
      ['Tra cước', 'DoveChargingHistoryScreen'],
      ['Ưu đãi của tôi', 'DoveVoucherScreen'],
      ['Mua SIM', 'DoveSearchSubscriberScreen_step0'],
      ['Kích hoạt SIM', 'DoveActivationVerifySimScreen'],
      ['Tra cứu đơn hàng', 'DoveLookupOrderScreen'],
      ['Pako AI', 'DoveConfirmToUseChatGPTScreen'],
      ['Điều khoản & điều kiện', 'DoveTermAndConditionScreen'],
    ];
    await openRoute(page, 'DoveUtilitiesScreen');
    for (const [tile, route] of places) {
      await inView(page.getByRole('button', { name: tile, exact: true })).click();
      await arrive(page, route);
      await goBack(page);
      await arrive(page, 'DoveUtilitiesScreen');
    }
    await inView(page.getByRole('button', { name: 'Đồng bộ thuê bao' })).click();
    await page.getByText('Bạn đã là cư dân Velkor rồi nha').waitFor();
  }),
];
