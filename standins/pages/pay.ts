import { RawReply, type Routes } from '../http';
import { findOrder, takeMoney } from '../main/shop';

/** The page of whoever takes the money. */
export const html = (title: string, content: string) =>
  new RawReply(
    200,
    `<!doctype html><html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px system-ui;margin:0;padding:32px 20px;text-align:center;color:#2C1148;background:#F1F4FF}
a{display:block;margin:12px 0;padding:14px;border-radius:14px;background:#2465FD;color:#fff;text-decoration:none}a+a{background:#fff;color:#2465FD}</style>
<script>parent.postMessage({ address: location.href }, '*')</script>
<h2>${title}</h2>${content}</html>`,
    { 'content-type': 'text/html; charset=utf-8' },
  );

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
    return html(
      'Cổng thanh toán thử',
      `<p>${amount ? `${amount.toLocaleString('vi-VN')} đ` : `Đơn hàng ${encodeURIComponent(order ?? '')}`}</p>
<a href="${back(true)}">Thanh toán</a><a href="${back(false)}">Huỷ giao dịch</a>`,
    );
  },
  'GET /api/transaction/redirect': ({ query }) =>
    html(query.get('result') === 'SUCCESS' ? 'Nạp tiền thành công' : 'Giao dịch đã huỷ', ''),
  'GET /api/payment/vnpay/returnUrl': ({ query }, world) => {
    const paid = query.get('vnp_TransactionStatus') === '00';
    const payment = query.get('vnp_TxnRef') ?? '';
    const order = findOrder(world, payment.split('-')[0]);
    if (order && paid) takeMoney(order, payment);
    return html(paid ? 'Thanh toán thành công' : 'Giao dịch đã huỷ', '');
  },
};
