import type { Handover } from '@/shared/orders/orderDialogs';
import type { readOffers, ReceiveOption } from '@/shared/orders/readOffers';
import { wayToPay } from '@/shared/orders/wayToPay';
import type { SubscriberState } from '@/store/subscriber/SubscriberSlice';
import { formatCurrency } from '@/utils/formatCurrency';
import type { CheckoutForm } from './CheckoutForm';
import { goodsTotal, hasCard, hasESim, lackOf, shippingFee, totalPayment } from './pricing';

interface Given extends Pick<SubscriberState, 'cart' | 'order'> {
  filled: CheckoutForm;
  wanted: ReceiveOption;
  /** How the shop hands out cards. */
  offers: ReturnType<typeof readOffers>;
  paymentMethods: unknown;
  /** Off the delivery for whoever pays at once. */
  onlineDiscount: unknown;
  /** The shop has said all this since the start. */
  isSure: boolean;
}

/** How the buyer wants it, as far as that can be had; null where the shop hands out no cards. */
function reachOf({ cart, wanted, offers }: Given): Handover | null {
  const card = hasCard(cart);
  // A card that nobody brings to the door has to be fetched, also by those who wanted their eSIM by mail before. And the
  // offers of the last start may have chosen a shop that hands out none today.
  if (offers.pickup && (wanted === 'OFFLINE' || (card && !offers.ship))) return 'shop';
  if (!card) return 'mail';
  return offers.ship ? 'door' : null;
}

function costOf({ cart, onlineDiscount, isSure }: Given, form: CheckoutForm, isShipped: boolean) {
  const { province, district, ward, paymentMethod: method, voucher } = form;
  const goods = goodsTotal(cart);
  const fee = shippingFee(cart, { isShipped, places: [province, district, ward], method, onlineDiscount });
  const total = totalPayment(goods, fee, voucher);
  return {
    goods,
    fee,
    total,
    /** Null while nobody can say it. */
    known: isSure ? { fee, total } : { fee: null, total: null },
    due: isSure ? formatCurrency(total) : '',
  };
}

/**
 * What holds of a purchase as things stand: a wish counts only while the cart and the shop allow it. Reckoned anew
 * whenever something changes, never kept.
 */
export function checkoutFacts(given: Given) {
  const { cart, order, filled } = given;
  const reach = reachOf(given);
  const isShipped = reach === 'door';
  const eSim = hasESim(cart);
  const way = wayToPay(given.paymentMethods, {
    tapped: filled.paymentMethod,
    own: order?.paymentChannel,
    isOpen: !order?.status,
    takesCash: (isShipped || given.offers.isLeftOpen) && !eSim,
  });
  const lack = filled.voucher && lackOf(filled.voucher, cart, way);
  const form = { ...filled, paymentMethod: way.method, voucher: lack ? null : filled.voucher };
  // Wherever there is an address to write to, an eSIM comes by mail, also to who wanted to fetch it.
  const handover: Handover = !hasCard(cart) && filled.email ? 'mail' : (reach ?? 'door');
  return {
    reach,
    /** How it comes in the end, as its buyer is told. */
    handover,
    way,
    /** What the voucher waits for: it doesn't count until then. */
    lack,
    form,
    needsEmail: eSim && reach !== 'shop',
    /** Nothing is sold that can't be paid for, nor a card that can be had in no way. */
    missingWay: !way.method ? 'thanh toán' : !reach && !given.offers.isLeftOpen ? 'nhận SIM' : null,
    cost: costOf(given, form, isShipped),
  };
}
