import { card } from '../data/pictures';

const banner = (id: number, sign: string, colour: string, more: object) => ({
  id,
  type: 'app',
  status: 1,
  startDate: '01/01/2024',
  endDate: '31/12/2099',
  startTime: '00:00:00',
  endTime: '23:59:59',
  image: card(sign, colour),
  ...more,
});

const pushes: [label: string, payload: object][] = [
  [
    'Tin nhắn của bạn',
    { title: 'Huỳnh Bảo Ngọc', body: 'Tối nay đi trà sữa hông?', threadId: '501', chatId: '9001' },
  ],
  ['Tin nhắn nhóm', { title: 'Hội ăn vặt', body: 'Chiều nay 5 giờ nha!', groupId: '31' }],
  [
    'Pako AI trả lời',
    { title: 'Pako AI', body: 'Mình tìm được 3 gói data hợp với bạn.', threadId: 'velkorGPT' },
  ],
  [
    'Khuyến mãi có link',
    {
      title: 'Nạp thẻ nhận Zorbit',
      body: 'Nhận 250 Zorbit hôm nay.',
      deepLink: 'velkor://?action=topUpScreen',
    },
  ],
  ['Dữ liệu hỏng', { title: 'Thông báo', body: 'data không phải JSON', data: '12' }],
];

const links = [
  'velkor://?action=badgeScreen',
  'velkor://?action=topup&amount=50000',
  'velkor://?action=MiniApp&appId=201',
  'velkor://?action=Promotion&promotionCode=VONGQUAY',
  'velkor://?action=badgeScreen&pendingCompleteMission=CHECK_PASSPORT',
  'velkor://pay?orderType=momo_wallet&orderInfo=VK2612001&transId=123&resultCode=0&message=Th%C3%A0nh%20c%C3%B4ng',
  'velkor://pay?orderType=momo_wallet&orderInfo=VK2612001&resultCode=1006&message=Giao%20d%E1%BB%8Bch%20b%E1%BB%8B%20t%E1%BB%AB%20ch%E1%BB%91i',
];

const popups: [label: string, list: object[]][] = [
  [
    'Một popup có nút',
    [
      banner(1, '🎂', '#7A4FD8', {
        linkClickBanner: 'velkor://?action=badgeScreen',
        titleButton: 'Nạp ngay',
        bgButton: '#E31D93',
        linkClickButton: 'velkor://?action=topUpScreen',
      }),
    ],
  ],
  [
    'Hai popup nối nhau',
    [banner(2, '🎡', '#C25AFF', { timeOpen: 0 }), banner(3, '🎊', '#D9622B', { timeOpen: 0 })],
  ],
  ['Ảnh hỏng', [banner(4, '🎂', '#7A4FD8', { image: 'http://localhost:1/none.png' })]],
  ['Tắt hết popup', []],
];

