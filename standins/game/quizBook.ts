import type { Question } from '../contest/questions';
import { card, poster } from '../data/pictures';

const show = (sign: string) => card(sign, '#BFEFFF');

/** What the journeys ask, by the season or the feast of their missions. */
export const quizBook: Record<'feasts' | 'culture', Question[]> = {
  feasts: [
    [
      'Bánh chưng, bánh giầy gắn với sự tích hoàng tử nào?',
      'Lang Liêu',
      ['Mai An Tiêm', 'Thánh Gióng', 'Chử Đồng Tử'],
    ],
    ['Ông Công ông Táo về trời bằng con vật gì?', 'Cá chép', ['Con rồng', 'Con trâu', 'Con hạc'], show('🐟')],
    ['Đêm cuối cùng của năm cũ gọi là gì?', 'Giao thừa', ['Rằm tháng Giêng', 'Trung thu', 'Thanh minh']],
    ['Hoa nào là sắc xuân của miền Nam?', 'Hoa mai', ['Hoa sen', 'Hoa đào', 'Hoa sữa'], show('🌼')],
    ['Phong bao đỏ ngày Tết gọi là gì?', 'Lì xì', ['Lá phiếu', 'Thiệp cưới', 'Bùa may'], show('🧨')],
    ['Ông già Noel thường cưỡi xe do con gì kéo?', 'Tuần lộc', ['Ngựa vằn', 'Chó kéo', 'Bò tót'], show('🛷')],
    ['Lễ Tình nhân rơi vào ngày nào?', '14 tháng 2', ['8 tháng 3', '20 tháng 10', '1 tháng 6'], show('💝')],
    [
      'Vì sao nhà nhà tiễn ông Công ông Táo vào ngày 23 tháng Chạp?',
      'Hôm đó các vị về trời kể chuyện một năm của gia chủ với Ngọc Hoàng',
      [
        'Hôm đó là sinh nhật của vị thần đã dạy người Việt cách giữ lửa bếp',
        'Hôm đó chợ Tết mở cửa và mọi nhà đều bắt đầu gói bánh chưng xanh',
        'Hôm đó là ngày đầu tiên của mùa xuân theo lịch của các nhà làm nông',
      ],
    ],
    [
      'Tấm áp phích này mời bạn tới ngày lễ nào?',
      'Giáng sinh',
      ['Quốc khánh', 'Trung thu', 'Giỗ Tổ'],
      poster('🎄🎁⛄', '#1E7FB8'),
    ],
  ],
  culture: [
    [
      'Hoa văn ở giữa mặt trống đồng Đông Sơn là hình gì?',
      'Ngôi sao',
      ['Bông sen', 'Con rồng', 'Mặt trăng'],
      show('🥁'),
    ],
    ['Áo dài thường được mặc cùng với gì?', 'Quần lụa dài', ['Váy xoè', 'Quần soóc', 'Yếm đào']],
    ['Bún bò là món ngon của vùng nào?', 'Huế', ['Hà Nội', 'Cà Mau', 'Lạng Sơn'], show('🍜')],
    ['Quan họ là làn điệu của vùng nào?', 'Bắc Ninh', ['Nghệ An', 'Huế', 'Bến Tre'], show('🎶')],
    [
      'Phố Hàng Mã ở Hà Nội nổi tiếng bán gì?',
      'Đồ trang trí bằng giấy',
      ['Ngựa đua', 'Gạo nếp', 'Chiếu cói'],
      show('🏮'),
    ],
    ['Đờn ca tài tử ra đời ở đâu?', 'Nam Bộ', ['Tây Bắc', 'Tây Nguyên', 'Bắc Bộ']],
    ['Chùa Cầu nằm ở phố cổ nào?', 'Hội An', ['Đồng Văn', 'Hà Nội', 'Bao Vinh'], show('🏯')],
  ],
};
