import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  answer,
  arrive,
  enter,
  goBack,
  inView,
  openRoute,
  press,
  see,
  sent,
  startAgain,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';

const dialogs = (page: Page) => page.getByRole('dialog').count();

/** Long enough for a dialog or a move that follows an answer. */
const MOMENT = 1000;

/** Holds back the answers under a path while the user asks for something and goes on, and sees that nothing opens. */
async function comeLate(
  { page, standin }: Stage,
  path: string,
  ask: () => Promise<unknown>,
  leave: () => Promise<unknown>,
) {
  const release = standin.hold((request) => request.path.endsWith(path));
  const before = sent(standin, path).length;
  await ask();
  await until(() => sent(standin, path).length > before);
  await leave();
  const here = await page.evaluate(() => velkor.navigation.getCurrentRoute()?.key);
  release();
  await page.waitForTimeout(MOMENT);
  assert.deepEqual(
    [path, await dialogs(page), await page.evaluate(() => velkor.navigation.getCurrentRoute()?.key)],
    [path, 0, here],
  );
}

export default [
  flow(
    'who has gone on is asked for nothing and led nowhere, however late an answer comes',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.consents = { 100201: { status: 'LATER', updatedAt: null } };
      await enter(stage);

      await openRoute(page, 'DoveConfirmDecreeScreen');
      await page.getByRole('checkbox', { name: /Tôi xác nhận đã đọc/ }).click();
      await comeLate(
        stage,
        '/nd13/otp',
        () => press(page, 'Đồng ý'),
        () => press(page, 'Nhắc tôi sau'),
      );

      await comeLate(
        stage,
        '/others/getlistjobs',
        async () => {
          await openRoute(page, 'DoveUpdateInfoResultScreen');
          await press(page, /^Ngành nghề/);
        },
        () => goBack(page),
      );

      // Nobody is told of a number that no longer stands there.
      for (const name of ['DoveSearchFriendScreen', 'CommunitySearchFriendScreen']) {
        await openRoute(page, name);
        const field = inView(page.getByPlaceholder('Tìm kiếm bạn bè qua SĐT')).last();
        standin.order('/friend/search', { status: 500, delay: 300 });
        const before = sent(standin, '/friend/search').length;
        await field.fill('0795111204');
        await until(() => sent(standin, '/friend/search').length > before);
        await field.fill('');
        await page.waitForTimeout(MOMENT);
        assert.equal(await inView(page.getByText(/Chưa tìm được số này/)).count(), 0, name);
        await goBack(page);
      }

      // A notice is tapped, and its reader goes on: the conversation would cover what they do by then.
      await until(() => standin.phone.isConnected());
      await comeLate(
        stage,
        '/chat/threads',
        async () => standin.phone.send('opened', { title: 'Lan nhắn cho bạn', threadId: 302 }),
        async () => {
          await openRoute(page, 'DoveFAQ');
          await page.waitForTimeout(5000);
        },
      );
    },
    { expectErrors: /500/ },
  ),

  flow('a dialog whose screen has gone before it opened stays away', async (stage) => {
    const { page, standin } = stage;
    standin.world.config = { ...standin.world.config, disableVoucher: 'true' };
    await enter(stage);
    for (const [name, params] of [
      ['DoveListingVoucherScreen'],
      ['DoveGiftDetailScreen', { giftId: '105' }],
    ] as const) {
      await openRoute(page, name, params);
      await answer(page, 'Đóng');
      await arrive(page, 'DoveHomeScreen');
      await openRoute(page, name, params);
      await goBack(page);
      await page.waitForTimeout(MOMENT);
      assert.deepEqual([name, await dialogs(page)], [name, 0]);
    }
  }),

  flow('what is tapped before the code of the busy sign has come shows that it runs', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    let bring = () => {};
    const isComing = new Promise<void>((done) => (bring = done));
    await page.route(/GlobalAccessComponent.*\.js$/, (route) => isComing.then(() => route.continue()));
    const release = standin.hold(({ path }) => path.endsWith('/user-mission'));
    await startAgain(page);
    await press(page, /^Trò chuyện/i);
    bring();
    await page.getByRole('progressbar', { name: 'Đang tải' }).waitFor();
    release();
    await arrive(page, 'DoveChatHomeScreen');
  }),

  flow('a reward whose mission the server refuses is taken back', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    const refusal = { status: 1, message: 'Nhiệm vụ chưa được ghi nhận' };
    const tell = async (step?: string) => {
      await openRoute(page, 'DoveGainActionSheet', { type: 'DIEM_DANH', showWeekStatuses: !step, step });
      await press(page, 'vuii');
    };

    // The day's mood waits for its answer: a refusal leaves the question open.
    standin.order('/complete-mission', { body: refusal });
    await tell();
    await see(page, /chưa được ghi nhận/);
    await arrive(page, 'DoveGainActionSheet');
    await press(page, 'Đóng');
    // The day's Zorbit have been earned all the same.
    await see(page, /100 điểm Zorbit/);
    await answer(page, 'Đóng');

    // A step of the journey is rewarded at once, and the refusal finds its reward open.
    let refuse = () => {};
    standin.order('/complete-mission', {
      body: refusal,
      after: new Promise<void>((done) => (refuse = done)),
    });
    await tell('CHECK_MOOD_JOURNEY');
    await arrive(page, 'DoveCompleteMissionScreen');
    refuse();
    await arrive(page, 'DoveHomeScreen');

    // Both can still be earned.
    for (const step of ['CHECK_MOOD_JOURNEY', undefined]) {
      await tell(step);
      await arrive(page, 'DoveCompleteMissionScreen');
      await press(page, 'Nhận');
      await arrive(page, 'DoveHomeScreen');
    }
  }),
];
