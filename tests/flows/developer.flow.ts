import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { LOGIN } from '../../standins/world';
import { enter, inView, openApp, openRoute, seeHome, showStage, typeNumber } from '../enter';
import { flow } from '../flow';

interface Velkor {
  setEnv: (env: 'DEV' | 'PROD') => void;
  shake: () => void;
  navigation: { getCurrentRoute: () => { name: string }; goBack: () => void };
  store: { getState: () => { account: { userInfo: object }; logger: { logs: object[] } } };
}
declare const velkor: Velkor;

async function logInByPassword(page: Page) {
  await openRoute(page, 'DovePhoneLoginScreen');
  await page.getByRole('button', { name: 'Đăng nhập bằng mật khẩu' }).waitFor();
  await typeNumber(page);
  await page.getByRole('button', { name: 'Đăng nhập bằng mật khẩu' }).click();
  await page.getByLabel('Mật khẩu', { exact: true }).fill(LOGIN.password);
  await page.getByRole('button', { name: 'Đăng nhập', exact: true }).click();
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

    await page.getByRole('button', { name: 'Đổi avatar' }).click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Thư viện ảnh' }).click();
    await (await chooser).setFiles(PICTURE);
    await page.waitForFunction(() => JSON.stringify(velkor.store.getState().logger).includes('/user/update'));

    await page.evaluate(() => velkor.shake());
    const row = (text: string) => page.getByRole('button').filter({ hasText: text }).first();
    await row('mất kết nối').filter({ hasText: '/user/update' }).waitFor();
    await row('/user/upload').waitFor();
    await row('refreshlogin').click();
    await page.getByText('refresh_key').first().waitFor();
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
  const inMenu = (name: string) => inView(page.getByRole('button', { name, exact: true }));
  const route = () => page.evaluate(() => velkor.navigation.getCurrentRoute().name);
  await inMenu('Test api').click();
  await page.waitForTimeout(300);
  assert.equal(await route(), 'TestRootScreen');

  await inMenu('Tet2').click();
  await page.locator('link[rel=icon][href*="Tet2"]').waitFor({ state: 'attached' });
  await inMenu('Test các màn hình').click();
  await inMenu('Qoz Throwback').click();
  await page.waitForTimeout(300);
  assert.equal(await route(), 'TestPageScreen');
  await inMenu('Nạp tiền').click();
  await page.waitForFunction(() => velkor.navigation.getCurrentRoute().name === 'DoveTopUpScreen');
  await page.evaluate(() => velkor.navigation.goBack());
  await page.waitForFunction(() => velkor.navigation.getCurrentRoute().name === 'TestPageScreen');

  await inView(page.getByRole('button', { name: 'Quay lại' })).click();
  await inMenu('Test các component').click();
  await inView(page.getByText('Press me')).first().click();
  await inMenu('Change animation').waitFor();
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
    await page.getByRole('tab', { name: 'RESPONSE' }).click();
    await page.getByText('"refreshKey": "••••••"').waitFor();
    await page.getByLabel('Sao chép').click();
    await page.getByText('Đã sao chép').waitFor();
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
    await page.getByText('Debug API Logger').waitFor();
    await page.getByRole('button').filter({ hasText: 'passwordlogin' }).click();
    await page.getByText('"refreshKey": "••••••"').last().waitFor();
    const seen = await page.evaluate(
      () => document.body.innerText + JSON.stringify(velkor.store.getState().logger),
    );
    for (const secret of [session.apiSecret, session.refreshKey, LOGIN.password])
      assert(!(seen + saved + copied).includes(secret), `${secret} can be read`);
    await page.getByRole('button', { name: 'Đóng' }).click();
    await page.getByText('Debug API Logger').waitFor({ state: 'detached' });
    await page.evaluate(() => velkor.shake());
    await page.getByText('Debug API Logger').waitFor();
  },
);

export default [calls, recorded, testMenu];
