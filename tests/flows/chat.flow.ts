import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { chatsOf } from '../../standins/chat/conversations';
import {
  answer,
  button,
  card,
  enter,
  enterAlso,
  enterFirst,
  goBack,
  inView,
  openRoute,
  press,
  see,
  sent,
  stored,
  until,
} from '../enter';
import { finger } from '../finger';
import { flow } from '../flow';
import { giveKeyboard } from '../keyboard';

const HUY = { phone: '0987654321', name: 'Huy Trần' };

async function open(page: Page, app: string, params: object) {
  await stored(page);
  await page.goto(`${app}?open=${encodeURIComponent(`DoveThreadDetailScreen:${JSON.stringify(params)}`)}`);
}

const say = async (page: Page, text: string) => {
  await inView(page.getByLabel('Tin nhắn', { exact: true })).fill(text);
  await press(page, 'Gửi');
};
/** Hands a photo to the button that asks for one. */
async function pick(page: Page, name: string) {
  const button = inView(page.getByRole('button', { name, exact: true }));
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button.click()]);
  await chooser.setFiles(path.join(__dirname, 'card.png'));
}

export default [
  flow(
    'conversations that get lost on the way, and their messages, are missed and load again',
    async (stage) => {
      const { page, app, standin } = stage;
      await enterFirst(stage);
      // One that is open when the chat's line comes about would have the list asked for as well.
      await page.waitForFunction(() => velkor.store.getState().websocket.isLoggedIn);
      // A notice leads to one before the others have been asked for.
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await see(page, 'Nhớ mang theo nước nha');
      standin.order('/chat/threads', { drop: true });
      await openRoute(page, 'DoveChatHomeScreen');
      await press(page, 'Thử lại');
      await see(page, 'Việt Phạm');
      standin.order('/chat/thread/303', { drop: true });
      await inView(page.getByText('Việt Phạm', { exact: true })).click();
      const again = button(page, 'Tải lại tin nhắn');
      await again.waitFor();
      await see(page, 'Cuộc gọi nhỡ');
      await again.click();
      await see(page, 'Gửi bạn đề cương môn Xác suất nè');
      await again.waitFor({ state: 'detached' });
      await press(page, 'Quay lại');

      // What only the list has told has no id yet: an answer would quote nothing.
      standin.order('/chat/thread/302', { drop: true });
      await inView(page.getByText('Lan Lê', { exact: true })).click();
      await again.waitFor();
      const { x, y } = (await inView(page.getByText('Tối nay đi trà sữa không?')).last().boundingBox())!;
      await (await finger(page)).drag([x + 20, y + 8], [130, 0]);
      await page.waitForTimeout(500);
      assert.equal(await page.getByText(/^Đang trả lời/).count(), 0);

      // Once it has come, the phone keeps it. It asks anew by itself as soon as it has a line.
      standin.order('/chat/thread/303', { drop: true }, 5);
      await open(page, app, { threadId: 303 });
      await again.waitFor();
      await see(page, 'Gửi bạn đề cương môn Xác suất nè');
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'two friends write to each other, and a broken line loses nothing',
    async (stage) => {
      const { page, app, standin } = stage;
      await enter(stage);
      const huy = await enterAlso(stage, HUY);
      await open(huy, app, { threadId: 301 });
      await say(huy, 'Tối nay đá banh không?');

      await press(page, card('Thông báo: Trần Gia Huy'));
      await see(page, 'Tối nay đá banh không?');
      await say(page, '  Đi chứ!  ');
      await see(huy, 'Đi chứ!');

      standin.line.cut();
      await say(page, 'Mấy giờ vậy?');
      await say(huy, 'Nhớ mang nước nha');
      await say(page, 'Alo?');
      standin.line.mend();
      for (const one of [page, huy]) {
        for (const text of ['Nhớ mang nước nha', 'Mấy giờ vậy?', 'Alo?']) await see(one, text);
        await one.getByText('Đang gửi').waitFor({ state: 'detached' });
        assert.equal(await one.getByText('Alo?', { exact: true }).count(), 1);
      }
    },
    { expectErrors: /WebSocket/ },
  ),

  flow(
    'a group is answered, sent a photo, searched and renamed, and its message passed on',
    async (stage) => {
      const { page, app, standin } = stage;
      standin.world.friendsAreSilent = true;
      await enter(stage);
      await open(page, app, { groupId: 41 });
      const hold = async (text: string) => {
        await inView(page.getByText(text, { exact: true }))
          .last()
          .click({ delay: 700 });
      };

      await hold('Quán cũ đi, gần trường');
      await press(page, 'Sao chép');
      // It lies above the menu.
      await page.getByText('Đã sao chép').click();
      await press(page, 'Trả lời');
      await see(page, 'Đang trả lời Trần Gia Huy');
      await say(page, 'Ok, quán cũ nha');
      await see(page, 'Bạn đã trả lời Huy Trần');

      // While the message leaves, the field may take the focus back.
      await page.getByText('Đang gửi').waitFor({ state: 'detached' });
      await page.waitForTimeout(500);
      await press(page, 'Ẩn bàn phím');
      await pick(page, 'Gửi ảnh hoặc video');
      await button(page, /^Bạn: Ảnh/).waitFor();
      await page.getByText('Đang gửi').waitFor({ state: 'detached' });

      await hold('Quán cũ đi, gần trường');
      await press(page, 'Chuyển tiếp');
      await press(page, 'Gửi: Lê Thu Lan');
      await button(page, 'Đã gửi: Lê Thu Lan').waitFor();
      await press(page, 'Quay lại');

      await press(page, 'Tìm tin nhắn');
      await inView(page.getByLabel('Tìm tin nhắn')).fill('quan');
      await see(page, 'Kết quả 1/3');
      await press(page, 'Kết quả cũ hơn');
      await see(page, 'Kết quả 2/3');
      await press(page, 'Quay lại');

      await press(page, card('Hội trà sữa thứ Sáu'));
      await press(page, 'Đổi tên nhóm');
      await page.getByPlaceholder('Nhập tên mới cho nhóm').fill('Hội cà phê');
      await press(page, 'Đồng ý');
      await see(page, 'Hội cà phê');

      const { groups, threads } = chatsOf(standin.world);
      // The screen shows it before the server has it.
      await until(() => groups[0].name === 'Hội cà phê');
      assert.deepEqual(
        groups[0].chats.slice(-2).map(({ type }) => type),
        ['text', 'image'],
      );
      const passedOn = threads.find(({ userId2 }) => userId2 === '100301')!.chats.at(-1)!;
      assert.equal(passedOn.content, 'Quán cũ đi, gần trường');
    },
  ),

  flow(
    'a photo that was deleted before it had left can be picked again',
    async (stage) => {
      const { page, app } = stage;
      await enter(stage);
      await open(page, app, { threadId: 301 });
      const upload = '**/chat/upload';
      await page.route(upload, (route) => route.abort());
      await pick(page, 'Gửi ảnh hoặc video');
      await see(page, 'Đang gửi');
      // The browser forgets picked files with the page.
      await open(page, app, { threadId: 301 });
      await page.unroute(upload);
      await press(page, /^Bạn: Ảnh.*Chưa gửi được/);
      await pick(page, 'Chọn lại');
      await button(page, /Chưa gửi được/).waitFor({ state: 'detached' });
      await inView(page.getByRole('button', { name: ': Ảnh' }))
        .nth(1)
        .waitFor();
      await page.getByText('Đang gửi').waitFor({ state: 'detached' });
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'a photo that the server can’t take keeps back no words, costs little, and is its sender’s to decide',
    async (stage) => {
      const { page, app, standin } = stage;
      standin.world.friendsAreSilent = true;
      await enter(stage);
      const huy = await enterAlso(stage, HUY);
      await page.clock.install();
      for (const one of [page, huy]) await open(one, app, { threadId: 301 });
      const uploads = () => sent(standin, '/chat/upload').length;
      const isBusy = { result: 'failed', detail: 'Máy chủ đang bận' };
      standin.order('/chat/upload', { status: 429, body: isBusy });
      standin.order('/chat/upload', { status: 500 }, 2);
      await pick(page, 'Gửi ảnh hoặc video');
      await until(() => uploads() === 1);
      await say(page, 'Mình bị lạc, gọi mình nhé');
      await page.clock.fastForward(11_000);
      await see(huy, 'Mình bị lạc, gọi mình nhé');
      await see(page, /• Đang gửi$/);
      // Who has gone on reads it in the list.
      await openRoute(page, 'DoveChatHomeScreen');
      for (const [count, pause] of [
        [2, 20_000],
        [3, 40_000],
      ]) {
        await page.clock.fastForward(pause);
        await until(() => uploads() === count);
      }
      await see(page, 'Chưa gửi được');
      assert.equal(await page.getByText('Máy chủ đang bận').count(), 0);
      await goBack(page);
      await press(page, /^Bạn: Ảnh.*Chưa gửi được/);
      await answer(page, 'Gửi lại');
      await button(page, /^Bạn: Ảnh.*Đã gửi/).waitFor();
      await inView(huy.getByRole('button', { name: 'Minh Anh: Ảnh' })).waitFor();

      // One that is on its way can be given up.
      const release = standin.hold(({ path: asked }) => asked.endsWith('/chat/upload'));
      await pick(page, 'Gửi ảnh hoặc video');
      await press(page, /^Bạn: Ảnh.*Đang gửi/);
      await answer(page, 'Xoá');
      await button(page, /^Bạn: Ảnh.*Đang gửi/).waitFor({ state: 'detached' });
      release();
      await say(page, 'Thôi khỏi');
      await see(huy, 'Thôi khỏi');
      assert.equal(await huy.getByRole('button', { name: 'Minh Anh: Ảnh' }).count(), 1);
    },
    { expectErrors: /429|500|ERR_/ },
  ),

  flow('the pet of two friends stays where it was put, and makes way for a keyboard', async (stage) => {
    const { page } = stage;
    await giveKeyboard(page);
    await enter(stage);
    await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
    const pet = inView(page.getByLabel('Pet của hai bạn'));
    // The screen has slid into its place.
    await until(async () => (await pet.boundingBox())?.x === 12);
    const { x, y } = (await pet.boundingBox())!;
    await (await finger(page)).drag([x + 50, y + 50], [200, 80]);
    const isAt = async (left: number) => Math.abs((await pet.boundingBox())!.x - left) < 1;
    await until(() => isAt(x + 390 - 120));
    // A drag begins a little after its finger.
    const put = (await pet.boundingBox())!.y;
    assert(put > y + 50 && put <= y + 80, `it was put at ${put}, and had stood at ${y}`);
    await say(page, 'Mình tới rồi');
    await see(page, 'Mình tới rồi');
    await pet.waitFor({ state: 'detached' });
    await page.evaluate(() => (document.activeElement as HTMLElement).blur());
    assert.equal(Math.round((await pet.boundingBox())!.y), Math.round(put));
  }),
];
