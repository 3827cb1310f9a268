import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { LOGIN } from '../../standins/world';
import {
  arrive,
  button,
  closeDialog,
  enter,
  goBack,
  inView,
  openApp,
  openRoute,
  press,
  see,
  seeHome,
  showStage,
  typeNumber,
} from '../enter';
import { flow } from '../flow';

async function logInByPassword(page: Page) {
  await openRoute(page, 'DovePhoneLoginScreen');
  await page.getByRole('button', { name: 'Đăng nhập bằng mật khẩu' }).waitFor();
  await typeNumber(page);
  await press(page, 'Đăng nhập bằng mật khẩu');
  await page.getByLabel('Mật khẩu', { exact: true }).fill(LOGIN.password);
  await press(page, 'Đăng nhập');
  await seeHome(page);
}

const PICTURE = path.join(
  __dirname,
  '../../app/assets/images/dove_img_default_avatar/base/dove_img_default_avatar.png',
);

const recorded = flow(
  'a renewed session, a lost connection and a new avatar can be read, without their secrets',
  async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await page.evaluate(() => velkor.setEnv('DEV'));
    await showStage(stage, 'ControlStates');
    await page.getByRole('button', { name: 'Đổi avatar' }).waitFor();
    const old = standin.world.sessions.map((one) => ({ ...one }));
    for (const session of standin.world.sessions) session.expiresAt = 0;
    // After a break, browsers try each connection that is still open.
    standin.order('/user/update', { drop: true }, 50);

    await press(page, 'Đổi avatar');
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Thư viện ảnh');
    await (await chooser).setFiles(PICTURE);
    await page.waitForFunction(() => JSON.stringify(velkor.store.getState().logger).includes('/user/update'));
    // It says that the connection is gone, and would lie above the records.
    await closeDialog(page);

    await page.evaluate(() => velkor.shake());
    const row = (text: string) => page.getByRole('button').filter({ hasText: text }).first();
    await row('mất kết nối').filter({ hasText: '/user/update' }).waitFor();
    await row('/user/upload').waitFor();
    await row('refreshlogin').click();
    await see(page, 'refresh_key');
    const seen = await page.evaluate(
      () => document.body.innerText + JSON.stringify(velkor.store.getState().logger),
    );
    for (const { apiSecret, refreshKey } of [...old, ...standin.world.sessions])
      assert(!seen.includes(apiSecret) && !seen.includes(refreshKey), 'a secret can be read');
  },
  { expectErrors: /401|ERR_/ },
);

const testMenu = flow('the test menu opens what exists, above itself, and nothing else', async (stage) => {
  const { page } = stage;
  await enter(stage);
  await openRoute(page, 'TestNavigatorScreen');
  await press(page, 'Test api');
  await arrive(page, 'TestRootScreen');

  await press(page, 'Tet2');
  await page.locator('link[rel=icon][href*="Tet2"]').waitFor({ state: 'attached' });
  await press(page, 'Test các màn hình');
  await press(page, 'Qoz Throwback');
  await arrive(page, 'TestPageScreen');
  await press(page, 'Nạp tiền');
  await arrive(page, 'DoveTopUpScreen');
  await goBack(page);
  await arrive(page, 'TestPageScreen');

  await press(page, 'Quay lại');
  await press(page, 'Test các component');
  await inView(page.getByText('Press me')).first().click();
  await button(page, 'Change animation').waitFor();
  const player = page.frameLocator('iframe[title="Spine"]').locator('canvas');
  await player.waitFor();
});

const calls = flow(
  'developers find, read, copy and save every call, and never a secret',
  async ({ page, app, standin }) => {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await openApp(page, app);
    await page.evaluate(() => velkor.setEnv('DEV'));
    await logInByPassword(page);

    const [session] = standin.world.sessions;
    await openRoute(page, 'DoveLogsScreen');
    await page.getByPlaceholder('Tìm kiếm').fill('AUTH/Passwordlogin');
    await page.getByText('POST', { exact: false }).filter({ hasText: 'passwordlogin' }).first().click();
    await press(page, 'RESPONSE', 'tab');
    await see(page, '"refreshKey": "••••••"');
    await page.getByLabel('Sao chép').click();
    await see(page, 'Đã sao chép');
    const copied = await page.evaluate(() => navigator.clipboard.readText());
    assert.match(copied, /^\{"errors":null,"data":\{/);

    const download = page.waitForEvent('download');
    await page.getByLabel('Lưu file').click();
    const file = await download;
    assert.match(file.suggestedFilename(), /^\d{14}-id[0-9a-f]{4}\.txt$/);
    const saved = fs.readFileSync(await file.path(), 'utf8');
    assert.deepEqual(Object.keys(JSON.parse(saved)), [
      'id',
      'time',
      'request',
      'response',
      'header',
      'url',
      'method',
    ]);

    await page.evaluate(() => velkor.shake());
    await see(page, 'Debug API Logger');
    await page.getByRole('button').filter({ hasText: 'passwordlogin' }).click();
    await see(page, '"refreshKey": "••••••"');
    const seen = await page.evaluate(
      () => document.body.innerText + JSON.stringify(velkor.store.getState().logger),
    );
    for (const secret of [session.apiSecret, session.refreshKey, LOGIN.password])
      assert(!(seen + saved + copied).includes(secret), `${secret} can be read`);
    await press(page, 'Đóng');
    await page.getByText('Debug API Logger').waitFor({ state: 'detached' });
    await page.evaluate(() => velkor.shake());
    await see(page, 'Debug API Logger');
  },
);

export default [calls, recorded, testMenu];
