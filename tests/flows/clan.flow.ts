import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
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
      await inView(page.getByRole('tab', { name: 'Clan' })).click();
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
    'an invitation is followed before any list was loaded; an answer that is refused goes back to what counts',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await skipTour(page);
      await openRoute(page, 'DoveAttendeeEventDetailScreen', { clanEventId: '32' });
      await text(page, 'Đá banh sân Hoa Lư').waitFor();
      const choice = (name: string) => inView(page.getByRole('radio', { name }));
      const checked = (name: string) => inView(page.getByRole('radio', { name, checked: true })).waitFor();
      await checked('Có thể');
      await choice('Tham gia').click();
      await checked('Tham gia');
      const [own] = standin.world.meetings.find(
        ({ clanEventId }: { clanEventId: number }) => clanEventId === 32,
      ).attendees;
      await page.waitForTimeout(300);
      assert.equal(own.status, 'GOING');
      standin.order('/clan/vote/32', { body: { status: 1, message: 'Hết giờ trả lời rồi' } });
      await choice('Từ chối').click();
      await page.getByText('Hết giờ trả lời rồi').waitFor();
      await page.getByRole('dialog').getByRole('button').first().click();
      await checked('Tham gia');
    },
  ),
];
