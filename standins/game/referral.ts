import dayjs from 'dayjs';
import { now } from '../clock';
import { people } from '../data/people';
import { bad, fine, textOf, type Routes } from '../http';
import { basePackages } from '../main/packages';
import { subscriberOf, type World } from '../world';
import { playing } from './players';

declare module '../world' {
  interface World {
    referrals?: Record<string, Referral>;
  }
}

type Kind = 'PTM' | 'PACKAGE' | 'DOWNLOAD';

interface Entry {
  type: Kind;
  packageCodes: string;
  createdAt: string;
  invitedPhone: string;
  airTime: number;
  /** "promotion,turns", joined by ";". */
  promotions: string;
  coin: number;
  zorbit: number;
  /** The friend's SIM isn't active yet. */
  isPending?: boolean;
}

interface Referral {
  refDownload: string;
  refEdit: 0 | 1;
  referer?: { nickname: string; userId?: string; avatar?: string; fullname?: string };
  s2sDownloadRefId?: number;
  entries: Entry[];
}

const [ANH, HUY] = ['100201', '100202'];

const packed = (wanted: string) => {
  const { code, data, efficiency, efficiencyType, price } = basePackages.find((one) => one.code === wanted)!;
  return { code, data, efficiency, efficiencyType, price };
};

/** A package for a friend, and what it earns: [code, money, boxes, coins, Zorbit]. */
const offer = (
  type: Kind,
  [code, airTime, promotions, coin, zorbit]: [string, number, string, number, number],
) => ({ type, Package: packed(code), airTime, promotions, coin, zorbit });

const rewards = [
  ...(
    [
      ['VK60', 10000, '', 300, 0],
      ['3VK60', 20000, 'GIFT_BOX,1', 400, 200],
      ['VK90', 20000, 'GIFT_BOX,2', 500, 300],
      ['3VK90', 30000, 'GIFT_BOX,2;LUCKY_BOX,1', 700, 400],
      ['VK120', 30000, 'GIFT_BOX,3', 800, 500],
      ['3VK120', 50000, 'GIFT_BOX,4', 1200, 900],
    ] as [string, number, string, number, number][]
  ).map((one) => offer('PTM', one)),
  offer('PACKAGE', ['VK120', 10000, 'GIFT_BOX,1', 300, 150]),
  offer('PACKAGE', ['VK60', 5000, '', 200, 80]),
  { type: 'DOWNLOAD', Package: undefined, airTime: 0, promotions: '', coin: 100, zorbit: 50 },
];
const offerOf = (wanted: Kind, code = '') =>
  rewards.find(({ type, Package }) => type === wanted && (!code || Package?.code === code))!;

const KINDS: Kind[] = ['DOWNLOAD', 'PACKAGE', 'DOWNLOAD', 'PTM'];

/** What a friend brings who came that many hours ago. */
function entry(type: Kind, hoursAgo: number, number: number): Entry {
  const { Package, ...prizes } = offerOf(type, type === 'PTM' ? 'VK90' : '');
  return {
    ...prizes,
    type,
    packageCodes: Package?.code ?? '',
    createdAt: dayjs(now()).subtract(hoursAgo, 'hour').toISOString(),
    invitedPhone: `0795${String(100_000 + number * 7_391).slice(-6)}`,
  };
}

/** Friends brought over the last weeks: a list of more than one page. */
const entries = (): Entry[] =>
  Array.from({ length: 36 }, (_, i) => {
    const type = KINDS[i % KINDS.length];
    return { ...entry(type, i * 22, i), isPending: type === 'PTM' && i < 8 };
  });

/** Everybody has been brought by Lan: whoever wants to see a newcomer takes the `referer` away. */
const lan = people[0];
const referralOf = (world: World, userId: string): Referral =>
  ((world.referrals ??= {})[userId] ??= {
    refDownload: userId === ANH ? 'S2S.MINHANH' : `S2S.VELKOR${userId.slice(-3)}`,
    refEdit: 0,
    referer: { userId: lan.id, avatar: lan.avatar, nickname: lan.nickname, fullname: lan.fullname },
    s2sDownloadRefId: Number(lan.id),
    entries: userId === ANH ? entries() : [],
  });

/** What friends can be told to do: install the app, register a package, order a SIM, activate it. */
export type FriendsMove = 'DOWNLOAD' | 'PACKAGE' | 'PTM' | 'ACTIVATE';
export function playFriend(world: World, userId: string, move: FriendsMove) {
  const all = referralOf(world, userId).entries;
  if (move !== 'ACTIVATE') {
    all.unshift({ ...entry(move, 0, 40 + all.length), isPending: move === 'PTM' });
    return;
  }
  const waiting = all.findIndex(({ isPending }) => isPending);
  if (waiting < 0) return;
  const [friend] = all.splice(waiting, 1);
  all.unshift({ ...friend, isPending: false, createdAt: dayjs(now()).toISOString() });
}

