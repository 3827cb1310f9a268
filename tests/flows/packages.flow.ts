import assert from 'node:assert/strict';
import { answer, button, card, enter, openRoute, press, see, sent } from '../enter';
import { flow } from '../flow';

const TOPPING = 171;

export default [
  flow(
    'a package is registered once although the reply gets lost, and cancelled',
    async (stage) => {
      const { page, standin } = stage;
      const [person] = standin.world.subscribers;
      await enter(stage);
      person.balance = 15000;
      await openRoute(page, 'DovePackageDetailScreen', { id: TOPPING, register: true });
      standin.order('/package/register', { loseReply: true });
      await press(page, 'Đăng ký');
      await see(page, 'Bạn có chắc chắn muốn đăng ký gói cước VKT15 cho thuê bao 0912345678');
      await answer(page, 'Đăng ký');
      await see(page, 'Đăng ký gói cước Topping học bài thành công');
      await answer(page, 'Trở về');
      await page.getByText('Chi tiết gói cước').waitFor({ state: 'detached' });
      assert.equal(sent(standin, '/package/register').length, 1);
      assert.equal(person.balance, 0);

      await openRoute(page, 'DovePackageDetailScreen', { code: 'vkt15' });
      await press(page, 'Huỷ đăng ký');
      await see(page, /^Bạn có chắc muốn huỷ đăng ký gói cước Topping học bài$/);
      await answer(page, 'Đồng ý');
      await see(page, 'Bạn đã huỷ gói VKT15');
      await answer(page, 'Trở về');
      await page.getByText('Chi tiết gói cước').waitFor({ state: 'detached' });

      await openRoute(page, 'DovePackageDetailScreen', { code: 'VKT15', register: true });
      await press(page, 'Đăng ký');
      await see(page, 'Số tiền trong tài khoản của bạn không đủ');
      await answer(page, 'Đóng');
    },
    { expectErrors: /CONTENT_LENGTH_MISMATCH/ },
  ),

  flow('another package takes the place of the one in use, in two steps', async (stage) => {
    const { page, standin } = stage;
    const [person] = standin.world.subscribers;
    await enter(stage);
    person.balance = 200000;
    await openRoute(page, 'DovePackageDetailScreen', { id: 1, register: true, ref: 'HUY' });
    await press(page, card('Velkor Max VK120'));
    await see(page, '7GB/Ngày');
    await press(page, 'Đăng ký');
    await see(page, 'Huỷ gói cước đang sử dụng');

    standin.order('/package/cancel', {
      body: { errors: [{ code: 1, message: 'Hệ thống bận' }], data: null },
    });
    await press(page, 'Huỷ gói cũ và đăng ký gói mới');
    await see(page, 'Hệ thống bận');
    await page.getByRole('dialog').getByRole('button').last().click();
    await see(page, 'Huỷ gói cước thất bại');
    // Who would leave now reads that this goes on.
    const release = standin.hold(({ path }) => path.endsWith('/package/cancel'));
    await press(page, 'Thử lại');
    standin.phone.send('link', 'velkor://?action=home');
    await see(page, /yêu cầu đã gửi vẫn chạy tiếp/);
    await answer(page, 'Ở lại');
    release();
    await press(page, 'Đăng ký gói VK120');
    await see(page, 'Đăng ký gói VK120 thành công');
    assert.equal(sent(standin, '/package/register')[0].body.ref, 'HUY');
    assert.deepEqual(
      standin.world.registered![person.userId].map((one: { packageCode: string }) => one.packageCode),
      ['VK120'],
    );
    await press(page, 'Quay lại');
    await button(page, 'Huỷ đăng ký').waitFor();
    assert.equal(person.balance, 80000);
  }),
];
