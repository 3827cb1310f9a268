import dayjs from 'dayjs';
import { now } from '../clock';
import { card } from '../data/pictures';
import { sceneUrl } from '../game/art';
import { profileOfPerson } from '../data/people';
import type { World } from '../world';

declare module '../world' {
  interface World {
    chats?: Chats;
  }
}

/** What has been written, for the endpoints of conversations and groups and for whoever delivers messages. */
export interface Message {
  chatId: number;
  threadId?: number;
  groupId?: number;
  userId: string;
  type: 'text' | 'image' | 'file' | 'call';
  content: string;
  time: string;
  metadata?: Record<string, unknown>;
}

export interface Thread {
  threadId: number;
  userId1: string;
  userId2: string;
  chats: Message[];
  /** Who has deleted the conversation, and after which message: newer ones bring it back. */
  deleted: Record<string, number>;
}

export interface Group {
  groupId: number;
  name: string;
  image: string;
  members: { userId: string; nickname?: string; role: 'ADMIN' | 'MEMBER' }[];
  chats: Message[];
}

interface Chats {
  threads: Thread[];
  groups: Group[];
  lastId: number;
}

type Line = [
  userId: string,
  minutesAgo: number,
  content: string,
  type?: Message['type'],
  metadata?: Record<string, unknown>,
];

const [ANH, HUY, LAN, VIET, NGOC] = ['100201', '100202', '100301', '100302', '100303'];
const HOUR = 60;
const DAY = 24 * HOUR;

const threads: [string, string, Line[]][] = [
  [
    ANH,
    HUY,
    [
      [HUY, 2 * DAY, 'Cuối tuần đi đá banh không Minh Anh?'],
      [ANH, 2 * DAY - 4, 'Đi chứ, mấy giờ vậy?'],
      [HUY, 2 * DAY - 6, 'Bốn giờ chiều thứ Bảy ở sân Hoa Lư nha'],
      [HUY, 2 * DAY - 7, sceneUrl('photo-pitch'), 'image', { type: 'image/webp', name: 'san-hoa-lu.webp' }],
      [HUY, DAY, '', 'call', { duration: 184 }],
      [ANH, 3 * HOUR, 'Nhớ mang theo nước nha'],
    ],
  ],
  [
    ANH,
    LAN,
    [
      [LAN, 5 * HOUR, 'Ê, Pako của mình lên cấp 6 rồi nè!'],
      [ANH, 5 * HOUR - 2, 'Ghê vậy, mình mới cấp 5 thôi 😭'],
      [LAN, 5 * HOUR - 3, 'Nhớ cho nó ăn mỗi ngày, đừng để đứt chuỗi'],
      [LAN, 26, 'Tối nay đi trà sữa không?'],
    ],
  ],
  [
    ANH,
    VIET,
    [
      [VIET, 3 * DAY, 'Gửi bạn đề cương môn Xác suất nè'],
      [
        VIET,
        3 * DAY - 1,
        'api://files/de-cuong-xac-suat.txt',
        'file',
        { type: 'text/plain', name: 'de-cuong-xac-suat.txt', size: 4210 },
      ],
      [ANH, 3 * DAY - 9, 'Cứu tinh của đời mình! Cảm ơn Việt nhiều ạ'],
      [VIET, 3 * DAY - 12, 'FAILED', 'call', { duration: 0 }],
    ],
  ],
  [ANH, NGOC, [[NGOC, 9 * DAY, 'Gói Velkor Vibe xài ổn không bạn? Mình tính đổi']]],
  [HUY, LAN, [[LAN, 6 * HOUR, 'Huy ơi, mai nộp bài chưa?']]],
];

const groups: [name: string, sign: string, members: string[], Line[]][] = [
  [
    'Hội trà sữa thứ Sáu',
    '🧋',
    [ANH, HUY, LAN, NGOC],
    [
      [NGOC, DAY, 'Thứ Sáu này quán nào đây mọi người?'],
      [HUY, DAY - 3, 'Quán cũ đi, gần trường'],
      [LAN, 55, 'Chốt 7 giờ nha, ai trễ bao cả nhóm 😆'],
    ],
  ],
  [
    'Nhóm 4 - Thống kê',
    '📊',
    [ANH, VIET, '100304'],
    [
      [VIET, 4 * DAY, 'Mình làm phần 1 với phần 2 nhé'],
      [ANH, 4 * DAY - 5, 'Ok, để mình lo slide'],
    ],
  ],
];

/** With its zone: the browser may play a phone elsewhere. */
const timeOf = (minutesAgo: number) => dayjs(now()).subtract(minutesAgo, 'minute').toISOString();

function seed(): Chats {
  let lastId = 5000;
  const written = (lines: Line[], place: Pick<Message, 'threadId' | 'groupId'>): Message[] =>
    lines.map(([userId, minutesAgo, content, type = 'text', metadata]) => ({
      chatId: ++lastId,
      ...place,
      userId,
      type,
      content,
      time: timeOf(minutesAgo),
      metadata,
    }));
  const made = threads.map(([userId1, userId2, lines], i) => ({
    threadId: 301 + i,
    userId1,
    userId2,
    chats: written(lines, { threadId: 301 + i }),
    deleted: {},
  }));
  const rooms: Group[] = groups.map(([name, sign, members, lines], i) => ({
    groupId: 41 + i,
    name,
    image: card(sign, '#FFE3F1'),
    members: members.map((userId, at) => ({ userId, role: at ? 'MEMBER' : 'ADMIN' })),
    chats: written(lines, { groupId: 41 + i }),
  }));
  return { threads: made, groups: rooms, lastId };
}

export const chatsOf = (world: World): Chats => (world.chats ??= seed());

/** The conversation of two people, made when they have none. */
export function threadBetween(world: World, userId1: string, userId2: string): Thread {
  const { threads: all } = chatsOf(world);
  const pair = [userId1, userId2];
  let found = all.find((one) => pair.includes(one.userId1) && pair.includes(one.userId2));
  if (!found) {
    const threadId = 1 + Math.max(300, ...all.map((one) => one.threadId));
    found = { threadId, userId1, userId2, chats: [], deleted: {} };
    all.push(found);
  }
  return found;
}

/** Adds a message to a conversation and gives it its number and time. */
export function write(world: World, to: Thread | Group, message: Omit<Message, 'chatId' | 'time'>): Message {
  const place = 'threadId' in to ? { threadId: to.threadId } : { groupId: to.groupId };
  const added = { ...message, ...place, chatId: ++chatsOf(world).lastId, time: timeOf(0) };
  to.chats.push(added);
  return added;
}

/** A message with its sender, as the lists of a conversation and the search show it. */
export const signed = (world: World) => (message: Message) => ({
  ...message,
  basicProfile: profileOfPerson(world, message.userId),
});

export const lastOf = ({ chats }: { chats: Message[] }) => {
  const last = chats.at(-1);
  return {
    lastTime: last?.time,
    lastContent: last?.content,
    lastType: last?.type,
    lastUserId: last?.userId,
  };
};
