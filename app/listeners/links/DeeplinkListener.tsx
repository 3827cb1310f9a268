import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { links } from '@/platform/links';
import { payer } from '@/shared/orders/payOrder';
import { store } from '@/store/store';
import { readMomoReturn, showPaymentResult } from './momoReturn';

/** These deal with the payment themselves. */
const PAYING = [
  'SearchSubscriberScreen_step2',
  'PaymentWebviewScreen',
  'OrderResultScreen',
  'DoveSearchSubscriberScreen_step2',
  'DovePaymentWebviewScreen',
  'DoveOrderResultScreen',
];

const isGamified = () => store.getState().app.isDoveVersion;

export function followLaunch(address: string) {
  const paid = readMomoReturn(address);
  if (paid) showPaymentResult(paid, isGamified());
  else NavigatorUtil.gotoDeepLink(address, 'outside');
}

export function followLink(address: string) {
  const paid = readMomoReturn(address);
  if (!paid) return NavigatorUtil.gotoDeepLink(address, 'outside');
  const inView = rootNavigation.isReady() ? rootNavigation.getCurrentRoute()?.name : undefined;
  // So does the screen that began the payment, wherever the payer has gone meanwhile.
  if (payer.current || (inView && PAYING.includes(inView))) return;
  showPaymentResult(paid, isGamified());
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
    return links.onLink((address) => address && followLink(address));
  }, []);
  return null;
}
