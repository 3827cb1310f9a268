import assert from 'node:assert/strict';
import path from 'node:path';
import { closeDialog, enter, showStage } from '../enter';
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
      await page.waitForTimeout(500);
      assert.equal(Math.round((await height()) - rest), 4, 'the face did not reach its base');
      await page.mouse.up();
      await page.waitForTimeout(500);
      assert.equal(Math.round(await height()), Math.round(rest), 'the face stayed down');

      const field = page.getByLabel('Số điện thoại').last();
      await field.fill('0987');
      await field.locator('..').getByLabel('Xoá chữ đã nhập').click();
      await page.waitForTimeout(200);
      assert.equal(await field.inputValue(), '');

      await page.getByRole('tab', { name: 'Data' }).click();
      await page.getByText('Ở đây hơi trống trải ha').waitFor();
      // The content of a closed tab goes with it.
      await page.getByText('Gói thoại của tháng này').waitFor({ state: 'detached' });

      await page.getByRole('button', { name: 'Toast', exact: true }).click();
      const toast = page.getByText('Đã lưu thay đổi của bạn');
      await toast.waitFor();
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
      await page.getByRole('button', { name: 'Đổi avatar' }).click();
      const chooser = page.waitForEvent('filechooser');
      await page.getByRole('button', { name: 'Thư viện ảnh' }).click();
      await (await chooser).setFiles(PICTURE);
    };
    const updates = () => standin.requests.filter((request) => request.path.endsWith('/user/update'));

    await choose();
    await page.getByText('Đổi avatar thành công').waitFor();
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
      const open = () => page.getByRole('button', { name: 'Sticker', exact: true }).click();
      await open();
      standin.order('/stickers/trending', { status: 500 });
      await page.getByRole('tab', { name: 'Sticker' }).click();
      await page.getByRole('button', { name: 'Thử lại' }).click();
      await page.getByRole('button', { name: 'cười', exact: true }).waitFor();
      await page.getByLabel('Tìm sticker').fill('trà');
      await page.getByRole('button', { name: 'cười', exact: true }).waitFor({ state: 'detached' });
      await page.getByRole('button', { name: 'trà sữa', exact: true }).click();
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.locator('img[src*="stickers/1f9cb"]').waitFor();
      await open();
      await page.getByRole('tab', { name: 'Gần đây' }).click();
      await page.getByRole('button', { name: 'trà sữa', exact: true }).waitFor();
    },
    { expectErrors: /500/ },
  ),
];
