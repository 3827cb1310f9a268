import { t } from '@/i18n/i18n';
import { readLink } from '@/navigation/links/readLink';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { showNotificationDialog } from '@/shared/components/dialog/classicDialogs';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';

/** What the wallet's app says when it hands the user back. */
export interface MomoReturn {
  orderInfo?: string;
  transId?: string;
  message?: string;
  resultCode?: string;
}

const text = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Null for any other link. */
export function readMomoReturn(address: string): MomoReturn | null {
  // Some phones hand the wallet's own query on behind ours.
  const query = readLink(address.split('?').slice(0, 2).join('?'));
  if (query.orderType !== 'momo_wallet') return null;
  return {
    orderInfo: text(query.orderInfo),
    transId: text(query.transId),
    message: text(query.message),
    resultCode: text(query.resultCode),
  };
}

export const wasPaid = ({ resultCode }: MomoReturn) => resultCode === undefined || Number(resultCode) === 0;

const decoded = (message: string) => {
  try {
    return decodeURI(message);
  } catch {
    return message;
  }
};

/** Tells how a payment ended, and leads to its order whichever way the dialog is closed. */
export function showPaymentResult({ orderInfo, transId }: MomoReturn, message: string, gamified: boolean) {
  const open = () =>
    gamified
      ? NavigatorUtil.gotoDoveOrderResult({ orderCode: orderInfo })
      : NavigatorUtil.gotoOrderResult({ orderCode: orderInfo });
  const lines = [decoded(message).replace('+', ''), transId && `${t('Transaction id')}: ${transId}`];
  (gamified ? showDoveNotificationDialog : showNotificationDialog)({
    title: t('pay_deeplink_response', { paymentChannel: t('MOMO') }),
    message: lines.filter(Boolean).join('\n'),
    confirmText: t('Open order result'),
    onConfirm: open,
    onDimiss: open,
  });
}
