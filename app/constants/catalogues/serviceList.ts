const service = (
  id: number,
  code: string,
  title: string,
  description: string,
  packages: { id: number; title: string; price: number }[] = [],
) => ({
  id,
  code,
  title,
  description,
  packages,
});

/** The operator's value-added services, for the developer pages. */
export const serviceList = [
  [
    service(981, 'CHONHAC', 'Nhạc chờ', 'Đổi tiếng tút tút thành bài tủ của bạn', [
      { id: 101, title: 'Nhạc chờ ngày', price: 1000 },
      { id: 102, title: 'Nhạc chờ tháng', price: 9000 },
    ]),
    service(982, 'NHOCUOC', 'Báo cuộc gọi nhỡ', 'Máy tắt vẫn biết ai vừa gọi', [
      { id: 103, title: 'Báo gọi nhỡ tháng', price: 5000 },
    ]),
  ],
  [service(983, 'CVQT', 'Chuyển vùng quốc tế', 'Xách SIM đi chơi xa vẫn có sóng')],
  [service(984, 'GOIQT', 'Gọi quốc tế', 'Gọi thẳng ra nước ngoài từ số của bạn')],
  [service(985, 'CHANCUOC', 'Chặn cuộc gọi', 'Số lạ làm phiền thì cho vào danh sách chặn')],
  [service(986, 'UNGTIEN', 'Ứng tiền', 'Hết tiền giữa chừng thì ứng trước, nạp sau')],
  [service(987, 'TANGDATA', 'Tặng data', 'Chia data cho bạn bè cùng mạng')],
  [service(988, 'CHUYENTIEN', 'Chuyển tiền', 'Chuyển tiền điện thoại cho số khác')],
  [service(989, 'GIUSO', 'Giữ số', 'Tạm khoá hai chiều mà không mất số')],
];
