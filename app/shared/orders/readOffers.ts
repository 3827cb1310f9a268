import { rowsOf } from '@/services/http/rowsOf';
import { isJSONStringified } from '@/utils/isJSONStringified';

/** Brought to the door, or fetched from a shop. */
export type ReceiveOption = 'SHIP' | 'OFFLINE';

/** On delivery: no page takes the money. */
export const CASH = 'COD';

/** A way to pay, as the configuration lists it. */
export interface PaymentMethodOption {
  type: string;
  name?: string;
  /** An address, or the name of a packaged picture. */
  image?: string;
  /** Addresses of a badge and of a strip of logos. */
  imageRight?: string;
  imageBottom?: string;
}

const GATEWAY: PaymentMethodOption = { type: 'VNPAY', name: 'Thanh toán VNPAY', image: 'icVnpays' };

export function readMethods(config: unknown): PaymentMethodOption[] {
  const methods = isJSONStringified(config) ? rowsOf<PaymentMethodOption>(JSON.parse(config), 'type') : [];
  return methods.length ? methods : [GATEWAY];
}

export function readOffers(config: unknown) {
  const offers = isJSONStringified(config) ? rowsOf<{ type: string }>(JSON.parse(config), 'type') : [];
  const offered = (wanted: ReceiveOption) => offers.some(({ type }) => type === wanted);
  return { ship: offered('SHIP'), pickup: offered('OFFLINE') };
}