/** The codes of all who can bring somebody: of people without a login, "S2S." and their name. */
const owners = (world: World) => [
  ...[ANH, HUY].map((id) => {
    const { avatar, nickname, name } = subscriberOf(world, id)!;
    return { userId: id, code: referralOf(world, id).refDownload, avatar, nickname, fullname: name };
  }),
  ...people.map(({ id, username, avatar, nickname, fullname }) => ({
    userId: id,
    code: `S2S.${username.replace(/[^a-z0-9]/g, '').toUpperCase()}`,
    avatar,
    nickname,
    fullname,
  })),
];

const turnsIn = (promotions: string) =>
  promotions.split(';').reduce((sum, one) => sum + (Number(one.split(',')[1]) || 0), 0);

const sums = (list: Entry[], prefix: 'total' | 'pending') => {
  const sum = (of: (entry: Entry) => number) => list.reduce((so, one) => so + of(one), 0);
  return {
    [`${prefix}AirTime`]: sum(({ airTime }) => airTime),
    [`${prefix}PromotionTurn`]: sum(({ promotions }) => turnsIn(promotions)),
    [`${prefix}Coin`]: sum(({ coin }) => coin),
    [`${prefix}Zorbit`]: sum(({ zorbit }) => zorbit),
  };
};

const profile = ({ entries: all, ...record }: Referral) => {
  const count = (type: Kind) => all.filter((one) => one.type === type).length;
  return {
    ...record,
    refPackage: record.refDownload,
    refPtm: record.refDownload,
    ...sums(
      all.filter(({ isPending }) => !isPending),
      'total',
    ),
    ...sums(
      all.filter(({ isPending }) => isPending),
      'pending',
    ),
    countDownload: count('DOWNLOAD'),
    countPackage: count('PACKAGE'),
    countPtm: count('PTM'),
  };
};

const history = (isPending: boolean) =>
  playing((_, { userId, query }, world) => {
    const [page, limit] = [Number(query.get('page')), Number(query.get('limit')) || 10];
    const [from, to, type] = ['from', 'to', 'type'].map((key) => query.get(key));
    const rows = referralOf(world, userId!).entries.filter(
      (one) =>
        Boolean(one.isPending) === isPending &&
        (!type || type.split(',').includes(one.type)) &&
        (!from || !dayjs(one.createdAt).isBefore(from)) &&
        (!to || !dayjs(one.createdAt).isAfter(to)),
    );
    return fine({ rows: rows.slice(page * limit, (page + 1) * limit), count: rows.length });
  });

const at = '/api/dove/app/s2s';
const told = (message: string) => bad(message, 1, { errors: [{ message }] });

/** Friends who bring friends: codes, offers, and what they earned. */
export const routes: Routes = {
  [`GET ${at}/profile`]: playing((_, { userId }, world) => fine(profile(referralOf(world, userId!)))),
  [`GET ${at}/rewards`]: () => fine(rewards),
  [`GET ${at}/histories`]: history(false),
  [`GET ${at}/pending-histories`]: history(true),

  [`POST ${at}/update-ref`]: playing((_, { userId, body }, world) => {
    const mine = referralOf(world, userId!);
    const ref = textOf(body?.ref);
    const isTaken = owners(world).some(({ userId: id, code }) => id !== userId && code === ref);
    if (!/^(S2S\.)?[A-Za-z0-9]*$/.test(ref)) return told('Mã chỉ gồm chữ cái không dấu và chữ số');
    if (mine.refEdit) return told('Bạn chỉ đổi mã được một lần');
    if (isTaken) return told('Mã này đã có người dùng, bạn chọn mã khác nhé');
    Object.assign(mine, { refDownload: ref, refEdit: 1 });
    return fine(profile(mine));
  }),
  [`POST ${at}/update-download-ref`]: playing((_, { userId, body }, world) => {
    const mine = referralOf(world, userId!);
    const from = owners(world).find(({ code }) => code === textOf(body?.ref));
    if (mine.referer?.nickname) return told('Bạn đã nhập mã giới thiệu rồi');
    if (!from) return told('Không tìm thấy mã giới thiệu này');
    if (from.userId === userId) return told('Đây là mã của chính bạn mà');
    const { code: _code, ...referer } = from;
    mine.referer = referer;
    mine.s2sDownloadRefId = Number(from.userId);
    return fine({ s2sDownloadRefId: mine.s2sDownloadRefId, referer: mine.referer });
  }),
};
