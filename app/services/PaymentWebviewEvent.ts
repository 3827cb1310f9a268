type Moment = 'WEBVIEW-OPENED' | 'WEBVIEW-CLOSED' | 'SUCCESS';
/** "VNPAY-WEBVIEW-CLOSED": whose page it was, and what happened to it. */
export type PaymentWebviewEventName = `${string}-${Moment}`;

interface Told {
  url?: string;
  paymentMethod: string;
}

/** Whose payment it is: several pages may lie above each other. */
export interface ToldOf {
  orderCode?: string;
  /** The gateway's references of the payment. */
  vnp_TxnRef?: string;
  vnp_PayDate?: string;
}

/** `message`: JSON text of what is told. */
type Listener = (message: string, of: ToldOf) => void;

const listeners = new Map<string, Set<Listener>>();

/** What a payment page tells everybody who waits for the outcome of a payment, whatever screen they stand on. */
export const PaymentWebviewEvent = {
  emit(name: PaymentWebviewEventName, { url, paymentMethod }: Told, of: ToldOf = {}) {
    const message = JSON.stringify({ url, paymentMethod });
    for (const listener of listeners.get(name) ?? []) listener(message, of);
  },

  /** Returns the function that ends the listening. */
  on(name: PaymentWebviewEventName, listener: Listener) {
    const heard = listeners.get(name) ?? new Set();
    listeners.set(name, heard.add(listener));
    return () => void heard.delete(listener);
  },
};
