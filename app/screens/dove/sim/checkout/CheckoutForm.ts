import type { PlaceItem } from '@/services/places';
import { isValidEmail } from '@/utils/isValidEmail';
import { isValidPhone } from '@/utils/isValidPhone';
import { bareNumber } from '@/utils/samePhone';
import type { CheckoutVoucher } from './pricing';

export interface CheckoutForm {
  receiverName: string;
  phone: string;
  email: string;
  province: PlaceItem | null;
  district: PlaceItem | null;
  ward: PlaceItem | null;
  specificAddress: string;
  /** What the buyer has tapped; what counts is reckoned from it. */
  paymentMethod: string;
  refererCode: string;
  /** What stands in the field; empty once it counts. */
  voucherCode: string;
  voucher: CheckoutVoucher | null;
}

export const isPhone = (phone: string) => isValidPhone(bareNumber(phone));

interface Needs {
  /** An eSIM comes by mail. */
  email: boolean;
  /** A card comes to the door. */
  address: boolean;
}

/** What is wrong, by the field that it is told at. */
export type Fault = Partial<Record<'receiverName' | 'phone' | 'email' | 'address', string>>;

/** The first thing that keeps the order from being sent; null when all is well. */
export function findFault(form: CheckoutForm, needs: Needs): Fault | null {
  const { receiverName, phone, email, province, district, specificAddress } = form;
  if (!receiverName.trim()) return { receiverName: 'Vui lòng điền tên người nhận' };
  if (needs.email && !isValidEmail(email)) return { email: 'Email người nhận không hợp lệ' };
  if (!isPhone(phone)) return { phone: 'SĐT người nhận không hợp lệ' };
  if (needs.address && !(province && district)) return { address: 'Vui lòng chọn địa chỉ giao hàng' };
  if (needs.address && !specificAddress) return { address: 'Vui lòng điền địa chỉ giao hàng cụ thể' };
  if (email && !isValidEmail(email)) return { email: 'Email không hợp lệ' };
  return null;
}
