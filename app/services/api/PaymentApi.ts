import type { PaymentHistoryRecord } from '@/store/payment/PaymentSlice';
import type { Bank } from './CommonApi';
import { readConfig } from '@/store/app/readConfig';
import { topUpRewards } from '@/store/app/topUpRewards';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { VirtualCurrencyZorbitEarned } from '@/utils/virtualCurrency';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { own, post, quiet, unread } from './send';
import { withoutErrors } from './withoutErrors';

const { baseApiUrl } = EndpointConfig;

type Text = string | number;

/** An amount that the server offers. */
export interface TopUpAmountOption {
  name: string;
  /** In đồng. */
  amount: Text;
}

/** What comes back of an amount. */
export interface TopUpAmountDiscount {
  amount: Text;
  discount: Text;
}

const PAID = '00';

/** Money into the subscriber's account. */
export const PaymentApi = {
  rechargeCard: (card_id: string, phone: string, missionCommunityId: string | null = null) =>
    post<unknown, { card_value: string }>(`${baseApiUrl}/user/rechargecard`, {
      card_id,
      phone,
      ...(missionCommunityId && { missionCommunityId }),
    }),

  cancelAutopay: (phone: string) => withoutErrors(post(`${baseApiUrl}/user/cancelautopay`, { phone })),
  getListCharge: () => post<TopUpAmountOption[]>(`${baseApiUrl}/user/getlistcharge`),
  getListBank: () => post<Bank[]>(`${baseApiUrl}/user/getbankslist`),

  getAmountDiscount: (amounts: Text[], phone: string, merchant_code: string) =>
    post<TopUpAmountDiscount[]>(
      `${baseApiUrl}/user/checkpromotion`,
      { merchant_code, phone, amount: amounts.map(Number).join(',') },
      quiet,
    ),

  addPrepaidToken: (
    phone: string,
    token_id: Text = 0,
    amount?: Text,
    type_pay: Text = 1,
    discount?: Text,
    type_login?: Text,
    bank_code?: string,
    language = 'VN',
    promotion = '0',
    token_create?: Text,
    merchant_code?: string,
    card_type?: Text,
    missionCommunityId: string | null = null,
  ) =>
    post<{ formHtml: string; pay_no: string }>(`${baseApiUrl}/user/addprepaidtoken`, {
      phone,
      token_id,
      amount,
      type_pay,
      discount,
      type_login,
      bank_code,
      language,
      promotion,
      token_create,
      merchant_code,
      card_type,
      ...(missionCommunityId && { missionCommunityId }),
    }),

  getPaymentHistory: (pageid?: Text) =>
    post<PaymentHistoryRecord[]>(`${baseApiUrl}/payment/get-payment-history`, { pageid }, own),
  getPaymentHistory_v2: (pageid?: Text) =>
    post<PaymentHistoryRecord[]>(`${baseApiUrl}/payment/get-payment-history-v2`, { pageid }, own),
  getScratchCardPaymentHistory: (pageid?: Text) =>
    post<PaymentHistoryRecord[]>(`${baseApiUrl}/transaction/paymenthistory`, { pageid }, own),

  /** Reports how a payment page ended; "00" is paid. `again`: the first report got lost on its way. */
  updatePaymentStatus(
    transactionNo?: Text,
    phone?: string,
    amount?: Text,
    transactionStatus?: string,
    paymentMethod?: string,
    prepaidToken?: string,
    again = false,
  ) {
    if (transactionStatus === PAID && amount !== undefined && !again) {
      recordCTEvent('Balance_Top_Up', { method: 'the_ngan_hang', amount: Number(amount) || 0 });
      const zorbit = topUpRewards(readConfig()).find((one) => one.amount === Number(amount))?.zorbit;
      if (zorbit) VirtualCurrencyZorbitEarned(zorbit, 'balance_top_up');
    }
    return post(
      `${baseApiUrl}/user/update-payment-status`,
      { transactionNo, phone, amount, transactionStatus, paymentMethod, prepaidToken },
      unread,
    );
  },
};
