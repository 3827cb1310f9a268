import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, inView, openRoute } from '../enter';
import { flow } from '../flow';

const press = (page: Page, name: string) => inView(page.getByRole('button', { name, exact: true })).click();
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
const lost = { expectErrors: /CONTENT_LENGTH_MISMATCH/ };

export default [
  flow(
    'too poor for a package, a scratch card helps, although its reply gets lost',
    async (stage) => {
      const { page, standin } = stage;
      const [person] = standin.world.subscribers;
      await enter(stage);
      person.balance = 5000;
      await openRoute(page, 'DovePackageDetailScreen', { id: 171, register: true });
      await press(page, 'Đăng ký');
      await answer(page, 'Nạp tiền');

      const code = page.getByLabel('Điền thông tin thẻ cào');
      await press(page, 'Nạp thẻ');
      await page.getByText('Vui lòng nhập mã thẻ').waitFor();
      await code.fill('582109463370');
      for (let n = 0; n < 4; n++) {
        await press(page, 'Nạp thẻ');
        await page.getByText('Mã thẻ cào không đúng hoặc đã được sử dụng').waitFor();
        await page.getByRole('dialog').getByRole('button').last().click();
        await page.getByRole('dialog').waitFor({ state: 'detached' });
      }
      // Four wrong cards ask for a captcha from the next visit on.
      const captcha = page.getByLabel('Nhập mã xác nhận');
      assert.equal(await captcha.count(), 0);
      await page.getByRole('tab', { name: 'Thẻ ngân hàng' }).click();
      await page.getByRole('tab', { name: 'Nạp thẻ cào' }).click();
      await code.fill('582109463371');
      await captcha.fill('sai');
      await press(page, 'Nạp thẻ');
      await page.getByText('Vui lòng kiểm tra lại mã xác nhận').waitFor();
      const picture = await page.getByRole('img', { name: 'Hình ảnh mã bảo mật' }).getAttribute('src');
      const signs = [...decodeURIComponent(picture!).matchAll(/>(\w)<\/text>/g)].map(([, sign]) => sign);
      await captcha.fill(signs.join(''));
      standin.order('/user/rechargecard', { loseReply: true });
      await press(page, 'Nạp thẻ');
      await page.getByText('Bạn đã nạp thành công thẻ 10.000 đ').waitFor();
      await answer(page, 'Đóng');
      assert.equal(person.balance, 15000);

      await inView(page.getByRole('button', { name: 'Quay lại' })).click();
      await press(page, 'Đăng ký');
      await answer(page, 'Đăng ký');
      await page.getByText('Bạn đã đăng ký thành công gói VKT15').waitFor();
      assert.equal(person.balance, 0);
    },
    lost,
  ),

  flow(
    "a friend's number is topped up at the bank: left half-way, refused, paid, and paid once",
    async (stage) => {
      const { page, standin } = stage;
      const [me, friend] = standin.world.subscribers;
      friend.phone = '0912345679';
      await enter(stage);
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
      await page.getByLabel('Chọn từ danh bạ').click();
      await page.getByRole('button', { name: 'Bảo Ngọc' }).click();
      await press(page, 'Thanh toán 95.000 đ');

      const bank = page.frameLocator('iframe');
      await bank.getByText('100.000 đ').waitFor();
      await inView(page.getByRole('button', { name: 'Quay lại' })).click();
      await answer(page, 'Huỷ');
      await inView(page.getByRole('button', { name: 'Quay lại' })).click();
      await answer(page, 'Thoát');
      assert.equal(friend.balance, 12000);

      await press(page, 'Thanh toán 95.000 đ');
      await bank.getByText('Huỷ giao dịch').click();
      await page.getByText('Thanh toán thất bại').waitFor();
      await answer(page, 'Quay lại');

      standin.order('/user/update-payment-status', { loseReply: true });
      await press(page, 'Thanh toán 95.000 đ');
      await bank.getByText('Thanh toán', { exact: true }).click();
      await page.getByText('Chúc mừng bạn đã nạp thành công 100K').waitFor();
      await answer(page, 'Đóng');
      await inView(page.getByText('Bảo Ngọc')).waitFor();
      await press(page, 'Thanh toán 95.000 đ');
      await bank.getByText('100.000 đ').waitFor();
      assert.deepEqual([me.balance, friend.balance], [86500, 112000]);
    },
    lost,
  ),
];
