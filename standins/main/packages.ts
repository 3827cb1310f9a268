import dayjs from 'dayjs';
import type { RegisteredPackage } from '../../app/services/api/AccountApi';
import { earn, walletOf } from '../chat/loyalty';
import { now } from '../clock';
import { credit } from '../contest/contestants';
import { ok, refuse, textOf, type Routes } from '../http';
import { personal } from '../sessions';
import type { World } from '../world';

declare module '../world' {
  interface World {
    registered?: Record<string, Registered[]>;
    /** What packages cost since today, by code. The catalogue that the app holds still says the old price. */
    newPrices?: Record<string, number>;
  }
}

/** `dataRemain` stands here once it has been used up: 0. Then the package can be had anew. */
type Registered = Pick<RegisteredPackage, 'packageCode' | 'packageName' | 'expireTime' | 'dataRemain'>;

const UNITS = { 1: 'hour', 2: 'day', 3: 'month' } as const;
type Unit = keyof typeof UNITS;
const [HOURS, DAYS, MONTHS] = [1, 2, 3] as const;

const tiers = [
  {
    name: 'Velkor Chill',
    price: 60,
    data: '3GB/Ngày',
    dataEn: '3GB/Day',
    colour: '#0E8F9C',
    soft: '#DEFCF9',
    icons: 2,
  },
  {
    name: 'Velkor Vibe',
    price: 90,
    data: '5GB/Ngày',
    dataEn: '5GB/Day',
    colour: '#7A3FE0',
    soft: '#EFE6FF',
    icons: 3,
  },
  {
    name: 'Velkor Max',
    price: 120,
    data: '7GB/Ngày',
    dataEn: '7GB/Day',
    colour: '#0071CE',
    soft: '#E1F8FF',
    icons: 4,
  },
];
const terms = [
  { months: 1, suffix: '', efficiency: 30, efficiencyType: DAYS, efficiency_text: '30 ngày', point: 5000 },
  {
    months: 3,
    suffix: ' 3 tháng',
    efficiency: 3,
    efficiencyType: MONTHS,
    efficiency_text: '3 tháng',
    point: 10000,
  },
  {
    months: 6,
    suffix: ' nửa năm',
    efficiency: 6,
    efficiencyType: MONTHS,
    efficiency_text: '6 tháng',
    point: 15000,
  },
  {
    months: 12,
    suffix: ' dài lâu',
    efficiency: 12,
    efficiencyType: MONTHS,
    efficiency_text: '12 tháng',
    point: 20000,
  },
];
const friends = ['chat', 'photos', 'videos', 'music'];
const gradients = [
  ['#14918A', '#0B5F6B'],
  ['#8B4BE8', '#4F2CC0'],
  ['#0A6FD6', '#0B49B8'],
];

/** One group for each term, in it one package for each tier. */
const packageGroups = terms.map(({ months, suffix, point, ...efficiency }, group) =>
  tiers.map(({ name, price, colour, soft, icons, ...tier }, i) => ({
    id: group * 3 + i + 1,
    code: `${months === 1 ? '' : months}VK${price}`,
    title: name + suffix,
    description: `${name}: ${tier.data.replace('/Ngày', ' mỗi ngày')}, thả ga mạng xã hội`,
    price: price * months * 1000,
    point,
    ...tier,
    ...efficiency,
    call: 'Miễn phí cuộc gọi dưới 10 phút nội mạng Velkor và Corvanet',
    sms: 'Miễn phí 500 SMS nội mạng Velkor và Corvanet',
    type: group + 1,
    type_name: `${months} tháng`,
    contentColor: colour,
    backgroundColor: soft,
    backgroundWeb: `cms://packages/package-${i + 1}.png`,
    banner: `cms://packages/banner-${i + 1}.png`,
    assets: JSON.stringify({
      colors: gradients[i],
      start: { x: 0, y: 0 },
      end: { x: 1, y: 1 },
      textColor: '#FFFFFF',
    }),
    promotionText: 'Miễn phí data',
    promotionIcons: friends
      .slice(0, icons)
      .map((one) => `cms://packages/${one}.png`)
      .join(','),
    promotionContent: months > 1 ? 'Tặng 10%' : '',
    promotionAddtional: [{ key: 'Gia hạn:', value: 'Tự động, dễ huỷ' }],
    guide: `Soạn DK ${months === 1 ? '' : months}VK${price} gửi 1789 hoặc đăng ký ngay trong ứng dụng.`,
    needConfirm: 1,
  })),
);

