import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { playFriend } from '../../standins/game/referral';
import { playerOf } from '../../standins/game/players';
import { answer, button, closeDialog, enter, inView, openRoute, press, see } from '../enter';
import { finger } from '../finger';
import { flow } from '../flow';

const ANH = '100201';
const text = (page: Page, words: string) => inView(page.getByText(words, { exact: true })).first();

export default [
  flow(
    'a newcomer is asked who brought them, and learns that the answer counts though its reply got lost',
    async (stage) => {
      const { page, standin } = stage;
      playerOf(standin.world, ANH).createdAt = new Date().toISOString();
      standin.world.referrals = { [ANH]: { refDownload: 'S2S.MINHANH', refEdit: 0, entries: [] } };
      await enter(stage);
      const code = inView(page.getByPlaceholder('Nhập mã người giới thiệu'));
      await code.waitFor();
      assert(await button(page, 'Tiếp tục').isDisabled());
      await code.fill('S2S.MINHANH');
      await press(page, 'Tiếp tục');
      await see(page, 'Đây là mã của chính bạn mà');
      await closeDialog(page);

      await code.fill('S2S.KIETDANG');
      standin.order('/s2s/update-download-ref', { loseReply: true });
      await press(page, 'Tiếp tục');
      await see(page, 'Người đó thật toẹt vừi khi giới thiệu bạn tới Velkor');
      await answer(page, 'Tiếp tục');
      await text(page, 'Kiệt').waitFor();
      assert.equal(await button(page, 'Bỏ qua').count(), 0);
      await press(page, 'Mời bạn bè, cùng nhận quà');
      await text(page, 'Cạ cứng Velkor').waitFor();
      // Nobody has come yet: nothing waits, and the badges say so.
      await inView(page.getByLabel('Mời mua SIM: 0')).waitFor();
      assert.equal(await text(page, 'Phần thưởng sắp nhận được').count(), 0);
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'the code changes once, the card is saved, and what a friend brings first waits and then counts',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.referrals = {
        [ANH]: { refDownload: 'S2S.MINHANH', refEdit: 0, referer: { nickname: 'Lan' }, entries: [] },
      };
      await enter(stage);
      await openRoute(page, 'DoveS2SScreen');
      await press(page, 'Link của tui');
      const code = inView(page.getByRole('textbox', { name: 'Mã giới thiệu' }));
      // The pencil.
      await press(page, 'Mã giới thiệu');
      await page.keyboard.press('Control+A');
      await page.keyboard.press('Backspace');
      assert(await button(page, 'Lưu mã giới thiệu này').isDisabled());
      await code.fill('Hội Bạn 26');
      assert.equal(await code.inputValue(), 'HiBn26');
      standin.order('/s2s/update-ref', { loseReply: true });
      await press(page, 'Lưu mã giới thiệu này');
      await press(page, 'Đồng ý');
      await see(page, /\?ref=S2S\.HiBn26$/);
      await press(page, 'Zalo');
      await see(page, /^https?:\/\/.*\?ref=S2S\.HiBn26$/);
      await press(page, 'Đóng');
      await press(page, 'Đóng hộp thoại');

      await press(page, 'Card của tui');
      await text(page, 'S2S.HiBn26').waitFor();
      const saved = page.waitForEvent('download');
      await press(page, 'Lưu ảnh');
      await saved;
      await press(page, 'Quay lại');

      playFriend(standin.world, ANH, 'PTM');
      await (await finger(page)).drag([200, 160], [0, 300]);
      await press(page, 'Chờ bạn bè kích hoạt SIM để nhận thưởng nha');
      await text(page, 'Chưa kích hoạt').waitFor();
      await press(page, 'Quay lại');
      playFriend(standin.world, ANH, 'ACTIVATE');
      await press(page, 'Xem tất cả: Phần thưởng đã nhận');
      await text(page, 'Mời mua SIM kèm gói VK90').waitFor();

      await press(page, 'Bộ lọc');
      await press(page, 'Tải App', 'radio');
      await press(page, 'Áp dụng');
      await text(page, 'Mời mua SIM kèm gói VK90').waitFor({ state: 'detached' });
    },
    { expectErrors: /ERR_/ },
  ),
];
