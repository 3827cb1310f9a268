import { sceneUrl } from '../game/art';
import type { Routes } from '../http';
import { page } from './page';

const documents: [name: string, title: string, picture: string, text: string[]][] = [
  [
    'use',
    'Điều khoản\nsử dụng',
    'termUse',
    [
      'Bạn dùng ứng dụng để chăm SIM và chơi cùng Pako. Tài khoản là của riêng bạn.',
      'Xu và Zorbit không đổi ra tiền mặt.',
    ],
  ],
  [
    'privacy',
    'Chính sách\nbảo mật',
    'termPrivacy',
    [
      'Số điện thoại, tên hiển thị và ảnh đại diện mà bạn chọn được lưu để dịch vụ chạy đúng.',
      'Bạn có thể xem, sửa hoặc xoá thông tin của mình bất cứ lúc nào.',
    ],
  ],
  [
    'zorbit',
    'Quy định\ntích đổi Zorbit',
    'termZorbit',
    ['Mỗi ngày điểm danh nhận 100 Zorbit.', 'Zorbit hết hạn vào cuối năm sau.'],
  ],
  [
    'contest',
    'Thể lệ\nĐường lên đỉnh',
    'termContest',
    ['Mỗi bạn thi cho một trường.', 'Trường dẫn đầu mỗi tuần nhận quà cho cả lớp.'],
  ],
];

/** The documents as the configuration names them. */
export const termsAndConditions = JSON.stringify(
  documents.map(([name, title, picture]) => ({ title, link: `api://terms/${name}`, bg: sceneUrl(picture) })),
);

export const routes: Routes = {
  'GET /terms/:name': ({ params }) => {
    const [, title, , text] = documents.find(([name]) => name === params.name) ?? documents[0];
    return page(title.replace('\n', ' '), text.map((line) => `<p>${line}</p>`).join(''));
  },
};
