import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { contestantOf } from '../../standins/contest/contestants';
import { missionOf, openNextLevel } from '../../standins/contest/missionMap';
import { answerQuestion, UNHURRIED } from '../answerQuestion';
import {
  arrive,
  askForCode,
  button,
  enter,
  goBack,
  inView,
  openApp,
  openRoute,
  press,
  see,
  sent,
  typeCode,
  until,
} from '../enter';
import { flow } from '../flow';
import { openContestMap } from '../openContestMap';
import { SHORTEST } from '../phone';

const ME = '100201';
const HUY = { id: '100202', phone: '0987654321' };

/** The browser reports a reply that got lost on purpose. */
const LOST = { expectErrors: /ERR_/ };

const solve = (page: Page, index: number, right: boolean) => answerQuestion(page, `Câu ${index}/5`, right);

export default [
  flow(
    'a visitor looks around the contest, logs in, finds the school and joins it once',
    async (stage) => {
      const { page, app, standin } = stage;
      await openApp(page, app);
      await openRoute(page, 'MemberCommunityScreen');
      await press(page, 'Đăng ký tham gia ngay');
      await press(page, /^Đăng nhập/);
      await askForCode(page, HUY.phone);
      await typeCode(page);
      // The dialog leads to the home, whatever it has lain on.
      await arrive(page, 'DoveHomeScreen');
      stage.entered?.();
      await openRoute(page, 'MemberCommunityScreen');
      await arrive(page, 'NoMemberCommunityScreen');

      await press(page, 'Đăng ký tham gia ngay');
      const field = inView(page.getByLabel('Bạn học trường?'));
      await field.pressSequentially('sông h', { delay: 30 });
      await press(page, /^Nhạc viện Sông Hàn/);
      await field.fill('Sông nào nhỉ');
      // Another name drops the choice: nobody joins a school that isn't in the field.
      assert.equal(
        await inView(page.getByRole('button', { name: 'Đăng ký tham gia ngay' }))
          .last()
          .getAttribute('aria-disabled'),
        'true',
      );
      await field.fill('sông h');
      await press(page, /^Nhạc viện Sông Hàn/);
      standin.order('user/join-school', { loseReply: true });
      await press(page, 'Đăng ký tham gia ngay');
      await press(page, /^Nhạc viện Sông Hàn/);
      await see(page, 'Thông tin trường');
      assert.equal(sent(standin, 'user/join-school').length, 1);
    },
    LOST,
  ),

  flow(
    'a student wins a quiz with every help, climbs, and loses the next one',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.quiz = UNHURRIED;
      await openContestMap(stage);
      const before = contestantOf(standin.world, ME).point;
      await press(page, /^15\. /);
      await press(page, 'Chơi luôn!');
      await see(page, 'Câu 1/5');
      await press(page, 'Ghế nhựa xanh');
      await solve(page, 1, true);
      standin.order('quiz/question', { delay: 3000 });
      await solve(page, 2, true);
      await see(page, 'Câu 3/5');
      await press(page, 'Thiên thần Pako');
      await solve(page, 3, true);
      await see(page, 'Câu 4/5');
      standin.order('quiz/submit-question', { loseReply: true });
      await solve(page, 4, true);
      await see(page, /chưa gửi được/);
      await press(page, 'Okiee');
      await see(page, 'Câu 5/5');
      await press(page, 'Ngôi sao hy vọng');
      await solve(page, 5, true);
      await see(page, /^Chúc mừng bạn/);
      assert.ok(contestantOf(standin.world, ME).point > before);
      await press(page, 'Okiee');

      await press(page, /^20\. /);
      for (let index = 1; index <= 5; index++) await solve(page, index, false);
      await see(page, /chưa đủ lắm/);
      await press(page, 'Okiee');
      await button(page, /^15\. .*đã xong/).waitFor();
    },
    LOST,
  ),

  flow('a long question stands whole on a short phone, and its picture can be seen large', async (stage) => {
    const { page, standin } = stage;
    await page.setViewportSize(SHORTEST);
    standin.world.quiz = UNHURRIED;
    await enter(stage);
    // It comes while another screen lies above, and is measured when that has gone.
    const release = standin.hold(({ path }) => path.endsWith('quiz/question'));
    await openRoute(page, 'CommunityQuizScreen', { mission: missionOf(515) });
    await until(() => sent(standin, 'quiz/question').length);
    await openRoute(page, 'DoveUtilitiesScreen');
    release();
    await page.waitForTimeout(500);
    await goBack(page);
    await see(page, /^Vì sao bầu trời/);
    // What is asked, and all that can be answered, between the helps and the next step.
    await until(async () => {
      const parts = [
        button(page, 'Thiên thần Pako'),
        inView(page.getByText(/^Vì sao bầu trời/)),
        ...(await inView(page.getByRole('radio')).all()),
        button(page, 'Okiee'),
      ];
      const places = await Promise.all(parts.map((one) => one.boundingBox()));
      return places.every((place, i) => !i || place!.y >= places[i - 1]!.y + places[i - 1]!.height);
    });

    standin.world.quiz = { limitTime: 8 };
    await solve(page, 1, true);
    await press(page, 'Xem ảnh lớn');
    await arrive(page, 'FullscreenImageViewer');
    await arrive(page, 'CommunityQuizScreen');
    await see(page, 'Câu 3/5');
  }),

  flow('a mission done in the chat is congratulated on the map, and the next level opens', async (stage) => {
    const { page, standin } = stage;
    await openContestMap(stage);
    await press(page, /^18\. Trò chuyện/);
    await inView(page.getByText('Huy Trần')).first().click();
    const words = 'Trường mình lên top nha!';
    await inView(page.getByLabel('Tin nhắn', { exact: true })).fill(words);
    await press(page, 'Gửi');
    // It stands there before the line has taken it, and counts only then.
    await until(() => standin.line.frames.some(({ chat }) => chat?.content === words));
    await press(page, 'Quay lại');
    await press(page, 'Quay lại');
    await see(page, /^Chúc mừng bạn/);
    await press(page, 'Okiee');
    assert.ok(await button(page, /^21\. .*đang khoá/).count());

    openNextLevel(standin.world, 0);
    await press(page, 'Quay lại');
    await press(page, 'Thực hiện ngay');
    await button(page, /^21\. (?!.*đang khoá)/).waitFor();
    assert.equal(await inView(page.getByText(/^Chúc mừng bạn/)).count(), 0);
  }),
];
