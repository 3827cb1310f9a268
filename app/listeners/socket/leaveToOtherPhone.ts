import { AppState } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { withDialogs } from '@/services/withDialogs';
import { payer } from '@/shared/orders/payOrder';
import { AccountActions } from '@/store/account/AccountSlice';
import { ASKING } from '@/store/payment/journal';
import { owesReport } from '@/store/payment/reports';
import { store } from '@/store/store';
import { elapsed } from '@/utils/elapsed';
import { isBusy } from '@/utils/once';

/** Between two steps of a payment nothing is to be seen of it for a moment (ms). */
const MOMENT = 1000;
/** So long (ms) a report may hold up who does nothing else: the server may never take it. */
const REPORTING = 5 * 60_000;

function leave() {
  store.dispatch(AccountActions.logout('ended'));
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

/** No screen shows a payment in the wallet's own app. */
const isAtWallet = () => Boolean(payer.current) && AppState.currentState !== 'active';

/** Paying or talking, or still to read how it ended. */
const isAmid = () =>
  NavigatorUtil.isLasting(true) ||
  isAtWallet() ||
  isBusy(ASKING) ||
  store.getState().modal.forceClose.scaleToast;

/** The account is on another phone now. Who is paying or talking here does so to the end first. Gives the way to stop. */
export function leaveToOtherPhone() {
  let timer: ReturnType<typeof setTimeout>;
  let free = elapsed();
  const look = (wasAmid: boolean) => {
    if (isAmid()) free = elapsed();
    const isStill = isAmid() || (owesReport() && elapsed() - free < REPORTING);
    if (isStill || wasAmid) timer = setTimeout(look, MOMENT, isStill);
    else leave();
  };
  look(false);
  return () => clearTimeout(timer);
}
