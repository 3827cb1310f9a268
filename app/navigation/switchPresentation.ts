import { forgetPhone } from '@/services/forgetPhone';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import { NavigatorUtil } from './NavigatorUtil';

/** Takes the phone to the gamified or the classic presentation. The user logs in again there. "ended": nobody asked them. */
export function switchPresentation(toGame: boolean, why?: 'ended') {
  // While the session still stands, so that the server knows whose phone it is.
  void forgetPhone();
  store.dispatch(AccountActions.logout(why));
  store.dispatch(AppActions.switchDoveVersion(toGame));
  NavigatorUtil.resetTo('DoveHomeLoginScreen');
}
