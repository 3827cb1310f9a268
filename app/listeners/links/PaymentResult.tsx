import { useEffect, useState } from 'react';
import { t } from '@/i18n/i18n';
import DialogPicture from '@/shared/components/dialog/DialogPicture';
import { refundWords } from '@/shared/orders/payments';
import { askOrder, type HeldOrder, type OrderState } from '@/shared/orders/payOrder';

const UNKNOWN = 'Bạn mở đơn hàng để xem kết quả nhé!';

const resultOf = ({ is, money }: OrderState) => {
  if (is === 'cancelled') return `Đơn hàng này đã được huỷ.${refundWords(money)}`;
  if (is === 'open') return 'Đơn hàng này chưa được thanh toán. Bạn mở đơn hàng để thanh toán nhé!';
  return is === 'paid' || is === 'cash' ? t('message_payment_success') : UNKNOWN;
};

/** How a payment ended. Anybody can write the link that asks for it, so the shop's word joins when it comes. */
export default function PaymentResult({ orderCode, paymentChannel }: HeldOrder) {
  const [text, setText] = useState(UNKNOWN);
  useEffect(() => {
    const tell = (state: OrderState) => {
      setText(resultOf(state));
      void state.later?.then(tell);
    };
    if (orderCode) void askOrder({ orderCode, paymentChannel }).then(tell);
  }, [orderCode, paymentChannel]);
  return <DialogPicture text={text} />;
}
