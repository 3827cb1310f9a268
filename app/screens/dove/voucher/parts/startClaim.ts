import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { EKYCActions } from '@/services/identity/startCapture';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { store } from '@/store/store';
import { kindOf, SET } from './myVoucherRules';

export const awaitsProof = ({ status }: Partial<GiftBoxTransaction>) =>
  status === 'WAITING_VERIFY' || status === 'VERIFY_FAILED';
export const awaitsSignature = ({ status }: Partial<GiftBoxTransaction>) =>
  status === 'WAITING_USER_SIGN' || status === 'WAITING_OTP';

/**
 * Leads a winner to their next step: who they are, or who gets the set. Whoever has shown their card before goes on
 * from there; `back` brings them back to the screen they came from.
 */
export function startClaim(gift: GiftBoxTransaction, back = false) {
  const { id: transactionId, GIFT_BOX_REWARD: reward } = gift;
  const run = { action: EKYCActions.GiftBox, transactionId, addressType: reward?.source || null };
  if (awaitsSignature(gift)) {
    store.dispatch(ActivationSubscriberActions.updateEkycInfo({ cmt: {} }));
    store.dispatch(ActivationSubscriberActions.setLocalFile({}));
    NavigatorUtil.navigate(
      'DoveActivationInformationScreen',
      back ? { ...run, isBackToPreviousScreen: true } : run,
    );
  } else if (kindOf(gift) === SET) NavigatorUtil.navigate('VerifyInformationScreen', { transactionId });
  else NavigatorUtil.navigate('DoveVerifyGiftBoxScreen', run);
}
