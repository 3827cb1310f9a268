import { useEffect, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { links } from '@/platform/links';
import { openOtherApp } from '@/platform/otherApp';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { OrderPayment } from '@/services/api/SubscriberApi';
import { appBridge } from '@/services/appBridge';
import { showError } from '@/services/http/ResponseHandlers';
import { PaymentWebviewEvent, type ToldOf } from '@/services/PaymentWebviewEvent';
import { showPaymentUnknown } from './orderDialogs';
import { ASKING } from '@/store/payment/journal';
import { once } from '@/utils/once';
import { notePaid, notePayment } from './payments';
import { askPayments, payer, readReturn, wayOf, ways, type HeldOrder, type PaymentState } from './payOrder';

interface Options {
  /** The order as it stands; null once it needs no payment. */
  order: () => HeldOrder | null;
  /** `isPaid` is false where it will be paid for at the door. */
  onPaid: (isPaid: boolean) => void;
  onFailed: (reason: string) => void;
  /** The order was taken back elsewhere. */
  onCancelled: () => void;
  /** Whoever leaves a page before it tells the end may have paid in their bank's app: ask. */
  asksGateway?: boolean;
}

type Ask = (order: HeldOrder) => Promise<PaymentState> | PaymentState;

/**
 * Opens the payments of a screen's order and hears how they end, whoever tells: the payment page, the wallet's app, a
 * link. Screens stay mounted below others, so an end counts for the screen that began the payment, and once.
 */
export function usePaymentOutcome({ order, onPaid, onFailed, onCancelled, asksGateway = false }: Options) {
  const later = useLaterMove();
  const isAsking = useBusy(ASKING);
  const [me] = useState(() => ({ hasFailed: false, isGone: false, page: undefined as string | undefined }));

  const settle = async (ask: Ask) => {
    const before = order();
    if (payer.current !== me || !before?.orderCode) return;
    const find = async () => {
      const end = await ask(before);
      if (end.is !== 'open') return end;
      // An earlier try may have gone through: then nobody takes the order back as unpaid.
      return (await askPayments(before)).find(({ is }) => is === 'paid') ?? end;
    };
    const state = (await once(ASKING, find)) ?? (await find());
    if (state.is === 'paid') notePaid(before.orderCode);
    // Another report may have been faster.
    if (payer.current !== me || order()?.orderCode !== before.orderCode) return;
    if (state.is === 'unknown') {
      if (!state.isAnswered) showPaymentUnknown(() => void settle(ask));
    } else if (state.is === 'open') {
      if (!me.hasFailed) onFailed(state.reason);
      me.hasFailed = true;
    } else {
      payer.current = null;
      me.page = undefined;
      if (state.is === 'cancelled') onCancelled();
      else onPaid(state.is === 'paid');
    }
  };

  /** What a payment page tells, unless it is another order's. Its own goes on when the other one has closed. */
  const onPage = useEffectEvent(
    ({ read, ask }: (typeof ways)[number], message: string, { orderCode, state, ...payment }: ToldOf) => {
      if (orderCode && orderCode !== me.page) return;
      if (orderCode) payer.current = me;
      const { url = '' } = JSON.parse(message) as { url?: string };
      const end = state ? { is: state } : read?.(url);
      if (end || !read || asksGateway) void settle((before) => end ?? ask({ ...before, ...payment }, false));
    },
  );
  const onLink = useEffectEvent((address: string) => {
    // The link brings the buyer back; what became of the money, only the shop can say.
    const way = wayOf(readReturn(address)?.paymentChannel);
    if (way) void settle((before) => way.ask(before, true));
  });
  useEffect(() => {
    me.isGone = false;
    const ends = [
      links.onLink((address) => onLink(address)),
      ...ways.map((way) =>
        PaymentWebviewEvent.on(`${way.methods[0]}-WEBVIEW-CLOSED`, (...told) => onPage(way, ...told)),
      ),
      () => {
        me.isGone = true;
        if (payer.current === me) payer.current = null;
      },
    ];
    return () => ends.forEach((end) => end());
  }, [me]);

  return {
    /** The shop is being asked: whoever has just paid sees no button that wants the money again. */
    isAsking,
    /** Hands the payment to whoever takes the money, unless the buyer has left: they may be paying for another order. */
    async begin(method: string, payment: OrderPayment) {
      if (me.isGone) return;
      payer.current = me;
      me.hasFailed = false;
      const way = wayOf(method);
      const page = way?.page(payment);
      me.page = page?.orderCode;
      const { orderCode } = order() ?? {};
      if (page && orderCode)
        notePayment({
          orderCode,
          paymentChannel: method,
          vnp_TxnRef: page.txnRef,
          vnp_PayDate: page.transDate,
        });
      const app = way?.app?.(payment);
      if (!way || (app && (await openOtherApp(app)))) return;
      // Where the shop names no page, an empty one would open.
      if (!page?.url)
        return showError({ text: 'Chưa mở được trang thanh toán. Bạn thử lại nhé!', dismissable: true });
      later(() =>
        appBridge.NavigatorUtil?.gotoDovePaymentWebview({ paymentMethod: way.methods[0], ...page }),
      );
    },
  };
}
