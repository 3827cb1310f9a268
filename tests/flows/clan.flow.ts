import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { playClan } from '../../standins/game/clan';
import { enter, inView, openRoute, skipTour } from '../enter';
import { flow } from '../flow';

const button = (page: Page, name: string | RegExp) => inView(page.getByRole('button', { name, exact: true }));
const text = (page: Page, words: string) => inView(page.getByText(words, { exact: true })).first();
const photos = [path.join(__dirname, 'card.png'), path.join(__dirname, 'card.png')];

export default [
  flow(
    'a meeting is planned from the Clan tab with photos and friends, though its reply gets lost, and then moved',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await skipTour(page);
      // A list that didn't come doesn't mean that there are no friends.
      standin.order('/friend/my', { drop: true });
      await inView(page.getByRole('tab', { name: 'Clan' })).click();
      await button(page, 'Thử lại').click();
      await text(page, 'Lan Lê').waitFor();
      await button(page, 'Đặt lịch hẹn').click();
      const submit = button(page, 'Hoàn thiện thôi');
      assert(await submit.isDisabled());
      await inView(page.getByLabel('Tên sự kiện')).fill('Cắm trại bên hồ');
      await button(page, 'Ai cũng được mời*').click();
      for (const name of ['Lan Lê', 'Kiệt']) await page.getByRole('checkbox', { name }).click();
      await button(page, 'Xác nhận').click();

      // The second photo doesn't get through at first.
      standin.order('/chat/upload', { delay: 1 });
      standin.order('/chat/upload', { drop: true });
      const chooser = page.waitForEvent('filechooser');
      await button(page, 'Không có ảnh chỗ hẹn à?').click();
      await (await chooser).setFiles(photos);
      await button(page, 'Gửi lại ảnh 2').click();
      await inView(page.getByRole('img', { name: 'Ảnh 2' })).waitFor();

      standin.order('/clan/create-event', { loseReply: true });
      await submit.click();
      await page.getByText('Bạn đặt lịch hẹn thành công').waitFor();
      await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
      const planned = standin.world.meetings.filter(
        ({ name }: { name: string }) => name === 'Cắm trại bên hồ',
      );
      assert.equal(planned.length, 1);
      assert.equal(planned[0].attendees.length, 2);
      assert.equal(planned[0].images.length, 2);

      const { clanEventId } = planned[0];
      await openRoute(page, 'DoveMyEventDetailScreen', { clanEventId });
      await button(page, 'Sửa lịch hẹn').click();
      await button(page, /^Giờ tụ tập/).click();
      await button(page, /^Bắt đầu, ngày/).click();
      await button(page, 'Sau').click();
      await page.getByRole('button', { name: /^15\// }).click();
      await button(page, 'Xác nhận').click();
      await submit.click();
      await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
      assert.match(planned[0].startTime, /-15 /);
      assert.equal(planned[0].attendees.length, 2);
      await button(page, /^Danh sách lời mời/).click();
      await text(page, 'Chưa trả lời  (2)').waitFor();
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'an invitation is followed from its notification with the app closed, answered, and leaves when it is called off',
    async (stage) => {
      const { page, standin, app } = stage;
      await enter(stage);
      await skipTour(page);
      await page.waitForTimeout(500);
      const notice = playClan(standin.world, 'invite')!;
      await page.goto(`${app}?push=${encodeURIComponent(JSON.stringify(notice))}`);
      await text(page, 'Cắm trại bên hồ').waitFor();
      const choice = (name: string) => inView(page.getByRole('radio', { name }));
      const checked = (name: string) => inView(page.getByRole('radio', { name, checked: true })).waitFor();
      await checked('Có thể');
      await choice('Tham gia').click();
      await checked('Tham gia');
      const { clanEventId, attendees } = standin.world.meetings.at(-1);
      await page.waitForTimeout(300);
      assert.equal(attendees[0].status, 'GOING');
      standin.order(`/clan/vote/${clanEventId}`, { body: { status: 1, message: 'Hết giờ trả lời rồi' } });
      await choice('Từ chối').click();
      await page.getByText('Hết giờ trả lời rồi').waitFor();
      await page.getByRole('dialog').getByRole('button').first().click();
      await checked('Tham gia');

      playClan(standin.world, 'cancel');
      await button(page, 'Quay lại').click();
      await openRoute(page, 'DoveAttendeeEventDetailScreen', { clanEventId });
      await page.getByText('Lịch hẹn này không còn nữa').waitFor();
      await text(page, 'Đặt lịch hẹn nè').waitFor({ state: 'detached' });

      // The chat home was never open: what was said before is there all the same.
      await openRoute(page, 'DoveHomeNavigateScreen');
      await inView(page.getByRole('tab', { name: 'Clan' })).click();
      await button(page, 'Ngọc Ú').click();
      await text(page, 'Gói Velkor Vibe xài ổn không bạn? Mình tính đổi').waitFor();
    },
  ),
];
