import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { readLink } from '@/navigation/links/readLink';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { links } from '@/platform/links';
import { openAddress } from '@/platform/openAddress';
import { SubscriberApi, type OrderPayment } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import type { DialogOption } from '@/shared/components/dialog/types';
import {
  cancelOrder,
  showOrderFailure,
  showOrderSuccess,
  showPaymentUnknown,
  type Handover,
} from '@/shared/orders/orderDialogs';
import {
  askGateway,
  askWallet,
  isPaid,
  openPayment,
  readGateway,
  type PaymentState,
} from '@/shared/orders/payOrder';
import { readConfig } from '@/store/app/readConfig';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { buildEvent } from '@/utils/buildEvent';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { once } from '@/utils/once';
import { PLACING } from '../parts/askDiscardCart';
import { createOrder, orderLines, type Purchase } from './createOrder';
import { CASH } from './pricing';

/** Of an order in hand: it has been paid for, or will be at the door. */
const SETTLED = 1;

const held = () => store.getState().subscriber.order;
const hold = (order: Parameters<typeof SubscriberActions.updateOrder>[0]) =>
  store.dispatch(SubscriberActions.updateOrder(order));

/**
 * The order in hand learns what the shop has on record. Whether it is settled, and what is being paid and how, is
 * known here: the record may be older.
 */
async function completeOrder(orderCode: string) {
  const { data } = await SubscriberApi.detailOrder(orderCode);
  if (!data || held()?.orderCode !== orderCode) return;
  const { status: _status, paymentChannel: _channel, amount: _amount, ...record } = data;
  hold(record);
}

function goHome() {
  store.dispatch(SubscriberActions.resetCart());
  NavigatorUtil.replace('DoveHomeNavigateScreen');
}

interface Options {
  from?: string;
  handover: Handover;
  /** Presses the button once more. */
  again: () => void;
}

/**
 * The order of the cart, from the press of the button to its end. It is in hand from the shop's first word on; from
 * then on it is the one that gets paid, however often the buyer tries.
 */
