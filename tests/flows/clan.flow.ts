import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { playClan } from '../../standins/game/clan';
import { answer, button, closeDialog, enter, inView, openRoute, press, see, stored, until } from '../enter';
import { flow } from '../flow';

const text = (page: Page, words: string) => inView(page.getByText(words, { exact: true })).first();
const photos = [path.join(__dirname, 'card.png'), path.join(__dirname, 'card.png')];

export default [
  flow(
    'a meeting is planned from the Clan tab with photos and friends, though its reply gets lost, and then moved',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      // A list that didn't come doesn't mean that there are no friends.
      standin.order('/friend/my', { drop: true });
      await press(page, 'Clan', 'tab');
      await press(page, 'Thử lại');
      await text(page, 'Lan Lê').waitFor();
      await press(page, 'Đặt lịch hẹn');
      const submit = button(page, 'Hoàn thiện thôi');
      assert(await submit.isDisabled());
      await inView(page.getByLabel('Tên sự kiện')).fill('Cắm trại bên hồ');
      // Who touches the search and thinks better of it finds their friends the next time.
      await press(page, 'Ai cũng được mời*');
      await page.getByPlaceholder('Tìm kiếm').click();
      await press(page, 'Đóng hộp thoại');
      await press(page, 'Ai cũng được mời*');
      for (const name of ['Lan Lê', 'Kiệt']) await page.getByRole('checkbox', { name }).click();
      await press(page, 'Xác nhận');

      // The second photo doesn't get through at first.
      standin.order('/chat/upload', { delay: 1 });
      standin.order('/chat/upload', { drop: true });
      const chooser = page.waitForEvent('filechooser');
      await press(page, 'Không có ảnh chỗ hẹn à?');
      await (await chooser).setFiles(photos);
      await press(page, 'Gửi lại ảnh 2');
      await inView(page.getByRole('img', { name: 'Ảnh 2' })).waitFor();

      standin.order('/clan/create-event', { loseReply: true });
      await submit.click();
      await see(page, 'Bạn đặt lịch hẹn thành công');
      await answer(page, 'OK');
      const planned = standin.world.meetings!.filter(
        ({ name }: { name: string }) => name === 'Cắm trại bên hồ',
      );
      assert.equal(planned.length, 1);
      assert.equal(planned[0].attendees.length, 2);
      assert.equal(planned[0].images.length, 2);

      const { clanEventId } = planned[0];
      await openRoute(page, 'DoveMyEventDetailScreen', { clanEventId });
      await press(page, 'Sửa lịch hẹn');
      await press(page, /^Giờ tụ tập/);
      await press(page, /^Bắt đầu, ngày/);
      await press(page, 'Sau');
      await press(page, /^15\//);
      await press(page, 'Xác nhận');
      await submit.click();
      await answer(page, 'OK');
      assert.match(planned[0].startTime, /-15 /);
      assert.equal(planned[0].attendees.length, 2);
      await press(page, /^Danh sách lời mời/);
      await text(page, 'Chưa trả lời  (2)').waitFor();
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'an invitation is followed from its notification with the app closed, answered, and leaves when it is called off',
    async (stage) => {
      const { page, standin, app } = stage;
      await enter(stage);
      await stored(page);
      const notice = playClan(standin.world, 'invite')!;
      await page.goto(`${app}?push=${encodeURIComponent(JSON.stringify(notice))}`);
      await text(page, 'Cắm trại bên hồ').waitFor();
      const choice = (name: string) => inView(page.getByRole('radio', { name }));
      const checked = (name: string) => inView(page.getByRole('radio', { name, checked: true })).waitFor();
      await checked('Có thể');
      const meeting = standin.world.meetings!.at(-1)!;
      const { clanEventId, attendees } = meeting;
      // The host changes the place while it is read: who says yes reads where they will go.
      meeting.location = 'Hồ Đá, Thủ Đức';
      // The answer counts, though nobody hears so: what would tell of a failure would lie over the next choice.
      standin.order(`/clan/vote/${clanEventId}`, { loseReply: true });
      await choice('Tham gia').click();
      await checked('Tham gia');
      await until(() => attendees[0].status === 'GOING');
      await choice('Có thể').click();
      await text(page, 'Hồ Đá, Thủ Đức').waitFor();
      // What a busy server doesn't tell hides no answer that it has taken.
      standin.order(`/clan/event/${clanEventId}`, { body: { status: 1, message: 'Hệ thống bận' } });
      await choice('Tham gia').click();
      await until(() => attendees[0].status === 'GOING');
      standin.order(`/clan/vote/${clanEventId}`, { body: { status: 1, message: 'Hết giờ trả lời rồi' } });
      await choice('Từ chối').click();
      await see(page, 'Hết giờ trả lời rồi');
      await closeDialog(page);
      await checked('Tham gia');

      playClan(standin.world, 'cancel');
      await press(page, 'Quay lại');
      standin.order(`/clan/event/${clanEventId}`, { drop: true });
      await openRoute(page, 'DoveAttendeeEventDetailScreen', { clanEventId });
      await text(page, 'Đặt lịch hẹn nè').waitFor({ state: 'detached' });

      // The chat home was never open: what was said before is there all the same.
      await openRoute(page, 'DoveHomeNavigateScreen');
      await press(page, 'Clan', 'tab');
      await press(page, 'Ngọc Ú');
      await text(page, 'Gói Velkor Vibe xài ổn không bạn? Mình tính đổi').waitFor();
    },
    { expectErrors: /ERR_/ },
  ),
];
