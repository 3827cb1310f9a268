import { holds } from '../chat/chat';
import { people, profileOfPerson } from '../data/people';
import { tile } from '../data/pictures';
import { fine, type Routes } from '../http';
import type { World } from '../world';
import { contestantOf, inContest } from './contestants';

const rows: [name: string, address: string, sign: string, point: number, members: number][] = [
  ['Đại học Sông Hồng', 'Hai Bà Trưng, Hà Nội', '🏯', 184200, 1320],
  ['Đại học Bách Nghệ Sài Gòn', 'Quận 10, TP. Hồ Chí Minh', '⚙️', 176850, 1284],
  ['Đại học Kinh tế Hải Vân', 'Hải Châu, Đà Nẵng', '📈', 151300, 1102],
  ['Đại học Sư phạm Cửu Long', 'Ninh Kiều, Cần Thơ', '🍎', 139700, 986],
  ['Đại học Khoa học Hương Giang', 'Thuận Hoá, Huế', '🔬', 120450, 874],
  ['Đại học Ngoại ngữ Tây Hồ', 'Tây Hồ, Hà Nội', '🗣️', 98600, 731],
  ['Học viện Truyền thông Ánh Dương', 'Cầu Giấy, Hà Nội', '🎬', 90250, 655],
  ['Đại học Y Dược Nam Việt', 'Quận 5, TP. Hồ Chí Minh', '🩺', 84300, 590],
  ['Đại học Kiến trúc Lạc Việt', 'Quận 3, TP. Hồ Chí Minh', '📐', 76900, 548],
  ['Đại học Nông Lâm Đất Đỏ', 'Buôn Ma Thuột, Đắk Lắk', '🌱', 61200, 470],
  ['Cao đẳng Du lịch Biển Xanh', 'Nha Trang, Khánh Hoà', '🏖️', 55400, 402],
  ['Đại học Mỏ Núi Bài', 'Hạ Long, Quảng Ninh', '⛏️', 43100, 355],
  ['Đại học Thể thao Phù Đổng', 'Thủ Đức, TP. Hồ Chí Minh', '🏅', 39800, 310],
  ['Nhạc viện Sông Hàn', 'Sơn Trà, Đà Nẵng', '🎻', 27600, 214],
];

/** The long tail of the ranking, so that it has pages. */
const PLACES = ['Sơn La', 'Lào Cai', 'Nam Định', 'Vinh', 'Đồng Hới', 'Quy Nhơn', 'Đà Lạt', 'Cà Mau'];
const KINDS: [name: string, sign: string][] = [
  ['THPT Chuyên', '🎓'],
  ['THPT Nguyễn Trãi', '📚'],
  ['Cao đẳng Nghề', '🛠️'],
  ['Đại học Mở', '🌏'],
];
const others = PLACES.flatMap((place, i) =>
  KINDS.map(([name, sign], n): (typeof rows)[number] => [
    `${name} ${place}`,
    place,
    sign,
    26_000 - (i * KINDS.length + n) * 640,
    200 - i * 9 - n,
  ]),
);

export const schools = [...rows, ...others].map(([name, address, sign, point, members], i) => ({
  schoolId: 11 + i,
  name,
  address,
  image: tile(sign, '#DDE6FF'),
  point,
  members,
  status: 1,
}));

export const schoolOf = (schoolId: unknown) =>
  schools.find((one) => String(one.schoolId) === String(schoolId));

const page = <T>(list: T[], query: URLSearchParams) => {
  const [at, limit] = [Number(query.get('page')), Number(query.get('limit')) || 20];
  return list.slice(at * limit, (at + 1) * limit);
};

/** What the students of this world have earned counts for their schools. */
const withStudents = (world: World) =>
  schools.map((one) => {
    const students = Object.values(world.contest ?? {});
    const earned = students.filter(({ schoolId }) => schoolId === one.schoolId);
    return { ...one, point: earned.reduce((sum, { point }) => sum + point, one.point) };
  });

/** The ranking, best first, with the asker's own school counted from 0. */
const ranking = (schoolId: number | null, list: typeof schools) => {
  const sorted = list.toSorted((a, b) => b.point - a.point);
  const rank = sorted.findIndex((one) => one.schoolId === schoolId);
  return { sorted, mySchoolRank: rank < 0 ? undefined : { ...sorted[rank], rank } };
};

const weekOf = (from: string | null) => Number(String(from).replace(/\D/g, '').slice(4, 8)) || 1;
/** A week's points are a share of all points, another one for each school and week. */
const ofWeek = (from: string | null) => {
  const week = weekOf(from);
  return schools.map((one) => ({
    ...one,
    point: Math.round((one.point * (8 + ((one.schoolId * week) % 9))) / 100),
  }));
};

