import assert from 'node:assert/strict';
import path from 'node:path';
import { closeDialog, enter, press, see, sent, showStage, until } from '../enter';
import { flow, type Stage } from '../flow';

const PICTURE = path.join(
  __dirname,
  '../../app/assets/images/dove_img_default_avatar/base/dove_img_default_avatar.png',
);

export async function openShowcase(stage: Stage) {
  await enter(stage);
  await showStage(stage, 'ControlStates');
  await stage.page.getByText('Đăng ký ngay', { exact: true }).waitFor();
}

export default [
  flow(
    'buttons sink under the finger, fields empty, tabs change, and a toast takes one tap',
    async (stage) => {
      const { page } = stage;
      await openShowcase(stage);

      const label = page.getByText('Đăng ký ngay', { exact: true });
      await label.scrollIntoViewIfNeeded();
      const height = async () => (await label.boundingBox())!.y;
      const rest = await height();
      await label.hover();
      await page.mouse.down();
      // The face reaches its base, and comes back.
      await until(async () => Math.round((await height()) - rest) === 4);
      await page.mouse.up();
      await until(async () => Math.round(await height()) === Math.round(rest));

      const field = page.getByLabel('Số điện thoại').last();
      await field.fill('0987');
      await field.locator('..').getByLabel('Xoá chữ đã nhập').click();
      await until(async () => (await field.inputValue()) === '');

      await press(page, 'Data', 'tab');
      await see(page, 'Ở đây hơi trống trải ha');
      // The content of a closed tab goes with it.
      await page.getByText('Gói thoại của tháng này').waitFor({ state: 'detached' });

      await press(page, 'Toast');
      const toast = page.getByText('Đã lưu thay đổi của bạn');
      await toast.waitFor();
      // It takes no letter from whoever types.
      await field.focus();
      await page.keyboard.type('09');
      assert.equal(await field.inputValue(), '09');
      const below = (await page.getByRole('button', { name: 'Thành công' }).boundingBox())!;
      await page.mouse.click(below.x + 20, below.y + 10);
      await toast.waitFor({ state: 'detached' });
      await page.waitForTimeout(400);
      assert.equal(await page.getByRole('dialog').count(), 0, 'the tap went through the toast');
    },
  ),

  flow('a chosen picture becomes the avatar, one that was not stored does not', async (stage) => {
    const { page, standin } = stage;
    await openShowcase(stage);
    const choose = async () => {
      await press(page, 'Đổi avatar');
      const chooser = page.waitForEvent('filechooser');
      await press(page, 'Thư viện ảnh');
      await (await chooser).setFiles(PICTURE);
    };
    const updates = () => sent(standin, '/user/update');

    await choose();
    await see(page, 'Đổi avatar thành công');
    await closeDialog(page);
    const [{ body }] = updates();
    assert.match(body.avatar, /\/uploads\/0$/);
    await page.locator(`img[src="${body.avatar}"]`).last().waitFor();

    standin.order('/user/upload', { body: { errors: [], data: [''] } });
    await choose();
    await page.waitForTimeout(1500);
    assert.equal(updates().length, 1, 'an avatar without a picture was sent');
    assert.equal(await page.getByText('Đổi avatar thành công').count(), 0);
  }),

  flow(
    'a sticker is found, taken and remembered; a page that was lost comes on the next try',
    async (stage) => {
      const { page, standin } = stage;
      await openShowcase(stage);
      const open = () => press(page, 'Sticker');
      await open();
      standin.order('/stickers/trending', { status: 500 });
      await press(page, 'Sticker', 'tab');
      await press(page, 'Thử lại');
      await page.getByRole('button', { name: 'cười', exact: true }).waitFor();
      await page.getByLabel('Tìm sticker').fill('trà');
      await page.getByRole('button', { name: 'cười', exact: true }).waitFor({ state: 'detached' });
      await press(page, 'trà sữa');
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.locator('img[src*="stickers/1f9cb"]').waitFor();
      await open();
      await press(page, 'Gần đây', 'tab');
      await page.getByRole('button', { name: 'trà sữa', exact: true }).waitFor();
    },
    { expectErrors: /500/ },
  ),
];
