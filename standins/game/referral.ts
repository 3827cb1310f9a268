import dayjs from 'dayjs';
import { people } from '../data/people';
import { bad, fine, textOf, type Routes } from '../http';
import { basePackages } from '../main/packages';
import { subscriberOf, type World } from '../world';
import { playing } from './players';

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
  referer?: { userId: string; avatar: string; nickname: string; fullname: string };
  s2sDownloadRefId?: number;
  entries: Entry[];
}

const [ANH, HUY] = ['100201', '100202'];

const packed = (wanted: string) => {
  const { code, data, efficiency, efficiencyType, price } = basePackages.find((one) => one.code === wanted)!;
  return { code, data, efficiency, efficiencyType, price };
};

const rewards = [
  {
    type: 'PTM',
    Package: packed('VK90'),
    airTime: 20000,
    promotions: 'GIFT_BOX,2',
    coin: 500,
    zorbit: 300,
  },
  {
    type: 'PACKAGE',
    Package: packed('VK120'),
    airTime: 10000,
    promotions: 'GIFT_BOX,1',
    coin: 300,
    zorbit: 150,
  },
  {
    type: 'PACKAGE',
    Package: packed('VK60'),
    airTime: 5000,
    promotions: '',
    coin: 200,
    zorbit: 80,
  },
  { type: 'DOWNLOAD', airTime: 0, promotions: '', coin: 100, zorbit: 50 },
];

const KINDS: Kind[] = ['DOWNLOAD', 'PACKAGE', 'DOWNLOAD', 'PTM'];

/** Friends brought over the last weeks: a list of more than one page. */
const entries = (): Entry[] =>
  Array.from({ length: 26 }, (_, i) => {
    const type = KINDS[i % KINDS.length];
    const { Package, airTime, promotions, coin, zorbit } = rewards.find((one) => one.type === type)!;
    return {
      type,
      packageCodes: Package?.code ?? '',
      createdAt: dayjs()
        .subtract(i * 40, 'hour')
        .toISOString(),
      invitedPhone: `0795${String(100_000 + i * 7_391).slice(-6)}`,
      airTime,
      promotions,
      coin,
      zorbit,
      isPending: type === 'PTM' && i < 8,
    };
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
    const isTaken = [ANH, HUY].some((id) => id !== userId && referralOf(world, id).refDownload === ref);
    if (mine.refEdit) return told('Bạn chỉ đổi mã được một lần');
    if (isTaken) return told('Mã này đã có người dùng, bạn chọn mã khác nhé');
    Object.assign(mine, { refDownload: ref, refEdit: 1 });
    return fine(profile(mine));
  }),
  [`POST ${at}/update-download-ref`]: playing((_, { userId, body }, world) => {
    const mine = referralOf(world, userId!);
    const from = [ANH, HUY].find((id) => referralOf(world, id).refDownload === textOf(body?.ref));
    if (mine.referer) return told('Bạn đã nhập mã giới thiệu rồi');
    if (!from || from === userId) return told('Không tìm thấy mã giới thiệu này');
    const { avatar, nickname, name } = subscriberOf(world, from)!;
    mine.referer = { userId: from, avatar, nickname, fullname: name };
    mine.s2sDownloadRefId = Number(from);
    return fine({ s2sDownloadRefId: mine.s2sDownloadRefId, referer: mine.referer });
  }),
};
