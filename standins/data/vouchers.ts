import { sceneUrl } from '../game/art';
import { card } from './pictures';

export const categories = [
  { catId: 1, title: 'Ăn uống' },
  { catId: 2, title: 'Giải trí' },
  { catId: 3, title: 'Mua sắm' },
  { catId: 4, title: 'Di chuyển' },
];

const brand = (brandId: number, title: string, sign: string, colour: string) => ({
  brandId,
  title,
  colour,
  image: card(sign, colour),
  banner: card(sign, colour),
});

export const brands = [
  brand(1, 'Trà Sữa Mây', '🧋', '#F29F05'),
  brand(2, 'Bánh Mì Góc Phố', '🥖', '#D9622B'),
  brand(3, 'Rạp Sao Đêm', '🎬', '#6C3FC5'),
  brand(4, 'Nhà Sách Lá Xanh', '📚', '#2C9A5B'),
  brand(5, 'Xe Ôm Gió', '🛵', '#1F8FD6'),
];

type GiftRow = [
  giftId: number,
  catId: number,
  brandId: number,
  title: string,
  price: number,
  point: number,
  online: boolean,
];
const rows: GiftRow[] = [
  [101, 1, 1, 'Trà sữa trân châu size L', 45000, 450, false],
  [102, 1, 1, 'Voucher 30.000đ cho mọi món', 30000, 300, true],
  [103, 1, 2, 'Combo bánh mì và cà phê sữa', 39000, 380, false],
  [104, 1, 2, 'Bánh mì đặc biệt', 25000, 250, false],
  [105, 2, 3, 'Vé xem phim 2D cuối tuần', 95000, 900, true],
  [106, 2, 3, 'Bắp rang và nước ngọt', 60000, 600, false],
  [107, 3, 4, 'Thẻ quà tặng sách 50.000đ', 50000, 500, true],
  [108, 3, 4, 'Sổ tay bìa cứng Pako', 70000, 650, false],
  [109, 4, 5, 'Giảm 20.000đ cho 2 chuyến xe', 40000, 350, true],
  [110, 4, 5, 'Chuyến xe đầu tiên miễn phí', 25000, 200, true],
  [111, 1, 1, 'Mua 1 tặng 1 trà trái cây', 49000, 480, false],
  [112, 2, 3, 'Vé đôi suất khuya', 160000, 1500, true],
];

/** What a gift is, before the ground of its brand. */
const SIGNS: Record<number, string> = {
  102: '🥤',
  103: '☕',
  105: '🎟',
  106: '🍿',
  108: '📒',
  110: '🎈',
  111: '🍹',
  112: '🌟',
};

const DELIVERED = 9;

export const gifts = rows.map(([giftId, catId, brandId, title, price, point, online], i) => {
  const from = brands.find((one) => one.brandId === brandId)!;
  return {
    giftId,
    catId,
    brandId,
    title,
    price,
    point,
    brandOnline: online ? 1 : 2,
    views: 120 + 37 * i,
    quantity: 40 + i,
    stock: 1,
    category: categories.find((one) => one.catId === catId),
    expireDuration: '30 ngày kể từ ngày đổi',
    brand: from,
    brandImage: from.image,
    image: SIGNS[giftId] ? card(SIGNS[giftId], from.colour) : from.image,
    type: giftId === 108 ? DELIVERED : 1,
    content: `<p><b>${title}</b> từ ${from.title}. Đổi bằng Zorbit, nhận mã ngay trong mục Quà của tôi.</p>`,
    note: '<ul><li>Mỗi mã dùng một lần.</li><li>Không quy đổi thành tiền mặt.</li></ul>',
    offices: online
      ? []
      : [
          {
            address: '12 Phố Huế, Hai Bà Trưng, Hà Nội',
            address_en: '12 Hue Street, Hai Ba Trung, Hanoi',
            geo: JSON.stringify({ formatted_address: '12 Phố Huế, Hai Bà Trưng, Hà Nội' }),
            latitude: 21.0168,
            longitude: 105.8512,
          },
        ],
  };
});

