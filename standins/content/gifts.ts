import dayjs from 'dayjs';
import { now } from '../clock';
import { failed, success, type Routes } from '../http';
import { giftBoxes, teleVouchers } from '../data/vouchers';
import type { World } from '../world';

declare module '../world' {
  interface World {
    giftChanges?: Record<string, object>;
  }
}

/** What has happened to the gifts since: their checks and signatures. */
const changes = (world: World): Record<string, object> => (world.giftChanges ??= {});
export const changeGift = (world: World, id: unknown, change: object) => {
  const all = changes(world);
  all[String(id)] = { ...all[String(id)], ...change };
};

const asItIs = ({ days, ...gift }: (typeof giftBoxes)[number], world: World) => ({
  ...gift,
  expiredAt: dayjs(now()).add(days, 'day').toISOString(),
  createdAt: dayjs(now()).subtract(2, 'day').toISOString(),
  ...changes(world)[gift.id],
});

export const routes: Routes = {
  'GET /api/v2/tele-voucher/list': () => success({ teleVouchers }),
  'GET /api/v2/gift-box/app-history': ({ userId }, world) =>
    userId
      ? success({ history: giftBoxes.map((gift) => asItIs(gift, world)) })
      : failed('Vui lòng đăng nhập để tiếp tục'),
  'GET /api/v2/gift-box/app-history/:id': ({ userId, params }, world) => {
    const found = giftBoxes.find(({ id }) => String(id) === params.id);
    if (!userId || !found) return {};
    const gift = asItIs(found, world);
    const bienBan = `cms://pages/receipt?gift=${found.id}`;
    return {
      result: { ...gift, idNumber: '079304012345', GIFT_BOX_REWARD: { ...gift.GIFT_BOX_REWARD, bienBan } },
    };
  },
};
