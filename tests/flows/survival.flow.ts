import assert from 'node:assert/strict';
import {
  answer,
  askForCode,
  enter,
  enterAlso,
  openApp,
  openRoute,
  press,
  see,
  seeHome,
  startAgain,
  stored,
  typeCode,
} from '../enter';
import { flow } from '../flow';
import type { Page } from 'playwright-core';

/** Changes the app's state from outside, as replies and older builds may have left it. */
const setApp = (page: Page, state: object) =>
  page.evaluate((payload) => {
    velkor.store.dispatch({ type: 'slice/AppSlice/updateState', payload });
  }, state);

export default [
  flow('a state of any size comes back at the next start', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await setApp(page, { serviceList: Array.from({ length: 40_000 }, (_, id) => ({ id, name: 'Dịch vụ' })) });
    await startAgain(page);
    await seeHome(page);
  }),

  flow(
    'what breaks the home costs one start, never the login',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await setApp(page, { bannerList: { home_gallery: [null] } });
      await page.getByRole('button', { name: 'Thử lại' }).waitFor();
      await startAgain(page);
      await seeHome(page);
    },
    { expectErrors: /./ },
  ),

  flow(
    'a friend’s call can be answered in a page that stayed open over a release',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await page.waitForFunction(() =>
        performance.getEntriesByType('resource').some(({ name }) => /AnswerCallScreen.*\.js$/.test(name)),
      );
      await page.route(/\.js$/, (route) => route.fulfill({ status: 404 }));
      const huy = await enterAlso(stage, { phone: '0987654321', name: 'Huy Trần' });
      for (const one of [page, huy]) await one.context().grantPermissions(['camera', 'microphone']);
      await openRoute(huy, 'DoveThreadDetailScreen', { partnerId: '100201' });
      await press(huy, 'Gọi điện');
      await press(page, 'Trả lời');
      for (const one of [page, huy]) await see(one, /^00:\d\d$/);
    },
    { expectErrors: /404/ },
  ),

  flow(
    'a page that stayed open over a release offers the new one at each press that needs a file of its own',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      const question = page.getByText('Đã có bản cập nhật');
      const isAsked = async (answer: string) => {
        await question.waitFor();
        await page.getByRole('button', { name: answer }).click();
      };
      await page.route(/(DoveFAQ|DoveMenuScreen).*\.js$/, (route) => route.fulfill({ status: 404 }));
      // Some servers send the app's page for what is missing, and at the first press there is no line.
      const isPage = { contentType: 'text/html', body: '<!doctype html>' };
      let hasLine = false;
      await page.route(/CalendarPickerModal.*\.js$/, (route) =>
        hasLine ? route.fulfill(isPage) : route.abort(),
      );
      await page.route(stage.app, async (route) => {
        if (route.request().resourceType() !== 'fetch') return route.continue();
        const response = await route.fetch();
        const body = (await response.text()).replace(/index-\w+\.js/, 'index-newer.js');
        return route.fulfill({ response, body });
      });
      // A finger stays down for a moment, and tabs don't wait for that.
      await page.getByRole('tab', { name: 'Menu' }).click({ delay: 150 });
      await isAsked('Để sau');
      await openRoute(page, 'DoveUpdateInfoResultScreen');
      const isLost = page.waitForEvent('requestfailed');
      await press(page, /^Ngày cấp/);
      await isLost;
      hasLine = true;
      await isAsked('Để sau');
      for (const name of ['Ngày cấp', 'Ngày sinh', 'Ngày cấp']) {
        await press(page, new RegExp(`^${name}`));
        await isAsked('Để sau');
        // Whoever fills in the rest is left in peace.
        await page.getByPlaceholder('Nhập nơi cấp').click();
        await page.waitForTimeout(1500);
        assert.equal(await question.count(), 0);
      }

      // Nobody loads the page again with a payment open.
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await press(page, /^Thanh toán .*đ$/);
      await page.frameLocator('iframe').getByText('Thanh toán', { exact: true }).waitFor();
      await openRoute(page, 'DoveFAQ');
      await press(page, 'Thử lại');
      await page.waitForTimeout(1000);
      assert.equal(await question.count(), 0);
      await press(page, 'Quay lại');
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');

      await openRoute(page, 'DoveUpdateInfoResultScreen');
      await press(page, /^Ngày cấp/);
      await Promise.all([page.waitForEvent('load'), isAsked('Tải lại')]);
      await seeHome(page);
    },
    { expectErrors: /404|ERR_|DoveFAQ|DoveMenu|CalendarPicker|SyntaxError/ },
  ),

  flow(
    'a screen that the line did not bring lets the user go back, and comes with the line',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await page.context().setOffline(true);
      for (const leaves of [true, false]) {
        await openRoute(page, 'DoveFAQ');
        await see(page, 'màn hình này chưa mở được');
        if (leaves) await press(page, 'Quay lại');
      }
      await page.context().setOffline(false);
      await page.getByText('Góp ý', { exact: true }).waitFor();
    },
    { expectErrors: /ERR_|DoveFAQ|[Ll]oad/ },
  ),

  flow('who is sent to the classic presentation can still log in', async ({ page, app }) => {
    await openApp(page, app);
    // The app's own listeners come after the first screen.
    await page.waitForFunction(() => velkor.store.getState().app.appState);
    await page.evaluate(() => {
      const payload = { forceOriginVersion: 'true' };
      velkor.store.dispatch({ type: 'slice/AppSlice/updateConfig', payload });
    });
    await page.waitForFunction(() => !velkor.store.getState().app.isDoveVersion);
    await stored(page);
    await askForCode(page);
    await typeCode(page);
    await seeHome(page);
    await startAgain(page);
    await seeHome(page);
  }),
];
