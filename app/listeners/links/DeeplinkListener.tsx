import { useEffect } from 'react';
import { AppState } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { links } from '@/platform/links';
import { showNotificationDialog } from '@/shared/components/dialog/classicDialogs';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { payer, readReturn, type HeldOrder } from '@/shared/orders/payOrder';
import { store } from '@/store/store';
import PaymentResult from './PaymentResult';

/** These deal with the payment themselves. */
const PAYING = [
  'SearchSubscriberScreen_step2',
  'PaymentWebviewScreen',
  'OrderResultScreen',
  'DoveSearchSubscriberScreen_step2',
  'DovePaymentWebviewScreen',
  'DoveOrderResultScreen',
];

/** Tells at once how a payment ended, and leads to its order whichever way the dialog is closed. */
function showPaymentResult({ orderCode, paymentChannel = '' }: HeldOrder) {
  const { isDoveVersion } = store.getState().app;
  const open = () =>
    isDoveVersion
      ? NavigatorUtil.gotoDoveOrderResult({ orderCode })
      : NavigatorUtil.gotoOrderResult({ orderCode });
  (isDoveVersion ? showDoveNotificationDialog : showNotificationDialog)({
    title: t('pay_deeplink_response', { paymentChannel: t(paymentChannel) }),
    message: <PaymentResult orderCode={orderCode} paymentChannel={paymentChannel} />,
    confirmText: t('Open order result'),
    onConfirm: open,
    onDimiss: open,
  });
}

export function followLaunch(address: string) {
  const paid = readReturn(address);
  if (paid) showPaymentResult(paid);
  else NavigatorUtil.gotoDeepLink(address, 'outside');
}

export function followLink(address: string) {
  const paid = readReturn(address);
  if (!paid) return NavigatorUtil.gotoDeepLink(address, 'outside');
  const inView = rootNavigation.isReady() ? rootNavigation.getCurrentRoute()?.name : undefined;
  // So does the screen that began the payment, wherever the payer has gone meanwhile.
  if (payer.current || (inView && PAYING.includes(inView))) return;
  showPaymentResult(paid);
}

/** Another language mounts every listener anew; the link that started the app is followed once. */
let launched = false;

/** Follows the links with which others open the app. */
export default function DeeplinkListener() {
  useEffect(() => {
    if (!launched) {
      launched = true;
      links.initial().then(
        (address) => address && followLaunch(address),
        () => {},
      );
    }
    const stop = links.onLink((address) => address && followLink(address));
    return () => {
      stop();
      // An Android app that is swiped away during a call or a song leaves its code running: the next link starts it anew.
      if (AppState.currentState === 'background') launched = false;
    };
  }, []);
  return null;
}
