import type { Routes } from '../http';
import { cardsOf } from '../main/account';
import { findOrder, takeMoney } from '../main/shop';
import { page } from './page';

/** The bank's page: the payer says how it ends. Top-ups and SIM orders come back to pages of their own. */
export const routes: Routes = {
  'GET /pay': ({ query }) => {
    const order = query.get('order');
    const amount = Number(query.get('amount') ?? 0);
    const back = (paid: boolean) => {
      const status = paid ? '00' : '02';
      const shared = `vnp_TransactionNo=14226112&vnp_TransactionStatus=${status}&vnp_ResponseCode=${status}`;
      return order
        ? `/api/payment/vnpay/returnUrl?${shared}&vnp_TxnRef=${encodeURIComponent(query.get('txnRef') ?? order)}`
        : `/api/transaction/redirect?${shared}&result=${paid ? 'SUCCESS' : 'FAIL'}`;
    };
    return page(
      'Cổng thanh toán thử',
      `<p>${amount ? `${amount.toLocaleString('vi-VN')} đ` : `Đơn hàng ${encodeURIComponent(order ?? '')}`}</p>
<a href="${back(true)}">Thanh toán</a><a href="${back(false)}">Huỷ giao dịch</a>`,
    );
  },
  'GET /autopay/card': ({ query }) =>
    page(
      'Thêm thẻ thử',
      `<a href="/autopay/added?phone=${encodeURIComponent(query.get('phone') ?? '')}">Lưu thẻ</a>`,
    ),
  'GET /autopay/added': ({ query }, world) => {
    const owner = world.subscribers.find(({ phone }) => phone === query.get('phone'));
    if (owner)
      cardsOf(world, owner.userId).push({
        id: 9,
        bank_code: 'VCB',
        card_name: owner.name.toUpperCase(),
        card_no: '970436******5678',
        card_type: 'ATM',
        listPhone: [],
      });
    return page('Đã lưu thẻ', '');
  },
  'GET /api/transaction/redirect': ({ query }) =>
    page(query.get('result') === 'SUCCESS' ? 'Nạp tiền thành công' : 'Giao dịch đã huỷ', ''),
  'GET /api/payment/vnpay/returnUrl': ({ query }, world) => {
    const paid = query.get('vnp_TransactionStatus') === '00';
    const payment = query.get('vnp_TxnRef') ?? '';
    const order = findOrder(world, payment.split('-')[0]);
    if (order && paid) takeMoney(world, order, payment);
    return page(paid ? 'Thanh toán thành công' : 'Giao dịch đã huỷ', '');
  },
};
