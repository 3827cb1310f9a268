import type { SocialProvider, SocialSignInResult } from '@/platform/socialSignIn/types';
import { socialSignIn } from '@/platform/socialSignIn';
import { AuthApi } from '@/services/api/AuthApi';
import { isSuccess } from '@/services/http/isSuccess';
import { showError } from '@/services/http/ResponseHandlers';
import { tellUntold } from '@/services/http/tellFailure';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { AccountActions } from '@/store/account/AccountSlice';
import { NOT_IN } from '@/store/account/completeLogin';
import { store } from '@/store/store';
import { once } from '@/utils/once';
import { askForLoginCode } from './askForCode';

/** The server's word that the account belongs to a number, which must be confirmed first. */
const CONFIRM_NUMBER = 24;

/** Logs in with what the provider's own sign-in gave. */
export async function onPressGAF({ profile, accessToken }: SocialSignInResult, type: SocialProvider) {
  const person = profile.providerData[0];
  const reply = await store
    .dispatch(
      AccountActions.thunkLoginGAF({
        gafId: person.uid,
        gafToken: accessToken,
        gafEmail: person.email,
        gafFullname: person.displayName,
        type,
      }),
    )
    .unwrap();

  if (Number(reply.code) === CONFIRM_NUMBER && reply.user?.phone) {
    const { phone } = reply.user;
    const sent = await AuthApi.getLoginOtp(phone);
    if (sent.data === true) askForLoginCode(phone);
    else tellUntold(sent, NOT_IN);
  } else if (!store.getState().account.userInfo.apiSecret) {
    tellUntold(reply, NOT_IN);
  } else if (isSuccess(reply) && person.photoURL) {
    store.dispatch(AccountActions.updateUserInfo({ avatar: person.photoURL }));
  }
}

/** The provider's own sign-in, then ours, once at a time: the indicator turns until both are through. */
export const loginBySocialAccount = (type: SocialProvider) =>
  once('social login', async () => {
    GlobalIndicator.show();
    try {
      const result = await socialSignIn.signIn(type);
      // The user may have given up there: that needs no word.
      if (result) await onPressGAF(result, type);
    } catch {
      showError({ text: NOT_IN, dismissable: true });
    } finally {
      GlobalIndicator.hide();
    }
  });
