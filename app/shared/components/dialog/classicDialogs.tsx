import { t } from '@/i18n/i18n';
import { appBridge } from '@/services/appBridge';
import type { APIResponseDialogPayload } from '@/services/http/APIResponseDialogPayload';
import { buildEvent } from '@/utils/buildEvent';
import {
  hideDoveConfirmDialog,
  hideDoveOTPDialog,
  leaveForLogin,
  showDoveAPIResponseDialog,
  showDoveConfirmDialog,
  showDoveFeatureUnavailableDialog,
  showDoveNotificationDialog,
  showDoveOTPDialog,
  showDoveResponseDialog,
  showDoveSelectActionSheet,
} from './dialogs';
import { CONFIRM_FLAGS, setFlags, shortPause } from './openOverlay';
import { GlobalCountdownBannerRef } from './overlayRefs';
import type {
  ConfirmDialogParams,
  CountdownBannerParams,
  NotificationDialogParams,
  OtpDialogParams,
  PickerActionSheetParams,
  ResponseDialogParams,
} from './types';

/**
 * The classic presentation has no dialog hosts of its own: its calls open the mounted ones. While the gamified
 * presentation is on they show nothing.
 */
const inClassic =
  <Params extends unknown[]>(show: (...params: Params) => void) =>
  (...params: Params) => {
    if (!appBridge.store?.getState().app.isDoveVersion) show(...params);
  };

export const showConfirmDialog = inClassic((params: ConfirmDialogParams) => showDoveConfirmDialog(params));
export const showNotificationDialog = inClassic((params: NotificationDialogParams) =>
  showDoveNotificationDialog(params),
);
export const showResponseDialog = inClassic((params: ResponseDialogParams) => showDoveResponseDialog(params));
export const showAPIResponseDialog = inClassic((payload: APIResponseDialogPayload) =>
  showDoveAPIResponseDialog(payload),
);
export const showFeatureUnavailableDialog = inClassic(() => showDoveFeatureUnavailableDialog());
export const showOTPDialog = inClassic((params: OtpDialogParams) => showDoveOTPDialog(params));
export const showSelectActionSheet = inClassic((params: PickerActionSheetParams) =>
  showDoveSelectActionSheet(params),
);
export const hideConfirmDialog = inClassic(() => hideDoveConfirmDialog());
export const hideOTPDialog = inClassic(() => hideDoveOTPDialog());

const buySim = (fromLogin?: boolean) => ({
  title: t('buy_sim'),
  type: 'cancel',
  onPress() {
    void buildEvent('muasim_step1');
    appBridge.NavigatorUtil?.goToMuaSim(fromLogin);
  },
});

export const showLoginRequireDialog = inClassic(() =>
  showDoveConfirmDialog({
    title: t('Confirm'),
    message: t('Vui lòng Đăng nhập hoặc Mua SIM để enjoy cùng Velkor nhé'),
    options: [
      {
        title: t('Login'),
        type: 'default',
        onPress: () => appBridge.NavigatorUtil?.navigate('DoveHomeLoginScreen'),
      },
      buySim(true),
    ],
  }),
);

export const showVelkorRequireDialog = inClassic((_account?: { gafType?: string }) =>
  showDoveConfirmDialog({
    title: t('Confirm'),
    message: t('Vui lòng Đăng nhập bằng SIM Velkor hoặc Mua SIM để enjoy cùng Velkor nhé'),
    options: [
      { title: t('Login'), type: 'default', onPress: () => void leaveForLogin('DoveHomeLoginScreen') },
      buySim(),
    ],
  }),
);

/** Groups and friends are renamed in the gamified sheet: the classic dialog has nothing to show. */
export const showRenameDialog = (_params?: object) => {};

export function showBannerWelcome(params: CountdownBannerParams) {
  setFlags(CONFIRM_FLAGS, true);
  setTimeout(() => {
    const host = GlobalCountdownBannerRef.current;
    if (host) host.show(params);
    // Nobody would give the flags back.
    else setFlags(CONFIRM_FLAGS, false);
  }, shortPause);
}
