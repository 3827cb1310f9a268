import { t } from '@/i18n/i18n';
import { Toast } from '@/services/Toast';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { leaveOrder, PLACING, resumeOrders } from '@/shared/orders/openOrders';
import { ASKING } from '@/store/payment/journal';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { buildEvent } from '@/utils/buildEvent';
import { isBusy } from '@/utils/once';

/**
 * For a way back that would lose the cart or an order that isn't paid. True: nothing is lost, go on. False: the user
 * is being asked; who agrees loses the cart, and `goOn` follows.
 */
export function askDiscardCart(goOn: () => void): boolean {
  if (isBusy(PLACING)) {
    // Who leaves now would never hear whether there is an order.
    Toast.show('Đơn hàng đang được gửi đi, bạn chờ một chút nhé');
    return false;
  }
  // As it is at this moment: the cart may have been emptied since the last drawing.
  const { isResetCart, order, totalCheckoutAmountAfterVoucher: money } = store.getState().subscriber;
  if (isResetCart || order?.status) return true;
  if (isBusy(ASKING)) {
    // They may just have paid.
    Toast.show('Velkor đang kiểm tra kết quả thanh toán, bạn chờ một chút nhé');
    return false;
  }
  const discard = () => {
    void buildEvent('muasim_step7', { money });
    if (order) leaveOrder(store.getState().subscriber.cart.map(({ sim }) => sim.msisdn));
    store.dispatch(SubscriberActions.resetCart());
    goOn();
    // There may be an order all the same.
    void resumeOrders();
  };
  showDoveConfirmDialog({
    title: t(order ? 'Exit without pay order' : 'Discard order'),
    message: order ? t('message_order_pending') : `${t('Are you sure')} 🙁 ?`,
    options: [
      { title: t(order ? 'Deny' : 'Discard'), type: 'default', onPress: discard },
      { title: t('Cancel'), type: 'cancel' },
    ],
  });
  return false;
}
