import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { countStep } from '../../standins/game/missions';
import { playerOf } from '../../standins/game/players';
import { quizBook } from '../../standins/game/quizBook';
import { button, enter, inView, openRoute, press, see, sent, until } from '../enter';
import { UNHURRIED } from '../answerQuestion';
import { flow, type Stage } from '../flow';

const ME = '100201';

const reward = (page: Page) => inView(page.getByText('Yay! Bạn đã hoàn thành nhiệm vụ'));

/** What the back end has heard of finished missions. The praise may stand there before the first. */
async function completed({ standin }: Stage) {
  const told = () => sent(standin, 'complete-mission');
  await until(() => told().length);
  return told();
}

/** To the journey's map, where so many missions are done. */
async function toTheMap(stage: Stage, season: 'ice' | 'festival' | 'culture', steps: number) {
  const { page, standin } = stage;
  standin.world.season = season;
  for (let i = 0; i < steps; i++) countStep(standin.world, ME);
  await enter(stage);
  await openRoute(page, 'DoveJourneyMissionScreen');
  await inView(page.getByLabel(/đang chờ bạn/))
    .first()
    .waitFor();
}

/** Picks the right answer, or a wrong one, of the question in view. */
async function pick(page: Page, right: boolean) {
  const words = await page.evaluate(() => document.body.innerText);
  const found = [...quizBook.feasts, ...quizBook.culture].filter(([question]) => words.includes(question));
  const [, good, [bad]] = found.at(-1)!;
  await inView(page.getByRole('radio', { name: `. ${right ? good : bad}` })).click();
}

