import { t } from '@/i18n/i18n';
import { openAddress } from '@/platform/openAddress';
import { appBridge } from '@/services/appBridge';
import { CANCELLED, SubscriberApi } from '@/services/api/SubscriberApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { dialogPicture, showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import type { DialogOption } from '@/shared/components/dialog/types';
import AppText from '@/shared/components/text/AppText';
import LinkWords from '@/shared/components/text/LinkWords';
import { readConfig, readSwitch } from '@/store/app/readConfig';
import { store } from '@/store/store';
import { SubscriberActions, type StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { Colors } from '@/theme/Colors';
import { BaseIcons } from '@/theme/BaseIcons';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { vietnamNow } from '@/utils/vietnamTime';
import { closeOrder } from './openOrders';
import { isCancelled } from './orderStatus';
import type { HeldOrder } from './payOrder';
import OrderSummary from './OrderSummary';
import { refundWords, type PaidOrNot } from './payments';

export interface OrderedNumber {
  msisdn: string;
  packageCode?: string;
  packageDetail?: { code?: string } | null;
}

/** How the buyer gets their SIM: from a shop, as an eSIM by mail, or brought to the door. */
export type Handover = 'shop' | 'mail' | 'door';

const DONE = 'Bạn đã đặt hàng thành công!';
const THANKS = 'Velkor cảm ơn bạn nhiều!';
const NEXT = {
  mail: `${DONE}\nEmail hướng dẫn kích hoạt eSIM sẽ được gửi về email của bạn trong 24h.\n${THANKS}`,
  door: `${DONE}\nSim Card sẽ được giao đến địa chỉ của bạn dự kiến 1-3 ngày.\n${THANKS}`,
  shop: 'Theo yêu cầu của Bộ TTTT về quản lý thông tin thuê bao di động, Quý khách vui lòng mang CCCD đến cửa hàng giao dịch của Corvanet để nhận Sim và Kích hoạt thuê bao. Quý khách tham khảo danh sách cửa hàng ',
};

export const now = vietnamNow;

interface Success {
  orderCode: string;
  amount: number;
  lines: OrderedNumber[];
  handover: Handover;
  /** Where it is fetched, as far as that is known. */
  shop?: StoreInfo | null;
  /** The one way on. */
  option: DialogOption;
  /** Before the shops open, which lead home. */
  onLeave?: () => void;
}

const numbersOf = (lines: OrderedNumber[]) => lines.map(({ msisdn }) => msisdn);

/** Of an order in hand: it has been paid for, or will be at the door. */
const SETTLED = 1;

/** An order waits for no money any more: no way home leads back to where it was being paid for. */
export function settleOrder(orderCode: string, status = SETTLED) {
  if (store.getState().subscriber.order?.orderCode === orderCode)
    store.dispatch(SubscriberActions.updateOrder({ status }));
  appBridge.NavigatorUtil?.endPayment(orderCode);
}

/** A SIM has been bought. Gives what takes the news back. */
export function showOrderSuccess({ orderCode, amount, lines, handover, shop, option, onLeave }: Success) {
  settleOrder(orderCode);
  // Another dialog may take the place of this one, such as that of a session that has ended: only who has answered has
  // heard it, and needs no later news.
  const close = () => closeOrder(numbersOf(lines));
  recordCTEvent('thanhtoan_thanhcong', { thoigian_thanhtoan: now(), sotien_thanhtoan: amount });
  const openShops = () => {
    hide();
    close();
    onLeave?.();
    appBridge.NavigatorUtil?.gotoDoveStorePickerScreen({ backToHome: true });
  };
  const hide = showDoveConfirmDialog({
    dismissable: false,
    title: t('title_payment_success'),
    titleStyle: { color: Colors.defaultSuccessColor },
    message: (
      <OrderSummary orderCode={orderCode} lines={lines} shop={handover === 'shop' ? shop : null}>
        <AppText center kind="primaryH20">
          {NEXT[handover]}
          {handover === 'shop' && (
            <>
              <LinkWords onPress={openShops}>tại đây</LinkWords>.
            </>
          )}
        </AppText>
      </OrderSummary>
    ),
    options: [
      {
        ...option,
        onPress() {
          close();
          option.onPress?.();
        },
      },
    ],
  });
  return hide;
}

/** A payment has failed: another way to pay, or an end. Gives what takes the news back. */
export const showOrderFailure = (onCancelOrder: () => void) =>
  showDoveConfirmDialog({
    dismissable: false,
    title: t('title_payment_failed'),
    titleStyle: { color: Colors.defaultFailedColor },
    message: dialogPicture(BaseIcons.icPaymentFailedMascot, t('message_payment_failed')),
    options: [
      { title: t('Choose other payment method'), type: 'default' },
      readSwitch('is_order_cancelable')
        ? { title: t('Cancel order'), type: 'cancel', onPress: onCancelOrder }
        : { title: t('Close'), type: 'cancel' },
    ],
  });

/** Nobody could say how a payment ended. */
export const showPaymentUnknown = (again: () => void) =>
  showDoveConfirmDialog({
    title: 'Chưa rõ kết quả',
    message:
      'Chưa nhận được kết quả thanh toán. Có thể bạn đã trả tiền rồi, bấm Kiểm tra lại để tiếp tục nhé!',
    options: [
      { title: 'Kiểm tra lại', type: 'default', onPress: again },
      { title: 'Để sau', type: 'cancel' },
    ],
  });

export const cancelKey = (orderCode: string | undefined) => `take order ${orderCode} back`;

interface Cancelled {
  order: Pick<HeldOrder, 'orderCode' | 'lstOrderMsisdn'>;
  /** It may have been taken all the same. */
  money: PaidOrNot;
  /** Follows whichever way this is closed. */
  onLeave: () => void;
  confirmText?: string;
}

/** An order has been taken back. */
export function showOrderCancelled({
  order: { orderCode = '', lstOrderMsisdn: lines = [] },
  money,
  onLeave,
  confirmText = t('Back to home'),
}: Cancelled) {
  settleOrder(orderCode, CANCELLED);
  closeOrder(numbersOf(lines));
  const { ospHotline } = readConfig();
  const call: DialogOption = {
    title: 'Gọi hotline',
    type: 'default',
    onPress() {
      openAddress(`tel:${String(ospHotline)}`);
      onLeave();
    },
  };
  const isOwed = money !== 'unpaid';
  const text = isOwed
    ? `Đơn hàng ${orderCode} đã được huỷ.${refundWords(money)}`
    : t('message_cancel_order_success');
  showDoveConfirmDialog({
    title: isOwed ? 'Đơn hàng đã huỷ' : t('title_cancel_order_success'),
    message: dialogPicture(
      isOwed ? BaseIcons.icPaymentFailedMascot : BaseIcons.icCancelOrderSuccessMascot,
      text,
    ),
    options: [
      ...(isOwed && ospHotline ? [call] : []),
      { title: confirmText, type: isOwed ? 'cancel' : 'default', onPress: onLeave },
    ],
    onDimiss: onLeave,
  });
}

/** Takes an order back. A lost reply is looked into before anybody hears that it failed. Tells whether it is cancelled. */
export async function cancelOrder(orderCode: string, again: () => void) {
  const outcome = await sendForSure({
    key: `cancel order ${orderCode}`,
    wish: null,
    spends: true,
    send: () => SubscriberApi.cancelOrder(orderCode),
    ask: () => SubscriberApi.detailOrder(orderCode),
    isDone: ({ data }) => isCancelled(data?.status),
    again,
    what: 'huỷ đơn hàng',
  });
  if (outcome.is !== 'done') return false;
  const isDone = !outcome.reply || Boolean(outcome.reply.data);
  if (outcome.reply && !isDone) tellUntold(outcome.reply);
  return isDone;
}
