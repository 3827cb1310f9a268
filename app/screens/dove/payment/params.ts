export type PaymentParams = {
  DovePaymentWebviewScreen:
    | {
        /** Whose page it is; the news about it begin with this name. "OTHER": a top-up. */
        paymentMethod?: string;
        /** The payment page: its address, or else its content. */
        url?: string;
        html?: string;
        orderCode?: string;
        headerTitle?: string;
        /** The gateway's reference and time of an order's payment. */
        txnRef?: string;
        transDate?: string;
        /** Of a top-up: how much, whose number, which kind of payment and under which number the server knows it. */
        amount?: number;
        phone?: string;
        method?: string;
        prepaidToken?: string;
        /** -1 the gateway's own code, 0 a Vietnamese card, 1 an international one. */
        bankType?: number;
      }
    | undefined;
};
