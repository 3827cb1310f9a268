import { ActivationSubscriberSlice } from '@/store/activation/ActivationSubscriberSlice';
import { EKYCSlice } from '@/store/activation/eKYCSlice';
import { LoyaltySlice } from '@/store/loyalty/LoyaltySlice';
import { PakoAISlice } from '@/store/pakoAI/PakoAISlice';
import { PaymentSlice } from '@/store/payment/PaymentSlice';
import type { RootState } from '@/store/RootState';
import { TopUpSlice } from '@/store/topup/TopUpSlice';

/**
 * A logout leaves what makes the next login of the same person pleasant. When somebody else logs in, that goes too:
 * pictures of an identity card, payments, addresses, other people's numbers.
 */
function withoutTraces(state: RootState): RootState {
  const { shippingInfo, velkorTransactions, teleGifts } = LoyaltySlice.getInitialState();
  const { lastBankUsed, lastestReceivers, autopayTermAccepted } = TopUpSlice.getInitialState();
  return {
    ...state,
    account: { ...state.account, profile: [] },
    activationSubscriber: ActivationSubscriberSlice.getInitialState(),
    eKYC: EKYCSlice.getInitialState(),
    payment: PaymentSlice.getInitialState(),
    pakoAI: PakoAISlice.getInitialState(),
    // The count of failed scratch cards stays: it guards the phone, not the person
    topup: { ...state.topup, lastBankUsed, lastestReceivers, autopayTermAccepted },
    loyalty: {
      ...state.loyalty,
      shippingInfo,
      velkorTransactions,
      teleGifts,
      expiringPoint: undefined,
      expiringDate: undefined,
    },
    community: { ...state.community, mySchoolRankThisWeek: undefined },
    dove: { ...state.dove, checkinMakeBottery: [], showDownloadRefScreen: false },
  };
}

/** Remembers who used this phone last, and lets a login by anybody else start from a state without their traces. */
export function keepUsersApart(
  state: RootState,
  next: RootState,
  again: (state: RootState) => RootState,
): RootState {
  if (next.account === state.account) return next;
  const last = state.account.userInfo?.userId ?? state.account.lastUserId;
  const now = next.account.userInfo?.userId;
  if (last === undefined || last === null || String(now) === String(last)) return next;
  if (now === undefined || now === null) return { ...next, account: { ...next.account, lastUserId: last } };
  return again(withoutTraces(state));
}
