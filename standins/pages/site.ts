import dayjs from 'dayjs';
import { now } from '../clock';
import type { Routes } from '../http';
import { escapeText, page } from './page';

const read = (title: string, parts: [heading: string, words: string][]) =>
  page(title, parts.map(([heading, words]) => `<h3>${heading}</h3><p>${words}</p>`).join(''), {
    centred: false,
  });

/** The brand's web site, as far as the app opens it. */
export const routes: Routes = {
  'GET /dieu-kien-thanh-toan': () =>
    read('Điều kiện thanh toán', [
      ['1. Giá và phí', 'Giá SIM, gói cước và phí giao hàng đã gồm thuế và hiện rõ trước khi bạn đặt hàng.'],
      ['2. Giữ số', 'Số bạn chọn được giữ 10 phút. Sau thời gian này, số có thể thuộc về người khác.'],
      ['3. Thanh toán', 'Bạn trả bằng mã QR, ví điện tử, thẻ ngân hàng, hoặc tiền mặt khi nhận SIM.'],
      ['4. Huỷ và hoàn tiền', 'Đơn chưa giao có thể huỷ trong ứng dụng. Tiền hoàn về trong 7 ngày làm việc.'],
    ]),
  'GET /bank-top-up-terms': () =>
    read('Điều khoản nạp tiền', [
      [
        '1. Số được nạp',
        'Tiền được cộng vào số điện thoại mà bạn đã nhập. Bạn kiểm tra kỹ số trước khi trả nhé.',
      ],
      ['2. Khuyến mãi', 'Ưu đãi được cộng cùng lúc với số tiền nạp.'],
    ]),
  'GET /ho-tro': () =>
    read('Câu hỏi thường gặp', [
      ['Kích hoạt SIM thế nào?', 'Vào Tiện ích, chọn Kích hoạt SIM và chuẩn bị sẵn căn cước công dân.'],
      ['Đổi gói cước có mất phí không?', 'Không. Gói mới có hiệu lực ngay khi đăng ký xong.'],
    ]),

  /** The consent to the use of personal data, given on the web. */
  'GET /nd-13': ({ query }) => {
    const answer = new URLSearchParams({
      phone: query.get('phone') ?? '',
      backLink: query.get('backLink') ?? '',
    });
    return page(
      'Bảo vệ dữ liệu cá nhân',
      `<p>Velkor xử lý dữ liệu của thuê bao ${escapeText(query.get('phone') ?? '')} theo Nghị định 13 để cung cấp dịch vụ và chăm sóc bạn.</p>
<a href="/nd-13/accept?${escapeText(answer.toString())}">Tôi đồng ý</a><a href="${escapeText(query.get('backLink') ?? '')}">Để sau</a>`,
      { centred: false },
    );
  },
  'GET /nd-13/accept': ({ query }, world) => {
    const digits = (phone: unknown) => String(phone).replace(/\D/g, '').slice(-9);
    const who = world.subscribers.find(({ phone }) => digits(phone) === digits(query.get('phone')));
    const updatedAt = dayjs(now()).format('YYYY-MM-DD HH:mm:ss');
    if (who) (world.consents ??= {})[who.userId] = { status: 'ACCEPTED', updatedAt };
    return page(
      'Cảm ơn bạn!',
      `<p>Velkor đã ghi nhận đồng ý của bạn.</p><a href="${escapeText(query.get('backLink') ?? '')}">Quay lại ứng dụng</a>`,
    );
  },

  /** A promotion: it closes by the address that the app gave it, and may lead on from there. */
  'GET /promotion/:code': ({ query }) => {
    const close = escapeText(query.get('closeLink') ?? '');
    const onward = encodeURIComponent('velkor://?action=topUpScreen&amount=50000');
    return page(
      'Hộp quà của Pako',
      `<p style="font-size:72px;margin:40px 0">🎁</p><p>Chúc mừng bạn nhận được 100 Zorbit!</p>
<a href="${close}?deepLink=${onward}">Nạp tiền để mở thêm</a><a href="${close}">Đóng</a>`,
    );
  },
  'GET /small-wheel/done': () => page('Hẹn gặp lại bạn', ''),

  /** Where a parcel is. */
  'GET /parcel/:code': ({ params }) =>
    page(
      'Hôm nay bạn nhận được hàng',
      `<p>Vận đơn ${escapeText(params.code)} · Dự kiến 10:00 - 12:00</p>
<ul><li class="now">Đang giao hàng<br>Bưu tá Trần Quốc Bảo sẽ gọi cho bạn</li><li>Đã đến bưu cục Cầu Giấy</li><li>Rời kho phân loại</li><li>Đã lấy hàng</li></ul>
<a href="tel:0900000001">Gọi bưu tá</a>`,
      { centred: false },
    ),
};
