import { settings } from '@/constants/settings';

export const ABOUT = [
  'Coupon giảm giá khi đổi/mua sắm bất kỳ sản phẩm nào tại hơn 1000 máy bán hàng tự động S&B trên toàn quốc:  ',
  '- Các điểm trường Đại học: ĐH Thủy Lợi, ĐH Xây Dựng...',
  '- Các khu đô thị Vinhomes: Times City, Royal City, Vinhomes Smart city',
  '- Các tòa nhà văn phòng, Bệnh viện...',
].join('\n');

/** The words on money stay together: the blanks before them don't break. */
const IN_CASH = ['', 'thành', 'tiền', 'mặt'].join('\u00A0');

export const conditions = () =>
  [
    'Điều kiện sử dụng:',
    '- Thời gian áp dụng: Sau khi đổi Coupon đến hết ngày 08/02/2025',
    '- Coupon chỉ có giá trị sử dụng 01 (một) lần/hóa đơn. ',
    '- Đối với những Hóa đơn mua hàng có giá trị thanh toán thấp hơn giá trị Coupon, Khách hàng sẽ không có quyền nhận lại tiền thừa và S&B không có trách nhiệm đối với phần tiền thừa chưa sử dụng hết này',
    '- Đối với những Hóa đơn mua hàng có giá trị thanh toán cao hơn giá trị Coupon, Khách hàng phải thanh toán thêm khoản chênh lệch giữa giá trị Coupon và hóa đơn cho nhà cung cấp.',
    `- Coupon không thể quy đổi một phần hoặc toàn bộ${IN_CASH} `,
    '- Khách hàng có trách nhiệm bảo mật thông tin coupon sau khi nhận',
    '- Có thể mua hàng kết hợp giữa tiền mặt và Coupon ',
    '- Không chấp nhận Coupon quá hạn sử dụng hoặc ở trạng thái ""Đã sử dụng"" ',
    '- Vui lòng xem Địa chỉ máy bán hàng tại phần "Địa chỉ"',
    `- Quý khách vui lòng liên hệ Hotline S&B: ${settings.hotlines.machines} (từ 8h - 22h hàng ngày, bao gồm lễ Tết) để được hỗ trợ.`,
  ].join('\n');
