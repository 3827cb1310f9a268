import { poster } from '../data/pictures';

/** A question, its right answer, three wrong ones, and the picture that it asks about. */
export type Question = [question: string, right: string, wrong: [string, string, string], picture?: string];

export const questions: Question[] = [
  ['Đỉnh núi cao nhất Việt Nam là đỉnh nào?', 'Fansipan', ['Bà Đen', 'Lang Biang', 'Bạch Mã']],
  [
    'Vì sao bầu trời ban ngày có màu xanh, còn lúc hoàng hôn lại chuyển sang đỏ cam?',
    'Không khí tán xạ ánh sáng xanh nhiều hơn các màu khác của Mặt Trời',
    [
      'Nước biển phản chiếu màu xanh của nó lên những đám mây ở trên cao',
      'Mặt Trời chỉ phát ra ánh sáng màu xanh vào những giờ có nắng gắt',
      'Tầng ô-zôn có màu xanh và nhuộm cả bầu trời khi nhìn từ mặt đất',
    ],
  ],
  ['Cố đô Huế nằm bên dòng sông nào?', 'Sông Hương', ['Sông Hàn', 'Sông Hồng', 'Sông Mã']],
  ['Một phút có bao nhiêu giây?', '60', ['100', '30', '90']],
  ['Hành tinh nào gần Mặt Trời nhất?', 'Sao Thuỷ', ['Sao Kim', 'Sao Hoả', 'Trái Đất']],
  ['Phở là món ăn nổi tiếng của nước nào?', 'Việt Nam', ['Thái Lan', 'Nhật Bản', 'Hàn Quốc']],
  [
    'Tấm áp phích này mời bạn tới lễ hội nào?',
    'Tết Trung thu',
    ['Tết Đoan ngọ', 'Lễ Vu lan', 'Rằm tháng Giêng'],
    poster('🏮🥮🌕', '#5B3FD6'),
  ],
  ['Đàn bầu có mấy dây?', '1', ['2', '4', '16']],
  [
    'Đại dương lớn nhất thế giới là gì?',
    'Thái Bình Dương',
    ['Ấn Độ Dương', 'Đại Tây Dương', 'Bắc Băng Dương'],
  ],
  ['Một đội bóng đá ra sân với bao nhiêu cầu thủ?', '11', ['5', '7', '9']],
  ['Vịnh Hạ Long thuộc tỉnh nào?', 'Quảng Ninh', ['Hải Phòng', 'Thanh Hoá', 'Ninh Bình']],
  ['Nước sôi ở bao nhiêu độ C khi ở ngang mực nước biển?', '100', ['80', '90', '120']],
  ['Tác giả của Truyện Kiều là ai?', 'Nguyễn Du', ['Nguyễn Trãi', 'Hồ Xuân Hương', 'Tố Hữu']],
  ['Con vật nào đứng đầu 12 con giáp?', 'Chuột', ['Trâu', 'Mèo', 'Rồng']],
];

export const KEYS = ['A', 'B', 'C', 'D'];

/** The right answer stands at another place in each question. */
export const keyOf = (place: number) => KEYS[(place * 3 + 1) % KEYS.length];
export const optionsOf = (place: number, [, right, wrong]: Question) => {
  const others = [...wrong];
  return Object.fromEntries(KEYS.map((key) => [key, key === keyOf(place) ? right : others.shift()]));
};
