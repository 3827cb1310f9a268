import { now } from '../clock';
import { subscriberOf, type World } from '../world';
import { sceneUrl } from '../game/art';
import { tile } from './pictures';

declare module '../world' {
  interface World {
    peopleAreAway?: boolean;
  }
}

/** People who have the app, besides the subscribers that a tester can log in as. */
const rows: [
  name: string,
  /** Not everybody has chosen one. */
  nickname: string,
  username: string,
  phone: string,
  /** A portrait's name, or a thing on a colour. */
  picture: string,
  colour?: string,
][] = [
  ['Lê Thu Lan', 'Lan Lê', 'lanle.hn', '0795111204', 'lan'],
  ['Phạm Đức Việt', 'Việt Phạm', 'vietpham', '0795222318', 'viet'],
  ['Hoàng Bảo Ngọc', 'Ngọc Ú', 'baongoc05', '0795333427', 'ngoc'],
  ['Vũ Khánh Linh', '', 'khanhlinh.vu', '0795444536', 'linh'],
  ['Đặng Tuấn Kiệt', 'Kiệt', 'kietdang', '0795555645', 'kiet'],
  ['Bùi Phương Thảo', 'Thảo Bùi', 'thaobui', '0795666754', 'thao'],
  ['Ngô Quang Hải', 'Hải Ngô', 'haingo.q', '0795777863', 'hai'],
  ['Đỗ Mai Chi', 'Chi Chi', 'maichi', '0795888972', 'chi'],
  ['Trịnh Hoài Nam', 'Nam Trịnh', 'hoainam.t', '0795999081', 'nam'],
  ['Lý Gia Hân', 'Hân Lý', 'giahan', '0795123190', 'han'],
  // The phone's contacts hold the next two.
  ['Phan Hải Đăng', 'Đăng Phan', 'haidang.phan', '0792828205', 'dang'],
  ['Nguyễn Hoàng Khánh Phương Thảo', 'Khánh Phương Thảo', 'kpthao', '0381234567', 'phuong'],
  ['Huỳnh Đức Anh', 'Đức Anh', 'ducanh.h', '0795234201', '🐯', '#FFF0B8'],
  ['Tạ Thảo Nhi', 'Thảo Nhi', 'thaonhi', '0795345312', '🎨', '#E9D8FF'],
  ['Mai Quang Minh', 'Quang Minh', 'minhmai', '0795456423', '🏀', '#FFDCCB'],
  ['Trương Khánh Vy', 'Khánh Vy', 'khanhvy', '0795567534', '🍓', '#FFD1EC'],
  ['Dương Hà My', 'Hà My', 'hamy.duong', '0795678645', '🐧', '#D2F4F8'],
  ['Cao Việt Anh', 'Việt Anh', 'vietanh.cao', '0795789756', '🎮', '#C9F2DE'],
  ['Đinh Ngọc Diệp', 'Diệp Đinh', 'ngocdiep', '0795890867', '🌿', '#D8F5C9'],
  ['Hồ Minh Khôi', 'Khôi Hồ', 'minhkhoi', '0795901978', '🚀', '#DDE6FF'],
  ['Lâm Tường Vi', 'Tường Vi', 'tuongvi.lam', '0795012089', '🌹', '#FFD9DE'],
  ['Châu Gia Bảo', 'Bảo Châu', 'giabao.c', '0795135246', '🎲', '#FFE3C2'],
  ['Kiều Oanh', 'Oanh Kiều', 'kieuoanh', '0795246357', '🐤', '#FFF3C9'],
  ['Quách Thành Đạt', 'Đạt Quách', 'thanhdat.q', '0795357468', '⛺', '#C9F2DE'],
  ['Tống Mỹ Duyên', 'Mỹ Duyên', 'myduyen', '0795468579', '🪁', '#E1F8FF'],
  ['Vương Nhật Huy', 'Nhật Huy', 'nhathuy.v', '0795579680', '🥁', '#E9D8FF'],
  ['La Bích Trâm', 'Trâm La', 'bichtram', '0795680791', '📚', '#FFDCCB'],
  ['Từ Anh Khoa', 'Khoa Từ', 'anhkhoa.tu', '0795791802', '🛶', '#DDF0FF'],
  ['Âu Dương Thanh Trúc', 'Thanh Trúc', 'thanhtruc', '0795802913', '🎋', '#D8F5C9'],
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
export const people: Profile[] = rows.map(([fullname, nickname, username, phone, picture, colour], i) => ({
  id: String(100301 + i),
  fullname,
  nickname,
  username,
  phone,
  avatar: colour ? tile(picture, colour) : sceneUrl(`face-${picture}`),
  velkorProfile: { status: i % 3 === 0 ? 1 : 0 },
}));

/** A person as others see them; undefined when nobody has that id. */
export function profileOfPerson(world: World, userId: string): Profile | undefined {
  const subscriber = subscriberOf(world, userId);
  if (!subscriber) {
    const person = people.find(({ id }) => id === userId);
    return person && world.peopleAreAway ? { ...person, velkorProfile: { status: 0 } } : person;
  }
  const { name, nickname, phone, avatar } = subscriber;
  const isOnline = world.sessions.some((one) => one.userId === userId && one.expiresAt > now());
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
  ...people.map(({ id }) => profileOfPerson(world, id)!),
];
