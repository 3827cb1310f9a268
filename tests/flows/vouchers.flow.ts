import assert from 'node:assert/strict';
import { answer, button, card, closeDialog, enter, inView, openRoute, press, see, sent } from '../enter';
import { flow } from '../flow';
import { scan } from '../readCode';

export default [
  flow(
    'Zorbit buys a voucher once, though the finger is impatient and a reply gets lost; its code can be read and marked',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveVoucherScreen');
      await press(page, 'Xem tất cả');
      await inView(page.getByLabel('Tìm kiếm')).fill('2D');
      await press(page, /^Vé xem phim 2D cuối tuần/);
      await press(page, 'Thêm một');
      await see(page, 'Còn voucher');
      await press(page, 'Đổi điểm');
      await see(page, '2 vouchers');
      standin.order('/exchangeVirtualGift', { loseReply: true });
      await page.getByRole('dialog').getByRole('button', { name: 'Xác nhận' }).dblclick();
      await see(page, 'Chúc mừng bạn đã đổi quà thành công');
      assert.deepEqual(
        sent(standin, '/exchangeVirtualGift').map(({ body }) => [
          body.giftId,
          body.quantity,
          body.missionCommunityId,
        ]),
        [[105, 2, null]],
      );
      await press(page, 'Xem quà đã đổi');

      await press(page, 'Sẵn sàng sử dụng', 'tab');
      const tickets = inView(page.getByRole('button', { name: 'Vé xem phim 2D cuối tuần' }));
      await tickets.nth(1).waitFor();
      // A press on a page that still slides would hold it up.
      await page.waitForTimeout(700);
      assert.equal(await tickets.count(), 2);
      await tickets.first().click();
      assert.deepEqual(await scan(page, 'Mã QR'), ['VK1052026']);
      await press(page, 'Rồi nè', 'radio');
      await press(page, 'Đánh dấu');
      await inView(page.getByLabel('Đã dùng')).waitFor();
      await press(page, 'Chưa có dùng á', 'radio');
      await press(page, 'Đánh dấu');
      await inView(page.getByLabel('Đã dùng')).waitFor({ state: 'detached' });
      await page.goBack();
      await press(page, card('Combo bánh mì và cà phê sữa'));
      assert.deepEqual(await scan(page, 'Mã vạch'), ['VK1032026']);
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'a data voucher is exchanged and activated, each once',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveVoucherScreen');
      await press(page, '3GB data tốc độ cao');
      await press(page, 'Đổi bằng 800 Zorbit');
      standin.order('/exchange-tele-voucher', { loseReply: true });
      await answer(page, 'Xác nhận');
      await press(page, 'Xem quà đã đổi');
      await inView(page.getByRole('button', { name: /^Voucher data/ }))
        .nth(1)
        .click();
      await press(page, 'Kích hoạt ngay');
      await inView(page.getByLabel('Số điện thoại')).fill('0287654321');
      await see(page, '!! Số thuê bao không hợp lệ');
      await inView(page.getByLabel('Số điện thoại')).fill('84987654321');
      await press(page, 'Sử dụng');
      await see(page, /thành công cho thuê bao 0987654321/);
      await closeDialog(page);
      await inView(page.getByLabel('Đã dùng')).waitFor();
      const count = (path: string) => sent(standin, path).length;
      assert.deepEqual([count('/exchange-tele-voucher'), count('/activate-tele-tran')], [1, 1]);
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'a won set and a gift by post go to an address, and an event ticket becomes a code',
    async (stage) => {
      const { page, standin } = stage;
      const bodies = (path: string) => sent(standin, path).map(({ body }) => body);
      const pick = async (places: string[], street: string, done: string) => {
        for (const place of places) await press(page, place);
        await inView(page.getByLabel('Địa chỉ chi tiết')).fill(street);
        await press(page, done);
      };
      await enter(stage);
      await openRoute(page, 'DoveMyGiftsScreen');
      await press(page, 'Điền thông tin nhận quà');
      assert(await button(page, 'Xác nhận').isDisabled(), 'nobody knows where to send it');
      await press(page, 'Nhập địa chỉ');
      await pick(['Hà Nội', 'Quận Cầu Giấy', 'Phường Dịch Vọng'], '12 ngõ 68', 'Hoàn tất');
      standin.order('/xac-minh-qua/confirm', { loseReply: true });
      await press(page, 'Xác nhận');
      await press(page, 'Voucher của tui');
      await see(page, 'Chờ Velkor xác minh');
      const [{ customerName, customerPhone, customerAddress, ...set }, ...more] =
        bodies('/xac-minh-qua/confirm');
      assert.equal(more.length, 0);
      assert.deepEqual(
        [set.transactionId, customerName, customerPhone, 'note' in set, 'signUrl' in set],
        [47, 'Minh Anh', '0912345678', false, false],
      );
      assert.equal(customerAddress, 'Hà Nội\nQuận Cầu Giấy\nPhường Dịch Vọng\n12 ngõ 68');

      await openRoute(page, 'DoveGiftDetailScreen', { giftId: '108' });
      await press(page, 'Đổi điểm');
      await press(page, 'Chọn địa chỉ');
      await pick(['Bà Rịa - Vũng Tàu', 'Huyện Côn Đảo'], '12 Nguyễn Huệ', 'Hoàn thành');
      await inView(page.getByRole('dialog', { name: 'Đổi điểm' }))
        .getByRole('button', { name: 'Đổi điểm' })
        .click();
      await page.getByRole('button', { name: 'Xác nhận' }).last().dblclick();
      await see(page, 'Chúc mừng bạn đã đổi quà thành công');
      // The second tap has opened nothing below the question.
      assert.equal(await inView(page.getByText('Khu vực đã chọn')).count(), 0);
      const [gift] = bodies('/exchangePhysicalGift');
      assert.deepEqual([gift.giftId, gift.quantity, gift.wardId, gift.address], [108, 1, 1, '12 Nguyễn Huệ']);
      await press(page, 'Xem quà đã đổi');
      await see(page, 'Voucher của tôi');

      await openRoute(page, 'DoveDetailTicketScreen', { transactionId: '601' });
      await press(page, 'Checkin lấy mã');
      await press(page, 'Đồng ý');
      assert.deepEqual(await scan(page, 'Mã QR'), ['VE-601-2026']);
      await openRoute(page, 'DoveDetailTicketScreen', { transactionId: '602' });
      await press(page, 'Checkin lấy mã');
      await press(page, 'Đồng ý');
      await button(page, 'Xem vé ngay').waitFor();
      // What nobody holds leads back to where the user was.
      await openRoute(page, 'DoveDetailTicketScreen', { transactionId: '999' });
      await see(page, 'Không tìm thấy vé này');
      await button(page, 'Xem vé ngay').waitFor();
    },
    { expectErrors: /ERR_/ },
  ),
];
