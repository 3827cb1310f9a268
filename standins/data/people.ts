import { subscriberOf, type World } from '../world';
import { tile } from './pictures';

/** People who have the app, besides the subscribers that a tester can log in as. */
const rows: [
  name: string,
  nickname: string,
  username: string,
  phone: string,
  sign: string,
  colour: string,
][] = [
  ['Lê Thu Lan', 'Lan Lê', 'lanle.hn', '0795111204', '🌸', '#FFD1EC'],
  ['Phạm Đức Việt', 'Việt Phạm', 'vietpham', '0795222318', '⚽', '#C9F2DE'],
  ['Hoàng Bảo Ngọc', 'Ngọc Ú', 'baongoc05', '0795333427', '🧋', '#FFE3C2'],
  ['Vũ Khánh Linh', 'Linh Vũ', 'khanhlinh.vu', '0795444536', '🎧', '#DDE6FF'],
  ['Đặng Tuấn Kiệt', 'Kiệt', 'kietdang', '0795555645', '🛹', '#FFF0B8'],
  ['Bùi Phương Thảo', 'Thảo Bùi', 'thaobui', '0795666754', '🐱', '#E9D8FF'],
  ['Ngô Quang Hải', 'Hải Ngô', 'haingo.q', '0795777863', '🎸', '#D2F4F8'],
  ['Đỗ Mai Chi', 'Chi Chi', 'maichi', '0795888972', '🌻', '#FFF3C9'],
  ['Trịnh Hoài Nam', 'Nam Trịnh', 'hoainam.t', '0795999081', '📷', '#E1F8FF'],
  ['Lý Gia Hân', 'Hân Lý', 'giahan', '0795123190', '🦊', '#FFDCCB'],
];

export interface Profile {
  id: string;
  fullname: string;
  nickname: string;
  username: string;
  phone: string;
  avatar: string;
  /** Presence: 1 is online. */
  velkorProfile: { status: 0 | 1 };
}

/** Every third person is online. */
export const people: Profile[] = rows.map(([fullname, nickname, username, phone, sign, colour], i) => ({
  id: String(100301 + i),
  fullname,
  nickname,
  username,
  phone,
  avatar: tile(sign, colour),
  velkorProfile: { status: i % 3 === 0 ? 1 : 0 },
}));

/** A person as others see them; undefined when nobody has that id. */
export function profileOfPerson(world: World, userId: string): Profile | undefined {
  const subscriber = subscriberOf(world, userId);
  if (!subscriber) return people.find(({ id }) => id === userId);
  const { name, nickname, phone, avatar } = subscriber;
  const isOnline = world.sessions.some((one) => one.userId === userId && one.expiresAt > Date.now());
  return {
    id: userId,
    fullname: name,
    nickname,
    username: `velkor.${userId}`,
    phone,
    avatar,
    velkorProfile: { status: isOnline ? 1 : 0 },
  };
}

export const everybody = (world: World): Profile[] => [
  ...world.subscribers.map(({ userId }) => profileOfPerson(world, userId)!),
  ...people,
];
