import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { contestantOf } from '../../standins/contest/contestants';
import { answerQuestion } from '../answerQuestion';
import { enter, inView, showStage } from '../enter';
import { flow } from '../flow';

const ME = '100201';

const press = (page: Page, name: string | RegExp) =>
  inView(page.getByRole('button', { name })).last().click();
const sees = (page: Page, text: string | RegExp) => inView(page.getByText(text)).first().waitFor();

export default [
  flow(
    'on the stage, the earlier contest plays a quiz to its end, doubles points and shows what was won',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await showStage(stage, 'CommunityQuizScreen');
      await sees(page, 'Câu 1');
      await press(page, 'Thiên thần Pako');
      for (let index = 1; index < 5; index++)
        await answerQuestion(page, `Câu ${index}`, index !== 3, 'Kiểm tra');
      await sees(page, 'Câu 5');
      await press(page, 'Ngôi sao hy vọng');
      await answerQuestion(page, 'Câu 5', true, 'Kiểm tra');
      await sees(page, 'Yay! Bạn nhận được');
      await sees(page, /^50$/);
      await press(page, 'Okayy');
      await inView(page.getByRole('radio', { name: 'Lá bài 2' })).click();
      await press(page, 'Lật bài ngay!');
      await page.getByLabel('Về Bản đồ Mission').click();
      await sees(page, 'Mở Level tiếp theo trong:');

      await showStage(stage, 'MemberCommunityScreen');
      await sees(page, 'Điểm tích lũy Tuần 3');
      const before = Object.keys(contestantOf(standin.world, ME).taken).length;
      await press(page, 'Nhân đôi điểm');
      await page.getByRole('button', { name: 'Nhân đôi điểm' }).waitFor({ state: 'detached' });
      assert.equal(Object.keys(contestantOf(standin.world, ME).taken).length, before + 1);
      await press(page, 'Kho quà của tôi');
      await press(page, 'Đổi tại máy bán');
      await press(page, /^Coupon máy bán hàng/);
      await page.getByText('Quà hiện vật').waitFor({ state: 'hidden' });
    },
  ),
];
