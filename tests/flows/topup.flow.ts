import assert from 'node:assert/strict';
import { answer, enter, inView, openRoute, press, pressInPage, see, seeHome, startAgain } from '../enter';
import { flow } from '../flow';

const lost = { expectErrors: /CONTENT_LENGTH_MISMATCH/ };

export default [
  flow(
    'too poor for a package, a scratch card helps, although its reply gets lost: it counts once',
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
      await see(page, 'Vui lòng nhập mã thẻ');
      await code.fill('582109463370');
      for (let n = 0; n < 4; n++) {
        await press(page, 'Nạp thẻ');
        await see(page, 'Mã thẻ cào không đúng hoặc đã được sử dụng');
        await page.getByRole('dialog').getByRole('button').last().click();
        await page.getByRole('dialog').waitFor({ state: 'detached' });
      }
      // Four wrong cards ask for a captcha from the next visit on.
      const captcha = page.getByLabel('Nhập mã xác nhận');
      assert.equal(await captcha.count(), 0);
      await press(page, 'Thẻ ngân hàng', 'tab');
      await press(page, 'Nạp thẻ cào', 'tab');
      await code.fill('582109463371');
      await captcha.fill('sai');
      await press(page, 'Nạp thẻ');
      await see(page, 'Vui lòng kiểm tra lại mã xác nhận');
      const picture = await page.getByRole('img', { name: 'Hình ảnh mã bảo mật' }).getAttribute('src');
      const signs = [...decodeURIComponent(picture!).matchAll(/>(\w)<\/text>/g)].map(([, sign]) => sign);
      await captcha.fill(signs.join(''));
      standin.order('/user/rechargecard', { loseReply: true });
      await press(page, 'Nạp thẻ');
      await answer(page, 'Kiểm tra lại');
      await see(page, 'Thẻ này có thể đã được nạp ở lần trước');
      await answer(page, 'Đóng');
      assert.equal(person.balance, 15000);

      await press(page, 'Quay lại');
      await press(page, 'Đăng ký');
      await answer(page, 'Đăng ký');
      await see(page, 'Bạn đã đăng ký thành công gói VKT15');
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
      await press(page, 'Bảo Ngọc');
      await see(page, 'Nạp cho số 0912 345 679 (Bảo Ngọc)');
      await press(page, 'Thanh toán 95.000 đ');

      const bank = page.frameLocator('iframe');
      await bank.getByText('95.000 đ').waitFor();
      await press(page, 'Quay lại');
      await answer(page, 'Huỷ');
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');
      assert.equal(friend.balance, 12000);

      await press(page, 'Thanh toán 95.000 đ');
      await pressInPage(bank.getByText('Huỷ giao dịch'));
      await see(page, 'Thanh toán thất bại');
      await answer(page, 'Quay lại');

      standin.order('/user/update-payment-status', { loseReply: true });
      await press(page, 'Thanh toán 95.000 đ');
      await pressInPage(bank.getByText('Thanh toán', { exact: true }));
      await see(page, 'Chúc mừng bạn đã nạp thành công 100K cho số 0912 345 679');
      await answer(page, 'Đóng');
      await openRoute(page, 'DoveTopUpHistoryScreen');
      await see(page, '95.000');
      await press(page, 'Quay lại');
      await see(page, 'Bảo Ngọc');
      await press(page, 'Thanh toán 95.000 đ');
      await bank.getByText('95.000 đ').waitFor();
      assert.deepEqual([me.balance, friend.balance], [86500, 112000]);

      // The plus beside one's own balance is for oneself, whoever got money last.
      await startAgain(page);
      await seeHome(page);
      await press(page, 'Cửa hàng', 'tab');
      await press(page, /^Tài khoản chính/);
      await press(page, 'Thẻ ngân hàng', 'tab');
      const number = inView(page.getByPlaceholder('Nhập số điện thoại'));
      assert.equal(await number.inputValue(), me.phone);
      await press(page, 'Quay lại');
      await openRoute(page, 'DoveTopUpScreen', { card: 'bank' });
      assert.equal(await number.inputValue(), friend.phone);
    },
    lost,
  ),
];
