import { AppState } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { withDialogs } from '@/services/withDialogs';
import { AccountActions } from '@/store/account/AccountSlice';
import { setIsLoggedIn } from '@/store/calls/WebsocketSlice';
import { ASKING } from '@/store/payment/journal';
import { owesReport } from '@/store/payment/reports';
import { store } from '@/store/store';
import { elapsed } from '@/utils/elapsed';
import { isBusy } from '@/utils/once';
import { sameLogin } from '@/utils/sameLogin';

/** Between two steps of a payment nothing is to be seen of it for a moment (ms). */
const MOMENT = 1000;
/** So long (ms) a report may hold up who does nothing else: the server may never take it. */
const REPORTING = 5 * 60_000;

function leave() {
  store.dispatch(AccountActions.logout('ended'));
  store.dispatch(setIsLoggedIn(false));
  NavigatorUtil.resetTo('DoveHomeLoginScreen');
  withDialogs(({ dialogs }) =>
    dialogs.showDoveConfirmDialog({
      title: 'Đăng nhập trên thiết bị mới',
      message: 'Bạn đã bị đăng xuất do đăng nhập trên một thiết bị khác',
      dismissable: false,
      options: [{ type: 'default', title: 'Đăng nhập' }],
    }),
  );
}

/** Paying or calling, also in the bank's own app, or still to read how it ended. */
const isAmid = () =>
  AppState.currentState !== 'active' ||
  NavigatorUtil.isLasting(true) ||
  isBusy(ASKING) ||
  store.getState().modal.forceClose.scaleToast;

let isLeaving = false;

/**
 * Somebody has logged in with this account on another phone; the server says so at each try to come back. Who is paying
 * or calling here does so to the end first.
 */
export function leaveToOtherPhone() {
  if (isLeaving) return;
  isLeaving = true;
  const isHere = sameLogin();
  let free = elapsed();
  const look = (wasAmid: boolean) => {
    if (isAmid()) free = elapsed();
    const isStill = isAmid() || (owesReport() && elapsed() - free < REPORTING);
    if (isHere() && (isStill || wasAmid)) return void setTimeout(look, MOMENT, isStill);
    isLeaving = false;
    if (isHere()) leave();
  };
  look(false);
}
