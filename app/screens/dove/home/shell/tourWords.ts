/** What Pako says at each step of the guided tour, line by line. It is drawn into the step's picture, and read aloud. */
export const TOUR_WORDS: Record<string, [string, string]> = {
  Step_1: ['Chăm Pako ở đây nè: cho ăn, ru ngủ,', 'thay đồ và cùng chơi nhé!'],
  Step_2: ['Đây là xu của bạn. Làm nhiệm vụ', 'để có thêm nha!'],
  Step_3: ['Còn đây là Zorbit, điểm thưởng', 'để đổi voucher và quà xịn.'],
  Step_4: ['Đập hộp mỗi ngày, biết đâu', 'trúng quà lớn!'],
  Step_5: ['Voucher của bạn nằm gọn', 'trong đây.'],
  Step_6: ['Đi hết hành trình của mùa', 'để nhận quà đặc biệt!'],
  Step_7: ['Hộ chiếu giữ số dư, gói cước', 'và SIM của bạn.'],
  Step_8: ['Cửa hàng: mua gói cước,', 'nạp tiền và chọn SIM mới.'],
  Step_9: ['Thẻ hộ chiếu và số dư của bạn,', 'xem nhanh mỗi ngày.'],
  Step_10: ['Các gói cước bạn đang dùng.', 'Chạm để xem chi tiết nhé!'],
};
