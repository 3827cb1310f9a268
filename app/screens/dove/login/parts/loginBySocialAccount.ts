import type { SocialProvider, SocialSignInResult } from '@/platform/socialSignIn/types';
import { socialSignIn } from '@/platform/socialSignIn';
import { AuthApi } from '@/services/api/AuthApi';
import { isSuccess } from '@/services/http/isSuccess';
import { GlobalIndicator } from '@/shared/components/loading/GlobalIndicator';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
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
  } else if (isSuccess(reply) && person.photoURL) {
    store.dispatch(AccountActions.updateUserInfo({ avatar: person.photoURL }));
  }
}

/** The indicator covers the provider's own sign-in only; giving up there says nothing further. */
export async function loginBySocialAccount(type: SocialProvider) {
  GlobalIndicator.show();
  try {
    const result = await socialSignIn.signIn(type);
    if (result) void onPressGAF(result, type);
  } catch {
    // The provider has told the user itself.
  } finally {
    GlobalIndicator.hide();
  }
}
