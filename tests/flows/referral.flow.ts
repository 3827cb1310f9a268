import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { playFriend } from '../../standins/game/referral';
import { playerOf } from '../../standins/game/players';
import { closeDialog, enter, inView, openRoute, skipTour } from '../enter';
import { finger } from '../finger';
import { flow } from '../flow';

const ANH = '100201';
const button = (page: Page, name: string) => inView(page.getByRole('button', { name, exact: true }));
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
      await button(page, 'Tiếp tục').click();
      await page.getByText('Đây là mã của chính bạn mà').waitFor();
      await closeDialog(page);

      await code.fill('S2S.KIETDANG');
      standin.order('/s2s/update-download-ref', { loseReply: true });
      await button(page, 'Tiếp tục').click();
      await page.getByText('Người đó thật toẹt vừi khi giới thiệu bạn tới Velkor').waitFor();
      await page.getByRole('dialog').getByRole('button', { name: 'Tiếp tục' }).click();
      await text(page, 'Kiệt').waitFor();
      assert.equal(await button(page, 'Bỏ qua').count(), 0);
      await button(page, 'Mời bạn bè, cùng nhận quà').click();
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
      await skipTour(page);
      await openRoute(page, 'DoveS2SScreen');
      await button(page, 'Link của tui').click();
      const code = inView(page.getByRole('textbox', { name: 'Mã giới thiệu' }));
      await code.fill('Hội Bạn 26');
      assert.equal(await code.inputValue(), 'HiBn26');
      standin.order('/s2s/update-ref', { loseReply: true });
      await button(page, 'Lưu mã giới thiệu này').click();
      await button(page, 'Đồng ý').click();
      await inView(page.getByText(/\?ref=S2S\.HiBn26$/)).waitFor();
      await button(page, 'Zalo').click();
      await page.getByText(/^https?:\/\/.*\?ref=S2S\.HiBn26$/).waitFor();
      await button(page, 'Đóng').click();
      await button(page, 'Đóng hộp thoại').click();

      await button(page, 'Card của tui').click();
      await text(page, 'S2S.HiBn26').waitFor();
      const saved = page.waitForEvent('download');
      await button(page, 'Lưu ảnh').click();
      await saved;
      await button(page, 'Quay lại').click();

      playFriend(standin.world, ANH, 'PTM');
      await (await finger(page)).drag([200, 160], [0, 300]);
      await button(page, 'Chờ bạn bè kích hoạt SIM để nhận thưởng nha').click();
      await text(page, 'Chưa kích hoạt').waitFor();
      await button(page, 'Quay lại').click();
      playFriend(standin.world, ANH, 'ACTIVATE');
      await button(page, 'Xem tất cả: Phần thưởng đã nhận').click();
      await text(page, 'Mời mua SIM kèm gói VK90').waitFor();

      await button(page, 'Bộ lọc').click();
      await page.getByRole('radio', { name: 'Tải App' }).click();
      await button(page, 'Áp dụng').click();
      await text(page, 'Mời mua SIM kèm gói VK90').waitFor({ state: 'detached' });
    },
    { expectErrors: /ERR_/ },
  ),
];
