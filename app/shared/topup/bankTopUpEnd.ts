import { t } from '@/i18n/i18n';
import { dialogPicture, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { paidWords, refreshMoney, reportPayment } from '@/store/payment/reports';
import { BaseIcons } from '@/theme/BaseIcons';
import { Colors } from '@/theme/Colors';
import { buildEvent } from '@/utils/buildEvent';

/** A top-up at the bank: how much, whose number, which kind of payment and under which number the server knows it. */
export interface BankTopUp {
  amount?: number;
  phone?: string;
  method?: string;
  prepaidToken?: string;
  /** -1 the gateway's own code, 0 a Vietnamese card, 1 an international one. */
  bankType?: number;
}

const KINDS: Record<number, string> = { [-1]: 'vnpay', 0: 'atm', 1: 'visa' };
const CALLED_OFF = { transactionNo: '0', transactionStatus: '02' };

interface Report {
  transactionNo?: string;
  transactionStatus?: string;
}

const tellServer = (report: Report, { phone, amount, method, prepaidToken }: BankTopUp) =>
  reportPayment({ ...report, phone, amount, method, prepaidToken });

const tellPayer = (topUp: BankTopUp, isPaid: boolean, goBack: () => void) =>
  isPaid
    ? showDoveNotificationDialog({
        title: t('title_payment_success'),
        titleStyle: { color: Colors.defaultSuccessColor },
        message: dialogPicture(BaseIcons.icMascotSuccess, paidWords(topUp)),
        confirmText: 'Đóng',
      })
    : showDoveNotificationDialog({
        title: t('title_payment_failed'),
        titleStyle: { color: Colors.defaultFailedColor },
        message: dialogPicture(BaseIcons.icMascotFailed, t('message_payment_failed')),
        confirmText: t('Back'),
        onConfirm: goBack,
      });

interface End {
  /** Undefined while only the bank's report has come: the payer has heard it, or will. */
  isPaid?: boolean;
  report?: Report;
  /** Leaves the bank's page, after a failure. */
  goBack: () => void;
}

/** A top-up at the bank has ended: payer and server are told, and the balance follows. */
export async function endBankTopUp(topUp: BankTopUp, { isPaid, report, goBack }: End) {
  if (isPaid !== undefined) {
    tellPayer(topUp, isPaid, goBack);
    if (isPaid) void buildEvent('cashin_success');
    void buildEvent(`cashin_${KINDS[topUp.bankType ?? NaN]}_${isPaid ? 'success' : 'fail'}`);
  }
  if (report) await tellServer(report, topUp);
  else if (isPaid) await refreshMoney();
}

/** The payer has left the bank's page. */
export const callOffBankTopUp = (topUp: BankTopUp) => tellServer(CALLED_OFF, topUp);