/** The packages that a number can live on, one at a time; the others come on top. */
export const basePackages = packageGroups.flat();
export const exclusive = basePackages.map(({ code }) => code);
/** These take each other's place by themselves; among the others the old one has to be cancelled first. */
export const replacing = ['VK90', '3VK90', '6VK90', '12VK90'];

const topping = (
  id: number,
  code: string,
  title: string,
  data: string,
  price: number,
  [efficiency, efficiencyType, efficiency_text]: [number, Unit, string],
  group = 'Topping',
) => ({
  id,
  code,
  title,
  data,
  dataEn: data.replace('giờ', 'Hour').replace('ngày', 'Days'),
  price,
  efficiency,
  efficiencyType,
  efficiency_text,
  type_name: group,
  point: price / 50,
  description: `${data.replace('/', ' trong ')}, dùng là có ngay`,
  call: '0',
  sms: '0',
  type: 6,
  contentColor: '#6E3BD1',
  backgroundColor: '#EFE6FF',
  backgroundWeb: `cms://packages/package-${code}.png`,
  assets: JSON.stringify({
    colors: ['#FFFFFF', '#D3EBFF'],
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    textColor: '#14187E',
    btnBg: '#FF9BD6',
  }),
  promotionAddtional: [
    { key: 'Thời hạn:', value: efficiency_text },
    { key: 'Chat, gọi qua Velkor:', value: 'Miễn phí' },
  ],
  needConfirm: 1,
});

const additions = [
  [
    topping(161, 'VKD5', 'Data 1 ngày', '1GB/24giờ', 5000, [24, HOURS, '24 giờ'], 'Gói ngày'),
    topping(162, 'VKD10', 'Data 3 ngày', '3GB/3 ngày', 10000, [3, DAYS, '3 ngày'], 'Gói ngày'),
  ],
  [
    topping(171, 'VKT15', 'Topping học bài', '5GB/7 ngày', 15000, [7, DAYS, '7 ngày']),
    topping(172, 'VKT30', 'Topping cày phim', '12GB/15 ngày', 30000, [15, DAYS, '15 ngày']),
    topping(173, 'VKT50', 'Topping du lịch', '25GB/30 ngày', 50000, [30, DAYS, '30 ngày']),
  ],
];

type Package = (typeof packageGroups)[number][number] | (typeof additions)[number][number];
const all: Package[] = [...basePackages, ...additions.flat()];

const expiry = ({ efficiency, efficiencyType }: Package) =>
  dayjs(now()).add(efficiency, UNITS[efficiencyType]).format('DD/MM/YYYY HH:mm:ss');

export const registeredOf = (world: World, userId: string): Registered[] =>
  ((world.registered ??= {})[userId] ??= [
    {
      packageCode: 'VK90',
      packageName: 'Velkor Vibe',
      expireTime: dayjs(now()).add(17, 'day').format('DD/MM/YYYY HH:mm:ss'),
    },
  ]);

/** Uses up the data of all that somebody has. */
export const spendData = (world: World, userId: string) => {
  for (const one of registeredOf(world, userId)) one.dataRemain = 0;
};

/** What the subscriber's packages hold, with some of it used up. */
export const inUse = (world: World, userId: string) =>
  registeredOf(world, userId).map((one) => {
    const pack = all.find(({ code }) => code === one.packageCode);
    const data = (parseFloat(pack?.data ?? '') || 0) * 1024;
    const isBase = basePackages.some(({ code }) => code === one.packageCode);
    return {
      data,
      dataRemain: Math.round(data * 0.64),
      ...one,
      othersCall: isBase ? 50 : 0,
      othersCallRemain: isBase ? 38 : 0,
      networkSms: isBase ? 500 : 0,
      networkSmsRemain: isBase ? 496 : 0,
    };
  });

const priceOf = ({ code, price }: Package, { newPrices }: World) => newPrices?.[code] ?? price;

