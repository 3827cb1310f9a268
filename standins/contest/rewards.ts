import dayjs from 'dayjs';
import { boughtVoucher } from '../chat/loyalty';
import { card } from '../data/pictures';
import { gifts } from '../data/vouchers';
import { sceneUrl } from '../game/art';
import { bad, fine, type Routes } from '../http';
import { inContest, localTime, type Contestant } from './contestants';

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

const SNB = { name: 'Coupon máy bán hàng 20.000đ', image: card('🥤', '#C9F2DE'), source: 'SNB' };
const URBOX = { name: 'Trà sữa trân châu size L', image: card('🧋', '#FFE3C2'), source: 'URBOX' };
const expires = (days: number) => dayjs().add(days, 'day');

/** What a student may take this week; the first give-away is open to everybody. */
const offers = [
  { rewardHistoryId: 7001, rewardId: 5, ...URBOX },
  { rewardHistoryId: 7002, rewardId: 6, ...SNB },
  { rewardHistoryId: 7003, rewardId: 7, ...SNB, name: 'Quà thứ Sáu: coupon 20.000đ' },
];

const asOffer = (me: Contestant) => (offer: (typeof offers)[number]) => ({
  ...offer,
  images: [offer.image],
  voucherExpirationDate: localTime(expires(30)),
  redeemExpirationDate: localTime(expires(5)),
  remainingQuantity: 12,
  redeemed: me.taken[offer.rewardHistoryId] ? 1 : 0,
});

const asHistory = (me: Contestant) => (offer: (typeof offers)[number]) => ({
  rewardHistoryId: offer.rewardHistoryId,
  createdAt: me.taken[offer.rewardHistoryId],
  expirationDate: localTime(expires(30)),
  giftCode: `VIZ${offer.rewardHistoryId}`,
  VELKOR_COMMUNITY_REWARD: {
    name: offer.name,
    images: [offer.image],
    desciption: 'Quà từ cuộc thi giữa các trường',
    source: offer.source,
    voucherExpirationDate: expires(30).format('DD/MM/YYYY'),
  },
  ...(offer.source === 'SNB'
    ? { VELKOR_COMMUNITY_SNB_COUPON: { mainBalance: 20000, expireAt: localTime(expires(30)) } }
    : {
        VELKOR_COMMUNITY_URBOX_TRANSACTION: boughtVoucher(101),
        VELKOR_COMMUNITY_URBOX_GIFT: gifts.find(({ giftId }) => giftId === 101),
      }),
});

const historyOf = (me: Contestant) =>
  offers.filter((one) => me.taken[one.rewardHistoryId]).map(asHistory(me));

const SCHOOL_VOUCHER = 7101;
const DOUBLE = 7201;

const take = (me: Contestant, id: number) => {
  if (me.taken[id]) return bad('Bạn đã nhận quà này rồi');
  me.taken[id] = localTime();
  return fine({ rewardHistoryId: id });
};

const machines = [
  ['Máy S&B Thư viện', '15 Lê Lợi, Quận 1, TP. Hồ Chí Minh', 10.7731, 106.7009],
  ['Máy S&B Ký túc xá khu B', 'Linh Trung, Thủ Đức, TP. Hồ Chí Minh', 10.8792, 106.7808],
  ['Máy S&B Sảnh A1', '1 Đại Cồ Việt, Hai Bà Trưng, Hà Nội', 21.0045, 105.8452],
].map(([name, address, latitude, longitude]) => ({ name, address, coordinates: [latitude, longitude] }));

const at = '/api/community/v1/app';

/** What schools and students can win, and what they have taken. */
export const routes: Routes = {
  [`GET ${at}/reward`]: () => fine({ rows: rewards, count: rewards.length }),
  [`GET ${at}/give-away`]: inContest((me) => fine(offers.slice(2).map(asOffer(me)))),
  [`GET ${at}/week-rewards`]: inContest((me) => fine(offers.slice(0, 2).map(asOffer(me)))),
  [`GET ${at}/school/week-reward-histories`]: inContest((me) =>
    fine([
      {
        schoolRewardHistoryId: SCHOOL_VOUCHER,
        remainingQuantity: 85,
        redeemed: me.taken[SCHOOL_VOUCHER] ? 1 : 0,
        VELKOR_COMMUNITY_REWARD: {
          name: URBOX.name,
          images: [URBOX.image],
          source: URBOX.source,
          voucherExpirationDate: localTime(expires(30)),
        },
      },
    ]),
  ),
  [`GET ${at}/school-remain-gifts`]: () => fine(85),
  [`GET ${at}/school-total-gifts`]: () => fine(120),
  [`GET ${at}/reward-double`]: inContest((me) =>
    fine({
      rewardHistoryId: DOUBLE,
      redeemed: me.taken[DOUBLE] ? 1 : 0,
      expirationDate: localTime(dayjs().endOf('day')),
    }),
  ),
  [`POST ${at}/reward/redeem`]: inContest((me, { body }) => {
    const id = Number(body?.rewardHistoryId);
    const isKnown = id === DOUBLE || offers.some(({ rewardHistoryId }) => rewardHistoryId === id);
    return isKnown ? take(me, id) : bad('Không tìm thấy quà');
  }),
  [`POST ${at}/reward/redeem-school`]: inContest((me, { body }) =>
    Number(body?.schoolRewardHistoryId) === SCHOOL_VOUCHER
      ? take(me, SCHOOL_VOUCHER)
      : bad('Không tìm thấy quà'),
  ),
  [`GET ${at}/all-reward-history`]: inContest((me) => fine(historyOf(me))),
  [`GET ${at}/reward-history`]: inContest((me) => fine(historyOf(me))),
  [`GET ${at}/reward-history/:id`]: inContest((me, { params }) => {
    const found = historyOf(me).find(({ rewardHistoryId }) => String(rewardHistoryId) === params.id);
    return found ? fine(found) : bad('Không tìm thấy quà');
  }),
  [`POST ${at}/snb/find-machine`]: () => fine(machines),
};