export function useOrder({ from, handover, again }: Options) {
  const order = useAppSelector(({ subscriber }) => subscriber.order);
  const isReset = useAppSelector(({ subscriber }) => subscriber.isResetCart);
  const busy = useBusy(PLACING);
  const later = useLaterMove();
  /** Nobody could say yet whether there is an order. */
  const [inDoubt, setInDoubt] = useState(false);
  /** Payments that were begun, and the last one whose failure has been told. */
  const payments = useRef({ begun: 0, failed: 0 });

  useEffect(() => {
    if (isReset) setInDoubt(false);
  }, [isReset]);

  const succeed = () => {
    const { orderCode = '', amount = 0, lstOrderMsisdn: lines = [] } = held() ?? {};
    if (!orderCode) return;
    void buildEvent('muasim_step8');
    hold({ status: SETTLED });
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
    showOrderSuccess({ orderCode, amount, lines, handover, option, onLeave: reset });
    void SubscriberApi.detailOrder(orderCode);
  };

  const fail = (reason: string) => {
    const { orderCode } = held() ?? {};
    // A payment page may report its end more than once.
    if (!orderCode || payments.current.failed === payments.current.begun) return;
    payments.current.failed = payments.current.begun;
    showOrderFailure(reason, () => void cancelOrder(orderCode, goHome));
    void SubscriberApi.detailOrder(orderCode);
  };

  /** Asks how the payment ended, and tells. */
  const settle = async (ask: () => Promise<PaymentState> | PaymentState) => {
    const code = held()?.orderCode;
    if (!code || held()?.status) return;
    const state = await ask();
    // Another report may have been faster.
    if (held()?.orderCode !== code || held()?.status) return;
    if (state.is === 'paid') succeed();
    else if (state.is === 'open') fail(state.reason);
    else showPaymentUnknown(() => void settle(ask));
  };

  const onGateway = useEffectEvent((message: string) => {
    const { url } = (isJSONStringified(message) ? JSON.parse(message) : {}) as { url?: string };
    const { urlVnpayIpnRediect: end } = readConfig();
    void settle(() => {
      if (!end || !url?.startsWith(String(end))) return askGateway(held() ?? {});
      const query = new URLSearchParams(url.slice(url.indexOf('?') + 1));
      return readGateway(query.get('vnp_TransactionStatus'), query.get('vnp_ResponseCode'));
    });
  });
  const onWallet = useEffectEvent(() => void settle(() => askWallet(held() ?? {})));
  const onLink = useEffectEvent((address: string) => {
    // The link brings the buyer back; what became of the money, only the shop can say.
    const { orderType } = readLink(address.split('?').slice(0, 2).join('?'));
    if (orderType === 'momo_wallet') void settle(() => askWallet(held() ?? {}));
  });
  /** The buyer may have paid in another app. */
  const onReturn = useEffectEvent(async () => {
    const before = held();
    if (!before?.orderCode || before.status || busy) return;
    const paid = await isPaid(before);
    if (paid && held()?.orderCode === before.orderCode && !held()?.status) succeed();
  });
  useEffect(() => {
    const app = AppState.addEventListener('change', (state) => state === 'active' && void onReturn());
    const ends = [
      () => app.remove(),
      links.onLink((address) => onLink(address)),
      PaymentWebviewEvent.on('VNPAY-WEBVIEW-CLOSED', (message) => onGateway(message)),
      PaymentWebviewEvent.on('MOMO-WEBVIEW-CLOSED', () => onWallet()),
    ];
    return () => ends.forEach((end) => end());
  }, []);

  const repay = async (orderCode: string, { total, form }: Purchase): Promise<OrderPayment | null> => {
    const reply = await SubscriberApi.repayOrder(orderCode, total, form.paymentMethod);
    return isSuccess(reply) && reply.data ? { ...reply.data, orderCode } : null;
  };

  /** What the buyer needs to pay, from the shop; null when the way ends here, which has been told. */
  const requestPayment = async (purchase: Purchase): Promise<OrderPayment | null> => {
    const before = held();
    if (before?.orderCode) {
      const paid = before.status ? true : await isPaid(before);
      if (paid) succeed();
      else if (paid === null) showPaymentUnknown(again);
      return paid === false ? repay(before.orderCode, purchase) : null;
    }
    const created = await createOrder(purchase, again);
    setInDoubt(created.is === 'unknown');
    if (created.is === 'done') return created.payment;
    if (created.is !== 'found') return null;
    const { orderCode, lstOrderMsisdn } = created.order;
    hold({ orderCode, amount: purchase.total, lstOrderMsisdn, status: 0 });
    return purchase.form.paymentMethod === CASH ? { orderCode, lstOrderMsisdn } : repay(orderCode, purchase);
  };

  const place = (purchase: Purchase) =>
    once(PLACING, async () => {
      const { form, cart, total } = purchase;
      void buildEvent('muasim_step6');
      const payment = await requestPayment(purchase);
      if (!payment) return;
      const method = form.paymentMethod;
      const orderCode = payment.orderCode ?? payment.orderInfo ?? '';
      payments.current.begun++;
      // At once: whatever is lost from here on, this order is the one to be paid.
      hold({
        orderCode,
        amount: total,
        lstOrderMsisdn: payment.lstOrderMsisdn ?? held()?.lstOrderMsisdn ?? orderLines(cart),
        paymentChannel: method,
        status: 0,
        vnp_TxnRef: payment.txnRef ?? '',
        vnp_PayDate: payment.createDate ?? '',
      });
      const { province, district, ward, phone, receiverName, specificAddress, email } = form;
      const places = [province, district, ward].filter((place) => place !== null);
      store.dispatch(
        SubscriberActions.updateShippingInfo({ places, phone, receiverName, specificAddress, email }),
      );
      if (method === CASH) return succeed();
      await openPayment(method, payment, later);
      // The buyer may come back before it does, and wants to go on.
      void completeOrder(orderCode);
    });

  return { order, busy, inDoubt, place };
}
