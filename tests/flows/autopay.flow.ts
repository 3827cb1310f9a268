import assert from 'node:assert/strict';
import { enter, openRoute, press, pressInPage, see } from '../enter';
import { flow } from '../flow';

export default flow('a card stops paying for a number, is deleted, and another one comes', async (stage) => {
  const { page, standin } = stage;
  await enter(stage);
  await openRoute(page, 'DoveTopUpScreen', { card: 'auto_pay' });
  await press(page, 'Tôi đồng ý với các điều khoản', 'checkbox');
  await press(page, 'Tiếp tục');
  const confirm = (name: string) =>
    page.getByRole('dialog').getByRole('button', { name, exact: true }).click();

  await press(page, 'Xoá thẻ 970407******1234');
  await see(page, /^Bạn có muốn xoá thẻ 970407\*{6}1234$/);
  await confirm('Huỷ');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await press(page, 'Huỷ autopay 0912345678');
  await see(page, /^Bạn có muốn huỷ autopay cho thuê bao 0912345678$/);
  await confirm('Huỷ autopay');
  await see(page, 'Huỷ autopay cho thuê bao 0912345678 thành công');
  await confirm('Đóng');
  await page.getByRole('button', { name: 'Huỷ autopay 0912345678' }).waitFor({ state: 'detached' });

  await press(page, 'Xoá thẻ 970407******1234');
  await confirm('Xoá');
  await see(page, 'Xoá thẻ 970407******1234 thành công');
  await confirm('Đóng');
  await page.getByText('NGUYEN MINH ANH').waitFor({ state: 'detached' });
  assert.deepEqual(standin.world.cards!['100201'], []);

  await press(page, 'Thêm thẻ thanh toán');
  await pressInPage(page.frameLocator('iframe').getByText('Lưu thẻ'));
  await see(page, '970436******5678');
});
