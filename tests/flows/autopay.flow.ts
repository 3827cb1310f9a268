import assert from 'node:assert/strict';
import { enter, openRoute } from '../enter';
import { flow } from '../flow';

export default flow('a card stops paying for a number, and is deleted', async (stage) => {
  const { page, standin } = stage;
  await enter(stage);
  await openRoute(page, 'DoveTopUpScreen', { card: 'auto_pay' });
  await page.getByRole('checkbox', { name: 'Tôi đồng ý với các điều khoản' }).click();
  await page.getByRole('button', { name: 'Tiếp tục' }).click();
  const confirm = (name: string) =>
    page.getByRole('dialog').getByRole('button', { name, exact: true }).click();

  await page.getByRole('button', { name: 'Huỷ autopay 0912345678' }).click();
  await confirm('Huỷ autopay');
  await page.getByText('Huỷ autopay cho thuê bao 0912345678 thành công').waitFor();
  await confirm('Đóng');
  await page.getByRole('button', { name: 'Huỷ autopay 0912345678' }).waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Xoá thẻ 970407******1234' }).click();
  await confirm('Xoá');
  await page.getByText('Xoá thẻ 970407******1234 thành công').waitFor();
  await confirm('Đóng');
  await page.getByText('NGUYEN MINH ANH').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Thêm thẻ thanh toán' }).waitFor();
  assert.deepEqual(standin.world.cards['100201'], []);
});
