import type { BankTopUp } from '@/shared/topup/bankTopUpEnd';

export type PaymentParams = {
  DovePaymentWebviewScreen:
    | (BankTopUp & {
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
      })
    | undefined;
};
