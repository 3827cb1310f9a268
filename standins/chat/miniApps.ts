import { randomBytes } from 'node:crypto';
import { tile } from '../data/pictures';
import { sceneUrl } from '../game/art';
import { failed, success, type Routes } from '../http';
import { subscriberOf } from '../world';

declare module '../world' {
  interface World {
    miniAppTokens?: Record<string, string>;
  }
}

const categories = [
  ['Giải trí', '🎮', '#C25AFF', 'fun'],
  ['Học tập', '📚', '#2C9A5B', 'study'],
  ['Mua sắm', '🛍️', '#E31D93', 'shop'],
  ['Tiện ích', '🧰', '#2465FD', 'tools'],
].map(([name, sign, colour, scene], i) => ({
  categoryId: i + 1,
  name,
  thumbnail: tile(sign, colour),
  banner: sceneUrl(`apps-${scene}`),
}));

const rows: [
  /** Its picture's name. */
  key: string,
  name: string,
  category: number,
  sign: string,
  colour: string,
  description: string,
  badge?: string,
][] = [
  ['wheel', 'Quay số Pako', 1, '🎡', '#C25AFF', 'Quay mỗi ngày một lần, trúng Zorbit và data.', 'Hot'],
  ['dice', 'Quyết hộ tui', 1, '🎲', '#F29F05', 'Ăn gì, đi đâu, mặc gì: để xúc xắc lo.'],
  ['brain', 'Đố vui 60 giây', 2, '🧠', '#2C9A5B', 'Mười câu hỏi, một phút, không tra mạng.', 'Mới'],
  ['english', 'Tiếng Anh mỗi tối', 2, '🔤', '#1F8FD6', 'Năm phút nghe và nhắc lại trước khi ngủ.'],
  ['clothes', 'Chợ đồ cũ', 3, '👕', '#E31D93', 'Mua bán đồ cũ với sinh viên gần bạn.'],
  ['bus', 'Vé xe cuối tuần', 4, '🚌', '#D9622B', 'Đặt vé xe về quê, giữ chỗ 15 phút.'],
  ['bill', 'Chia tiền nhóm', 4, '🧾', '#2465FD', 'Ai nợ ai bao nhiêu, có app nhớ giùm.'],
  ['box', 'Đập hộp', 1, '🎁', '#E31D93', 'Mỗi lượt một hộp, hộp nào cũng có quà.'],
  ['sled', 'Trượt băng', 1, '🛷', '#2C80FF', 'Né cây, né đá, lao xuống chân núi.'],
  ['knife', 'Phi dao', 1, '🔪', '#7A4FD8', 'Trăng quay, tay phải nhanh.'],
  ['planet', 'Đố vui ngân hà', 1, '🪐', '#24308F', 'Mỗi hành tinh một câu hỏi.'],
  ['spring', 'Dzu xuân', 1, '🌸', '#D9304E', 'Hứng lì xì, tránh pháo nổ.'],
  ['music', 'Velkor xập xình', 1, '🎧', '#6C3FC5', 'Bật nhạc lên, vũ trụ đang nghe.'],
];

/**
 * An app of each kind: 201 and 207 open at once, 207 with a token of its own service; 204 never says that it is ready,
 * 205 can't be reached; 206 is a place in this app, 213 the music; the others ask for consent.
 */
const kinds: Record<number, object> = {
  201: { byPassConfirm: 1 },
  // As text, like the settings that name it: only then a cover hides its start.
  202: { appId: '202' },
  205: { urlOpen: 'http://gone.localhost:1/', byPassConfirm: 1 },
  206: { deepLink: 'velkor://?action=topUpScreen' },
  207: { byPassConfirm: '1', urlGetToken: 'api://mini/token/207', fullscreen: 1 },
  208: { appId: '208', byPassConfirm: 1, fullscreen: 1 },
  213: { code: 'VELKOR_NCT' },
};

const apps = rows.map(([key, name, categoryId, sign, colour, description, badge], i) => ({
  appId: 201 + i,
  code: `MINI_${201 + i}`,
  name,
  categoryId,
  description,
  icon: tile(sign, colour),
  image: sceneUrl(`app-${key}`),
  tos: 'Ứng dụng nhận tên và số điện thoại của bạn để nhận ra bạn.',
  badge: badge ?? '',
  badgeColor: '#FFFFFF',
  badgeBGColor: '#FF4D6D',
  deepLink: '',
  byPassConfirm: 0,
  fullscreen: 0,
  urlOpen: `api://mini/${201 + i}`,
  urlClose: 'api://mini/close',
  ...kinds[201 + i],
}));

export const routes: Routes = {
  'GET /api/v1/lifestyle/app/': () => success({ apps, categories }),
  'POST /api/v1/lifestyle/app/open': ({ body, userId }, world) => {
    const person = subscriberOf(world, userId);
    const app = apps.find(({ appId }) => String(appId) === String(body?.appId));
    if (!person) return failed('Vui lòng đăng nhập để tiếp tục');
    if (!app) return failed('Ứng dụng này đã ngừng hoạt động');
    const verifyToken = randomBytes(16).toString('hex');
    (world.miniAppTokens ??= {})[verifyToken] = person.userId;
    return success({ token: { verifyToken, phone: person.phone, name: person.name } });
  },
};
