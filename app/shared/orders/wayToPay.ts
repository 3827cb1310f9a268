import { wayOf } from './payOrder';
import { CASH, rowsByType } from './readOffers';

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

/** Orders name the gateway itself, the list its code: one way. */
const nameOf = (method?: string | null) => (method === GATEWAY.type ? 'QR' : method);
export const isSameWay = (one?: string | null, other?: string | null) => nameOf(one) === nameOf(other);

/** What is offered: the shop lists it, and this app can open it. An empty list offers nothing. */
const readMethods = (config: unknown) =>
  rowsByType<PaymentMethodOption>(config)?.filter(({ type }) => type === CASH || wayOf(type)) ?? [GATEWAY];

/** What the way to pay depends on. */
interface Payment {
  /** What the buyer has tapped, if anything. */
  tapped: string;
  /** How a placed order is paid for so far; null where the shop doesn't say. */
  own?: string | null;
  /** It still waits for its money, or isn't placed yet. */
  isOpen: boolean;
  /** Cash is for a card that is brought to the door. */
  takesCash: boolean;
}

/**
 * How something is paid for: the wished way while it can be had (what was tapped, else a placed order's own), else the
 * first that can; empty where there is none. What needs no money any more shows its own way. Reckoned anew whenever
 * something changes, never kept: the shop may take a way off while its page is open.
 */
export function wayToPay(config: unknown, { tapped, own, isOpen, takesCash }: Payment) {
  const methods = readMethods(config);
  const fits = methods.filter(({ type }) => !isOpen || takesCash || type !== CASH);
  const find = (wish?: string | null) =>
    fits.find(({ type }) => type === wish) ?? fits.find(({ type }) => isSameWay(type, wish));
  // The gateway takes the place of cash that can't be had, also where that is merely the first of the list.
  const instead = !takesCash && (tapped || methods[0]?.type) === CASH ? find('QR') : undefined;
  // A placed order becomes one for cash only by its buyer's own tap.
  const first = fits.find(({ type }) => own === undefined || type !== CASH);
  const chosen = isOpen ? (find(tapped) ?? find(own) ?? instead ?? first) : find(own);
  return { methods, method: chosen?.type ?? '', isOpen, takesCash };
}

export type WayToPay = ReturnType<typeof wayToPay>;
