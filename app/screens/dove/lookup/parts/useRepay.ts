import { useRef } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { tellUntold } from '@/services/http/tellFailure';
import {
  cancelOrder,
  showOrderFailure,
  showOrderSuccess,
  showPaymentUnknown,
} from '@/shared/orders/orderDialogs';
import { isPaid, type HeldOrder } from '@/shared/orders/payOrder';
import { CASH } from '@/shared/orders/readOffers';
import { usePaymentOutcome } from '@/shared/orders/usePaymentOutcome';
import { once } from '@/utils/once';
import { orderFacts } from './orderFacts';

interface Options {
  order: SimOrder | null;
  reload: () => Promise<unknown>;
  /** Where the ends of the good news lead; null closes them only. */
  goHome: (() => void) | null;
}

/** Pays for an order that waits for it, once, or takes it back. */
export function useRepay({ order, reload, goHome }: Options) {
  const key = `pay for order ${order?.orderCode}`;
  /** The gateway's references of the payment that was begun here last. */
  const last = useRef<HeldOrder>({});
  const isDone = useRef(false);
  const shown = useRef(order);
  shown.current = order;

  const succeed = () => {
    const paid = shown.current;
    if (!paid || isDone.current) return;
    isDone.current = true;
    void reload();
    const { orderCode, amount, lstOrderMsisdn: lines } = paid;
    showOrderSuccess({
      orderCode,
      amount,
      lines,
      handover: orderFacts(paid).handover,
      option: { title: goHome ? t('Back to home') : 'OK', type: 'default', onPress: goHome ?? undefined },
    });
  };

  const cancel = async () => {
    const code = shown.current?.orderCode;
    if (code && (await cancelOrder(code, goHome ?? (() => {}), goHome ? t('Back to home') : 'OK')))
      void reload();
  };

  const { begin } = usePaymentOutcome({
    order: () => (isDone.current || !shown.current ? null : { ...shown.current, ...last.current }),
    onPaid: succeed,
    onFailed: () => showOrderFailure(() => void cancel()),
  });

  const pay = (method: string) =>
    once(key, async () => {
      const before = shown.current;
      if (!before) return;
      const paid = await isPaid({ ...before, ...last.current });
      if (paid === null) return showPaymentUnknown(() => void pay(method));
      if (paid) return succeed();
      const { orderCode, amount } = before;
      const reply = await SubscriberApi.repayOrder(orderCode, amount, method);
      if (!isSuccess(reply)) return;
      if (!reply.data) return tellUntold(reply);
      const { txnRef = '', createDate = '' } = reply.data;
      last.current = { paymentChannel: method, vnp_TxnRef: txnRef, vnp_PayDate: createDate };
      if (method === CASH) return succeed();
      await begin(method, { ...reply.data, orderCode });
      await reload();
    });

  return { pay, cancel, busy: useBusy(key), isCancelling: useBusy(`cancel order ${order?.orderCode}`) };
}
