import { useRef, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import type { SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { untilAnswered } from '@/services/http/untilAnswered';
import {
  cancelKey,
  cancelOrder,
  showOrderCancelled,
  showOrderFailure,
  showOrderSuccess,
  tellUnclear,
} from '@/shared/orders/orderDialogs';
import { askOrder, requestPayment } from '@/shared/orders/payOrder';
import { paymentsOf } from '@/shared/orders/payments';
import { getPaymentStatusStr, PAID } from '@/shared/orders/orderStatus';
import { CASH } from '@/shared/orders/readOffers';
import { usePaymentOutcome } from '@/shared/orders/usePaymentOutcome';
import { once } from '@/utils/once';
import { orderFacts } from './orderFacts';

interface Options {
  order: SimOrder | null;
  reload: () => Promise<ApiResponse>;
  /** Takes what is known before the shop's next answer. */
  learn: (order: SimOrder) => void;
  /** Where the ends of the good news lead; null closes them only. */
  goHome: (() => void) | null;
  /** Presses the button once more: by then another way to pay may count. */
  again: () => void;
}

/** Pays for an order that waits for it, once, or takes it back. */
export function useRepay({ order, reload, learn, goHome, again }: Options) {
  const key = `pay for order ${order?.orderCode}`;
  /** Paid for, or in cash now, whatever the record that is shown says yet. */
  const [isSettled, setSettled] = useState(false);
  const isDone = useRef(false);
  const shown = useRef(order);
  shown.current = order;

  /** What has changed must be seen, also when the line is gone for a moment. */
  const renew = () => void untilAnswered(`order ${shown.current?.orderCode}`, reload);

  const succeed = (isPaid: boolean) => {
    const paid = shown.current;
    if (!paid || isDone.current) return;
    isDone.current = true;
    setSettled(true);
    if (isPaid) learn({ ...paid, paymentStatus: PAID, paymentStatusStr: getPaymentStatusStr(PAID) });
    renew();
    const { orderCode, amount, lstOrderMsisdn: lines } = paid;
    showOrderSuccess({
      orderCode,
      amount,
      lines,
      handover: orderFacts(paid).handover,
      option: { title: goHome ? t('Back to home') : 'OK', type: 'default', onPress: goHome ?? undefined },
    });
  };

  const wayOn = [goHome ?? (() => {}), goHome ? t('Back to home') : 'OK'] as const;
  const drop = () => {
    renew();
    showOrderCancelled(shown.current ?? {}, ...wayOn);
  };

  const cancel = async () => {
    const wanted = shown.current;
    if (wanted && (await cancelOrder(wanted, ...wayOn))) renew();
  };

  const { begin, isAsking } = usePaymentOutcome({
    order: () => (isDone.current ? null : shown.current),
    onPaid: succeed,
    onFailed: () => showOrderFailure(() => void cancel()),
    onCancelled: drop,
  });

  const pay = (method: string) =>
    once(key, async () => {
      const before = shown.current;
      if (!before) return;
      const state = await askOrder(before);
      if (typeof state === 'object')
        return tellUnclear(state, paymentsOf(before.orderCode).length ? again : null);
      if (state === 'cancelled') return drop();
      if (state !== 'open') return succeed(state === 'paid');
      const { orderCode, amount } = before;
      const payment = await requestPayment({ orderCode, amount, method, again });
      if (!payment) return;
      learn({ ...(shown.current ?? before), paymentChannel: method });
      if (method === CASH) return succeed(false);
      await begin(method, payment);
      await reload();
    });

  const isPaying = useBusy(key);
  return {
    pay,
    cancel,
    isSettled,
    busy: isPaying || isAsking,
    isCancelling: useBusy(cancelKey(order?.orderCode)),
  };
}
