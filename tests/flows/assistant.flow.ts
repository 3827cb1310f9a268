import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { button, enter, inView, openRoute, press, see, until } from '../enter';
import { flow } from '../flow';

const field = (page: Page) => inView(page.getByLabel('Tin nhắn', { exact: true }));
const say = async (page: Page, text: string) => {
  await field(page).fill(text);
  await press(page, 'Gửi');
};

/** The oldest message stands at the far end of the list. */
const scrollBack = (page: Page) =>
  page.evaluate(() => {
    const lists = [...document.querySelectorAll<HTMLElement>('div')].filter(
      (one) => one.clientHeight > 200 && one.scrollHeight > one.clientHeight + 8,
    );
    for (const list of lists) list.scrollTop = list.scrollHeight;
  });

export default [
  flow(
    'a newcomer asks Pako for a package, sends a photo, meets an agent and reads on after a broken line',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveConfirmToUseChatGPTScreen');
      await press(page, 'Chat lun!');
      await see(page, 'Chào bạn! Bạn dùng nhiều data hay gọi nhiều hơn?');

      await say(page, 'Có gói nào nhiều data?');
      await press(page, /^VK90/);
      await see(page, /90\.000 đ một tháng/);

      const chooser = page.waitForEvent('filechooser');
      await press(page, 'Gửi ảnh');
      await (await chooser).setFiles(path.join(__dirname, 'card.png'));
      await button(page, 'Bỏ ảnh').waitFor();
      await say(page, 'Máy mình bị gì vậy?');
      await see(page, /màn hình cài đặt mạng/);

      await press(page, 'Gặp nhân viên');
      await see(page, 'Nhân viên hỗ trợ: Thảo My');
      await say(page, 'Cảm ơn nha');
      await see(page, 'Dạ không có chi, chúc bạn một ngày vui!');

      standin.world.assistantMood = 'slow';
      await say(page, 'Kích hoạt SIM thế nào?');
      await see(page, /^Bạn chuẩn bị/);
      standin.assistant.cut();
      await see(page, 'Câu trả lời bị ngắt giữa chừng');
      await say(page, 'Alo?');
      await see(page, /^Chưa nối được với Pako/);
      assert.equal(await field(page).inputValue(), 'Alo?');
      standin.assistant.mend();
      await inView(page.getByText(/^Chưa nối được/)).waitFor({ state: 'detached' });
      await press(page, 'Gửi');
      await see(page, /^Câu này Pako chưa rành/);

      const month = new Date(Date.now() - 33 * 24 * 3600_000).getMonth() + 1;
      const older = inView(page.getByText(new RegExp(`^\\d+/${String(month).padStart(2, '0')}[ /]`)));
      await until(async () => {
        await scrollBack(page);
        return older.count();
      });
    },
    { expectErrors: /WebSocket/ },
  ),

  flow(
    'the older assistant answers as he thinks, and says when he is cut off',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.config = { newPakoAI: 0 };
      await enter(stage);
      await openRoute(page, 'DoveConfirmToUseChatGPTScreen');
      standin.order('/api/v1/gpt', { status: 500 });
      await press(page, 'Chat lun!');
      await press(page, 'Thử lại');
      await see(page, 'Pako mấy tiếng ăn một lần?');
      await press(page, 'Gặp nhân viên');
      await see(page, /chờ xíu nè\.$/);
      standin.world.assistantMood = 'break';
      await say(page, 'Kích hoạt SIM sao?');
      await see(page, 'Oops!');
      await page.getByRole('dialog').last().getByRole('button').last().click();
      await say(page, 'Kích hoạt SIM sao?');
      await see(page, /Khoảng năm phút là xong\.$/);
    },
    { expectErrors: /ERR_|status of 500/ },
  ),
];
