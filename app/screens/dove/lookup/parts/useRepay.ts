import { useRef } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import type { SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { untilAnswered } from '@/services/http/untilAnswered';
import {
  cancelKey,
  showOrderCancelled,
  showOrderFailure,
  showOrderSuccess,
} from '@/shared/orders/orderDialogs';
import { requestPayment } from '@/shared/orders/payOrder';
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
  const shown = useRef(order);
  shown.current = order;

  /** What has changed must be seen, also when the line is gone for a moment. */
  const renew = () => void untilAnswered(`order ${shown.current?.orderCode}`, reload);

  const succeed = () => {
    const paid = shown.current;
    if (!paid) return undefined;
    renew();
    const { orderCode, amount, lstOrderMsisdn: lines } = paid;
    return showOrderSuccess({
      orderCode,
      amount,
      lines,
      handover: orderFacts(paid).handover,
      option: { title: goHome ? t('Back to home') : 'OK', type: 'default', onPress: goHome ?? undefined },
    });
  };

  const { begin, ask, cancel, isAsking } = usePaymentOutcome({
    order: () => shown.current,
    onPaid: succeed,
    onFailed: () => showOrderFailure(() => void cancel()),
    onCancelled(money, taken) {
      renew();
      showOrderCancelled({
        order: taken,
        money,
        onLeave: goHome ?? (() => {}),
        confirmText: goHome ? t('Back to home') : 'OK',
      });
    },
  });

  const pay = (method: string) =>
    once(key, async () => {
      const before = shown.current;
      if (!before || !(await ask(['open'], again))) return;
      const { orderCode, amount } = before;
      const payment = await requestPayment({ orderCode, amount, method, again });
      if (!payment) return;
      learn({ ...(shown.current ?? before), paymentChannel: method });
      if (method === CASH) return void succeed();
      await begin(method, payment);
      await reload();
    });

  const isPaying = useBusy(key);
  const isCancelling = useBusy(cancelKey(order?.orderCode));
  return { pay, cancel, busy: isPaying || (isAsking && !isCancelling), isCancelling };
}
