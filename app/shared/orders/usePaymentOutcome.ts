import { useEffect, useState } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { links } from '@/platform/links';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { OrderPayment } from '@/services/api/SubscriberApi';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import { readConfig } from '@/store/app/readConfig';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { showPaymentUnknown } from './orderDialogs';
import {
  askReturned,
  gateway,
  isWalletReturn,
  openPayment,
  payer,
  readGateway,
  WALLET,
  wallet,
  type HeldOrder,
  type PaymentState,
} from './payOrder';

interface Options {
  /** The order as it stands; null once it needs no payment. */
  order: () => HeldOrder | null;
  onPaid: () => void;
  onFailed: (reason: string) => void;
  /** Whoever leaves the gateway's page may have paid in their bank's app: ask. */
  asksGateway?: boolean;
}

type Ask = (order: HeldOrder) => Promise<PaymentState> | PaymentState;

/**
 * Opens the payments of a screen's order and hears how they end, whoever tells: the payment page, the wallet's app, a
 * link. Screens stay mounted below others, so an end counts for the screen that began the payment, and once.
 */
export function usePaymentOutcome({ order, onPaid, onFailed, asksGateway = false }: Options) {
  const later = useLaterMove();
  const [me] = useState(() => ({ hasFailed: false, isGone: false, page: undefined as string | undefined }));

  const settle = async (ask: Ask) => {
    const before = order();
    if (payer.current !== me || !before?.orderCode) return;
    const state = await ask(before);
    // Another report may have been faster.
    if (payer.current !== me || order()?.orderCode !== before.orderCode) return;
    if (state.is === 'paid') {
      payer.current = null;
      me.page = undefined;
      onPaid();
    } else if (state.is === 'unknown') {
      if (!state.isAnswered) showPaymentUnknown(() => void settle(ask));
    } else if (!me.hasFailed) {
      me.hasFailed = true;
      onFailed(state.reason);
    }
  };

  /** What a payment page tells, unless it is another order's. Its own goes on when the other one has closed. */
  const read = (message: string) => {
    const told = (isJSONStringified(message) ? JSON.parse(message) : {}) as {
      url?: string;
      orderCode?: string;
    };
    if (told.orderCode && told.orderCode !== me.page) return null;
    if (told.orderCode) payer.current = me;
    return told;
  };
  const onGateway = useEffectEvent((message: string) => {
    const told = read(message);
    if (!told) return;
    const { url } = told;
    const { urlVnpayIpnRediect: end } = readConfig();
    if (end && url?.startsWith(String(end))) {
      const query = new URLSearchParams(url.slice(url.indexOf('?') + 1));
      void settle(() => readGateway(query.get('vnp_TransactionStatus'), query.get('vnp_ResponseCode')));
    } else if (asksGateway) void settle(gateway.ask);
  });
  const onWallet = useEffectEvent((message: string) => read(message) && void settle(wallet.ask));
  const onLink = useEffectEvent((address: string) => {
    // The link brings the buyer back; what became of the money, only the shop can say.
    if (isWalletReturn(address)) void settle(askReturned);
  });
  useEffect(() => {
    me.isGone = false;
    const ends = [
      links.onLink((address) => onLink(address)),
      PaymentWebviewEvent.on('VNPAY-WEBVIEW-CLOSED', (message) => onGateway(message)),
      PaymentWebviewEvent.on('MOMO-WEBVIEW-CLOSED', (message) => onWallet(message)),
      () => {
        me.isGone = true;
        if (payer.current === me) payer.current = null;
      },
    ];
    return () => ends.forEach((end) => end());
  }, [me]);

  return {
    /** Hands the payment to whoever takes the money, unless the buyer has left: they may be paying for another order. */
    async begin(method: string, payment: OrderPayment) {
      if (me.isGone) return;
      payer.current = me;
      me.hasFailed = false;
      me.page = method === WALLET ? payment.orderCode : payment.orderInfo;
      return openPayment(method, payment, later);
    },
  };
}
