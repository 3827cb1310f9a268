import dayjs from 'dayjs';
import { now } from '../clock';
import { boughtVoucher } from '../chat/loyalty';
import { card } from '../data/pictures';
import { gifts } from '../data/vouchers';
import { sceneUrl } from '../game/art';
import { bad, fine, type Routes } from '../http';
import { inContest, localTime, RECEIVED_EARLIER, type Contestant } from './contestants';
import { weeks } from './missionMap';

const rows: [name: string, scene: string, recipient: 'MEMBER' | 'SCHOOL', point: number, quantity: number][] =
  [
    ['Chuyến đi Đà Lạt cho cả lớp', 'contestTrip', 'SCHOOL', 0, 1],
    ['Đêm nhạc tại trường', 'contestNight', 'SCHOOL', 0, 3],
    ['Máy tính bảng cho câu lạc bộ', 'contestTablet', 'SCHOOL', 0, 5],
    ['Tai nghe không dây', 'contestHeadphones', 'MEMBER', 2000, 20],
    ['Voucher trà sữa 50.000đ', 'contestTea', 'MEMBER', 300, 500],
    ['Một tháng Velkor Vibe', 'contestVibe', 'MEMBER', 600, 200],
  ];

const rewards = rows.map(([name, scene, rewardRecipient, point, quantity], i) => ({
  rewardId: i + 1,
  name,
  description: `${name} dành cho ${rewardRecipient === 'SCHOOL' ? 'trường' : 'bạn'} dẫn đầu bảng xếp hạng.`,
  images: [sceneUrl(scene)],
  point,
  quantity,
  remainingQuantity: Math.ceil(quantity * 0.6),
  rewardRecipient,
  status: 1,
  order: i + 1,
}));

interface Gift {
  /** The list that it stands in: one of each can be collected. */
  list: 'school' | 'member' | 'giveAway' | 'earlier';
  id: number;
  name: string;
  sign: string;
  colour: string;
  left: number | string;
  /** In the partner's catalogue; without it the gift is a coupon for the vending machines. */
  giftId?: number;
  /** The time to collect it is over. */
  closed?: boolean;
  used?: boolean;
}

const gift = (
  list: Gift['list'],
  id: number,
  name: string,
  picture: string,
  left: Gift['left'],
  more = {},
): Gift => {
  const [sign, colour] = picture.split(' ');
  return { list, id, name, sign, colour, left, ...more };
};

/** Week 2 has gifts for the school and for the best students; a give-away is open to everybody. */
const offers = [
  gift('school', 7101, 'Trà sữa trân châu size L', '🧋 #FFD9A8', 12, { giftId: 101 }),
  gift('school', 7102, 'Vé xem phim 2D cuối tuần', '🍿 #FFC2E6', 5, { giftId: 105 }),
  gift('school', 7103, 'Coupon máy bán hàng 20.000đ', '🥤 #A9EADF', 28),
  gift('school', 7104, 'Combo bánh mì và cà phê sữa cho cả nhóm', '🥖 #D9CCFF', 0, { giftId: 103 }),
  gift('member', 7001, 'Thẻ quà tặng sách 50.000đ', '📚 #BFE3FF', 8, { giftId: 107 }),
  gift('member', 7002, 'Coupon máy bán hàng 10.000đ', '🥤 #A9EADF', '3'),
  gift('member', 7004, 'Bắp rang và nước ngọt', '🍿 #FFC2E6', 4, { giftId: 106, closed: true }),
  gift('member', 7005, 'Vé đôi suất khuya', '🎬 #D9CCFF', '0', { giftId: 112 }),
  gift('giveAway', 7003, 'Quà thứ Sáu: coupon 20.000đ', '🎁 #FFB8DF', 6),
  gift('giveAway', 7006, 'Giảm 20.000đ cho 2 chuyến xe', '🛵 #BFE3FF', 18, { giftId: 109 }),
  gift('giveAway', 7007, 'Sổ tay bìa cứng Pako', '📒 #FFD9A8', 2, { giftId: 108, closed: true }),
  gift('earlier', RECEIVED_EARLIER.coupon, 'Coupon máy bán hàng 10.000đ', '🥤 #A9EADF', 0),
  gift('earlier', RECEIVED_EARLIER.voucher, 'Bánh mì đặc biệt', '🥖 #FFD9A8', 0, {
    giftId: 104,
    used: true,
  }),
];

const expires = (days: number) => dayjs(now()).add(days, 'day').endOf('day');
const value = ({ name }: Gift) => (name.includes('10.000') ? 10_000 : 20_000);

const rewardOf = ({ name, sign, colour, giftId }: Gift) => ({
  name,
  images: [card(sign, colour)],
  source: giftId ? 'URBOX' : 'SNB',
});
const leftOf = (me: Contestant, { id, left }: Gift) => (me.taken[id] ? Number(left) - 1 : left);

const offersIn = (list: Gift['list'], me: Contestant) =>
  offers
    .filter((one) => one.list === list)
    .map((one) => ({
      ...rewardOf(one),
      rewardHistoryId: one.id,
      rewardId: one.id - 6000,
      voucherExpirationDate: localTime(expires(30)),
      redeemExpirationDate: localTime(expires(one.closed ? -1 : 5)),
      endTime: localTime(expires(5)),
      remainingQuantity: leftOf(me, one),
      redeemed: me.taken[one.id] ? 1 : 0,
    }));

const schoolOffers = (me: Contestant) =>
  offersIn('school', me).map(({ rewardHistoryId, remainingQuantity, redeemed, ...reward }) => ({
    schoolRewardHistoryId: rewardHistoryId,
    remainingQuantity,
    redeemed,
    VELKOR_COMMUNITY_REWARD: reward,
  }));

