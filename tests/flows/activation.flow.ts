import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { confirmOwner } from '../../standins/phone/agents';
import {
  button,
  closeDialog,
  enter,
  escape,
  inView,
  openRoute,
  press,
  see,
  seeHome,
  sent,
  takeTime,
  typeCode,
  until,
} from '../enter';
import { flow } from '../flow';
import { capture, drawName } from '../identity';

/** The last digit of the serial sends the question. */
async function typeSim(page: Page, phone: string, serial = '4821') {
  await press(page, 'Nhập tay');
  await inView(page.getByLabel('Nhập số thuê bao')).fill(phone);
  await inView(page.getByLabel('Mã 4 số')).fill(serial);
}

export default [
  flow(
    'a SIM is activated from its serial to the signed contract, past bad pictures, lost answers and an earlier number',
    async (stage) => {
      const { page, standin } = stage;
      const bodies = (path: string) => sent(standin, path).map(({ body }) => body);
      await enter(stage);
      await openRoute(page, 'DoveActivationVerifySimScreen');
      // People paste the number as it is written.
      await typeSim(page, '0795 000 119', '0000');
      await see(page, 'Số serial chưa đúng');
      await closeDialog(page);
      await inView(page.getByLabel('Mã 4 số')).fill('4821');

      await see(page, 'Hướng dẫn chụp ảnh hợp lệ');
      await press(page, 'Tiếp tục');
      await capture(page, 'Căn cước bị mờ');
      for (const [says, card, face] of [
        ['Ảnh giấy tờ bị mờ', 'Căn cước rõ nét', 'Một người khác'],
        ['Khuôn mặt chưa khớp', 'Căn cước rõ nét', 'Chủ căn cước'],
      ]) {
        await press(page, 'Tiếp tục');
        await see(page, says);
        await press(page, 'Chụp lại');
        await capture(page, card, face);
      }
      await press(page, 'Tiếp tục');

      await see(page, 'NGUYỄN MINH ANH');
      await see(page, '15/08/2004');
      // Nobody gets past the earlier number because its question got lost.
      standin.order('/check-require-otp', { drop: true });
      await press(page, 'Xác nhận');
      await closeDialog(page);
      await press(page, 'Xác nhận');
      await inView(page.getByPlaceholder('Số điện thoại')).fill('0987654321');
      await press(page, 'Gửi OTP');
      await typeCode(page, '0000');
      await see(page, 'Mã OTP không đúng');
      await typeCode(page);
      await button(page, 'Gọi Video').waitFor();

      // Once an agent has confirmed the call, the same SIM goes on to its signature.
      confirmOwner(standin.world, '0795000119');
      await openRoute(page, 'DoveHomeScreen');
      await openRoute(page, 'DoveActivationVerifySimScreen');
      await press(page, 'Tiếp tục');
      const upload = async (picture: string) => {
        const chooser = page.waitForEvent('filechooser');
        await press(page, 'Tải ảnh từ thư viện');
        await (await chooser).setFiles(path.join(__dirname, picture));
      };
      await upload('activation.flow.ts');
      await see(page, 'Chưa đọc được ảnh này');
      await closeDialog(page);
      await upload('card.png');
      await see(page, 'Ảnh này không có mã QR của SIM');
      await upload('sim-card.png');
      assert.equal(await inView(page.getByLabel('Số thuê bao')).inputValue(), '0795000119');
      await press(page, 'Tiếp tục');
      await see(page, /videocall và giấy tờ cá nhân số 079\*\*\*349 - NGUYỄN MINH ANH/);
      await press(page, 'Ký hợp đồng');
      await see(page, 'Xác nhận chữ ký');
      assert(await button(page, 'Xác nhận').isDisabled());
      // The picture of the signature doesn't arrive: it is sent again with the contract.
      standin.order('/cms/user/upload', { drop: true });
      await drawName(page);
      await press(page, 'Tôi đồng ý với các', 'checkbox');
      await press(page, /^Kinh doanh dịch vụ nghiên cứu/, 'checkbox');
      await press(page, 'Xác nhận');
      await inView(page.getByRole('checkbox', { name: 'Tôi đồng ý một phần với các' })).waitFor();
      // Nothing was registered, whatever it looks like.
      standin.order('/request-register', {
        body: { data: null, errors: [{ message: 'Hệ thống đang bận' }] },
      });
      await press(page, 'Xác nhận');
      await see(page, 'Hệ thống đang bận');
      await closeDialog(page);
      await press(page, 'Xác nhận');
      await see(page, 'thành công cho thuê bao 0795 000 119');

      const { image_sign, checklist, ...said } = bodies('/request-register').at(-1);
      assert.match(image_sign, /uploads\/\d+$/);
      assert.equal(checklist.marketResearch, false);
      assert.equal(checklist.marketingProductService, true);
      assert.deepEqual(
        [said.phone, said.serial, said.id_passport, said.birthdate, said.face_accurate, said.phone_type],
        ['0795000119', '4821', '079304012349', '15/08/2004', 96.4, '1'],
      );
      await press(page, 'Trang chủ');
      await seeHome(page);
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'an eSIM from a link asks for its address before the signature, and a lost answer is no success',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.identities = {
        '0795000222': {
          infoOCR: { fullName: 'TRẦN GIA HUY', idNumber: '001203004005', birthday: '05/08/2003' },
          infoEKyc: { verifyResult: { faceSim: 91 } },
        },
      };
      confirmOwner(standin.world, '0795000222');
      await enter(stage);
      await until(() => standin.phone.isConnected());
      standin.phone.send('link', 'velkor://?action=Roam&phone=0795000222&serial=8984012345674821');
      await press(page, 'Ký hợp đồng');
      await drawName(page);
      await press(page, 'Tôi đồng ý với các', 'checkbox');
      await see(page, 'Xác thực hợp đồng');
      await press(page, 'Xác nhận');
      await see(page, 'Ký hợp đồng');
      assert(await button(page, 'Xác nhận').isDisabled(), 'nobody would get the eSIM');
      await inView(page.getByLabel('Email nhận eSIM')).fill('huy@example.com');
      standin.order('/request-register', { loseReply: true });
      await press(page, 'Xác nhận');
      await see(page, /Hệ thống đang báo về SIM này: “Thuê bao này đã được kích hoạt”/);
      await escape(page);
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await takeTime(page);
      await press(page, 'Xác nhận');
      await see(page, /Hệ thống đang báo về SIM này/);
      const asked = sent(standin, '/request-register');
      assert.deepEqual(
        asked.map(({ body }) => [body.phone, body.email, body.full_name, body.serial]),
        [['0795000222', 'huy@example.com', 'TRẦN GIA HUY', '8984012345674821']],
      );
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'a won gift is proved, signed for and given an address, though the last answer gets lost',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await until(() => standin.phone.isConnected());
      standin.phone.send(
        'link',
        'velkor://?action=ActivationEkycgiftBoxScreen&transactionId=42&addressType=URBOX&bienBan=https://evil.example/',
      );
      await see(page, 'CCCD ********2345');
      await press(page, 'Tiếp tục');
      await capture(page);
      await press(page, 'Tiếp tục');
      await see(page, 'NGUYỄN MINH ANH');
      await press(page, 'Xác nhận');
      await typeCode(page);
      await see(page, 'Ký biên bản');
      await drawName(page);
      await press(page, 'Xác nhận');
      await press(page, 'Nhập địa chỉ');
      for (const place of ['Bà Rịa - Vũng Tàu', 'Huyện Côn Đảo']) await press(page, place);
      await inView(page.getByLabel('Địa chỉ chi tiết')).fill('12 Lê Duẩn');
      await press(page, 'Hoàn thành');
      await inView(page.getByPlaceholder('Ghi chú')).fill('Gọi trước nhé');
      // Who looks at the receipt once more finds the address as it was.
      await page.goBack();
      await see(page, 'Ký biên bản');
      await press(page, 'Xác nhận');
      await button(page, /^Địa chỉ: .*12 Lê Duẩn/).waitFor();
      standin.order('/xac-minh-qua/confirm', { loseReply: true });
      await press(page, 'Xác nhận');
      await see(page, 'VELKOR sẽ liên hệ chuyển quà cho bạn sớm thui!');
      const asked = sent(standin, '/xac-minh-qua/confirm');
      assert.equal(asked.length, 1);
      const { transactionId, signUrl, specificAddress, note } = asked[0].body;
      assert.match(signUrl, /uploads\/\d+$/);
      assert.deepEqual([String(transactionId), specificAddress, note], ['42', '12 Lê Duẩn', 'Gọi trước nhé']);
    },
    { expectErrors: /ERR_/ },
  ),
];
