import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { contestantOf, finish } from '../../standins/contest/contestants';
import { missions } from '../../standins/contest/missionMap';
import { playerOf } from '../../standins/game/players';
import type { Standin } from '../../standins/server';
import { answer, enter, inView, openRoute, press, see, sent } from '../enter';
import { flow, type Stage } from '../flow';
import { pass } from '../pass';

const ME = '100201';
const TOPPING = 171;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const VIETNAM = 7 * 60 * MINUTE;

/** From now to ten minutes before the end of today, and to the last day of the year. */
const toLate = () => DAY - ((Date.now() + VIETNAM) % DAY) - 10 * MINUTE;
const toNewYearsEve = () => {
  const year = new Date(Date.now() + VIETNAM).getUTCFullYear();
  return toLate() + DAY * Math.floor((Date.UTC(year, 11, 31, 12) - Date.now() - VIETNAM + DAY / 2) / DAY);
};

/** The phone's clock stays as it is, hours or months behind the servers'. */
async function enterLate(stage: Stage) {
  await stage.page.clock.install();
  await enter(stage);
}

const moodsOf = (standin: Standin) => {
  const told = playerOf(standin.world, ME).missions.filter(({ missionId }) => missionId === 1);
  return (told.at(-1)!.customData as { data: string }[]).map(({ data }) => data);
};
/** It can be played every day. */
const daily = missions.find(({ streak }) => streak === -1)!;

const openMoods = (page: Page) =>
  openRoute(page, 'DoveGainActionSheet', { type: 'DIEM_DANH', showWeekStatuses: true });

/** Tells the mood of a day that has none yet, and takes the reward. */
async function tellMood(page: Page, mood: string) {
  await press(page, mood);
  await see(page, 'Yay! Bạn đã hoàn thành nhiệm vụ');
  await press(page, 'Nhận');
  await answer(page, 'Đóng');
}

export default [
  flow(
    'the mood sheet and the contest’s map that stayed open overnight begin the new day',
    async (stage) => {
      const { page, standin } = stage;
      finish(contestantOf(standin.world, ME), daily);
      await enterLate(stage);
      await openRoute(page, 'MemberCommunityScreen');
      await press(page, 'Thực hiện ngay');
      await press(page, new RegExp(`^${daily.missionOrder}\\. .*đã xong$`));
      await see(page, /Hẹn bạn chơi lại vào ngày mai/);
      const told = moodsOf(standin).length;
      await openMoods(page);
      await tellMood(page, 'vuii');
      await openMoods(page);
      await see(page, 'Hôm nay bạn thế nào?');

      await pass(stage, 20 * MINUTE);
      await tellMood(page, 'nẫuu');
      assert.deepEqual(moodsOf(standin).slice(told), ['Happy', 'Angry'], 'yesterday’s mood was changed');
      assert.equal(sent(standin, 'loyalty/checkin').length, 2);
      // The map lies below, and can be played again.
      await press(page, new RegExp(`^${daily.missionOrder}\\. .*(?<!đã xong)$`));
      await page.getByText(/Hẹn bạn chơi lại/).waitFor({ state: 'detached' });
    },
    { ahead: toLate },
  ),

  flow(
    'a package is bought once when its reply gets lost at midnight and the phone’s clock is set right meanwhile',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.subscribers[0].balance = 100_000;
      await enterLate(stage);
      await openRoute(page, 'DovePackageDetailScreen', { id: TOPPING, register: true });
      await press(page, 'Đăng ký');
      const answer = page.getByRole('dialog').getByRole('button', { name: 'Đăng ký', exact: true });
      standin.pass(10 * MINUTE);
      // The first question what became of it finds the server still at work.
      standin.order('/package/register', {
        loseReply: true,
        onHit: () => void page.clock.setSystemTime(Date.now() + toLate() + 10 * MINUTE),
      });
      await answer.click();
      await see(page, 'Đăng ký gói cước Topping học bài thành công');
      assert.equal(sent(standin, '/package/register').length, 1);
    },
    { ahead: toLate, expectErrors: /CONTENT_LENGTH_MISMATCH/ },
  ),

  flow(
    'on New Year’s Eve a streak, a history and a conversation go on into the new year',
    async (stage) => {
      const { page, standin } = stage;
      const year = new Date().getFullYear();
      await enterLate(stage);
      const told = moodsOf(standin).length;
      await openMoods(page);
      await tellMood(page, 'vuii');

      await pass(stage, 20 * MINUTE);
      await openRoute(page, 'DoveTransactionScreen');
      await see(page, /^Gia hạn gói/);
      const [newest] = sent(standin, '/transaction/detail').map(({ body }) => body as { start_date: string });
      assert.equal(newest.start_date, `${year + 1}-01-01`);
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await inView(page.getByLabel('Tin nhắn', { exact: true })).fill('Chúc mừng năm mới!');
      await press(page, 'Gửi');
      await see(page, 'Chúc mừng năm mới!');
      await see(page, /^00:1\d/);
      await openMoods(page);
      await tellMood(page, 'nẫuu');
      assert.deepEqual(moodsOf(standin).slice(told), ['Happy', 'Angry']);
    },
    { ahead: toNewYearsEve },
  ),
];
