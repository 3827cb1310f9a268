import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { LOGIN } from '../../standins/world';
import {
  answer,
  arrive,
  askForCode,
  button,
  closeDialog,
  enter,
  enterFirst,
  goBack,
  inView,
  openRoute,
  press,
  see,
  seeHome,
  skipTour,
  typeCode,
} from '../enter';
import { flow } from '../flow';
import { pass } from '../pass';

const toggle = (page: Page, name: string) => inView(page.getByRole('switch', { name }));
const passwords = (page: Page, ...typed: string[]) =>
  typed.reduce(
    (before, text, i) => before.then(() => inView(page.locator('input[type=password]')).nth(i).fill(text)),
    Promise.resolve(),
  );

export default [
  flow(
    'the password is changed once, though the answer gets lost, and the finger logs in until it is switched off',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      // As for who has only ever logged in with a code.
      await page.evaluate(() => {
        velkor.store.dispatch({ type: 'slice/AccountSlice/updateUserInfo', payload: { hasPass: false } });
      });
      await openRoute(page, 'DoveSettingScreen');
      await press(page, 'Cài đặt mật khẩu');
      await passwords(page, 'Pako', 'x');
      await press(page, 'Tiếp tục');
      await see(page, 'Mật khẩu phải tối thiểu 6 ký tự');
      await passwords(page, 'PakoVui26', 'PakoVui26');
      await press(page, 'Tiếp tục');
      await press(page, 'Ok');

      await press(page, 'Đổi mật khẩu');
      await passwords(page, 'khongphai', 'PakoVuiVe', 'PakoVuiVe');
      await press(page, 'Xác nhận');
      await see(page, 'Mật khẩu hiện tại không đúng');
      await closeDialog(page);
      await passwords(page, 'PakoVui26');
      standin.order('/auth/changepassword2', { loseReply: true });
      await press(page, 'Xác nhận');
      await see(page, 'Đổi mật khẩu thành công');
      await answer(page, 'Xác nhận');

      const finger = toggle(page, 'Đăng nhập bằng Touch / Face ID');
      await finger.click();
      await typeCode(page);
      await see(page, 'Cài đặt thành công');
      await press(page, 'OK');
      assert.equal(await finger.getAttribute('aria-checked'), 'true');
      assert.match(standin.world.biometricKeys![0].publicKey, /^-----BEGIN PUBLIC KEY-----\n/);
      await finger.click();
      await see(page, 'Cài đặt thành công');
      await press(page, 'OK');
      assert.equal(await finger.getAttribute('aria-checked'), 'false');
    },
    { expectErrors: /ERR_/ },
  ),

  flow('the classic presentation leads back to the game', async (stage) => {
    const { page, standin } = stage;
    standin.world.config = { showDoveSwitchButton: 1 };
    await enter(stage);
    await openRoute(page, 'DoveSettingScreen');
    await press(page, 'Chuyển vể phiên bản Velkor✨ cũ');
    await askForCode(page);
    await typeCode(page);
    const cleared = standin.requests.find(({ path }) => path.endsWith('/clearToken'));
    assert(cleared?.headers.apisecret, 'the push token was cleared by nobody');
    await seeHome(page);
    await openRoute(page, 'DoveSettingScreen');
    await press(page, 'Chuyển sang phiên bản Velkor✨ mới');
    await askForCode(page, LOGIN.phone);
    await typeCode(page);
    await seeHome(page);
    await openRoute(page, 'DoveSettingScreen');
    await button(page, 'Chuyển vể phiên bản Velkor✨ cũ').waitFor();
  }),

  flow(
    'personal data may be used after a code, and the account tells what the operator holds',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.consents = { 100201: { status: 'NEW', updatedAt: null } };
      await enter(stage);
      // Whether there is anything to agree to, nobody knows until the server has answered.
      standin.order('/nd13/check-phone', { status: 500 });
      await openRoute(page, 'DoveConfirmDecreeScreen');
      const agree = button(page, 'Đồng ý');
      assert(await agree.isDisabled());
      await inView(page.getByText('Tổ chức, cá nhân được xử lý dữ liệu cá nhân')).click();
      await see(page, '2.3. Đơn vị vận chuyển');
      await inView(page.getByRole('checkbox')).click();
      // No code was sent: there is nothing to type.
      standin.order('/nd13/otp', { status: 500, body: '' });
      await agree.click();
      await see(page, 'Có lỗi xảy ra');
      await press(page, 'Đóng');
      await agree.click();
      await typeCode(page);
      await see(page, 'Bạn đã hoàn thành xác nhận');
      await press(page, 'Đóng');

      standin.order('/user/checkstatus', { status: 500 });
      await openRoute(page, 'DoveAccountInfoScreen');
      await see(page, '079304012345');
      await button(page, 'Cập nhật thông tin').waitFor();
    },
    { expectErrors: /500/ },
  ),

  flow(
    'who leaves the question about personal data is asked again the next day, also on the way back',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.consents = { 100201: { status: 'NEW', updatedAt: null } };
      await page.clock.install();
      await enterFirst(stage);
      await arrive(page, 'DoveWebViewScreen');
      await goBack(page);
      await skipTour(page);
      await press(page, 'Cửa hàng', 'tab');
      await arrive(page, 'DoveStoreScreen');
      await pass(stage, 25 * 3600_000);
      await goBack(page);
      await arrive(page, 'DoveWebViewScreen');
    },
    // The login has run out meanwhile, and is renewed.
    { expectErrors: /401/ },
  ),
];
