import { Image, type ImageSourcePropType } from 'react-native';
import { t } from '@/i18n/i18n';
import type { APIResponseDialogPayload } from '@/services/http/APIResponseDialogPayload';
import { withHost } from '@/services/withHost';
import { appBridge, type CaptureRun } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { readSwitch } from '@/store/app/readConfig';
import { BaseIcons } from '@/theme/BaseIcons';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { isBehind, whenBehind } from '@/utils/whenBehind';
import DialogPicture from './DialogPicture';
import { CONFIRM_FLAGS, openOverlay, OTP_FLAGS, setFlags, shortPause } from './openOverlay';
import {
  DoveConfirmDialogRef,
  DoveGlobalOTPDialogRef,
  DoveGlobalPickerActionSheetRef,
  IdentityCaptureRef,
} from './overlayRefs';
import SleepingPako from './SleepingPako';
import type {
  ConfirmDialogParams,
  NotificationDialogParams,
  OtpDialogParams,
  PickerActionSheetParams,
  PickerItem,
  ResponseDialogParams,
} from './types';

/** Every opener gives what takes its own dialog back, opened or not. */
export const showDoveConfirmDialog = (params: ConfirmDialogParams) =>
  openOverlay(DoveConfirmDialogRef, params, CONFIRM_FLAGS);

/**
 * The question before a purchase. It names what the server takes now: who comes back from another app presses anew, and
 * is asked with the price of then.
 */
export function askToBuy(params: ConfirmDialogParams) {
  if (isBehind()) return;
  const hide = showDoveConfirmDialog(params);
  const stop = whenBehind(() => {
    stop();
    hide();
  });
}

/** Closes whichever dialog is open. Who has opened one takes back that one instead. */
export const hideDoveConfirmDialog = () => DoveConfirmDialogRef.current?.hide();

/** The body of a message with a picture over its text. */
export const dialogPicture = (source: ImageSourcePropType, text: string) => (
  <DialogPicture text={text}>
    <Image source={source} />
  </DialogPicture>
);

/** The body of a message that has nothing good to show: the empty-list mascot over a text. */
export const emptyPicture = (text: string) => dialogPicture(BaseIcons.icListEmpty, text);

/** A dialog with one button at the most. */
export function showDoveNotificationDialog(params: NotificationDialogParams) {
  const { confirmText, onConfirm, confirmTextStyle, ...more } = params;
  return showDoveConfirmDialog({
    ...more,
    options: confirmText
      ? [{ title: confirmText, type: 'default', onPress: onConfirm, titleStyle: confirmTextStyle }]
      : undefined,
  });
}

/** The look of an outcome: the title's colour and the mascot's face. */
const outcome = (type: string | undefined) => {
  const style = Styles.Text.titleS16();
  if (type === 'success')
    return { titleStyle: [style, { color: Colors.defaultSuccessColor }], mascot: BaseIcons.icMascotSuccess };
  if (type === 'failed')
    return { titleStyle: [style, { color: Colors.defaultFailedColor }], mascot: BaseIcons.icMascotFailed };
  return { titleStyle: null, mascot: null };
};

/** Good news, as every success tells them: the title in its colour, the jumping mascot over the words. */
export const goodNews = (text: string) => ({
  titleStyle: outcome('success').titleStyle,
  message: dialogPicture(BaseIcons.icMascotSuccess, text),
});

/** What didn't work, and why. */
export const badNews = (text: string) => ({
  titleStyle: outcome('failed').titleStyle,
  message: dialogPicture(BaseIcons.icMascotFailed, text),
});

export function showDoveResponseDialog(params: ResponseDialogParams) {
  const { type, messageText, messageImage, title, titleStyle, confirmText, ...more } = params;
  const look = outcome(type);
  const picture = look.mascot ?? messageImage;
  return showDoveNotificationDialog({
    ...more,
    title: title || t('title_noti'),
    titleStyle: look.titleStyle ?? titleStyle ?? Styles.Text.titleS16(),
    confirmText: confirmText || t('Close'),
    message: <DialogPicture text={messageText}>{picture && <Image source={picture} />}</DialogPicture>,
  });
}

