import dayjs from 'dayjs';
import { now } from '../clock';
import { credit } from '../contest/contestants';
import { placesIn, type Level } from '../data/places';
import { failed, success, type Handler, type Routes } from '../http';
import { isBetween, zorbitMovements } from '../data/history';
import { newTickets, ticketCode } from '../data/tickets';
import { brands, categories, gifts, teleVouchers } from '../data/vouchers';
import type { World } from '../world';

declare module '../world' {
  interface World {
    loyalty?: Record<string, Wallet>;
  }
}

type Entry = Record<string, unknown>;

interface Wallet {
  point: number;
  lifetimePoint: number;
  checkins: { referenceId: string; time: string }[];
  /** Day on which each daily game last earned points. */
  played: Record<string, string>;
  transactions: Entry[];
  myGifts: Entry[];
  tickets: Entry[];
  teleGifts: Entry[];
  stars: number;
  starTransactions: Entry[];
}

const MOODS = ['Happy', 'Sad', 'Angry', 'Duroz'];
const DAILY = 100;
const GAME = 50;
/** Code of a daily game that has been played today. */
const DONE_TODAY = 16;

const levels = [
  ['Qoz Baby', 0, 999],
  ['Qoz Toddler', 1000, 1999],
  ['Qoz Kidz', 2000, 7999],
  ['Qoz Teenager', 8000, 17999],
  ['Qoz Adult', 18000, 49999],
  ['Big Qoz', 50000, 1_000_000_000],
].map(([name, fromPoint, toPoint], i) => ({
  levelId: i + 1,
  name,
  fromPoint,
  toPoint,
  description: `Cấp độ ${i + 1} của cư dân Velkor.`,
  richDescription: null,
}));

const today = () => dayjs(now()).format('YYYY-MM-DD');
const written = () => dayjs(now()).format('YYYY-MM-DD HH:mm:ss');

interface Bought {
  usageStatus?: number;
  /** Until it expires. */
  days?: number;
  quantity?: number;
  /** How the code is drawn: 1 as a QR code, 2 as a barcode. */
  display?: number;
  /** Where it is sent. */
  address?: string;
  /** The partner has closed it before its time. */
  isClosed?: boolean;
}

const DELIVERED = 9;

export const boughtVoucher = (giftId: number, given: Bought = {}): Entry => {
  const { usageStatus, days = 24, quantity = 1, display = 1, address, isClosed } = given;
  const gift = gifts.find((one) => one.giftId === giftId);
  return {
    transactionId: 7000 + giftId,
    cartId: 8000 + giftId,
    gift: gift && { ...gift, brandName: gift.brand.title },
    usageStatus,
    itemStates: isClosed ? [{ id: 9000 + giftId, deliveryCode: 4, delivery: 'Hết hạn' }] : [],
    gifts: Array.from({ length: quantity }, (_, i) => ({
      cart_detail_id: 9000 + giftId + 1000 * i,
      code: `VK${giftId + 1000 * i}2026`,
      code_display_type: gift?.type === DELIVERED ? 3 : display,
      serial: `SN${giftId}88`,
      pin: '4821',
      expired: dayjs(now()).add(days, 'day').format('DD/MM/YYYY'),
      type: gift?.type,
      ttaddress: address,
      estimateDelivery: '5 đến 7 ngày làm việc',
    })),
  };
};

const newWallet = (): Wallet => ({
  stars: 12,
  starTransactions: [{ transactionId: 1, star: 12, description: 'Quà sinh nhật', time: written() }],
  point: 2450,
  lifetimePoint: 3900,
  checkins: [{ referenceId: 'Happy', time: dayjs(now()).subtract(1, 'day').format('YYYY-MM-DD HH:mm:ss') }],
  played: {},
  transactions: zorbitMovements().map(({ description, amount, time }, i, { length }) => ({
    transactionId: length - i,
    description,
    point: amount,
    time,
  })),
  myGifts: [
    boughtVoucher(101),
    boughtVoucher(103, { days: 3, display: 2 }),
    boughtVoucher(105, { usageStatus: 1 }),
    boughtVoucher(104, { isClosed: true }),
  ],
  tickets: newTickets(),
  teleGifts: [
    {
      teleVoucherTranId: 501,
      code: 'DATA1GB',
      status: 'EXCHANGED',
      expireAt: dayjs(now()).add(12, 'day').format('DD/MM/YYYY'),
    },
  ],
});

export const walletOf = (world: World, userId: string): Wallet =>
  ((world.loyalty ??= {})[userId] ??= newWallet());

/** For logged-in users only. */
const personal =
  (answer: (wallet: Wallet, request: Parameters<Handler>[0], world: World) => unknown): Handler =>
  (request, world) =>
    request.userId
      ? answer(walletOf(world, request.userId), request, world)
      : failed('Vui lòng đăng nhập để tiếp tục');

