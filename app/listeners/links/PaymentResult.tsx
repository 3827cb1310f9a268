import { useEffect, useState } from 'react';
import { t } from '@/i18n/i18n';
import DialogPicture from '@/shared/components/dialog/DialogPicture';
import { askOrder, type HeldOrder } from '@/shared/orders/payOrder';

const UNKNOWN = 'Bạn mở đơn hàng để xem kết quả nhé!';

const results = () => ({
  open: 'Đơn hàng này chưa được thanh toán. Bạn mở đơn hàng để thanh toán nhé!',
  cancelled: 'Đơn hàng này đã được huỷ.',
  paid: t('message_payment_success'),
  cash: t('message_payment_success'),
});

/** How a payment ended. Anybody can write the link that asks for it, so the shop's word joins when it comes. */
export default function PaymentResult({ orderCode, paymentChannel }: HeldOrder) {
  const [text, setText] = useState(UNKNOWN);
  useEffect(() => {
    if (orderCode)
      void askOrder({ orderCode, paymentChannel }).then(
        (state) => typeof state === 'string' && setText(results()[state]),
      );
  }, [orderCode, paymentChannel]);
  return <DialogPicture text={text} />;
}
