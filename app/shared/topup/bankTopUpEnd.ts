import { t } from '@/i18n/i18n';
import { AccountApi } from '@/services/api/AccountApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { untilAnswered } from '@/services/http/untilAnswered';
import { dialogPicture, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetProfile } from '@/store/account/operations';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { store } from '@/store/store';
import { BaseIcons } from '@/theme/BaseIcons';
import { Colors } from '@/theme/Colors';
import { buildEvent } from '@/utils/buildEvent';
import { formatCurrencyK } from '@/utils/formatCurrencyK';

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
const PAID = '00';
const CALLED_OFF = { transactionNo: '0', transactionStatus: '02' };

interface Report {
  transactionNo?: string;
  transactionStatus?: string;
}

/**
 * Tells the server how a payment ended, until it has heard so, and brings the Zorbit up to date. It goes on when the
 * page has closed.
 */
async function tellServer(
  { transactionNo, transactionStatus }: Report,
  { phone, amount, method, prepaidToken }: BankTopUp,
) {
  let again = false;
  const send = () => {
    const sent = PaymentApi.updatePaymentStatus(
      transactionNo,
      phone,
      amount,
      transactionStatus,
      method,
      prepaidToken,
      again,
    );
    again = true;
    return sent;
  };
  await untilAnswered(`payment ${prepaidToken} ${transactionNo} ${transactionStatus}`, send);
  void store.dispatch(loadProfile());
}

/** The balance, and the subscriber's record, after money has come. */
async function refresh() {
  void AccountApi.getSubscriberInfo().then(({ data }) => {
    if (data) store.dispatch(AccountActions.updateSubscriberInfo(data));
  });
  await store.dispatch(thunkGetProfile());
}

const tellPayer = ({ amount }: BankTopUp, isPaid: boolean, goBack: () => void) =>
  isPaid
    ? showDoveNotificationDialog({
        title: t('title_payment_success'),
        titleStyle: { color: Colors.defaultSuccessColor },
        message: dialogPicture(
          BaseIcons.icMascotSuccess,
          `Chúc mừng bạn đã nạp thành công ${formatCurrencyK(amount)}`,
        ),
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
  if (isPaid || report?.transactionStatus === PAID) await refresh();
}

/** The payer has left the bank's page. */
export const callOffBankTopUp = (topUp: BankTopUp) => tellServer(CALLED_OFF, topUp);
