import { useEffect, useRef, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { openAddress } from '@/platform/openAddress';
import { SubscriberApi, type OrderPayment, type SimOrder } from '@/services/api/SubscriberApi';
import type { DialogOption } from '@/shared/components/dialog/types';
import {
  cancelKey,
  now,
  showOrderCancelled,
  showOrderFailure,
  showOrderSuccess,
} from '@/shared/orders/orderDialogs';
import { PLACING, resumeOrders } from '@/shared/orders/openOrders';
import type { PaidOrNot } from '@/shared/orders/payments';
import { askTaken, requestPayment, type HeldOrder } from '@/shared/orders/payOrder';
import { isCancelled } from '@/shared/orders/orderStatus';
import { CASH } from '@/shared/orders/readOffers';
import { linesOf } from '@/shared/orders/readOrder';
import { usePaymentOutcome } from '@/shared/orders/usePaymentOutcome';
import { readConfig } from '@/store/app/readConfig';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { buildEvent } from '@/utils/buildEvent';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { createOrder, orderLines, type Purchase } from './createOrder';

const held = () => store.getState().subscriber.order;
const hold = (order: Parameters<typeof SubscriberActions.updateOrder>[0]) =>
  store.dispatch(SubscriberActions.updateOrder(order));

/**
 * The order in hand learns what the shop has on record. Whether it is settled, and what is being paid and how, is
 * known here: the record may be older.
 */
async function completeOrder(orderCode: string) {
  const { data } = await SubscriberApi.detailOrder(orderCode);
  const before = held();
  if (!data || before?.orderCode !== orderCode) return;
  const { status: _status, paymentChannel: _channel, amount: _amount, ...record } = data;
  const lines = linesOf(record);
  hold({ ...record, lstOrderMsisdn: lines.length ? lines : before.lstOrderMsisdn });
}

/** The shop wants to be asked for the order after each payment that has ended. Nobody here needs its answer. */
const tellShop = (orderCode = '') => void SubscriberApi.detailOrder(orderCode);

function goHome() {
  store.dispatch(SubscriberActions.resetCart());
  NavigatorUtil.replace('DoveHomeNavigateScreen');
}

/** How the order stands, for who waits to pay. */
function newsOf(order: Partial<SimOrder> | null | undefined, busy: boolean, inDoubt: boolean) {
  if (order && !order.status)
    return busy
      ? `Velkor đang kiểm tra đơn hàng ${order.orderCode}…`
      : `Đơn hàng ${order.orderCode} đang chờ bạn thanh toán`;
  const next = busy ? 'Velkor đang kiểm tra…' : 'Bấm nút dưới, Velkor tìm đơn đó trước nha.';
  return inDoubt ? `Chưa rõ đơn đã đặt được chưa. ${next}` : undefined;
}

interface Options {
  from?: string;
  /** Presses the button once more. */
  again: () => void;
}

/**
 * The order of the cart, from the press of the button to its end. It is in hand from the shop's first word on; from
 * then on it is the one that gets paid, however often the buyer tries.
 */
export function useOrder({ from, again }: Options) {
  const order = useAppSelector(({ subscriber }) => subscriber.order);
  const isReset = useAppSelector(({ subscriber }) => subscriber.isResetCart);
  const isEmpty = useAppSelector(({ subscriber }) => !subscriber.cart.length);
  const isPlacing = useBusy(PLACING);
  // Nobody pays for an order that is being taken back.
  const isCancelling = useBusy(cancelKey(order?.orderCode));
  /** What the order was placed for. */
  const placed = useRef<Purchase>(null);
  /** Nobody could say yet whether there is an order. */
  const [inDoubt, setInDoubt] = useState(false);

  // An order goes with its checkout: what is bought later is another one.
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      if (held()) store.dispatch(SubscriberActions.resetCart());
    };
  }, []);

  // An order that has been found meanwhile takes its numbers out of the cart.
  useEffect(() => {
    if (isReset || isEmpty) setInDoubt(false);
  }, [isReset, isEmpty]);

  const succeed = () => {
    const { orderCode = '', amount = 0, lstOrderMsisdn: lines = [] } = held() ?? {};
    if (!orderCode || !placed.current) return undefined;
    const { handover, shop } = placed.current;
    void buildEvent('muasim_step8');
    const reset = () => store.dispatch(SubscriberActions.resetCart());
    const toPartner: DialogOption = {
      title: 'Quay lại Rudivo',
      type: 'default',
      color: '#B144EF',
      onPress: () => {
        goHome();
        openAddress(
          `${String(readConfig().rudivoCallback)}?Result=Success&OrderCode=${encodeURIComponent(orderCode)}`,
        );
      },
    };
    const toOrder: DialogOption = {
      title: t('View order detail'),
      type: 'default',
      onPress: () => {
        reset();
        NavigatorUtil.gotoDoveOrderResult({ orderCode, backToHome: true });
      },
    };
    const option = from === 'rudivo' ? toPartner : toOrder;
    tellShop(orderCode);
    return showOrderSuccess({ orderCode, amount, lines, handover, shop, option, onLeave: reset });
  };

  const drop = (money: PaidOrNot, taken: HeldOrder) =>
    showOrderCancelled({ order: taken, money, onLeave: goHome });

  const { begin, ask, cancel, isAsking } = usePaymentOutcome({
    order: () => (held()?.status ? null : (held() ?? null)),
    onPaid: succeed,
    onFailed(reason) {
      recordCTEvent('thanhtoan_thatbai', { thoigian_thanhtoan: now(), lido_thatbai: reason });
      tellShop(held()?.orderCode);
      return showOrderFailure(() => void cancel());
    },
    onCancelled: drop,
    tellsLeft: true,
  });

  const repay = (orderCode: string, { total, form }: Purchase) =>
    requestPayment({ orderCode, amount: total, method: form.paymentMethod, again });

  /** What the buyer needs to pay, from the shop; null when the way ends here, which has been told. */
  const beginPayment = async (purchase: Purchase): Promise<OrderPayment | null> => {
    const before = held();
    if (before?.orderCode) {
      // Something else has taken the place of the news.
      if (isCancelled(before.status)) drop(await askTaken(before), before);
      else if (before.status) succeed();
      else if (await ask(['open'], again)) return repay(before.orderCode, purchase);
      return null;
    }
    // The news of the order were faster than the button that asks for it.
    if (!purchase.cart.length) return null;
    const created = await createOrder(purchase, again, () => setInDoubt(true));
    if (isGone.current) return null;
    setInDoubt(created.is === 'unknown');
    if (created.is === 'done') return created.payment;
    if (created.is !== 'found') return null;
    const { orderCode, lstOrderMsisdn, paymentChannel } = created.order;
    const method = purchase.form.paymentMethod;
    // Nobody has been paid yet. Whoever is named here is asked before each payment, and a wallet may be down.
    const own = method === CASH ? CASH : '';
    hold({ orderCode, amount: purchase.total, lstOrderMsisdn, paymentChannel: own, status: 0 });
    // The shop may have it for another way to pay: the one that was chosen when the reply got lost.
    const isForCash = paymentChannel === CASH && method === CASH;
    return isForCash ? { orderCode, lstOrderMsisdn } : repay(orderCode, purchase);
  };

  const place = (purchase: Purchase) =>
    once(PLACING, async () => {
      const { form, cart, total } = purchase;
      placed.current = purchase;
      void buildEvent('muasim_step6');
      const payment = await beginPayment(purchase);
      // Who has left the checkout meanwhile is told of the order where they are.
      if (isGone.current) return void resumeOrders();
      if (!payment || held()?.status) return;
      const method = form.paymentMethod;
      const orderCode = payment.orderCode ?? payment.orderInfo ?? '';
      const lines = linesOf(payment);
      // At once: whatever is lost from here on, this order is the one to be paid.
      hold({
        orderCode,
        amount: total,
        lstOrderMsisdn: lines.length ? lines : (held()?.lstOrderMsisdn ?? orderLines(cart)),
        paymentChannel: method,
        status: 0,
      });
      const { province, district, ward, phone, receiverName, specificAddress, email } = form;
      const places = [province, district, ward].filter((place) => !!place);
      store.dispatch(
        SubscriberActions.updateShippingInfo({ places, phone, receiverName, specificAddress, email }),
      );
      if (method === CASH) return void succeed();
      await begin(method, payment);
      // The buyer may come back before it does, and wants to go on.
      void completeOrder(orderCode);
    });

  const busy = isPlacing || isCancelling || isAsking;
  return { order, busy, inDoubt, news: newsOf(order, busy, inDoubt), place };
}
