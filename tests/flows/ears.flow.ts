import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { countStep } from '../../standins/game/missions';
import { quizBook } from '../../standins/game/quizBook';
import { UNHURRIED } from '../answerQuestion';
import {
  button,
  enter,
  enterAlso,
  enterFirst,
  goBack,
  openRoute,
  press,
  seeHome,
  sent,
  skipTour,
  startAgain,
  until,
} from '../enter';
import { flow } from '../flow';
import { hear, listen } from '../hearing';
import { reached, tabTo } from '../keyboard';

const ME = '100201';
const answers = new Map(
  [...quizBook.feasts, ...quizBook.culture].map(([question, right]) => [question, right]),
);

/** Goes to a button by Tab and presses it. */
async function pressByKey(page: Page, name: string) {
  await button(page, new RegExp(`^${name}`)).waitFor();
  await tabTo(page, name, 60);
  await page.keyboard.press('Enter');
}

export default [
  flow('by ear and keys a package is changed, and what is still to be pressed is told', async (stage) => {
    const { page, standin } = stage;
    standin.world.subscribers[0].balance = 200000;
    await listen(page);
    await enter(stage);
    await openRoute(page, 'DovePackageDetailScreen', { code: 'VK120', register: true });
    await hear(page, 'Chi tiết gói cước');
    await openRoute(page, 'HotLineActionSheet');
    await hear(page, 'Đội chăm sóc Velkor');
    await goBack(page);
    await page.waitForTimeout(500);
    assert.deepEqual(await page.evaluate(() => heard), [], 'who closes a sheet is where they were');
    await pressByKey(page, 'Đăng ký');
    await hear(page, 'Đăng ký gói cước');
    await button(page, 'Huỷ gói cũ và đăng ký gói mới').waitFor();
    await tabTo(page, 'Huỷ gói cũ');
    // A key that is held down takes one step, not the next one, too.
    const held = setInterval(() => void page.keyboard.down('Enter'), 50);
    assert.deepEqual(await hear(page, 'Huỷ gói cước'), [
      'Huỷ gói cước thành công. Tiếp theo: Đăng ký gói VK120',
    ]);
    await page.waitForTimeout(1000);
    clearInterval(held);
    await page.keyboard.up('Enter');
    assert.equal(sent(standin, '/package/register').length, 0);
    assert.equal(await reached(page), 'Đăng ký gói VK120', 'the busy button lost the keys');
    await page.keyboard.press('Enter');
    assert.deepEqual(await hear(page, 'thành công'), ['Đăng ký gói VK120 thành công']);
    await tabTo(page, 'Quay lại', 1);
  }),

  flow('by ear and keys two friends write ten messages each, and each of them is told', async (stage) => {
    stage.standin.world.friendsAreSilent = true;
    await listen(stage.page);
    await enter(stage);
    const huy = await enterAlso(stage, { phone: '0987654321', name: 'Huy Trần' });
    await listen(huy);
    await startAgain(huy);
    await seeHome(huy, 'Huy Trần');
    const friends = { 'Minh Anh': stage.page, 'Huy Trần': huy };
    for (const page of Object.values(friends)) {
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await hear(page, ...Object.keys(friends));
      await tabTo(page, 'Tin nhắn', 60);
    }
    for (const [name, page] of Object.entries(friends)) {
      for (let n = 1; n <= 10; n++) {
        await page.keyboard.type(n < 10 ? 'ok' : 'xong');
        await tabTo(page, 'Gửi sticker', 1);
        await tabTo(page, 'Gửi', 1);
        // Nobody's fingers are as quick as these.
        if (n === 1) await page.waitForTimeout(700);
        await page.keyboard.press('Enter');
        await until(async () => (await reached(page)) === 'Tin nhắn');
      }
      const told = await hear(page === huy ? stage.page : huy, `${name}: xong`);
      const counts = told.map((words) => Number(/^(\d+) tin nhắn mới/.exec(words)?.[1] ?? 1));
      assert.equal(
        counts.reduce((sum, one) => sum + one),
        10,
        told.join(' | '),
      );
    }
  }),

  flow('by ear and keys a roast is begun, and a quiz tells each verdict before it asks on', async (stage) => {
    const { page, standin } = stage;
    standin.world.season = 'festival';
    standin.world.quiz = { ...UNHURRIED, length: 2 };
    for (let i = 0; i < 13; i++) countStep(standin.world, ME);
    await listen(page);
    await enter(stage);
    await openRoute(page, 'DoveCheckinRoastTurkeyScreen');
    await pressByKey(page, 'Nướng gà');
    await hear(page, 'nướng gà lần 2');
    await page.getByRole('img', { name: 'Lần 1: đang làm' }).waitFor();
    assert.equal(await page.locator('[role=img] [role=img]').count(), 0, 'nobody hears a part of a picture');

    await openRoute(page, 'DoveQuizScreen', { mission: { missionId: 214 } });
    const [first] = (await hear(page, ...answers.keys())).slice(-1);
    await page.getByRole('radio').nth(3).waitFor();
    await tabTo(page, 'A. ');
    while (!(await reached(page)).endsWith(`. ${answers.get(first)}`)) await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    await pressByKey(page, 'Kiểm tra');
    const [verdict] = (await hear(page, ...answers.keys())).slice(-2);
    assert.equal(verdict, 'đúng');
  }),

  flow('by ear each screen is told, and each step of an address and a purchase', async (stage) => {
    const { page } = stage;
    await listen(page);
    await enterFirst(stage);
    await hear(page, 'Đăng nhập');
    await hear(page, 'Trang chủ');
    await skipTour(page);
    await openRoute(page, 'DoveSingleChatDetail', { threadId: 301 });
    await hear(page, 'Huy Trần');
    await goBack(page);
    await hear(page, 'Trang chủ');
    await press(page, 'Menu', 'tab');
    await press(page, 'Cài đặt');
    await hear(page, 'Cài đặt');
    await goBack(page);
    assert.deepEqual(await hear(page, 'Menu'), ['Menu'], 'another tab is hidden');
    await openRoute(page, 'DoveStoreScreen');
    await hear(page, 'Cửa hàng');
    await openRoute(page, 'DoveAddressPickerScreen', { type: 'URBOX' });
    assert.deepEqual(await hear(page, 'Địa chỉ giao hàng'), ['Địa chỉ giao hàng']);
    await press(page, 'TP. Hồ Chí Minh');
    await hear(page, 'Quận/Huyện');
    await openRoute(page, 'DoveSearchSubscriberScreen');
    await hear(page, 'Chọn SIM số');
    await press(page, 'Tiếp tục');
    await hear(page, 'Chọn gói cước');
    await press(page, 'Quay lại');
    await hear(page, 'Chọn SIM số');
  }),

  flow('by ear and keys a number is looked for that nobody has', async ({ page, app }) => {
    await listen(page);
    await page.goto(`${app}?open=DoveSearchSubscriberScreen`);
    await page.getByRole('radio').first().waitFor();
    await tabTo(page, 'Ô thứ 4');
    await page.keyboard.type('0000000');
    await pressByKey(page, 'Tìm số');
    await hear(page, 'Trong kho không còn số bạn tìm');
  }),
];
