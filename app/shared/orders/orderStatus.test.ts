import {
  getOrderStatusStr,
  getPaymentStatusColor,
  getPaymentStatusStr,
  getVoucherTitle,
} from './orderStatus';

test.each([
  [undefined, 'Chờ xử lý', 'Chưa thanh toán', '#ffa500'],
  ['', 'Chờ xử lý', 'Chưa thanh toán', '#ffa500'],
  ['2', 'Đã lấy hàng', 'Thanh toán thành công', '#4CD964'],
  [3, 'Đang giao hàng', 'Thanh toán thất bại', '#ff0000'],
  [4, 'Đã giao hàng', undefined, undefined],
  [6, 'Đã huỷ', undefined, undefined],
  [null, 'Đã huỷ', undefined, undefined],
])('status %j reads "%s" and "%s"', (status, order, payment, color) => {
  expect([getOrderStatusStr(status), getPaymentStatusStr(status), getPaymentStatusColor(status)]).toEqual([
    order,
    payment,
    color,
  ]);
});

test('a voucher is named by its kind', () =>
  expect([
    getVoucherTitle({ type: 'FREESHIP' }),
    getVoucherTitle({ type: 'toString' }),
    getVoucherTitle(),
  ]).toEqual(['Voucher freeship', '', '']));
