import { t } from '@/i18n/i18n';
import { readLink } from '@/navigation/links/readLink';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { showNotificationDialog } from '@/shared/components/dialog/classicDialogs';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import PaymentResult from './PaymentResult';

/** What the wallet's app says when it hands the user back: for which order. */
export interface MomoReturn {
  orderCode?: string;
}

/** Null for any other link. */
export function readMomoReturn(address: string): MomoReturn | null {
  // Some phones hand the wallet's own query on behind ours.
  const { orderType, orderInfo } = readLink(address.split('?').slice(0, 2).join('?'));
  if (orderType !== 'momo_wallet') return null;
  return { orderCode: typeof orderInfo === 'string' ? orderInfo : undefined };
}

/** Tells at once how a payment ended, and leads to its order whichever way the dialog is closed. */
export function showPaymentResult({ orderCode }: MomoReturn, gamified: boolean) {
  const open = () =>
    gamified
      ? NavigatorUtil.gotoDoveOrderResult({ orderCode })
      : NavigatorUtil.gotoOrderResult({ orderCode });
  (gamified ? showDoveNotificationDialog : showNotificationDialog)({
    title: t('pay_deeplink_response', { paymentChannel: t('MOMO') }),
    message: <PaymentResult orderCode={orderCode} />,
    confirmText: t('Open order result'),
    onConfirm: open,
    onDimiss: open,
  });
}