const offer = (
  code: string,
  point: number,
  yields: string,
  days: number,
  [baseColor, picture]: string[],
) => ({
  code,
  point,
  status: 1,
  note: 'Voucher có hiệu lực trong 30 ngày kể từ lúc đổi. Mỗi voucher kích hoạt được cho một số Velkor.',
  assets: {
    appBanner: sceneUrl(picture.replace('Ticket', 'Banner')),
    appImage: sceneUrl(picture),
    giftImage: sceneUrl(picture),
    baseColor,
    exchangeDisplay: yields,
    contents: [
      ['Ưu đãi', yields],
      ['Thời hạn sử dụng', `${days} ngày`],
      ['Áp dụng', 'Thuê bao Velkor'],
    ],
  },
});

/** Data vouchers on offer. */
export const teleVouchers = [
  offer('DATA1GB', 300, '1GB data tốc độ cao', 1, ['#7DB8F5', 'dataTicket1']),
  offer('DATA3GB', 800, '3GB data tốc độ cao', 3, ['#B49CF0', 'dataTicket3']),
  offer('CALL30', 400, '30 phút gọi nội mạng', 7, ['#F5A6C8', 'callTicket30']),
];

const RULES = `<p><b>Thể lệ nhận quà</b></p><ul><li>Chủ thuê bao trúng thưởng tự xác minh bằng CCCD của mình.</li><li>Quà không đổi thành tiền mặt.</li></ul><p>Xem thêm tại <a href="velkor://?action=DoveListingVoucherScreen">kho ưu đãi</a>.</p>`;

/** What the winner sends in, and by when, counts from the day on which the local back end is asked. */
export const giftBoxes = [
  {
    id: 42,
    promotionCode: 'GIFT_BOX',
    status: 'WAITING_VERIFY',
    days: 5,
    GIFT_BOX_REWARD: {
      name: 'Tai nghe không dây',
      description: 'Tai nghe không dây màu trắng, bảo hành 12 tháng.',
      image: card('🎧', '#E0527A'),
      type: 1,
      source: 'URBOX',
    },
  },
  {
    id: 43,
    promotionCode: 'GIFT_BOX',
    status: 'RECEIVED',
    days: 20,
    GIFT_BOX_REWARD: {
      name: 'Bình nước Pako',
      description: 'Bình giữ nhiệt 500 ml in hình Pako.',
      image: card('🧊', '#1F8FD6'),
      type: 1,
      source: 'VELKOR',
    },
  },
  {
    id: 44,
    promotionCode: 'GIFT_BOX',
    status: 'WAITING_VERIFY',
    days: 9,
    GIFT_BOX_REWARD: {
      name: 'Loa mini Pako',
      description: 'Loa không dây nhỏ xinh, nhận tại cửa hàng.',
      image: card('🔊', '#6C3FC5'),
      type: 1,
      source: 'VELKOR',
    },
  },
  {
    id: 45,
    promotionCode: 'VIZ_GIFT_BOX',
    status: 'WAITING_VERIFY',
    days: 1,
    GIFT_BOX_REWARD: {
      name: 'Tai nghe chụp tai Sao Băng',
      description: 'Giải nhất tuần 3',
      image: card('🎧', '#8B7BE8'),
      terms: RULES,
      type: 1,
      source: 'VELKOR',
    },
  },
  {
    id: 46,
    promotionCode: 'VIZ_GIFT_BOX',
    status: 'APPROVE',
    days: 12,
    giftCode: 'VKSN-4T7P-20',
    GIFT_BOX_REWARD: {
      name: 'Balo Pako chống nước',
      description: 'Quà vòng quay tháng 12',
      image: card('🎒', '#3CC9B4'),
      terms: RULES,
      type: 1,
      source: 'VELKOR',
    },
  },
  {
    id: 47,
    promotionCode: 'VIZ_GIFT_BOX',
    status: 'WAITING_VERIFY',
    days: 2,
    GIFT_BOX_REWARD: {
      name: 'VK Gift Set mùa tựu trường',
      description: 'Tai nghe, áo thun và sổ tay',
      image: card('🎁', '#E58BD0'),
      type: 2,
      source: 'URBOX',
    },
  },
  {
    id: 48,
    promotionCode: 'GIFT_BOX',
    status: 'WAITING_VERIFY',
    days: -2,
    GIFT_BOX_REWARD: {
      name: 'Đèn ngủ Pako',
      description: 'Đèn ngủ sạc USB hình Pako.',
      image: card('🌙', '#6C3FC5'),
      type: 1,
      source: 'VELKOR',
    },
  },
];
