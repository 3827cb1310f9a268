import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { arrive, button, card, enter, escape, inView, openRoute, press, see, sent, until } from '../enter';
import { flow } from '../flow';

/** The browser's own button, once the screen has slid in and isn't busy: before that the press would be gone. */
async function pressBack(page: Page) {
  await page.waitForTimeout(500);
  await page.getByRole('dialog').getByLabel('Đang tải').waitFor({ state: 'detached' });
  await page.evaluate(() => history.back());
}

export default [
  flow('the passport shows what is left, and balances only when asked', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await press(page, 'Hộ chiếu', 'tab');
    await page.getByRole('button', { name: 'Hộ chiếu Velkor, 0912 345 678' }).waitFor();
    await see(page, '3.2/5.0GB');
    assert.equal(await page.getByText('86.500 đ').count(), 0, 'the balance was shown unasked');

    const profiles = () => sent(standin, '/user/getprofile').length;
    // What the start asks for by itself comes first.
    let before = -1;
    while (before !== profiles()) {
      before = profiles();
      await page.waitForTimeout(1500);
    }
    await page.getByLabel('Hiện số dư').first().click();
    await see(page, '86.500 đ');
    await see(page, '15.000 đ');
    await page.getByLabel('Ẩn số dư').first().click();
    await page.getByText('86.500 đ').waitFor({ state: 'detached' });
    await until(() => profiles() > before);
    assert.equal(profiles(), before + 1, 'only showing the balances asks for them');

    await press(page, /^VK90.*ngoại mạng/);
    const params = await arrive(page, 'DovePackageDetailScreen');
    assert.deepEqual([params?.code, params?.register], ['VK90', true]);
  }),

  flow('the journey that sends the user to the passport ends there, after a look about', async (stage) => {
    const { page, standin } = stage;
    standin.world.doveConfig = { CHECK_PASSPORT_TIMER: 5 };
    await enter(stage);
    await page.evaluate(() => {
      velkor.store.dispatch({
        type: 'slice/DoveSlice/setPendingCompleteMission',
        payload: 'CHECK_PASSPORT',
      });
    });
    await press(page, 'Hộ chiếu', 'tab');
    await see(page, /^Lướt \ds để hoàn thành nhiệm vụ$/);
    assert.equal((await arrive(page, 'DoveCompleteMissionScreen'))?.missionAction, 'CHECK_PASSPORT');
  }),

  flow('the store leads to a package, and a promotion opens once', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await press(page, 'Cửa hàng', 'tab');
    await press(page, / 3 tháng$/, 'tab');
    await press(page, card('Velkor Chill 3 tháng 3VK60'));
    assert.equal((await arrive(page, 'DovePackageDetailScreen'))?.id, 4);
    await pressBack(page);
    await press(page, /^Nạp 100\.000.*, nhận/);
    const own = { card: 'bank', amount: 100000, phone: '0912345678' };
    assert.deepEqual(await arrive(page, 'DoveTopUpScreen'), own);
    await pressBack(page);

    await press(page, 'Hộ chiếu', 'tab');
    standin.order('HOPQUA/token', { delay: 1000 });
    await page.getByRole('link', { name: 'Hộp quà của Pako' }).dblclick();
    await page.locator('[role=link][aria-busy=true]').waitFor();
    await arrive(page, 'DoveWebViewScreen');
    assert.equal(sent(standin, 'HOPQUA/token').length, 1);
  }),

  flow(
    'a notification that is read lowers the count, and all can be read at once',
    async (stage) => {
      const { page, standin } = stage;
      // The news that greet the user get lost at first.
      standin.order('/api/v1/notification/my', { status: 500 });
      await enter(stage);
      await page.getByLabel('Thông báo, 6 mới').click();
      await press(page, /^Chưa đọc. Gói Velkor Vibe/);
      await see(page, 'Cảm ơn bạn đã đồng hành cùng');
      await page.getByRole('button', { name: 'Đóng', exact: true }).dblclick();
      await page
        .getByRole('button', { name: /^Gói Velkor Vibe/ })
        .first()
        .waitFor();
      await press(page, /^Chưa đọc. Cuối tuần/);
      await press(page, 'Xem ngay');
      await arrive(page, 'DoveTopUpScreen');
      await pressBack(page);
      await arrive(page, 'DoveNotificationListScreen');
      await pressBack(page);
      const bell = page.getByLabel('Thông báo, 4 mới');
      await bell.waitFor();
      const moveOn = standin.hold(({ path }) => path.endsWith('/phone/inbox'));
      await bell.click();

      // What the list holds is shown even when the rest doesn't come.
      standin.order('/api/v1/notification/view/899', { status: 500 });
      await press(page, /^Chưa đọc. Pako đói rồi nè/);
      await page.getByRole('dialog', { name: 'Pako đói rồi nè' }).waitFor();
      await escape(page);

      // What comes while the question stands there is read, too.
      await page.getByLabel('Đánh dấu tất cả là đã đọc').click();
      await button(page, 'Đồng ý').waitFor();
      moveOn();
      await see(page, 'Pako có áo mới');
      await press(page, 'Đồng ý');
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
      // The end of the short list that is held is reached before the first page has come anew.
      standin.order('/api/v1/notification/my', { delay: 1500 });
      await page.getByLabel('Thông báo, 6 mới').click();
      await page.waitForFunction(() => {
        return velkor.store.getState().notification.page > 0;
      });

      await press(page, /^Chưa đọc. Pako đói rồi nè/);
      await page.getByRole('dialog', { name: 'Pako đói rồi nè' }).waitFor();
      await press(page, 'Đóng');
      await openRoute(page, 'DoveUtilitiesScreen');
      await arrive(page, 'DoveUtilitiesScreen');
      await page.waitForTimeout(300);
      await pressBack(page);
      await arrive(page, 'DoveNotificationListScreen');
    },
  ),

  flow(
    'ten taps on the version change the environment, and signing out ends the pushes first',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await press(page, 'Menu', 'tab');
      const version = page.getByText(/^Phiên bản/);
      for (let i = 0; i < 9; i++) await version.click();
      const draws = () => sent(standin, '/promotion/get').length;
      const before = draws();
      await press(page, 'Trang chủ', 'tab');
      await press(page, 'Menu', 'tab');
      await version.click();
      assert.equal(await page.getByText(/^Phiên bản.*\.dev$/).count(), 0, 'the taps were counted on');
      assert.equal(draws(), before, 'the home asked anew, though nothing could have changed');

      await press(page, 'Đăng xuất');
      await inView(page.getByRole('dialog').getByRole('button', { name: 'Đăng xuất' })).click();
      await page.getByLabel('Số điện thoại').waitFor();
      // It leaves a moment after the login screen has come.
      const cleared = await until(() => sent(standin, '/user/clearToken')[0]);
      assert(cleared.userId, 'the push token was cleared without the session it belongs to');
    },
  ),

  flow('the hub of utilities leads everywhere', async (stage) => {
    const { page } = stage;
    await enter(stage);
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
      await press(page, tile);
      await arrive(page, route);
      await pressBack(page);
      await arrive(page, 'DoveUtilitiesScreen');
    }
    await press(page, 'Đồng bộ thuê bao');
    await see(page, 'Bạn đã là cư dân Velkor rồi nha');
  }),
];
