import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button, enter, inView, openRoute, press, see, sent, typeCode } from '../enter';
import { flow } from '../flow';
import { capture, drawName } from '../identity';

async function sign(page: Page) {
  await press(page, 'Cập nhật chữ ký');
  await drawName(page);
  await press(page, 'Hoàn thành');
}

export default [
  flow(
    'personal information is brought up to date, past a blurred and an expired card and a stranger',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveEkycScreen');
      await press(page, /^Căn cước công dân/);
      // The connection breaks while the card is read: the same pictures go once more, by one press.
      standin.order('/others/check-cmt', { drop: true });
      await capture(page, 'Căn cước bị mờ');
      await sign(page);
      await press(page, 'Tiếp tục');
      await see(page, 'Xảy ra ngoại lệ');
      await press(page, 'Thử lại');
      for (const [says, card, face] of [
        ['Ảnh giấy tờ bị mờ', 'Căn cước hết hạn', 'Chủ căn cước'],
        ['đã hết hạn', 'Căn cước rõ nét', 'Một người khác'],
        ['Khuôn mặt không khớp', 'Căn cước rõ nét', 'Chủ căn cước'],
      ]) {
        await see(page, says);
        await press(page, 'Chụp lại');
        await capture(page, card, face);
        await press(page, 'Tiếp tục');
      }

      const confirm = button(page, 'Xác nhận');
      await button(page, 'Ngày sinh: 15/08/2004').waitFor();
      await press(page, 'Địa chỉ: Tỉnh / Thành phố');
      for (const place of ['Bà Rịa - Vũng Tàu', 'Huyện Côn Đảo', 'Hoàn thành']) await press(page, place);
      await press(page, 'Ngành nghề: Chọn ngành nghề');
      await page.getByText('Kinh doanh tự do').click();
      await confirm.click();
      await page.getByLabel('Mã OTP').waitFor();
      // Who closes the dialog can press again.
      await press(page, 'Đóng');
      // The record is stored, its answer gets lost: the server is asked, and nothing is sent twice.
      standin.order('/user/update_info_v2', { loseReply: true });
      await confirm.click();
      await typeCode(page);
      await press(page, 'Quay lại trang chủ');
      await inView(page.getByText('Minh Anh', { exact: true }))
        .first()
        .waitFor();

      const asked = sent(standin, '/update_info_v2');
      assert.equal(asked.length, 1);
      const { birth_date, id_date, ward, job, file1_path, file4_path } = asked[0].body;
      assert.deepEqual([birth_date, id_date, ward, job], ['15/08/2004', '20/09/2021', '', '16']);
      const faces = sent(standin, '/others/verify-face');
      assert.equal(file1_path, faces.at(-1)?.body.file1_path, 'another card than the face was matched with');
      const signed = standin.requests.findLast(({ body }) => body?.fields?.file_content);
      assert.equal(signed?.body.fields.file, 'null');
      assert.match(signed?.body.fields.file_content, /^\["data:image\/png;base64,/);
      assert.match(file4_path, /uploads\/\d+$/);
    },
    { expectErrors: /ERR_/ },
  ),
];
