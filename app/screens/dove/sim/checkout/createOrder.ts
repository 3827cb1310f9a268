import {
  SubscriberApi,
  type OrderLine,
  type OrderPayment,
  type SimOrder,
} from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import type { CartItem, StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { chosenItem } from '../package/numberOffer';
import { closeOrder, mayOrder, openOrder } from '@/shared/orders/openOrders';
import type { Handover } from '@/shared/orders/orderDialogs';
import type { ReceiveOption } from '@/shared/orders/readOffers';
import { findOrder, keyOf, ordersOf } from '@/shared/orders/ordersOf';
import type { CheckoutForm } from './CheckoutForm';

/** What is being ordered, as it stood when the button was pressed. */
export interface Purchase {
  form: CheckoutForm;
  cart: CartItem[];
  total: number;
  /** Null: eSIMs only. */
  receiveOption: ReceiveOption | null;
  /** Where it is fetched. */
  shop: StoreInfo | null;
  handover: Handover;
}

export const orderLines = (cart: CartItem[]): OrderLine[] =>
  cart.map(({ sim, ssid, packages, services }) => ({
    msisdn: sim.msisdn,
    ssid,
    packageCode: packages.map(({ code }) => String(code)).join(','),
    serviceCode: services.flatMap((service) => chosenItem(service)?.code ?? []).join(','),
    simType: sim.is_eSim ? 'ESIM' : 'PHY',
  }));

function send({ form, total, receiveOption, shop }: Purchase, lines: OrderLine[]) {
  const { province, district, ward, specificAddress, email, receiverName, phone, voucher } = form;
  const place = (value: string | number | undefined) => (receiveOption === 'SHIP' ? value : undefined);
  return SubscriberApi.makeOrder(
    place(province?.id),
    place(district?.id),
    place(ward?.id),
    place(specificAddress || undefined),
    total,
    email || null,
    receiverName,
    phone,
    lines,
    form.paymentMethod,
    null,
    form.refererCode || null,
    voucher?.voucherCode ?? null,
    receiveOption,
    shop?.Id ?? null,
  );
}

export type Created =
  | { is: 'done'; payment: OrderPayment }
  /** Its reply was lost, but the shop has it. */
  | { is: 'found'; order: SimOrder }
  /** Nobody can say whether there is an order: the cart must stay as it is. */
  | { is: 'unknown' }
  | { is: 'none' };

/**
 * Orders the cart once, whatever becomes of the reply: the shop is asked for the buyer's orders (`onAsk`) before another
 * try.
 */
export async function createOrder(purchase: Purchase, again: () => void, onAsk = () => {}): Promise<Created> {
  const lines = orderLines(purchase.cart);
  const sold = lines.map(({ msisdn }) => msisdn);
  if (!(await mayOrder(sold, again))) return { is: 'none' };
  const outcome = await sendForSure({
    key: `order of ${keyOf(sold)}`,
    wish: null,
    spends: true,
    async send() {
      openOrder(purchase.form.phone, sold);
      const reply = await send(purchase, lines);
      // The shop names each order that it takes: a success without one tells no more than a lost reply.
      const isNamed = Boolean(reply.data?.orderCode ?? reply.data?.orderInfo);
      return isSuccess(reply) && !isNamed ? { status: 'error', answered: false } : reply;
    },
    ask() {
      onAsk();
      return ordersOf(purchase.form.phone, sold);
    },
    isDone: ({ data }) => Boolean(findOrder(data, sold)),
    again,
    what: 'đặt hàng',
  });
  // "None yet" of a shop that is slow is no "none": the order may still come, and the cart has to stay what it holds.
  if (outcome.is === 'lost' && outcome.isUnclear) return { is: 'unknown' };
  if (outcome.is !== 'done') {
    // What the shop said when its buyer had logged out, nobody has heard.
    if (outcome.is !== 'refused' || !outcome.reply.isWithheld) closeOrder(sold);
    return { is: 'none' };
  }
  if (outcome.reply?.data) return { is: 'done', payment: outcome.reply.data };
  const order = outcome.answer && findOrder(outcome.answer.data, sold);
  return order ? { is: 'found', order } : { is: 'none' };
}
