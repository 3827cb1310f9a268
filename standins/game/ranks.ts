import dayjs from 'dayjs';
import { now } from '../clock';
import { people, profileOfPerson, type Profile } from '../data/people';
import { bad, fine, type Routes } from '../http';
import type { World } from '../world';
import { sceneUrl } from './art';
import { levels, playerOf, playing, profileOf } from './players';

/** Who else is in the running. */
const SURNAMES = ['Lê', 'Trần', 'Phạm', 'Vũ', 'Đỗ', 'Bùi', 'Hồ', 'Dương', 'Mai'];
const GIVEN = ['Khánh Vy', 'Gia Bảo', 'Hà My', 'Quang Minh', 'Thảo Nhi', 'Đức Anh', 'Minh Thư', 'Hữu Phước'];
const others: Pick<Profile, 'id' | 'fullname' | 'phone'>[] = Array.from({ length: 34 }, (_, i) => ({
  id: String(200401 + i),
  // Some have never told their name.
  fullname: i % 9 === 8 ? '' : `${SURNAMES[i % SURNAMES.length]} ${GIVEN[(i * 3) % GIVEN.length]}`,
  phone: `0796${String(100200 + i * 731).slice(0, 6)}`,
}));

const LOOKS = [
  'COSTUME_LION',
  'COSTUME_MAGICIAN',
  'COSTUME_BEACH',
  'COSTUME_ASTRONAUT',
  'COSTUME_FOOTBALL',
  'COSTUME_EXPLORER',
];

const ME = '100201';
const DAY = 24 * 3600_000;
const time = (days: number) => new Date(now() + days * DAY).toISOString();

const RACES = [
  {
    rankRaceCode: 'SAO_HOA',
    name: 'Giải đua Sao Hoả',
    image: sceneUrl('race-rocket'),
    description:
      '<h3>Đua sao, lấy sao</h3><p>Mỗi đồng xu bạn kiếm được trong tuần là một bước tiến. Ba người dẫn đầu nhận trang phục phi hành gia và 5.000 xu.</p><p>Xu được tặng hoặc hoàn lại không được tính.</p>',
    startTime: time(-3),
    endTime: time(4),
    step: 2100,
    place: 11,
  },
  {
    rankRaceCode: 'DON_TET',
    name: 'Đua xu đón Tết',
    image: sceneUrl('race-firecracker'),
    description: '<p>Khai xuân cùng Pako: càng nhiều xu, càng nhiều lộc.</p>',
    startTime: time(9.5),
    endTime: time(16),
    step: 0,
    place: -1,
  },
  {
    rankRaceCode: 'HE_XANH',
    name: 'Cúp Hè Xanh',
    image: sceneUrl('race-sports-medal'),
    startTime: time(-40),
    endTime: time(-10),
    step: 1200,
    place: -1,
  },
];

/** Everybody by their coins, with the user at the given place. */
function ranking(world: World, userId: string, step: number, place: number) {
  const rivals = [...people, ...others].filter(({ id }) => id !== userId);
  const list: (typeof others)[number][] = step ? rivals : [];
  const me = profileOfPerson(world, userId) ?? profileOfPerson(world, ME)!;
  if (place >= 0) list.splice(place, 0, me);
  return list.map((one, i) => {
    const level = levels[Math.max(0, levels.length - 1 - Math.floor(i / 6))];
    const isMe = one.id === userId;
    return {
      userId: one.id,
      fullname: one.fullname || undefined,
      phone: one.phone,
      avatar: (one as Partial<Profile>).avatar || undefined,
      levelCode: isMe ? profileOf(world, userId).levelCode : level.levelCode,
      Level: level,
      displayCoin: Math.round(52_600 - i * 1_130 - (i * step) / 100),
      equippedItems: isMe ? playerOf(world, userId).equippedItems : i < LOOKS.length ? [LOOKS[i]] : [],
    };
  });
}

const pageOf = (rows: unknown[], query: URLSearchParams) => {
  const limit = Number(query.get('limit')) || 20;
  const from = Number(query.get('page')) * limit;
  return rows.slice(from, from + limit);
};
const ownOf = (rows: ReturnType<typeof ranking>, userId: string) => {
  const position = rows.findIndex((row) => row.userId === userId);
  return position < 0 ? {} : { position, displayCoin: rows[position].displayCoin };
};

const at = '/api/dove/app';

/** Who has the most coins: this week, and in each race. */
export const routes: Routes = {
  [`GET ${at}/rank-coin`]: playing((_, { userId, query }, world) => {
    const rows = ranking(world, userId!, 1, 27);
    return fine({
      count: rows.length,
      rows: pageOf(rows, query),
      ...ownOf(rows, userId!),
      rankRace: { name: 'Đua xu đón Tết', rangeInteval: 'WEEKLY', description: RACES[0].description },
      startInterval: dayjs(now()).startOf('week').toISOString(),
      endInterval: dayjs(now()).endOf('week').toISOString(),
    });
  }),
  [`GET ${at}/rank-race`]: () => fine(RACES.map(({ step: _step, place: _place, ...race }) => race)),
  [`GET ${at}/rank-race/detail`]: playing((_, { userId, query }, world) => {
    const race = RACES.find(({ rankRaceCode }) => rankRaceCode === query.get('rankRaceCode'));
    if (!race) return bad('Không tìm thấy giải đua');
    const rows = ranking(world, userId!, race.step, race.place);
    return fine({
      count: rows.length,
      rows: pageOf(rows, query),
      ...ownOf(rows, userId!),
      startInterval: race.startTime,
      endInterval: race.endTime,
    });
  }),
};
