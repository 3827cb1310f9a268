import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { answer, press, see } from '../enter';
import { flow } from '../flow';
import { openShowcase } from './controls.flow';

/** The signs of the captcha in view, as a person reads them. */
async function readCaptcha(page: Page) {
  const source = await page.getByRole('img', { name: 'Hình ảnh mã bảo mật' }).first().getAttribute('src');
  return [...decodeURIComponent(source!).matchAll(/>(\w)<\/text>/g)].map(([, sign]) => sign).join('');
}

export default [
  flow(
    'a number comes from the contacts, a card code from its picture, a date from the calendar',
    async (stage) => {
      const { page } = stage;
      await openShowcase(stage);
      const phone = page.getByLabel('Bạn muốn nạp tiền vào số');
      const pick = async (name: string) => {
        await page.getByLabel('Chọn từ danh bạ').first().click();
        await page.getByRole('button', { name }).click();
      };
      await pick('Hải Đăng');
      await see(page, 'Liên hệ: Hải Đăng');
      assert.equal(await phone.inputValue(), '+84792828205');
      await pick('Mẹ');
      await press(page, /849876543/);
      await see(page, 'Liên hệ: Mẹ');
      assert.equal(await phone.inputValue(), '+84849876543', 'the number lost its first digits');
      await pick('Xe khách');
      await see(page, 'Số điện thoại không hợp lệ');
      assert.equal(await phone.inputValue(), '1900 1234');

      const settings = page.getByRole('button', { name: 'Mở cài đặt' });
      await page.getByLabel('Quét mã QR').first().click();
      await settings.waitFor();
      await page.getByLabel('Chọn ảnh có mã').setInputFiles(path.join(__dirname, 'card.png'));
      await settings.waitFor({ state: 'detached' });
      assert.equal(await page.getByLabel('Điền thông tin thẻ cào').inputValue(), 'Velkor 5821-0946-3370');

      // Without a camera there is no button that closes the scanner.
      await page.getByLabel('Quét mã QR').first().click();
      await settings.waitFor();
      await page.mouse.move(195, 300);
      await page.mouse.down();
      await page.mouse.move(195, 520, { steps: 8 });
      await page.mouse.up();
      await settings.waitFor({ state: 'detached' });

      await press(page, 'Chọn ngày');
      await answer(page, 'Chọn');
      await page.getByRole('button', { name: String(new Date().getFullYear()), exact: true }).click();
      await press(page, 'Trước');
      await press(page, '2004');
      await press(page, /^15\//);
      await answer(page, 'Chọn');
      assert.match(await page.getByLabel('Ngày sinh').inputValue(), /^15\/\d\d\/2004$/);
    },
  ),

  flow(
    'a captcha is right only for its own picture, and one that was lost is asked for again',
    async (stage) => {
      const { page, standin } = stage;
      standin.order('/common/get-captcha', { status: 500 });
      await openShowcase(stage);
      await page.getByRole('button', { name: 'Chưa tải được mã. Chạm để thử lại' }).click();
      const field = page.getByLabel('Nhập mã xác nhận');
      const right = page.getByText('Mã đúng rồi');
      const answer = await readCaptcha(page);
      await field.fill(answer.toUpperCase());
      await right.waitFor();
      await field.fill(`${answer} `);
      await right.waitFor({ state: 'detached' });
      await field.fill(answer);
      await right.waitFor();
      await page.getByLabel('Đổi mã khác').click();
      await right.waitFor({ state: 'detached' });
      assert.equal(await field.inputValue(), '');
    },
    { expectErrors: /500/ },
  ),
];
