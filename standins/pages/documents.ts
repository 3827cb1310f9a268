import { RawReply, type Routes, type StandinRequest } from '../http';
import { giftBoxes } from '../data/vouchers';
import { pageBridge } from '../../app/platform/webView/pageBridge.web';
import { escapeText } from './page';

/** The apps zoom into these pages by a factor of their own, so each is drawn in its own measure. */
const sheet = (measure: number, content: string) =>
  new RawReply(
    200,
    `<!doctype html><html lang="vi"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">${pageBridge}
<style>html{font-size:${measure}px}body{font:1rem/1.5 system-ui;margin:0;padding:1.6rem 1.3rem;color:#1A1A2E;background:#fff}
h1,h2{text-align:center;margin:0 0 .3rem;font-size:.85rem}h1{font-size:1.15rem;margin:1.2rem 0}h3{font-size:1rem;margin:1.2rem 0 .4rem}
p{margin:0 0 .3rem;border-bottom:1px dotted #B9C3DD}b{color:#2438A8;font-weight:600}label{display:flex;gap:.6rem;margin:.5rem 0}input{width:1.1rem;height:1.1rem;margin:.2rem 0}
.signs{display:flex;justify-content:space-between;text-align:center;margin-top:1.6rem}.signs div{width:45%}img{max-width:100%;height:5rem;object-fit:contain}
.seal{display:inline-flex;align-items:center;justify-content:center;width:5rem;height:5rem;border:2px solid #D3232F;border-radius:50%;color:#D3232F;font-weight:700;font-size:.8rem}</style></head>
<body><h2>CỘNG HOÀ XÃ HỘI CHỦ NGHĨA VIỆT NAM</h2><h2>Độc lập - Tự do - Hạnh phúc</h2>${content}</body></html>`,
    { 'content-type': 'text/html; charset=utf-8' },
  );

const lines = ({ query }: StandinRequest, names: Record<string, string>) =>
  Object.entries(names)
    .map(([field, name]) => `<p>${name}: <b>${escapeText(query.get(field) ?? '')}</b></p>`)
    .join('');
const signature = (address: string | null) =>
  address ? `<img alt="Chữ ký" src="${escapeText(address)}">` : '<img alt="">';

const PURPOSES = {
  dongYSTT4: 'Tiếp thị, quảng cáo sản phẩm phù hợp',
  dongYSTT5: 'Nghiên cứu thị trường, thăm dò dư luận',
  dongYSTT6: 'Giới thiệu và xúc tiến thương mại',
};

export const routes: Routes = {
  'GET /pages/contract': (request) =>
    sheet(
      9,
      `<h1>HỢP ĐỒNG CUNG CẤP VÀ SỬ DỤNG<br>DỊCH VỤ VIỄN THÔNG</h1><h3>Bên A (Khách hàng)</h3>
${lines(request, { ten: 'Họ và tên', CCCD: 'Số CCCD', ngay_cap_CCCD: 'Ngày cấp', noi_cap_CCCD: 'Nơi cấp', ngay_sinh: 'Ngày sinh', ho_khau: 'Địa chỉ', dien_thoai: 'Điện thoại liên hệ', email: 'Email', so_thue_bao: 'Số thuê bao', serial: 'Serial', ngay_hoa_mang: 'Ngày hoà mạng' })}
<h3>Đồng ý xử lý dữ liệu cá nhân</h3>
${Object.entries(PURPOSES)
  .map(
    ([field, name]) =>
      `<label><input type="checkbox" ${request.query.get(field) === '1' ? 'checked' : ''} onchange="injectedCallback({${field}:this.checked})">${name}</label>`,
  )
  .join('')}
<div class="signs"><div>Đại diện bên A<br>${signature(request.query.get('chu_ki_ben_A'))}</div><div>Đại diện bên B<br><span class="seal">CORVANET</span></div></div>`,
    ),
  'GET /pages/receipt': (request) => {
    const { query } = request;
    const at = (name: string) => escapeText(query.get(name) ?? '');
    const gift = giftBoxes.find(({ id }) => String(id) === query.get('gift'));
    return sheet(
      30,
      `<h1>BIÊN BẢN<br>TRAO NHẬN GIẢI THƯỞNG</h1><div>Hôm nay, ${at('gio_bb')} giờ ${at('phut_bb')} phút, ngày ${at('ngay_bb')} tháng ${at('thang_bb')} năm ${at('nam_bb')}</div>
<h3>Người nhận giải</h3>${lines(request, { ten_kh: 'Họ và tên', so_cmnd_kh: 'Số CCCD', ngay_cap_kh: 'Ngày cấp', noi_cap_kh: 'Nơi cấp', diachi_kh: 'Địa chỉ', dienthoai_kh: 'Điện thoại', so_trung_thuong_kh: 'Số trúng thưởng' })}
<h3>Giải thưởng</h3><p>Quà tặng: <b>${escapeText(gift?.GIFT_BOX_REWARD.name ?? '')}</b></p>
<div class="signs"><div>Bên trao<br><span class="seal">VELKOR</span></div><div>Bên nhận<br>${signature(query.get('chu_ki_ben_B'))}</div></div>`,
    );
  },
};