export default [
  flow(
    'a quiz is lost, then won by a slow line and an impatient finger, and its mission counts',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.quiz = { ...UNHURRIED, length: 2, minPoint: 30 };
      await toTheMap(stage, 'festival', 13);
      const play = async (right: boolean) => {
        await press(page, 'Nắm được rùi!');
        await inView(page.getByText('Câu 1', { exact: true })).waitFor();
        await inView(page.getByRole('radio')).first().waitFor();
        await pick(page, right);
        standin.order('quiz/question', { delay: 1200 });
        await press(page, 'Kiểm tra');
        // While the next question is on its way the old one takes nothing more.
        await inView(page.getByRole('radio'))
          .nth(3)
          .click({ force: true, timeout: 500 })
          .catch(() => {});
        await inView(page.getByText('Câu 2', { exact: true })).waitFor();
        await inView(page.getByRole('radio', { checked: false }))
          .nth(3)
          .waitFor();
        await press(page, 'Thiên thần Pako');
        await inView(page.locator('[role=radio][aria-disabled=true]')).nth(1).waitFor();
        if (!right) return press(page, 'Quay lại');
        await pick(page, true);
        standin.order('quiz/submit-question', { delay: 600 });
        const check = button(page, 'Kiểm tra');
        await check.click();
        await check.click({ force: true, timeout: 300 }).catch(() => {});
        await see(page, /Nhiệm vụ hoàn thành/);
      };
      await openRoute(page, 'DoveQuizRuleScreen', { mission: { missionId: 214 } });
      await play(false);
      await openRoute(page, 'DoveQuizRuleScreen', { mission: { missionId: 214 } });
      await play(true);
      assert.equal(sent(standin, 'quiz/submit-question').length, 3, 'an answer was sent twice');
      await press(page, 'Okayy');
      await reward(page).waitFor();
    },
  ),

  flow('a crossword is typed with accents and mistakes until its keyword falls into place', async (stage) => {
    const { page, standin } = stage;
    await toTheMap(stage, 'culture', 15);
    await openRoute(page, 'DovePuzzleScreen', { mission: { missionId: 316 } });
    const cell = (row: number, place: number) => page.getByLabel(`Hàng ${row}, ô ${place}`, { exact: true });
    await cell(1, 1).click();
    await page.keyboard.type('phe');
    await page.getByLabel('Sai').waitFor();
    // Keys that follow at once belong to the word that was being typed.
    await page.waitForTimeout(600);
    await page.keyboard.press('Backspace');
    await page.keyboard.insertText('ở');
    await page.getByLabel('Đúng').waitFor();
    for (const [row, word] of ['cơmtấm', 'búnriêu', 'quanhọ', 'cảilương'].entries()) {
      await cell(row + 2, 1).click();
      for (const letter of word) await page.keyboard.insertText(letter);
      await page
        .getByLabel('Đúng')
        .nth(row + 1)
        .waitFor();
    }
    await inView(page.getByRole('heading', { name: 'HỘI AN' })).waitFor();
    await press(page, 'Tiếp theo');
    await reward(page).waitFor();
    assert.equal(sent(standin, 'puzzle/submit').length, 6);
  }),

  flow('three roasts, each in its time, are taken out once', async (stage) => {
    const { page, standin } = stage;
    standin.world.doveConfig = { timeDiffRoastTurkey: '0.0003' };
    await toTheMap(stage, 'festival', 4);
    await openRoute(page, 'DoveCheckinRoastTurkeyScreen');
    for (let act = 1; act <= 3; act++) {
      await press(page, 'Nướng gà');
      await page.getByLabel(`Lần ${act}: xong`).waitFor();
    }
    await button(page, 'Hoàn thành').dblclick();
    await reward(page).waitFor();
    assert.equal((await completed(stage)).length, 1);
  }),

  flow(
    'coins pay for a mission once, also when the answer gets lost; an app is shared twice',
    async (stage) => {
      const { page, standin } = stage;
      await toTheMap(stage, 'ice', 3);
      await openRoute(page, 'DoveTopUpJourney1Screen');
      await press(page, 'Tiếp tục');
      const { coin } = playerOf(standin.world, ME);
      standin.order('exchange-mission', { loseReply: true });
      await press(page, /^Dùng/);
      await press(page, 'Đồng ý');
      await reward(page).waitFor();
      await press(page, 'Nhận');
      const [{ coin: won }] = [playerOf(standin.world, ME)];
      assert.equal(sent(standin, 'exchange-mission').length, 1);
      assert.equal(coin - won, 5000);

      await openRoute(page, 'DoveShareDoveScreen');
      await press(page, 'Tiếp tục');
      await press(page, 'Thực hiện ngay');
      await press(page, 'Sao chép');
      await press(page, 'Okayy');
      await press(page, 'Thực hiện ngay');
      await press(page, 'Sao chép');
      await reward(page).waitFor();
      const [{ body }] = await completed(stage);
      assert.deepEqual(body.customData, [null, null]);
    },
    { expectErrors: /ERR_CONTENT_LENGTH_MISMATCH/ },
  ),

  flow(
    'a tree is watered three times; the right seed counts also for who leaves its praise',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.doveConfig = { timeDiffWatering: '0' };
      await toTheMap(stage, 'ice', 18);
      await openRoute(page, 'DoveCheckinWateringScreen');
      await press(page, 'Tiếp tục');
      for (let act = 1; act <= 2; act++) {
        await press(page, 'Tưới nước');
        await page.getByLabel(`Lần ${act}: xong`).waitFor();
      }
      await button(page, 'Tưới nước').dblclick();
      await reward(page).waitFor();
      assert.equal((await completed(stage)).length, 1);
      await press(page, 'Nhận');

      await openRoute(page, 'DoveQuizJourneyScreen');
      await press(page, 'Tiếp tục');
      await press(page, 'Thực hiện ngay');
      for (let place = 0; place < 4; place++) {
        await inView(page.getByRole('radio')).nth(place).click();
        await press(page, 'Kiểm tra');
        const again = page.getByRole('button', { name: 'Làm lại' });
        await again.or(button(page, 'Hoàn thành')).waitFor();
        if (!(await again.count())) break;
        await again.click();
        await again.waitFor({ state: 'detached' });
      }
      await page.evaluate(() => velkor.navigation.goBack());
      await page.getByLabel(/^Nhiệm vụ 21: .*đang chờ bạn/).waitFor();
      await until(() => sent(standin, 'complete-mission').length === 2);
    },
  ),
];
