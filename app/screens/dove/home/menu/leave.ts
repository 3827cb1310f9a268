import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { forgetPhone } from '@/services/forgetPhone';
import { whenSent } from '@/services/whenSent';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions, type AppState } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import { recordCTEvent } from '@/utils/recordCTEvent';

/** The login screen is there before the data goes. */
const PAUSE = 100;

export function changeEnvironment(env: AppState['env']) {
  void forgetPhone();
  store.dispatch(AppActions.updateState({ env }));
  store.dispatch(AccountActions.logout());
}

function signOut() {
  const hasNumber = Boolean(store.getState().account.userInfo?.phone?.[0]?.phone);
  recordCTEvent('Login', { method: hasNumber ? 'phone' : 'social', status: false });
  NavigatorUtil.resetTo('DoveHomeLoginScreen');
  setTimeout(() => {
    void forgetPhone();
    store.dispatch(AccountActions.logout());
  }, PAUSE);
}

const ask = () =>
  showDoveConfirmDialog({
    title: t('Logout confirmation'),
    message: t('Are you sure to log out?'),
    options: [
      { title: t('Logout'), type: 'default', onPress: signOut },
      { title: t('Cancel'), type: 'cancel' },
    ],
  });

export const askToSignOut = () => whenSent(signOut, { ask });
