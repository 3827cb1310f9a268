import { Colors } from '@/theme/Colors';

const ORDER = ['Chờ xử lý', 'Chờ lấy hàng', 'Đã lấy hàng', 'Đang giao hàng', 'Đã giao hàng'];
const PAYMENT = ['Chưa thanh toán', 'Đang thanh toán', 'Thanh toán thành công', 'Thanh toán thất bại'];
const PAYMENT_COLORS = [Colors.orange, Colors.orange, Colors.green, Colors.red];
const VOUCHERS: Record<string, string> = {
  DONGGIA: 'Voucher đồng giá',
  FREESHIP: 'Voucher freeship',
  GIAMGIA: 'Voucher giảm giá',
};

/** Servers send these numbers as texts, too. Null is no status. */
export const isStatus = (value: unknown, ...wanted: number[]) =>
  value !== null && value !== undefined && wanted.includes(Number(value));

/** Of an order's `paymentStatus`. */
export const PAID = 2;
export const isPaid = (status: unknown) => isStatus(status, PAID);

const DELIVERED = 4;
/** Whatever comes after the delivery: the buyer took the order back, or the shop did. */
export const isCancelled = (status: unknown) => Number(status) > DELIVERED;

const at = (texts: string[], status: unknown) => texts.find((_, i) => isStatus(status, i));

export const getOrderStatusStr = (status: unknown = 0) => at(ORDER, status) ?? 'Đã huỷ';
export const getPaymentStatusStr = (status: unknown = 0) => at(PAYMENT, status);
export const getPaymentStatusColor = (status: unknown = 0) => at(PAYMENT_COLORS, status);
export const getVoucherTitle = (voucher?: { type?: string } | null) => {
  const type = voucher?.type ?? '';
  return Object.hasOwn(VOUCHERS, type) ? VOUCHERS[type] : '';
};
