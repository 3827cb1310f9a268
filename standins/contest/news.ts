import { now } from '../clock';
import type { Notification } from '../chat/notifications';
import { card } from '../data/pictures';

interface News {
  title: string;
  body: string;
  sign: string;
  colour: string;
  /** HTML; without it the notification is plain text. */
  html?: string;
  buttons?: { type?: string; text?: string; title?: string; deepLink?: string }[];
}

const close = { type: 'cancel', title: 'Để sau nha' };

const rows: News[] = [
  {
    title: 'Quà tuần 2 đã mở!',
    body: 'Trường bạn vào top tuần 2. Ghé Thu thập quà và chọn một món trước Chủ nhật nha.',
    sign: '🎁',
    colour: '#FFDDB3',
    html: '<p>Trường bạn đã <b>vào top tuần 2</b>. Mỗi bạn được chọn một món:</p><ul><li>Trà sữa, kem, bánh của đối tác</li><li>Coupon máy bán hàng S&amp;B</li></ul><p>Quà có hạn, ai nhanh tay thì còn!</p>',
    buttons: [
      { type: 'primary', text: 'Thu thập quà', deepLink: 'velkor://?action=CommunityGiftStoreScreen' },
      close,
    ],
  },
  {
    title: 'Cấp 3 mở vào thứ Hai',
    body: 'Mười nhiệm vụ mới chờ bạn. Nhớ rủ bạn cùng trường leo chung nhé!',
    sign: '⛰️',
    colour: '#DDE6FF',
  },
  {
    title: 'Thứ Sáu may mắn được nhân đôi điểm',
    body: 'Mọi câu đố hôm nay được nhân đôi điểm cho cả trường.',
    sign: '🍀',
    colour: '#DEFCF9',
    html: '<h1>x2 điểm hôm nay</h1><p>Mọi câu đố đúng được nhân đôi điểm cho cả trường. Xem <a href="https://velkor.example/the-le">thể lệ</a>.</p>',
  },
  {
    title: 'Máy bán hàng ở gần bạn',
    body: 'Coupon 20.000 đ dùng được ở hơn 1000 máy S&B trên toàn quốc.',
    sign: '🥤',
    colour: '#FFECF9',
    buttons: [
      {
        type: 'primary',
        text: '',
        title: 'Xem quà của tôi',
        deepLink: 'velkor://?action=CommunityMyGiftsHistory',
      },
    ],
  },
  {
    title: 'Bảo Ngọc vừa vào trường bạn',
    body: 'Gửi lời chào và rủ bạn ấy làm nhiệm vụ chung nhé.',
    sign: '👋',
    colour: '#E1F8FF',
  },
];

const HOUR = 3600_000;
const ALL = 25;

/** What the contest has told everybody, the newest first. */
export const news = (): Notification[] =>
  Array.from({ length: ALL }, (_, i) => {
    const { title, body, sign, colour, html, buttons } = rows[i % rows.length];
    const round = Math.floor(i / rows.length);
    return {
      notificationId: 4000 - i,
      title: round ? `${title} (${round + 1})` : title,
      body,
      imageLink: card(sign, colour),
      icon: null,
      createdAt: new Date(now() - (i * 11 + 0.1) * HOUR).toISOString(),
      read: false,
      source: 'COMMUNITY',
      content: html ?? '',
      contentText: html ? '' : body,
      metadata: buttons ? JSON.stringify({ buttons }) : '',
    };
  });
