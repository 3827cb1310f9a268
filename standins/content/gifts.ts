import dayjs from 'dayjs';
import { failed, success, type Routes } from '../http';
import { giftBoxes, teleVouchers } from '../data/vouchers';

const dated = ({ days, ...gift }: (typeof giftBoxes)[number]) => ({
  ...gift,
  expiredAt: dayjs().add(days, 'day').toISOString(),
});

export const routes: Routes = {
  'GET /api/v2/tele-voucher/list': () => success({ teleVouchers }),
  'GET /api/v2/gift-box/app-history': ({ userId }) =>
    userId ? success({ history: giftBoxes.map(dated) }) : failed('Vui lòng đăng nhập để tiếp tục'),
  'GET /api/v2/gift-box/app-history/:id': ({ userId, params }) => {
    const gift = giftBoxes.find(({ id }) => String(id) === params.id);
    return userId && gift ? { result: dated(gift) } : {};
  },
};
