import { sceneUrl } from '../game/art';
import type { Routes } from '../http';
import { page } from './page';

type Section = [heading: string, ...lines: string[]];
const documents: [name: string, title: string, picture: string, sections: Section[]][] = [
  [
    'use',
    'Điều khoản\nsử dụng',
    'termUse',
    [
      ['Tài khoản của bạn', 'Mỗi số điện thoại có một tài khoản. Bạn giữ mã OTP cho riêng mình nhé.'],
      [
        'Xu và Zorbit',
        'Xu mua đồ ăn, trang phục và nhiệm vụ cho Pako. Zorbit đổi voucher, data và quà.',
        'Cả hai không đổi ra tiền mặt và không chuyển cho người khác.',
      ],
      ['Gói cước và thanh toán', 'Giá của mỗi gói đã gồm thuế. Gói tự gia hạn cho tới khi bạn huỷ đăng ký.'],
      ['Khi có thay đổi', 'Điều khoản mới được báo trong ứng dụng ít nhất 7 ngày trước khi áp dụng.'],
    ],
  ],
  [
    'privacy',
    'Chính sách\nbảo mật',
    'termPrivacy',
    [
      ['Điều được lưu', 'Số điện thoại, tên hiển thị và ảnh đại diện mà bạn chọn, để dịch vụ chạy đúng.'],
      ['Điều không được lưu', 'Nội dung cuộc gọi, và danh bạ khi bạn chưa cho phép.'],
      ['Quyền của bạn', 'Bạn có thể xem, sửa hoặc xoá thông tin của mình bất cứ lúc nào.'],
    ],
  ],
  [
    'zorbit',
    'Quy định\ntích đổi Zorbit',
    'termZorbit',
    [
      ['Tích Zorbit', 'Mỗi ngày điểm danh nhận 100 Zorbit. Nạp tiền và gia hạn gói cũng có thêm.'],
      ['Đổi quà', 'Voucher đã đổi nằm trong mục Voucher của tui và không hoàn lại được.'],
      ['Thời hạn', 'Zorbit hết hạn vào cuối năm sau.'],
    ],
  ],
  [
    'contest',
    'Thể lệ\nĐường lên đỉnh',
    'termContest',
    [
      ['Ai được thi?', 'Học sinh và sinh viên. Mỗi bạn thi cho một trường.'],
      ['Tính điểm', 'Điểm của trường là tổng điểm của các thành viên trong tuần.'],
      ['Giải thưởng', 'Trường dẫn đầu mỗi tuần nhận quà cho cả lớp.'],
    ],
  ],
];

/** The documents as the configuration names them. */
export const termsAndConditions = JSON.stringify(
  documents.map(([name, title, picture]) => ({ title, link: `api://terms/${name}`, bg: sceneUrl(picture) })),
);

export const routes: Routes = {
  'GET /terms/:name': ({ params }) => {
    const [, title, , sections] = documents.find(([name]) => name === params.name) ?? documents[0];
    const content = sections.map(
      ([heading, ...lines]) => `<h3>${heading}</h3>${lines.map((line) => `<p>${line}</p>`).join('')}`,
    );
    return page(title.replace('\n', ' '), content.join(''), { centred: false, titled: false });
  },
};
