import assert from 'node:assert/strict';
import { contestantOf } from '../../standins/contest/contestants';
import { answerQuestion, UNHURRIED } from '../answerQuestion';
import { enter, press, see, showStage } from '../enter';
import { flow } from '../flow';

const ME = '100201';

export default [
  flow(
    'on the stage, the earlier contest plays a quiz to its end, doubles points and shows what was won',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.quiz = UNHURRIED;
      await enter(stage);
      await showStage(stage, 'CommunityQuizScreen');
      await see(page, 'Câu 1');
      await press(page, 'Thiên thần Pako');
      for (let index = 1; index < 5; index++)
        await answerQuestion(page, `Câu ${index}`, index !== 3, 'Kiểm tra');
      await see(page, 'Câu 5');
      await press(page, 'Ngôi sao hy vọng');
      await answerQuestion(page, 'Câu 5', true, 'Kiểm tra');
      await see(page, 'Yay! Bạn nhận được');
      await see(page, /^60$/);
      await press(page, 'Okayy');
      await press(page, 'Lá bài 2', 'radio');
      await press(page, 'Lật bài ngay!');
      await page.getByLabel('Về Bản đồ Mission').click();
      await see(page, 'Mở Level tiếp theo trong:');

      await showStage(stage, 'MemberCommunityScreen');
      await see(page, 'Điểm tích lũy Tuần 3');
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
