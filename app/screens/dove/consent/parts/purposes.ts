/** What the subscriber's data may be used for, as the contract puts it. The first three belong to it. */
const texts = [
  'Mục đích cung cấp sản phẩm, hàng hóa, dịch vụ cho khách hàng và thực hiện quyền, nghĩa vụ của Corvanet theo hợp đồng/thỏa thuận và quy định pháp luật (theo Khoản 1 Điều 4 quy định tại Chính sách bảo vệ dữ liệu cá nhân đối với khách hàng của Corvanet)',
  'Mục đích hỗ trợ khách hàng khi mua, đăng ký sử dụng, sử dụng sản phẩm, hàng hóa, dịch vụ do Corvanet và/hoặc đối tác cung cấp theo hợp đồng và quy định pháp luật (theo Khoản 2 Điều 4 quy định tại Chính sách bảo vệ dữ liệu cá nhân đối với khách hàng của Corvanet)',
  'Mục đích nâng cao chất lượng sản phẩm, hàng hóa, dịch vụ do Corvanet và/hoặc đối tác cung cấp cho khách hàng (theo Khoản 3 Điều 4 tại Chính sách bảo vệ dữ liệu cá nhân đối với khách hàng của Corvanet)',
  'Kinh doanh dịch vụ tiếp thị, quảng cáo, giới thiệu sản phẩm, hàng hóa, dịch vụ phù hợp với nhu cầu của khách hàng hoặc Corvanet và/hoặc đối tác cho rằng khách hàng quan tâm (theo Khoản 4 Điều 4 tại Chính sách bảo vệ dữ liệu cá nhân đối với khách hàng của Corvanet)',
  'Kinh doanh dịch vụ nghiên cứu thị trường, thăm dò dư luận, môi giới (theo Khoản 5 Điều 4 tại Chính sách bảo vệ dữ liệu cá nhân đối với khách hàng của Corvanet)',
  'Tổ chức giới thiệu và xúc tiến thương mại (theo Khoản 6 Điều 4 tại Chính sách bảo vệ dữ liệu cá nhân đối với khách hàng của Corvanet)',
];

const keys = ['check1', 'check2', 'check3', 'check4', 'check5', 'check6'] as const;
export type Consents = Record<(typeof keys)[number], boolean>;

export const purposes = texts.map((text, i) => ({ key: keys[i], text, isFree: i >= 3 }));

export const LEAD =
  'Bằng việc đánh dấu vào các ô đồng ý trong các bảng dưới đây, tôi xác nhận đồng ý cho Corvanet xử lý dữ liệu cá nhân cho các mục đích sau:';

export const NOTES = [
  'Khách hàng có thể lựa chọn một, một số hoặc tất cả các mục đích nêu trên. Tuy nhiên, việc đồng ý với các mục đích 1, 2 và 3 (theo Khoản 1, 2, 3 Điều 4 của Chính sách) là điều kiện bắt buộc để Corvanet có thể cung cấp dịch vụ theo hợp đồng.',
  'Với các mục đích 4, 5 và 6, Corvanet chỉ xử lý dữ liệu cá nhân khi khách hàng đánh dấu đồng ý. Nếu thay đổi ý định, khách hàng có thể thông báo cho Corvanet bất cứ lúc nào theo cách thức nêu tại Điều 9 của Chính sách.',
  'Với các mục đích khác, Corvanet sẽ thông báo và chỉ xử lý dữ liệu cá nhân khi có sự đồng ý của khách hàng.',
];