/** A dialog that a server sends with its reply. Without buttons the user can always close it. */
export function showDoveAPIResponseDialog(payload: APIResponseDialogPayload) {
  setTimeout(() => {
    const { type, title, icon, message } = payload;
    const buttons = Array.isArray(payload.buttons) ? payload.buttons.filter(Boolean) : null;
    const { titleStyle, mascot } = outcome(type ?? undefined);
    showDoveConfirmDialog({
      title: title ?? undefined,
      titleStyle: titleStyle ?? Styles.Text.titleS16(),
      dismissable: payload.dismissable ?? !buttons?.length,
      message: (
        <DialogPicture text={message ?? undefined}>
          <ErrorableImage
            source={icon ? { uri: icon } : (mascot ?? BaseIcons.icMascotSuccess)}
            width={icon ? 300 : 100}
          />
        </DialogPicture>
      ),
      options: buttons?.map((button) => ({
        title: button.text ?? undefined,
        type: button.type === 'primary' ? 'default' : 'cancel',
        onPress: () => button.deepLink && appBridge.NavigatorUtil?.gotoDeepLink(button.deepLink),
      })),
    });
  });
}

export function showDoveFeatureUnavailableDialog() {
  setFlags(CONFIRM_FLAGS, true);
  setTimeout(
    () =>
      showDoveNotificationDialog({
        title: t('title_noti'),
        confirmText: t('Close'),
        message: emptyPicture(t('unavailable_feature')),
      }),
    shortPause,
  );
}

export const showDoveLoginRequireDialog = () =>
  showDoveConfirmDialog({
    title: t('Confirm'),
    message: t('Vui lòng Đăng nhập hoặc Mua SIM để enjoy cùng Velkor nhé'),
    options: [
      {
        title: t('Login'),
        type: 'default',
        onPress: () => appBridge.NavigatorUtil?.resetTo('DoveHomeLoginScreen'),
      },
      { title: t('buy_sim'), type: 'cancel', onPress: () => appBridge.NavigatorUtil?.goToDoveMuaSim(true) },
    ],
  });

/** Lets a social account log in as a subscriber: the request that clears its push token leaves before the logout. */
export async function leaveForLogin(screen: 'DoveHomeLoginScreen') {
  const [{ forgetPhone }, { whenSent }] = await Promise.all([
    import('@/services/forgetPhone'),
    import('@/services/whenSent'),
  ]);
  whenSent(() => {
    void forgetPhone();
    appBridge.store?.dispatch(AccountActions.logout());
    appBridge.NavigatorUtil?.navigate(screen);
  });
}

export function showDoveVelkorRequireDialog(_account?: { gafType?: string }) {
  const canLink = readSwitch('enableManualSyncGAFVelkor');
  showDoveConfirmDialog({
    title: t('Confirm'),
    message: t('Oops! Tính năng này dàng riêng cho cư dân Velkor!'),
    dismissable: true,
    options: [
      canLink
        ? {
            title: 'Liên kết thuê bao',
            type: 'default',
            onPress: () => appBridge.NavigatorUtil?.navigate('DoveLinkPhoneGAFScreen'),
          }
        : { title: t('Login'), type: 'default', onPress: () => void leaveForLogin('DoveHomeLoginScreen') },
      {
        title: 'Chưa có SIM Velkor? Mua SIM ngay thôi',
        type: 'cancel',
        onPress: () => appBridge.NavigatorUtil?.goToDoveMuaSim(),
      },
    ],
  });
}

/** For whatever needs an awake mascot. */
export function showDoveSleepingDialog(_status?: string) {
  setFlags(CONFIRM_FLAGS, true);
  setTimeout(
    () =>
      showDoveNotificationDialog({
        title: 'Đợi chút ngủ chút thôi nèe!',
        titleStyle: { color: Colors.primary() },
        message: <SleepingPako />,
        confirmText: 'Okayy',
        onConfirm: () => appBridge.NavigatorUtil?.navigate('DoveHomeScreen', { scrollToTop: true }),
      }),
    shortPause,
  );
}

export function showDoveOTPDialog(params: OtpDialogParams) {
  if (params) params.pinCount = 4;
  return openOverlay(DoveGlobalOTPDialogRef, params, OTP_FLAGS, shortPause);
}

export const hideDoveOTPDialog = () => DoveGlobalOTPDialogRef.current?.hide();

export const showDoveSelectActionSheet = <Item extends PickerItem>(params: PickerActionSheetParams<Item>) =>
  withHost(DoveGlobalPickerActionSheetRef, () =>
    // The sheet hands back no other items than those it was given.
    DoveGlobalPickerActionSheetRef.current?.show(params as unknown as PickerActionSheetParams),
  );

/** The app's own capture, for builds without the identity vendor's. */
export const openIdentityCapture = (run: CaptureRun) =>
  withHost(IdentityCaptureRef, () => IdentityCaptureRef.current?.show(run));
