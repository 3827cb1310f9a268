import type { Question } from '../contest/questions';

/** What the journeys ask, by the season or the feast of their missions. A sign stands for a picture. */
export const quizBook: Record<'feasts' | 'culture', [question: Question, sign?: string][]> = {
  feasts: [
    [
      [
        'Bánh chưng, bánh giầy gắn với sự tích hoàng tử nào?',
        'Lang Liêu',
        ['Mai An Tiêm', 'Thánh Gióng', 'Chử Đồng Tử'],
      ],
    ],
    [['Ông Công ông Táo về trời bằng con vật gì?', 'Cá chép', ['Con rồng', 'Con trâu', 'Con hạc']], '🐟'],
    [['Đêm cuối cùng của năm cũ gọi là gì?', 'Giao thừa', ['Rằm tháng Giêng', 'Trung thu', 'Thanh minh']]],
    [['Hoa nào là sắc xuân của miền Nam?', 'Hoa mai', ['Hoa sen', 'Hoa đào', 'Hoa sữa']], '🌼'],
    [['Phong bao đỏ ngày Tết gọi là gì?', 'Lì xì', ['Lá phiếu', 'Thiệp cưới', 'Bùa may']], '🧨'],
    [['Ông già Noel thường cưỡi xe do con gì kéo?', 'Tuần lộc', ['Ngựa vằn', 'Chó kéo', 'Bò tót']], '🛷'],
    [['Lễ Tình nhân rơi vào ngày nào?', '14 tháng 2', ['8 tháng 3', '20 tháng 10', '1 tháng 6']], '💝'],
  ],
  culture: [
    [
      [
        'Hoa văn ở giữa mặt trống đồng Đông Sơn là hình gì?',
        'Ngôi sao',
        ['Bông sen', 'Con rồng', 'Mặt trăng'],
      ],
      '🥁',
    ],
    [['Áo dài thường được mặc cùng với gì?', 'Quần lụa dài', ['Váy xoè', 'Quần soóc', 'Yếm đào']]],
    [['Bún bò là món ngon của vùng nào?', 'Huế', ['Hà Nội', 'Cà Mau', 'Lạng Sơn']], '🍜'],
    [['Quan họ là làn điệu của vùng nào?', 'Bắc Ninh', ['Nghệ An', 'Huế', 'Bến Tre']], '🎶'],
    [
      [
        'Phố Hàng Mã ở Hà Nội nổi tiếng bán gì?',
        'Đồ trang trí bằng giấy',
        ['Ngựa đua', 'Gạo nếp', 'Chiếu cói'],
      ],
      '🏮',
    ],
    [['Đờn ca tài tử ra đời ở đâu?', 'Nam Bộ', ['Tây Bắc', 'Tây Nguyên', 'Bắc Bộ']]],
    [['Chùa Cầu nằm ở phố cổ nào?', 'Hội An', ['Đồng Văn', 'Hà Nội', 'Bao Vinh']], '🏯'],
  ],
};
