/** What Pako says on the first start's pages: a title and two lines. It is drawn into their pictures, and read aloud. */
export const GREETINGS: [title: string, ...lines: [string, string]][] = [
  ['Chào bạn, mình là Pako!', 'Cùng mình khám phá vũ trụ Velkor,', 'nơi SIM của bạn biết chơi đùa.'],
  ['Chăm mình mỗi ngày', 'Cho ăn, ru ngủ, thay đồ thật xinh:', 'mình lớn lên cùng bạn.'],
  ['Gọi, chat, lướt thả ga', 'Nạp tiền, đăng ký gói và xem số dư', 'chỉ trong vài chạm.'],
  ['Làm nhiệm vụ, nhận quà', 'Gom xu sắm đồ cho Pako,', 'gom Zorbit đổi voucher và data.'],
];