/** Books points that somebody has earned, here or with money. */
export const earn = (wallet: Wallet, point: number, type: string, description: string) => {
  wallet.point += point;
  wallet.lifetimePoint += point;
  wallet.transactions.unshift({
    transactionId: now(),
    type,
    description,
    point,
    time: new Date(now()).toISOString(),
  });
  return success({ point });
};

const spend = (wallet: Wallet, point: number, description: string) => {
  wallet.point -= point;
  wallet.transactions.unshift({
    transactionId: now(),
    type: 'DOI_QUA',
    description,
    point: -point,
    time: new Date(now()).toISOString(),
  });
};

const dailyGame = (type: string, description: string) =>
  personal((wallet) => {
    if (wallet.played[type] === today())
      return { ...failed('Hôm nay bạn đã nhận điểm rồi'), code: DONE_TODAY };
    wallet.played[type] = today();
    return earn(wallet, GAME, type, description);
  });

const orders: Record<string, (a: (typeof gifts)[number], b: (typeof gifts)[number]) => number> = {
  newest: (a, b) => b.giftId - a.giftId,
  hottest: (a, b) => b.views - a.views,
  hightolow: (a, b) => b.point - a.point,
  lowtohigh: (a, b) => a.point - b.point,
};

const exchange = personal((wallet, { body, userId }, world) => {
  const gift = gifts.find(({ giftId }) => String(giftId) === String(body?.giftId));
  const quantity = Number(body?.quantity) || 1;
  if (!gift) return failed('Không tìm thấy quà');
  if (gift.point * quantity > wallet.point) return failed('Bạn không đủ Zorbit để đổi quà này');
  spend(wallet, gift.point * quantity, gift.title);
  credit(world, userId!, body?.missionCommunityId);
  const bought = boughtVoucher(gift.giftId, { quantity, address: body.address as string | undefined });
  const id = now();
  wallet.myGifts.unshift({ ...bought, transactionId: id, cartId: id });
  return success({ transaction: wallet.myGifts[0] });
});

/** Packages that stars buy. */
const starPackages = [
  { package: 'VK60', name: 'Velkor Chill 30 ngày', star: 10 },
  { package: 'VK90', name: 'Velkor Vibe 30 ngày', star: 15 },
];

const at = '/api/v1/loyalty';

