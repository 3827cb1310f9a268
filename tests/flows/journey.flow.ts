import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { countStep } from '../../standins/game/missions';
import { playerOf } from '../../standins/game/players';
import type { Standin } from '../../standins/server';
import { button, enter, goBack, inView, openRoute, press, see, sent, until } from '../enter';
import { flow } from '../flow';

const ME = '100201';

const walk = (standin: Standin, steps: number) => {
  for (let i = 0; i < steps; i++) countStep(standin.world, ME);
};
const reward = (page: Page) => inView(page.getByText('Yay! Bạn đã hoàn thành nhiệm vụ'));
/** The map comes to rest before anything new opens on it. */
const settle = (page: Page) => page.waitForTimeout(2000);

export default [
  flow('a newcomer tells the water king a nickname, once', async (stage) => {
    const { page, standin } = stage;
    walk(standin, 1);
    await enter(stage);
    await press(page, /^Hành trình mùa/);
    await press(page, 'Thực hiện ngay');
    await press(page, 'Tiếp tục');
    await page.getByRole('textbox', { name: 'Biệt danh' }).fill('Bống');
    await press(page, 'Tiếp tục');
    await press(page, 'Xác nhận');
    await press(page, 'Tiếp tục');
    await press(page, /Sư Tử/);
    standin.order('user/update', { delay: 800 });
    const done = page.getByRole('button', { name: 'Hoàn thành' });
    await done.click();
    await done.click({ force: true, timeout: 500 }).catch(() => {});
    await reward(page).waitFor();
    await page.getByLabel('+60 xu').waitFor();
    await press(page, 'Nhận');
    await page.getByLabel(/^Nhiệm vụ 3: .*đang chờ bạn/).waitFor();
    await settle(page);
    assert.equal(await reward(page).count(), 0, 'the map showed the reward again');
    assert.equal(sent(standin, 'user/update').length, 1);
    const [{ body }] = sent(standin, 'complete-mission');
    const { nickname, zodiac } = body.customData as Record<string, unknown>;
    assert.deepEqual([sent(standin, 'complete-mission').length, nickname, zodiac], [1, 'Bống', 'Leo']);
  }),

  flow('a full mascot gets hungry for its mission, eats, and grows', async (stage) => {
    const { page, standin } = stage;
    const player = playerOf(standin.world, ME);
    Object.assign(player, { FEED_STATUS: 'FULL', requireFeedAt: new Date(Date.now() + 9e6).toISOString() });
    walk(standin, 3);
    player.exp = 7400;
    await enter(stage);
    await openRoute(page, 'DoveJourneyMissionScreen');
    await press(page, 'Thực hiện ngay');
    await press(page, 'Chén ngay');
    await page.waitForFunction(() => velkor.store.getState().dove.pako?.FEED_STATUS === 'HUNGRY');
    await page.getByLabel(/^Cho ăn/).click();
    await reward(page).waitFor();
    // One joy after the other.
    await press(page, 'Nhận');
    await see(page, 'Thăng cấp');
    await page.getByLabel('+300 xu').waitFor();
    await press(page, 'Nhận');
    await page.getByLabel(/^Cho ăn/).waitFor();
  }),

  flow('a game that the server counts brings its reward when the user is back on the map', async (stage) => {
    const { page, standin } = stage;
    walk(standin, 5);
    await enter(stage);
    await openRoute(page, 'DoveJourneyMissionScreen');
    await press(page, 'Thực hiện ngay');
    await button(page, 'Quay lại').waitFor();
    await press(page, 'Thực hiện ngay');
    await page.waitForFunction(() => !/Journey/.test(velkor.navigation.getCurrentRoute()!.name));
    walk(standin, 1);
    await goBack(page);
    await reward(page).waitFor();
    await press(page, 'Nhận');
    await page.getByLabel(/^Nhiệm vụ 7: .*đang chờ bạn/).waitFor();
    await settle(page);
    assert.equal(await reward(page).count(), 0);
  }),

  flow('the last mission of a feast pays once and ends in its story', async (stage) => {
    const { page, standin } = stage;
    standin.world.season = 'festival';
    walk(standin, 5);
    await enter(stage);
    await openRoute(page, 'DoveJourneyMissionScreen');
    await settle(page);
    assert.equal(await reward(page).count(), 0, 'an old reward opened on the first map');
    await page.getByLabel(/^Nhiệm vụ 6: .*đang chờ bạn/).click();
    await press(page, 'Thực hiện ngay!');
    await press(page, 'Khám phá ngay');
    await button(page, 'Khám phá ngay').waitFor({ state: 'detached' });
    await goBack(page);
    await reward(page).waitFor();
    await press(page, 'Nhận');
    await press(page, 'Tiếp tục');
    await press(page, 'Đi hoiii');
    await page.getByLabel(/^Nhiệm vụ 7: .*đang chờ bạn/).waitFor();
    await settle(page);
    assert.equal(await reward(page).count(), 0);
  }),

  flow('a mission opens by the clock, and a badge is shown off', async (stage) => {
    const { page, standin } = stage;
    standin.world.season = 'culture';
    walk(standin, 17);
    await enter(stage);
    await openRoute(page, 'DoveJourneyMissionScreen');
    await page.getByRole('timer').first().waitFor();
    await press(page, 'Chơi ngay');
    await press(page, /^Bạn thân của Pako/);
    await page.getByLabel(/^Cho ăn/).waitFor();
    await until(() => playerOf(standin.world, ME).flexBadge === 2);
  }),

  flow('a story without its pages leads on all the same', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await openRoute(page, 'DoveEndTetScreen');
    await press(page, 'Đi hoiii');
    await page.getByLabel(/^Nhiệm vụ 1: .*đang chờ bạn/).waitFor();
  }),
];
