export interface FAQRecord {
  id: number;
  question: string;
  answer: string;
}

const texts: [question: string, answer: string][] = [
  [
    'Velkor là gì?',
    'Velkor là mạng di động dành cho người trẻ, hoạt động trên hạ tầng của Corvanet. Bạn quản lý SIM, nạp tiền, đăng ký gói, trò chuyện và chơi cùng Pako ngay trong một ứng dụng.',
  ],
  [
    'Làm sao để mua SIM Velkor online?',
    'Bước 1: Mở ứng dụng, chọn Mua SIM.\nBước 2: Chọn số, chọn gói cước và điền thông tin nhận SIM.\nBước 3: Thanh toán. SIM sẽ được giao tới địa chỉ của bạn.',
  ],
  [
    'Tôi đặt SIM online và nhận tại cửa hàng được không?',
    'Được nhé. Ở bước thanh toán, bạn chọn hình thức nhận tại cửa hàng Corvanet rồi chọn cửa hàng gần bạn nhất.',
  ],
  ['Tôi gọi hotline của Velkor ở đâu?', 'Bạn mở Menu, chọn Đội chăm sóc Velkor để gọi nhé.'],
  [
    'SIM chưa đăng ký gói có dùng được không?',
    'Có. Bạn vẫn nghe, gọi, nhắn tin và dùng data theo giá cước cơ bản. Đăng ký gói sẽ giúp bạn tiết kiệm hơn nhiều.',
  ],
  [
    'Một đơn hàng online mua được mấy SIM?',
    'Mỗi đơn mua được tối đa 5 SIM. Bạn bấm Mua thêm SIM ở bước thanh toán nhé.',
  ],
  [
    'Tôi không đăng nhập được thì phải làm sao?',
    '1. Kiểm tra kết nối mạng và số điện thoại đã nhập.\n2. Yêu cầu gửi lại mã OTP.\n3. Cập nhật ứng dụng lên phiên bản mới nhất.\nNếu vẫn chưa được, bạn gọi hotline để được hỗ trợ.',
  ],
  [
    'Một số dùng trên nhiều thiết bị được không?',
    'Mỗi tài khoản chỉ đăng nhập trên một thiết bị tại một thời điểm. Khi bạn đăng nhập ở máy mới, máy cũ sẽ tự đăng xuất.',
  ],
  [
    'Tôi muốn chuyển quyền sử dụng SIM thì làm thế nào?',
    'Bạn và người nhận cùng mang giấy tờ tuỳ thân và SIM tới cửa hàng Corvanet để làm thủ tục.',
  ],
  [
    'Chuyển quyền sử dụng mất bao lâu?',
    'Thông thường thủ tục hoàn tất trong ngày. Trường hợp cần xác minh thêm, cửa hàng sẽ hẹn bạn thời gian cụ thể.',
  ],
  [
    'Tôi bị mất hoặc hỏng SIM thì làm gì?',
    'Bạn gọi hotline để khoá SIM ngay, sau đó mang giấy tờ tuỳ thân tới cửa hàng Corvanet để cấp lại SIM với số cũ.',
  ],
  [
    'Làm sao để gọi quốc tế?',
    'Bạn bấm 00 hoặc dấu +, tiếp theo là mã nước và số cần gọi. Tài khoản chính cần đủ tiền cho cuộc gọi.',
  ],
  [
    'Velkor có dùng được ở nước ngoài không?',
    'Có, sau khi bạn đăng ký chuyển vùng quốc tế. Hãy đăng ký trước khi đi và chọn gói phù hợp với nơi đến.',
  ],
  [
    'Tôi chuyển tiền cho số khác được không?',
    'Được, với thuê bao đủ điều kiện. Bạn gọi hotline để biết hạn mức và phí nhé.',
  ],
  ['Đầu số của Velkor là gì?', 'Bạn có thể xem các đầu số đang mở bán ở bước chọn số khi mua SIM.'],
  [
    'Gọi sang các số khác của Corvanet có miễn phí không?',
    'Gọi sang thuê bao Corvanet được tính là nội mạng. Nhiều gói cước miễn phí các cuộc gọi nội mạng ngắn, bạn xem chi tiết trong từng gói.',
  ],
  [
    'Velkor có gói trả sau không?',
    'Hiện tại Velkor chỉ có thuê bao trả trước, nên bạn luôn chủ động được chi tiêu của mình.',
  ],
  [
    'Chương trình thành viên là gì?',
    'Nạp tiền, đăng ký gói và điểm danh để nhận Zorbit, rồi đổi voucher và quà. Làm nhiệm vụ thì nhận xu để sắm đồ cho Pako.',
  ],
  [
    'Tôi đổi từ SIM vật lý sang eSIM được không?',
    'Được, nếu máy của bạn hỗ trợ eSIM. Bạn mang giấy tờ tuỳ thân tới cửa hàng Corvanet hoặc gọi hotline để được hướng dẫn. Đổi từ eSIM về SIM vật lý cũng tương tự.',
  ],
  [
    'Tôi mua số mới dạng eSIM được không?',
    'Được. Khi mua SIM, bạn chọn loại eSIM. Mã kích hoạt được gửi vào email của bạn.',
  ],
  [
    'Giá một SIM Velkor là bao nhiêu?',
    'Giá tuỳ số bạn chọn và được hiển thị ngay cạnh số đó, trước khi bạn thanh toán.',
  ],
  [
    'Làm sao để khoá hoặc mở khoá SIM?',
    'Bạn gọi hotline từ một số bất kỳ và cung cấp thông tin chủ thuê bao. Để mở lại, bạn gọi hotline hoặc tới cửa hàng Corvanet.',
  ],
  [
    'Tôi xem thông tin gói cước ở đâu?',
    'Gói đang dùng nằm ở tab Hộ chiếu, các gói có thể đăng ký nằm ở tab Cửa hàng.',
  ],
  [
    'Bình chọn cùng Rudivo hoạt động thế nào?',
    'Mỗi gói Rudivo tặng bạn một số lượt bình chọn. Bạn dùng lượt này để bình chọn cho thí sinh mình yêu thích trong thời gian diễn ra chương trình.',
  ],
  ['Tôi đăng ký gói Rudivo ở đâu?', 'Bạn vào tab Cửa hàng, tìm các gói Rudivo rồi chọn Đăng ký.'],
  [
    'Gói Rudivo đăng ký được mấy lần?',
    'Bạn có thể đăng ký nhiều lần khi chương trình còn diễn ra. Lượt bình chọn của các lần được cộng dồn.',
  ],
  [
    'Làm sao để huỷ gói cước?',
    'Bạn mở gói đang dùng ở tab Hộ chiếu rồi chọn Huỷ đăng ký. Ưu đãi còn lại của gói sẽ không được giữ.',
  ],
  [
    'Số được giữ bao lâu khi tôi thanh toán online?',
    'Số được giữ trong thời gian đếm ngược ở màn hình thanh toán. Hết thời gian này, số sẽ được mở bán trở lại.',
  ],
  [
    'Tôi thanh toán bằng những cách nào?',
    'Bạn thanh toán được bằng VNPAY QR, ví MoMo, thẻ ATM nội địa, thẻ quốc tế hoặc trả tiền khi nhận SIM.',
  ],
  ['Thanh toán online có lợi gì?', 'Đơn hàng được xử lý nhanh hơn và bạn thường được giảm phí vận chuyển.'],
  [
    'Tôi góp ý cho Velkor bằng cách nào?',
    'Bạn gửi thư tới địa chỉ ở cuối trang này hoặc gọi hotline. Velkor đọc tất cả góp ý của bạn.',
  ],
];

/** The common questions, for when no page of the brand's site answers them. */
export const FAQData: readonly FAQRecord[] = texts.map(([question, answer], i) => ({
  id: i + 1,
  question: `${i + 1}. ${question}`,
  answer,
}));