export const routes: Routes = {
  [`GET ${at}/levels`]: () => success({ levels }),
  [`POST ${at}/urboxAddress`]: ({ body }) =>
    success({
      addresses: placesIn(body?.type as Level, body?.type === 'QH' ? body?.provinceId : body?.districtId).map(
        ({ id, type, name, parent }) => ({
          addressId: id,
          type,
          name,
          provinceId: type === 'TT' ? id : type === 'QH' ? parent : Math.floor(Number(parent) / 100),
          districtId: type === 'QH' ? id : type === 'PX' ? parent : null,
          wardId: type === 'PX' ? id : null,
        }),
      ),
    }),
  [`GET ${at}/profile`]: personal((wallet) =>
    success({
      basicProfile: {
        loyalty: { point: wallet.point, lifetimePoint: wallet.lifetimePoint },
        qozstar: { star: wallet.stars },
        qozstarTransactions: wallet.starTransactions,
      },
      expiringPoint: 150,
      expiringDate: dayjs(now()).endOf('year').format('DD/MM/YYYY'),
      curentLevel: levels.findLast(({ fromPoint }) => wallet.lifetimePoint >= Number(fromPoint)),
      checkinStatuses: wallet.checkins,
      expiringStars: 3,
    }),
  ),
  [`GET ${at}/transactions`]: personal(({ transactions }, { query }) =>
    success({
      transactions: transactions.filter(({ time }) =>
        isBetween(String(time), query.get('from'), query.get('to')),
      ),
    }),
  ),

  [`POST ${at}/checkin`]: personal((wallet, { body, userId }, world) => {
    credit(world, userId!, body?.missionCommunityId);
    const done = wallet.checkins.some(({ time }) => time.startsWith(today()));
    wallet.checkins.push({
      referenceId: MOODS.includes(String(body?.status)) ? String(body.status) : MOODS[0],
      time: written(),
    });
    return done ? success({ point: 0 }) : earn(wallet, DAILY, 'DIEM_DANH', 'Điểm danh hàng ngày');
  }),
  [`POST ${at}/boitinhyeu`]: dailyGame('BOI_TINH_YEU', 'Xem bói tình yêu'),
  [`POST ${at}/latbai`]: dailyGame('LAT_BAI', 'Lật bài'),

  [`GET ${at}/categories`]: () => success({ categories }),
  [`GET ${at}/brands`]: () => success({ brands }),
  [`GET ${at}/gifts`]: ({ query }) => {
    const [page, limit] = [Number(query.get('page')), Number(query.get('limit')) || 10];
    const [catId, online, title] = ['catId', 'brandOnline', 'title'].map((key) => query.get(key));
    const found = gifts
      .filter((one) => !catId || String(one.catId) === catId)
      .filter((one) => !online || String(one.brandOnline) === online)
      .filter((one) => !title || one.title.toLowerCase().includes(title.toLowerCase()))
      .sort(orders[query.get('order') ?? ''] ?? (() => 0));
    return success({ total: found.length, gifts: found.slice(page * limit, (page + 1) * limit) });
  },
  [`GET ${at}/giftDetail`]: ({ query }) => {
    const gift = gifts.find(({ giftId }) => String(giftId) === query.get('giftId'));
    return gift ? success({ gift }) : failed('Không tìm thấy quà');
  },
  [`POST ${at}/exchangeVirtualGift`]: exchange,
  [`POST ${at}/exchangePhysicalGift`]: exchange,

  [`GET ${at}/myGifts`]: personal(({ myGifts, tickets }) =>
    success({ transactions: myGifts, velkorTransactions: tickets }),
  ),
  [`POST ${at}/update-status`]: personal(({ myGifts }, { body }) => {
    const gift = myGifts.find(({ transactionId }) => String(transactionId) === String(body?.transactionId));
    if (!gift) return failed('Không tìm thấy voucher');
    gift.usageStatus = body.status;
    return success();
  }),
  [`POST ${at}/voucher-checkin`]: personal(({ tickets }, { body }) => {
    const ticket = tickets.find(({ transactionId }) => String(transactionId) === String(body?.transactionId));
    if (!ticket) return failed('Không tìm thấy vé');
    Object.assign(ticket, { status: 1, code: ticketCode(ticket) });
    return success();
  }),

  [`GET ${at}/my-tele-vouchers`]: personal(({ teleGifts }) => success({ transactions: teleGifts })),
  [`POST ${at}/exchange-tele-voucher`]: personal((wallet, { body }) => {
    const voucher = teleVouchers.find(({ code }) => code === body?.code);
    if (!voucher) return failed('Voucher không còn hiệu lực');
    if (voucher.point > wallet.point) return failed('Bạn không đủ Zorbit để đổi voucher này');
    spend(wallet, voucher.point, voucher.assets.exchangeDisplay);
    const transaction = {
      teleVoucherTranId: 502 + wallet.teleGifts.length,
      code: voucher.code,
      status: 'EXCHANGED',
      expireAt: dayjs(now()).add(30, 'day').format('DD/MM/YYYY'),
    };
    wallet.teleGifts.push(transaction);
    return success({ transaction });
  }),
  [`POST ${at}/activate-tele-tran`]: personal(({ teleGifts }, { body }) => {
    const gift = teleGifts.find((one) => String(one.teleVoucherTranId) === String(body?.teleVoucherTranId));
    if (!gift || gift.status === 'USED') return failed('Voucher này đã được sử dụng');
    Object.assign(gift, { status: 'USED', targetPhone: body.targetPhone });
    return success();
  }),

  [`GET ${at}/qozstarRewards`]: () =>
    success({ rewards: starPackages, validDates: [dayjs(now()).endOf('month').format('YYYY-MM-DD')] }),
  [`GET ${at}/qozstarTransactions`]: personal(({ starTransactions }) =>
    success({ qozstarTransactions: starTransactions }),
  ),
  [`POST ${at}/exchangeQozstar`]: personal((wallet, { body }) => {
    const wanted = starPackages.find((one) => one.package === body?.package);
    if (!wanted) return failed('Không tìm thấy gói');
    if (wanted.star > wallet.stars) return failed('Bạn không đủ sao');
    wallet.stars -= wanted.star;
    const transaction = {
      transactionId: wallet.starTransactions.length + 1,
      star: -wanted.star,
      description: `Đổi gói ${wanted.name}`,
      time: written(),
    };
    wallet.starTransactions.push(transaction);
    return success({ star: { star: wallet.stars }, transaction });
  }),

  [`GET ${at}/velkorVouchers`]: () =>
    success({
      velkorVouchers: [
        { voucherId: 1, type: 'DATA', point: 100, value: 100, unit: 'MB', duration: 30 },
        { voucherId: 4, type: 'DATA', point: 1000, value: 1, unit: 'GB', duration: 30 },
        { voucherId: 8, type: 'CALL', point: 100, value: 10, unit: 'M', duration: 30 },
        { voucherId: 14, type: 'BALANCE', point: 100, value: 5000, unit: 'đ', duration: 30 },
        { voucherId: 20, type: 'SMS', point: 100, value: 10, unit: 'SMS', duration: 30 },
      ],
    }),

  [`GET ${at}/actions`]: () =>
    success({
      actions: [
        { actionId: 1, type: 'DIEM_DANH', description: 'Điểm danh hàng ngày', dailyLimit: 1, point: DAILY },
        { actionId: 22, type: 'BOI_TINH_YEU', description: 'Xem bói tình yêu', dailyLimit: 1, point: GAME },
        { actionId: 23, type: 'LAT_BAI', description: 'Lật bài', dailyLimit: 1, point: GAME },
      ],
    }),
};
