import { textOf, type Routes } from '../http';
import { findOrder, inWallet, takeMoney } from '../main/shop';
import { escapeText, page } from './page';

declare module '../world' {
  interface World {
    /** The e-wallet’s own app is installed. */
    wallet?: boolean;
  }
}

const REFUSED = 1006;

/** The e-wallet: an app of the phone if it is installed there (`world.wallet`), else a page in ours. */
export const routes: Routes = {
  /** Which page plays the app that a link belongs to. */
  'GET /phone/app': ({ query }, world) => {
    const [, order] = /^momo:\/\/pay\?order=(\w+)$/.exec(query.get('link') ?? '') ?? [];
    return { page: world.wallet && order ? `api://wallet?order=${order}&app=1` : null };
  },
  'GET /wallet': ({ query }, world) => {
    const order = findOrder(world, query.get('order'));
    if (!order) return page('Không tìm thấy đơn hàng', '');
    const end = (result: number) =>
      `/wallet/result?order=${order.orderCode}&result=${result}&app=${query.get('app') ?? ''}`;
    return page(
      'Ví điện tử thử',
      `<p>${Number(order.amount).toLocaleString('vi-VN')} đ</p><a href="${end(0)}">Xác nhận trả tiền</a><a href="${end(REFUSED)}">Từ chối</a>`,
    );
  },
  'GET /wallet/result': ({ query }, world) => {
    const order = findOrder(world, query.get('order'));
    const result = Number(textOf(query.get('result')));
    if (order && result === 0) takeMoney(world, order, inWallet(order.orderCode));
    // The payer is handed back with a link: by the app of the phone, and by the page a moment later.
    const back = `velkor://pay?orderType=momo_wallet&orderInfo=${order?.orderCode}&resultCode=${result}`;
    if (order && query.get('app')) world.openLink?.(back);
    return page(
      result === 0 ? 'Đã trả tiền' : 'Đã từ chối',
      `<a href="${escapeText(back)}">Quay lại Velkor</a>
<script>window.opener ? window.close() : setTimeout(function () { document.querySelector('a').click(); }, 1500)</script>`,
    );
  },
};
