import type { Voucher } from '@/services/api/SubscriberApi';
import type { PlaceItem } from '@/services/places';
import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import { amountText, priceText } from '@/utils/priceText';
import { CASH } from '@/shared/orders/readOffers';
import { isSameWay, type WayToPay } from '@/shared/orders/wayToPay';
import { isValidNumber } from '@/utils/isValidNumber';
import { wholeAmount } from '@/utils/wholeAmount';
import { packagesPrice, servicesPrice } from '../package/numberOffer';
import { simPrice } from '../parts/prices';

/** The voucher that counts for this purchase. */
export interface CheckoutVoucher extends Voucher {
  voucherCode: string;
}

export interface Delivery {
  /** Delivery is offered and chosen. */
  isShipped: boolean;
  places: (PlaceItem | null)[];
  method: string;
  /** Off the fee for whoever pays at once. */
  onlineDiscount: unknown;
}

/** What is delivered without a fee of its own, once it is known where to. */
const USUAL_FEE = 22000;

export const hasCard = (cart: CartItem[]) => cart.some(({ sim }) => !sim.is_eSim);
export const hasESim = (cart: CartItem[]) => cart.some(({ sim }) => sim.is_eSim);

export const goodsTotal = (cart: CartItem[]) =>
  cart.reduce(
    (sum, { sim, packages, services }) =>
      sum + simPrice(sim) + packagesPrice(packages) + servicesPrice(services),
    0,
  );

/** `places`: province, district, ward. The nearest one that names a fee counts. */
export function shippingFee(cart: CartItem[], { isShipped, places, method, onlineDiscount }: Delivery) {
  if (!isShipped || !hasCard(cart)) return 0;
  const named = places.findLast((place) => isValidNumber(place?.feeShip));
  const fee = named ? wholeAmount(named.feeShip) : places.slice(1).some(Boolean) ? USUAL_FEE : 0;
  const saved = method === CASH ? 0 : wholeAmount(onlineDiscount) || 0;
  return Math.max(0, fee - saved);
}

/** An emptiness is no price of nothing. "1.000.000" is a number only once it is read as an amount. */
const isAmount = (value: unknown) => isValidNumber(value) || wholeAmount(value) > 0;

export function totalPayment(goods: number, fee: number, voucher: CheckoutVoucher | null) {
  const { type, amount, discount } = voucher ?? {};
  if (type === 'DONGGIA' && isAmount(amount)) return Math.max(0, wholeAmount(amount));
  if (type === 'FREESHIP') return goods;
  if (type === 'GIAMGIA' && isAmount(discount)) return Math.max(0, goods + fee - wholeAmount(discount));
  return goods + fee;
}

const LABELS: Record<string, string> = {
  FREESHIP: 'Giảm giá phí vận chuyển',
  DONGGIA: 'Voucher đồng giá',
};

/** The voucher's line in the sum: what it takes off, or what it lacks. */
export function voucherLine(voucher: CheckoutVoucher, fee: number, lack?: string | null) {
  const { type = '', amount, discount, voucherCode } = voucher;
  const values: Record<string, string> = {
    FREESHIP: `-${amountText(fee)}`,
    DONGGIA: amountText(amount),
    GIAMGIA: `-${priceText(discount)}`,
  };
  const value = lack ? `chỉ với ${lack}` : (values[type] ?? '');
  return { label: `${LABELS[type] ?? 'Giảm giá'} (${voucherCode})`, value };
}

export const holdsPackage = (cart: CartItem[], code: string) =>
  cart.some(({ packages }) => packages.some((one) => one.code === code));

/** What a voucher asks for and a purchase lacks, as the page calls it: the voucher doesn't count until then. */
export function lackOf(
  { packageApply, paymentMethod }: CheckoutVoucher,
  cart: CartItem[],
  { method, methods }: WayToPay,
): string | null {
  if (packageApply && !holdsPackage(cart, packageApply)) return `gói ${packageApply}`;
  if (!paymentMethod || isSameWay(paymentMethod, method)) return null;
  return methods.find(({ type }) => isSameWay(type, paymentMethod))?.name || paymentMethod;
}