const FAMILIES = ['Nguyễn', 'Trần', 'Lê', 'Phan', 'Hồ', 'Dương'];
const NAMES = ['Hà My', 'Quốc Bảo', 'Thanh Trúc', 'Nhật Minh', 'Yến Nhi', 'Đăng Khoa'];
/** Classmates whom nobody knows from the chat. */
const strangers = FAMILIES.flatMap((family, i) =>
  NAMES.map((name, n) => ({
    fullname: `${family} ${name}`,
    nickname: n % 2 ? name : undefined,
    avatar: '',
    point: Math.max(0, 300 - (i * NAMES.length + n) * 9),
  })),
);

const classmates = (world: World, userId: string) => {
  const me = { ...profileOfPerson(world, userId)!, point: contestantOf(world, userId).point };
  const others = people.slice(0, 10).map((one, i) => ({ ...one, point: 620 - i * 55 }));
  const sorted = [me, ...others, ...strangers].toSorted((a, b) => b.point - a.point);
  return { sorted, rank: sorted.indexOf(me), point: me.point };
};

export const membershipOf = (world: World, userId: string) => {
  const { schoolId, point, totalTurn } = contestantOf(world, userId);
  const { mySchoolRank } = ranking(schoolId, withStudents(world));
  if (!mySchoolRank) return { point, totalTurn };
  const { name, image, point: schoolPoint } = mySchoolRank;
  return {
    schoolId,
    point,
    totalTurn,
    VELKOR_COMMUNITY_SCHOOL: {
      schoolId,
      name,
      image,
      point: schoolPoint,
      mySchoolRank: mySchoolRank.rank,
    },
  };
};

const at = '/api/community/v1/app';

/** Schools, who belongs to them, and who leads. */
export const routes: Routes = {
  [`GET ${at}/school`]: ({ query }) => {
    const found = schools.filter(({ name, address }) => holds(`${name} ${address}`, query.get('q')));
    return fine({ rows: page(found, query), count: found.length });
  },
  [`GET ${at}/member/info`]: inContest((_, { userId }, world) => fine(membershipOf(world, userId!))),
  [`POST ${at}/user/join-school`]: inContest((me, { body, userId }, world) => {
    const school = schoolOf(body?.schoolId);
    if (!school) return { status: 1, errors: [{ message: 'Trường này chưa tham gia cuộc thi' }] };
    if (me.schoolId) return { status: 1, errors: [{ message: 'Bạn đã thuộc về một trường rồi' }] };
    me.schoolId = school.schoolId;
    school.members += 1;
    return fine(membershipOf(world, userId!));
  }),

  [`GET ${at}/rank/school`]: ({ query, userId }, world) => {
    const { sorted, mySchoolRank } = ranking(
      userId ? contestantOf(world, userId).schoolId : null,
      withStudents(world),
    );
    return fine({ rows: page(sorted, query), count: sorted.length, mySchoolRank });
  },
  [`GET ${at}/rank/school-by-date`]: ({ query, userId }, world) => {
    const mine = userId ? contestantOf(world, userId).schoolId : null;
    const { sorted, mySchoolRank } = ranking(mine, ofWeek(query.get('from')));
    const top = Number(query.get('top'));
    const rows = top ? sorted.slice(0, top) : page(sorted, query);
    return fine({
      rows: rows.map(({ point, name, image }) => ({
        totalPoint: point,
        VELKOR_COMMUNITY_SCHOOLS: { name, image },
      })),
      count: sorted.length,
      mySchoolRank: mySchoolRank && { ...mySchoolRank, totalPoint: mySchoolRank.point },
    });
  },
  [`GET ${at}/rank/member-by-date`]: inContest((_, { query, userId }, world) => {
    const week = weekOf(query.get('from'));
    const { sorted, rank: mine } = classmates(world, userId!);
    const rows = sorted
      .map(({ point, ...USERS }, i) => ({
        totalPoint: Math.round((point * (10 + ((i * week) % 13))) / 100),
        USERS,
        isMe: i === mine,
      }))
      .toSorted((a, b) => b.totalPoint - a.totalPoint);
    const rank = rows.findIndex(({ isMe }) => isMe);
    return fine({
      rows: page(rows, query),
      count: rows.length,
      myRank: { rank, totalPoint: rows[rank].totalPoint },
    });
  }),
  [`GET ${at}/rank/user`]: inContest((_, { query, userId }, world) => {
    const { sorted, rank, point } = classmates(world, userId!);
    return fine({
      rows: page(sorted, query).map(({ point: own, ...USER }) => ({ point: own, USER })),
      count: sorted.length,
      // This ranking counts its places from 1, the next one from 0.
      myRank: { rank: rank + 1, totalPoint: point },
    });
  }),
  [`GET ${at}/school/rank-member`]: inContest((_, { query, userId }, world) => {
    const { sorted, rank, point } = classmates(world, userId!);
    return fine({
      rows: page(sorted, query).map(({ point: own, ...USERS }) => ({ point: own, USERS })),
      count: sorted.length,
      myRank: { rank, point },
    });
  }),
  [`GET ${at}/school/num-member`]: ({ query }) => fine(schoolOf(query.get('schoolId'))?.members ?? 0),
};
