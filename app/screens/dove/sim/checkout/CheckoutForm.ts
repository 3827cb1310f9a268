import type { PlaceItem } from '@/services/places';
import { isValidEmail } from '@/utils/isValidEmail';
import { isValidPhone } from '@/utils/isValidPhone';
import type { CheckoutVoucher } from './pricing';

export interface CheckoutForm {
  receiverName: string;
  phone: string;
  email: string;
  province: PlaceItem | null;
  district: PlaceItem | null;
  ward: PlaceItem | null;
  specificAddress: string;
  paymentMethod: string;
  refererCode: string;
  /** What stands in the field; empty once it counts. */
  voucherCode: string;
  voucher: CheckoutVoucher | null;
}

export const isPhone = (phone: string) => isValidPhone(phone.replace(/\s/g, ''));

interface Needs {
  /** An eSIM comes by mail. */
  email: boolean;
  /** A card comes to the door. */
  address: boolean;
}

/** The first thing that keeps the order from being sent; null when all is well. */
export function findFault(form: CheckoutForm, needs: Needs): string | null {
  const { receiverName, phone, email, province, district, specificAddress } = form;
  if (!receiverName.trim()) return 'Vui lòng điền tên người nhận';
  if (needs.email && !isValidEmail(email)) return 'Email người nhận không hợp lệ';
  if (!isPhone(phone)) return 'SĐT người nhận không hợp lệ';
  if (needs.address && !(province && district)) return 'Vui lòng chọn địa chỉ giao hàng';
  if (needs.address && !specificAddress) return 'Vui lòng điền địa chỉ giao hàng cụ thể';
  if (email && !isValidEmail(email)) return 'Email không hợp lệ';
  return null;
}
