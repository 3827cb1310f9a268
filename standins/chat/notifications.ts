import { now } from '../clock';
import { news } from '../contest/news';
import { card } from '../data/pictures';
import { failed, heard, success, type Routes } from '../http';
import type { World } from '../world';

declare module '../world' {
  interface World {
    notifications?: Record<string, Notification[]>;
  }
}

export interface Notification {
  notificationId: number;
  title: string;
  body: string;
  imageLink: string | null;
  icon: string | null;
  createdAt: string;
  read: boolean;
  source: string;
  content: string;
  contentText: string;
  metadata: string;
}

const HOUR = 3600_000;
const rows: [title: string, body: string, sign: string, colour: string, hoursAgo: number, action: string][] =
  [
    [
      'Gói Velkor Vibe sắp gia hạn',
      'Còn 3 ngày nữa. Nhớ giữ ít nhất 90.000 đ trong tài khoản nhé!',
      '⏰',
      '#FFDDB3',
      2,
      'serviceTab',
    ],
    [
      'Pako đói rồi nè',
      'Ghé phi thuyền cho Pako ăn để không đứt chuỗi ngày nha.',
      '🍜',
      '#DEFCF9',
      5,
      'homeTab',
    ],
    [
      'Nạp thẻ nhận Zorbit',
      'Nạp từ 100.000 đ hôm nay, nhận ngay 250 Zorbit.',
      '💎',
      '#E1F8FF',
      20,
      'topUpScreen',
    ],
    [
      'Bạn được tặng voucher trà sữa',
      'Voucher 30.000đ đang chờ trong túi quà của bạn.',
      '🧋',
      '#FFECF9',
      27,
      'MyGiftsScreen',
    ],
    [
      'Đăng nhập trên thiết bị mới',
      'Nếu không phải bạn, hãy đổi mật khẩu ngay.',
      '🔐',
      '#F1F4FF',
      50,
      'SettingScreen',
    ],
    ['Velkor nâng cấp mạng 5G', 'Quận 1, Quận 3 và Thủ Đức đã có sóng 5G.', '📶', '#DDE6FF', 96, ''],
  ];

/** Everybody has an inbox of their own, with what the contest says beside what the app does. */
const inbox = (world: World, userId: string): Notification[] =>
  ((world.notifications ??= {})[userId] ??= [
    ...news(),
    ...Array.from({ length: 21 }, (_, i) => {
      const [title, body, sign, colour, hoursAgo, action] = rows[i % rows.length];
      const age = (hoursAgo + Math.floor(i / rows.length) * 120) * HOUR;
      return {
        notificationId: 900 - i,
        title,
        body,
        imageLink: card(sign, colour),
        icon: null,
        createdAt: new Date(now() - age).toISOString(),
        read: i > 3,
        source: 'APP',
        content: `<p>${body}</p><p>Cảm ơn bạn đã đồng hành cùng <b>Velkor</b>.</p>`,
        contentText: '',
        metadata: JSON.stringify({
          buttons: action
            ? [{ type: 'primary', text: 'Xem ngay', deepLink: `velkor://?action=${action}` }]
            : [],
        }),
      };
    }),
  ]);

const unread = (list: Notification[]) => list.filter(({ read }) => !read).length;

export const routes: Routes = {
  'GET /api/v1/notification/my': ({ query, userId }, world) => {
    if (!userId) return failed('Vui lòng đăng nhập để tiếp tục');
    const [page, limit] = [Number(query.get('page')), Number(query.get('limit')) || 20];
    const source = query.get('source');
    const mine = inbox(world, userId).filter((one) =>
      source ? one.source === source : one.source !== 'COMMUNITY',
    );
    const notifications = mine
      .slice(page * limit, (page + 1) * limit)
      .map(({ content: _1, contentText: _2, metadata: _3, ...row }) => row);
    return success({ total: mine.length, notifications, totalUnreadCount: unread(mine) });
  },
  'GET /api/v1/notification/view/:id': ({ params, userId }, world) => {
    const found =
      userId && inbox(world, userId).find(({ notificationId }) => String(notificationId) === params.id);
    if (!found) return failed('Không tìm thấy thông báo');
    found.read = true;
    return success({ notification: found });
  },
  'POST /api/v1/notification/read-all': ({ body, userId }, world) => {
    if (!userId) return failed('Vui lòng đăng nhập để tiếp tục');
    const ids = (body?.notificationIds ?? []).map(String);
    for (const one of inbox(world, userId)) if (ids.includes(String(one.notificationId))) one.read = true;
    return success();
  },
  'POST /api/v1/notification/status': heard,
};
