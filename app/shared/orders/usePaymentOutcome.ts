import { useEffect, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useReturn } from '@/hooks/useReturn';
import { links } from '@/platform/links';
import { openOtherApp } from '@/platform/otherApp';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { OrderPayment } from '@/services/api/SubscriberApi';
import { appBridge } from '@/services/appBridge';
import { showError } from '@/services/http/ResponseHandlers';
import { hasEndedSession, tellFailure } from '@/services/http/tellFailure';
import { PaymentWebviewEvent, type ToldOf } from '@/services/PaymentWebviewEvent';
import { ASKING } from '@/store/payment/journal';
import { isBusy, once } from '@/utils/once';
import { whileHere } from '@/utils/sameLogin';
import { cancelKey, cancelOrder, settleOrder, showPaymentUnknown } from './orderDialogs';
import { forgetBooked, notePaid, notePayment, type PaidOrNot } from './payments';
import {
  askOrder,
  askTaken,
  payer,
  readReturn,
  wayOf,
  ways,
  type HeldOrder,
  type OrderState,
} from './payOrder';

interface Options {
  /** The order as it stands; null once it needs no payment. */
  order: () => HeldOrder | null;
  /** It waits for no money any more: it is paid, or will be at the door. Gives what takes the news back. */
  onPaid: () => (() => void) | undefined;
  /** Gives what takes the news back. */
  onFailed: (reason: string) => () => void;
  /** The order was taken back, here or elsewhere. Its money may have been taken all the same. */
  onCancelled: (money: PaidOrNot, order: HeldOrder) => void;
  /** Whoever leaves a page before it tells the end hears, too, that nothing was paid. */
  tellsLeft?: boolean;
}

type Standing = OrderState['is'];
const UNPAID: Standing[] = ['open', 'unheard'];

/**
 * What a screen does with the money of its order: it opens the payments and hears how they end, whoever tells, or takes
 * the order back. Screens stay mounted below others, so an end counts for the screen that began the payment, and once.
 */
export function usePaymentOutcome({ order, onPaid, onFailed, onCancelled, tellsLeft = false }: Options) {
  const later = useLaterMove();
  const isAsking = useBusy(ASKING);
  const [me] = useState(() => ({
    isGone: false,
    page: undefined as string | undefined,
    hasFailed: false,
    /** Takes back what was told of the payment: by now it has ended. */
    takeBack: () => {},
  }));

  const end = () => {
    if (payer.current === me) payer.current = null;
    me.page = undefined;
    me.takeBack();
    me.takeBack = () => {};
  };

  /** Asks how the order stands, and tells its buyer, unless the caller goes on with that: then it comes back. */
  const ask = async (goesOn: Standing[], again: () => void) => {
    const before = order();
    const was = payer.current;
    if (!before?.orderCode) return null;
    const find = () => askOrder(before);
    const state = (await once(ASKING, find)) ?? (await find());
    // Another report may have been faster.
    if (payer.current !== was || order()?.orderCode !== before.orderCode) return null;
    if (goesOn.includes(state.is)) return state;
    if (state.is === 'unclear') me.takeBack = showPaymentUnknown(again);
    else if (state.is === 'unheard') tellFailure(state.reply);
    else {
      end();
      // Who has just been asked to log in again hears of it after that.
      if (hasEndedSession(state.reply)) settleOrder(before.orderCode);
      else if (state.is === 'cancelled') onCancelled(state.money, before);
      else {
        const takeBack = onPaid();
        const tellLate = (late: OrderState | null) => {
          if (late?.is !== 'cancelled') return;
          takeBack?.();
          onCancelled(late.money, before);
        };
        if (state.later) void whileHere(state.later).then(tellLate);
      }
    }
    return null;
  };

  /** A payment that began here has ended, or its buyer has left it. */
  const settle = async (tellsUnpaid: boolean, isBack = false) => {
    if (payer.current !== me) return;
    const state = await ask(UNPAID, () => void settle(tellsUnpaid, isBack));
    if (!state?.reason || !tellsUnpaid || me.hasFailed) return;
    me.hasFailed = true;
    me.takeBack = onFailed((!isBack && state.words) || state.reason);
  };

  /** What a payment page tells, unless it is another order's. Its own goes on when the other one has closed. */
  const onPage = useEffectEvent(
    (way: (typeof ways)[number], message: string, { orderCode, ...payment }: ToldOf) => {
      if (orderCode && orderCode !== me.page) return;
      if (orderCode) payer.current = me;
      const own = payer.current === me && order()?.orderCode;
      if (!own) return;
      const { url = '' } = JSON.parse(message) as { url?: string };
      const told = way.read?.(url);
      if (told?.is === 'paid') notePaid(own);
      else if (told)
        notePayment({ orderCode: own, paymentChannel: way.methods[0], ...payment, refusal: told.reason });
      void settle(Boolean(told) || !way.read || tellsLeft);
    },
  );
  const onLink = useEffectEvent((address: string) => {
    // The link brings the buyer back; what became of the money, only the shop can say.
    if (readReturn(address)) void settle(true, true);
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
    return () => ends.forEach((stop) => stop());
  }, [me]);

  /** Takes the order back, unless it turns out to be paid. `isKnown`: its buyer sees that it is, and so does the shop. */
  const cancel = (isKnown = false): Promise<void> | undefined => {
    const before = order();
    if (!before?.orderCode) return undefined;
    const { orderCode } = before;
    const again = () => void cancel(isKnown);
    return once(cancelKey(orderCode), async () => {
      if (!isKnown && !(await ask([...UNPAID, 'cash'], again))) return;
      if (!(await cancelOrder(orderCode, again))) return;
      end();
      // Somebody may have paid for it meanwhile.
      onCancelled(isKnown ? 'paid' : await askTaken(before), before);
    });
  };

  // The buyer may have paid in another app, or taken the order back on another phone.
  useReturn(() => {
    if (payer.current === me && !isBusy(ASKING) && !isBusy(cancelKey(order()?.orderCode)))
      void ask([...UNPAID, 'unclear', 'cash'], () => {});
  });

  return {
    /** The shop is being asked: whoever has just paid sees no button that wants the money again. */
    isAsking,
    ask,
    cancel,
    /** Hands the payment to whoever takes the money, unless the buyer has left: they may be paying for another order. */
    async begin(method: string, payment: OrderPayment) {
      if (me.isGone) return;
      payer.current = me;
      me.hasFailed = false;
      const way = wayOf(method);
      const page = way?.page(payment);
      me.page = page?.orderCode;
      const { orderCode } = order() ?? {};
      if (page && orderCode) {
        forgetBooked(orderCode);
        notePayment({
          orderCode,
          paymentChannel: method,
          vnp_TxnRef: page.txnRef,
          vnp_PayDate: page.transDate,
        });
      }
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