/** The list is the same for everybody; only the detail knows what the asker has. */
const seenBy = (pack: Package, world: World, userId: string | null) => {
  const mine = userId ? registeredOf(world, userId).map(({ packageCode }) => packageCode) : [];
  const isBase = basePackages.some(({ code }) => code === pack.code);
  return {
    ...pack,
    price: priceOf(pack, world),
    registered: mine.includes(pack.code) ? 1 : 0,
    cancelOld:
      isBase && mine.some((code) => code !== pack.code && basePackages.some((one) => one.code === code))
        ? 1
        : 0,
    others: basePackages.filter(({ code, type }) => type === pack.type && code !== pack.code),
  };
};

/** What a package earns in the school contest. */
const rewardOf = ({ price }: Package) => ({
  point: price / 500,
  spin: Math.max(1, Math.round(price / 50000)),
});
/** A list or a package that is asked for by a mission of the contest says what it earns there. */
const withReward = <T extends Package>(pack: T, mission: unknown) =>
  mission ? { ...pack, communityReward: rewardOf(pack) } : pack;

const matching = <T extends Package>(list: T[][], search: unknown): T[][] => {
  const text = textOf(search).toLowerCase();
  return list.map((group) =>
    group.filter(({ code, title }) => `${code} ${title}`.toLowerCase().includes(text)),
  );
};

export const routes: Routes = {
  'POST /api/package/list': ({ body }) =>
    ok(
      matching([...packageGroups, additions[1]], body?.text_search).map((group) =>
        group.map((pack) => withReward(pack, body?.missionCommunityId)),
      ),
      {
        hotPackages: [packageGroups[0][1], packageGroups[0][2], packageGroups[2][1]],
        packageAddition: matching(additions, body?.text_search),
      },
    ),

  'POST /api/package/detail': ({ body, userId }, world) => {
    const pack = all.find(
      ({ id, code }) => String(id) === String(body?.package_id) || code === body?.package_code,
    );
    return pack
      ? ok(withReward(seenBy(pack, world, userId), body?.missionCommunityId))
      : refuse('Gói cước không còn được cung cấp');
  },

  'POST /api/package/register': personal((person, { body }, world) => {
    const pack = all.find(({ id }) => String(id) === String(body?.package_id));
    if (!pack) return refuse('Gói cước không còn được cung cấp');
    const price = priceOf(pack, world);
    if (person.balance < price) return refuse('Tài khoản của bạn không đủ để đăng ký gói cước này');
    const mine = registeredOf(world, person.userId);
    const held = mine.findIndex(({ packageCode }) => packageCode === pack.code);
    if (held >= 0 && mine[held].dataRemain !== 0)
      return refuse(`Bạn đang dùng gói ${pack.code} và vẫn còn data`);
    const old = mine.findIndex(({ packageCode }) => exclusive.includes(packageCode));
    if (held < 0 && old >= 0 && exclusive.includes(pack.code)) {
      const { packageCode } = mine[old];
      if (![packageCode, pack.code].every((code) => replacing.includes(code)))
        return refuse(`Bạn cần huỷ gói ${packageCode} trước`);
      mine.splice(old, 1);
    }
    person.balance -= price;
    // A renewal is the same entry with a later end.
    mine.splice(held < 0 ? mine.length : held, 1, {
      packageCode: pack.code,
      packageName: pack.title,
      expireTime: expiry(pack),
    });
    earn(walletOf(world, person.userId), pack.point, 'GOI_CUOC', `Đăng ký gói ${pack.code}`);
    const { point, spin } = rewardOf(pack);
    credit(world, person.userId, body?.missionCommunityId, { point, turn: spin });
    return { ...ok(true), message: `Bạn đã đăng ký thành công gói ${pack.code}` };
  }),

  'POST /api/package/cancel': personal((person, { body }, world) => {
    const mine = registeredOf(world, person.userId);
    const at = mine.findIndex(({ packageCode }) => packageCode === body?.package_code);
    if (at < 0) return refuse('Bạn chưa đăng ký gói cước này');
    mine.splice(at, 1);
    return { ...ok(true), message: `Bạn đã huỷ gói ${body.package_code}` };
  }),
};
