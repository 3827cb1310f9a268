import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, inView, openRoute, typeCode } from '../enter';
import { flow } from '../flow';
import { capture, drawName } from '../identity';

const button = (page: Page, name: string | RegExp) =>
  inView(page.getByRole('button', { name, exact: typeof name === 'string' }));

async function sign(page: Page) {
  await button(page, 'Cập nhật chữ ký').click();
  await drawName(page);
  await button(page, 'Hoàn thành').click();
}

export default [
  flow(
    'personal information is brought up to date, past a blurred and an expired card and a stranger',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveEkycScreen');
      await button(page, /^Căn cước công dân/).click();
      // The connection breaks while the card is read: the same pictures go once more, by one press.
      standin.order('/others/check-cmt', { drop: true });
      await capture(page, 'Căn cước bị mờ');
      await sign(page);
      await button(page, 'Tiếp tục').click();
      await page.getByText('Xảy ra ngoại lệ').waitFor();
      await button(page, 'Thử lại').click();
      for (const [says, card, face] of [
        ['Ảnh giấy tờ bị mờ', 'Căn cước hết hạn', 'Chủ căn cước'],
        ['đã hết hạn', 'Căn cước rõ nét', 'Một người khác'],
        ['Khuôn mặt không khớp', 'Căn cước rõ nét', 'Chủ căn cước'],
      ]) {
        await page.getByText(says).waitFor();
        await button(page, 'Chụp lại').click();
        await capture(page, card, face);
        await button(page, 'Tiếp tục').click();
      }

      const confirm = button(page, 'Xác nhận');
      await button(page, 'Ngày sinh: 15/08/2004').waitFor();
      await button(page, 'Địa chỉ: Tỉnh / Thành phố').click();
      for (const place of ['Bà Rịa - Vũng Tàu', 'Huyện Côn Đảo', 'Hoàn thành'])
        await button(page, place).click();
      await button(page, 'Ngành nghề: Chọn ngành nghề').click();
      await page.getByText('Kinh doanh tự do').click();
      await confirm.click();
      await page.getByLabel('Mã OTP').waitFor();
      // Who closes the dialog can press again.
      await button(page, 'Đóng').click();
      // The record is stored, its answer gets lost: the server is asked, and nothing is sent twice.
      standin.order('/user/update_info_v2', { loseReply: true });
      await confirm.click();
      await typeCode(page);
      await button(page, 'Quay lại trang chủ').click();
      await inView(page.getByText('Minh Anh', { exact: true }))
        .first()
        .waitFor();

      const sent = standin.requests.filter(({ path }) => path.endsWith('/update_info_v2'));
      assert.equal(sent.length, 1);
      const { birth_date, id_date, ward, job, file1_path, file4_path } = sent[0].body;
      assert.deepEqual([birth_date, id_date, ward, job], ['15/08/2004', '20/09/2021', '', '16']);
      const faces = standin.requests.filter(({ path }) => path.endsWith('/others/verify-face'));
      assert.equal(file1_path, faces.at(-1)?.body.file1_path, 'another card than the face was matched with');
      const signed = standin.requests.findLast(({ body }) => body?.fields?.file_content);
      assert.equal(signed?.body.fields.file, 'null');
      assert.match(signed?.body.fields.file_content, /^\["data:image\/png;base64,/);
      assert.match(file4_path, /uploads\/\d+$/);
    },
    { expectErrors: /ERR_/ },
  ),
];