const text = (value: unknown) =>
  JSON.stringify(value).replace(/&/g, '&amp;').replace(/'/g, '&#39;').replace(/</g, '&lt;');
const button = (label: string, kind: string, data: unknown) =>
  `<button data-kind="${kind}" data-data='${text(data)}'>${label}</button>`;

/** The page from which a developer sends pushes, links, popups and updates. `app`: where the app stands. */
export function page(app: string) {
  const row = (title: string, ...actions: string[]) => `<li><span>${title}</span>${actions.join('')}</li>`;
  const start = (field: string, value: string) =>
    `<a href="${app}/?${field}=${encodeURIComponent(value)}" target="_blank">Mở app đang đóng</a>`;
  return `<!doctype html><html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Điện thoại thử</title>
<style>body{font:15px system-ui;margin:0 auto;max-width:760px;padding:24px;color:#10186B;background:#F1F4FF}
h2{margin:28px 0 8px;font-size:17px}ul{list-style:none;margin:0;padding:0}li{display:flex;flex-wrap:wrap;gap:8px;align-items:center;padding:10px 14px;margin:6px 0;background:#fff;border-radius:14px}
li span{flex:1 1 200px;overflow-wrap:anywhere}button,a{font:inherit;font-size:13px;border:0;border-radius:20px;padding:7px 14px;background:#2465FD;color:#fff;text-decoration:none;cursor:pointer}
button+button,a{background:#E1E8FF;color:#10186B}textarea{width:100%;box-sizing:border-box;font:13px monospace;border:1px solid #C9D3FF;border-radius:12px;padding:10px}output{position:sticky;top:8px;display:block;min-height:20px;font-weight:600}</style>
<h1>Điện thoại thử</h1><p>Gửi tới app đang mở ở <b>${app}</b>.</p><output></output>
<h2>Thông báo</h2><ul>${pushes
    .map(([label, payload]) =>
      row(
        label,
        button('Đến', 'push', payload),
        button('Chạm vào', 'opened', payload),
        start('push', JSON.stringify(payload)),
      ),
    )
    .join('')}</ul>
<h2>Liên kết</h2><ul>${links.map((link) => row(link, button('Mở', 'link', link), start('link', link))).join('')}</ul>
<h2>Popup (hiện khi quay lại app)</h2><ul>${popups.map(([label, list]) => row(label, button('Đặt', 'popup', list))).join('')}</ul>
<h2>Hành trình (thấy khi quay lại app)</h2><ul>
${row('Chặng đang đi', button('Tính là xong', 'step', null))}
${row('Mùa', button('Sao Thuỷ', 'season', 'ice'), button('Lễ hội', 'season', 'festival'), button('Cội nguồn', 'season', 'culture'), button('Giữa hai mùa', 'season', null))}
${row('Pet nuôi cùng Huy (thấy khi quay lại app)', button('Làm mệt', 'tire', 61))}</ul>
<h2>Bạn bè (thấy khi quay lại app)</h2><ul>
${row('Một người lạ', button('Xin kết bạn', 'friends', 'ask'))}
${row('Những ai đang được mời', button('Đồng ý', 'friends', 'accept'), button('Từ chối', 'friends', 'refuse'))}
${row('Mọi người', button('Offline / Online', 'friends', 'away'))}
${row('Minh Anh và Huy', button('Thành bạn', 'friends', 'befriend'), button('Thành người lạ', 'friends', 'estrange'))}</ul>
<h2>Gọi điện</h2><ul>
${row('Bảo Ngọc gọi cho bạn, hoặc nghe máy khi bạn gọi', '<a href="/friend" target="_blank">Mở máy của Ngọc</a>')}
${row('Tổng đài viên xác minh chủ SIM', '<a href="/agent" target="_blank">Mở tổng đài</a>')}</ul>
<h2>Hẹn nhau (thấy khi mở lại tab Clan)</h2><ul>
${row('Ai chưa trả lời lời mời của bạn', button('Trả lời', 'clan', 'answer'))}
${row('Một người bạn', button('Mời bạn đi chơi', 'clan', 'invite'), button('Huỷ lịch hẹn', 'clan', 'cancel'))}</ul>
<h2>Bạn bè được mời (thấy khi mở lại trang giới thiệu)</h2><ul>
${row('Một người bạn', button('Tải app', 'referral', 'DOWNLOAD'), button('Mua gói', 'referral', 'PACKAGE'), button('Đặt SIM', 'referral', 'PTM'), button('Kích hoạt SIM', 'referral', 'ACTIVATE'))}</ul>
<h2>Cuộc thi của các trường (thấy khi quay lại app)</h2><ul>
${row('Nhiệm vụ tiếp theo, trừ đố vui', button('Tính là xong', 'contestTask', null))}
${row('Cấp tiếp theo', button('Mở sau 1 phút', 'contestLevel', 60), button('Mở ngay', 'contestLevel', 0))}</ul>
<h2>Khác</h2><ul>
${row('Data của các gói đang dùng (thấy khi quay lại app)', button('Dùng hết', 'spendData', null))}
${row('Đường truyền chat đứt 15 giây: tin nhắn viết lúc đó không được mất', button('Ngắt', 'line', null))}
${row('Câu trả lời kế tiếp của Pako AI', button('Chậm', 'pako', 'slow'), button('Từ chối', 'pako', 'refuse'), button('Đứt giữa chừng', 'pako', 'break'))}
${row('Trợ lý', button('Bản mới', 'assistant', 1), button('Bản cũ', 'assistant', 0))}
${row('Bản cập nhật mới (5 giây sau khi quay lại app)', button('Phát hành', 'update', null))}
${row('Ví MOMO trên điện thoại', button('Cài', 'wallet', true), button('Gỡ', 'wallet', false))}</ul>
<h2>Tự viết</h2><textarea rows="4">{"kind": "push", "data": {"title": "Xin chào", "body": "Từ máy chủ thử", "deepLink": "velkor://?action=FAQ"}}</textarea><p><button id="own">Gửi</button></p>
<script>
const say = (line) => { document.querySelector('output').textContent = line; };
const send = (body) => fetch('/send', { method: 'POST', body })
  .then((reply) => reply.json())
  .then(({ apps }) => say(apps ? 'Đã gửi.' : 'Chưa có app nào đang mở.'))
  .catch(() => say('Không gửi được.'));
for (const one of document.querySelectorAll('[data-kind]'))
  one.onclick = () => send(JSON.stringify({ kind: one.dataset.kind, data: JSON.parse(one.dataset.data) }));
document.getElementById('own').onclick = () => send(document.querySelector('textarea').value);
</script></html>`;
}