/** The school and its student were among the best in the second week alone. */
const inTop = (query: URLSearchParams) => query.get('from') === weeks[1].startTime;

const asHistory = (me: Contestant) => (one: Gift) => ({
  rewardHistoryId: one.id,
  createdAt: me.taken[one.id],
  expirationDate: localTime(expires(30)),
  giftCode: `SNB-${one.id}-${value(one) / 1000}`,
  VELKOR_COMMUNITY_REWARD: {
    ...rewardOf(one),
    desciption: one.giftId ? 'Dùng tại cửa hàng của đối tác' : 'Dùng tại máy bán hàng tự động S&B',
    voucherExpirationDate: expires(30).format('DD/MM/YYYY'),
  },
  ...(one.giftId
    ? {
        VELKOR_COMMUNITY_URBOX_TRANSACTION: boughtVoucher(one.giftId, { usageStatus: one.used ? 1 : 0 }),
        VELKOR_COMMUNITY_URBOX_GIFT: gifts.find(({ giftId }) => giftId === one.giftId),
      }
    : { VELKOR_COMMUNITY_SNB_COUPON: { mainBalance: value(one), expireAt: localTime(expires(30)) } }),
});

/** The newest first. */
const historyOf = (me: Contestant) =>
  offers
    .filter((one) => me.taken[one.id])
    .map(asHistory(me))
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));

const DOUBLE = 7201;

const take = (me: Contestant, id: number) => {
  if (me.taken[id]) return bad('Bạn đã nhận quà này rồi');
  me.taken[id] = localTime();
  return fine({ rewardHistoryId: id });
};

const takeOffer = (me: Contestant, id: unknown) => {
  const wanted = offers.find((one) => String(one.id) === String(id));
  if (!wanted) return bad('Không tìm thấy quà');
  if (wanted.closed || !Number(wanted.left)) return bad('Quà này không còn nhận được nữa');
  const isOver = offers.some((one) => one.list === wanted.list && one.id !== wanted.id && me.taken[one.id]);
  return isOver ? bad('Bạn đã nhận một món khác rồi') : take(me, wanted.id);
};

/** Vending machines in the middle of Hà Nội; nobody has placed the last one. */
const machines = [
  {
    name: 'Máy S&B Hồ Gươm',
    address: 'Tầng 1, 7 Đinh Tiên Hoàng, Hoàn Kiếm, Hà Nội',
    coordinates: [21.0308, 105.8523],
  },
  {
    name: 'Máy S&B Ga Hà Nội',
    address: '120 Lê Duẩn, Hoàn Kiếm, Hà Nội',
    coordinates: ['21.0245', '105.8412'],
  },
  { name: 'Máy S&B Thư viện', address: '31 Tràng Thi, Hoàn Kiếm, Hà Nội', coordinates: [21.0269, 105.8469] },
  {
    name: 'Máy S&B Sảnh A1 & Ký túc xá',
    address: '1 Đại Cồ Việt, Hai Bà Trưng, Hà Nội',
    coordinates: [21.0045, 105.8452],
  },
  { name: 'Máy S&B Chợ Đồng Xuân', address: 'Cổng số 3, Đồng Xuân, Hoàn Kiếm, Hà Nội', coordinates: null },
];

/** In degrees, well enough for one town. */
const nearest = (latitude: number, longitude: number) => {
  const far = ({ coordinates: at }: (typeof machines)[number]) =>
    at ? Math.hypot(Number(at[0]) - latitude, Number(at[1]) - longitude) : Infinity;
  return machines.toSorted((a, b) => far(a) - far(b));
};

const at = '/api/community/v1/app';

/** What schools and students can win, and what they have taken. */
export const routes: Routes = {
  [`GET ${at}/reward`]: () => fine({ rows: rewards, count: rewards.length }),
  [`GET ${at}/give-away`]: inContest((me) => fine(offersIn('giveAway', me))),
  [`GET ${at}/week-rewards`]: inContest((me, { query }) => fine(inTop(query) ? offersIn('member', me) : [])),
  [`GET ${at}/school/week-reward-histories`]: inContest((me, { query }) =>
    fine(inTop(query) ? schoolOffers(me) : []),
  ),
  [`GET ${at}/school-remain-gifts`]: () => fine(85),
  [`GET ${at}/school-total-gifts`]: () => fine(120),
  [`GET ${at}/reward-double`]: inContest((me) =>
    fine({
      rewardHistoryId: DOUBLE,
      redeemed: me.taken[DOUBLE] ? 1 : 0,
      expirationDate: localTime(dayjs(now()).endOf('day')),
    }),
  ),
  [`POST ${at}/reward/redeem`]: inContest((me, { body }) =>
    Number(body?.rewardHistoryId) === DOUBLE ? take(me, DOUBLE) : takeOffer(me, body?.rewardHistoryId),
  ),
  [`POST ${at}/reward/redeem-school`]: inContest((me, { body }) =>
    takeOffer(me, body?.schoolRewardHistoryId),
  ),
  [`GET ${at}/all-reward-history`]: inContest((me) => fine(historyOf(me))),
  [`GET ${at}/reward-history`]: inContest((me) => fine(historyOf(me))),
  [`GET ${at}/reward-history/:id`]: inContest((me, { params }) => {
    const found = historyOf(me).find(({ rewardHistoryId }) => String(rewardHistoryId) === params.id);
    return found ? fine(found) : bad('Không tìm thấy quà');
  }),
  [`POST ${at}/snb/find-machine`]: ({ body }) =>
    fine(nearest(Number(body?.latitude), Number(body?.longitude))),
};
