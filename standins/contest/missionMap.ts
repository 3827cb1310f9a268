import dayjs from 'dayjs';
import { now } from '../clock';
import type { World } from '../world';

declare module '../world' {
  interface World {
    /** When the next level opens, if that was changed. */
    contestOpensAt?: string;
  }
}

type Kind =
  | 'MISSION_QUIZ'
  | 'MISSION_MINIGAME'
  | 'MISSION_INTERACT'
  | 'MISSION_INTERACT_REGISTER_PACKAGE'
  | 'MISSION_INTERACT_TOPUP';

export interface ContestMission {
  missionId: number;
  missionType: Kind;
  missionOrder: number;
  level: string;
  name: string;
  point: number;
  turn: number;
  startTime: string;
  endTime: string;
  requireMission: number[];
  /** -1: again every day. */
  streak: number;
  status: number;
}

const LEVELS = 6;
const OF_A_LEVEL = 10;
const TOPICS = ['Việt Nam quanh ta', 'Âm nhạc', 'Thể thao', 'Khoa học vui', 'Phim ảnh', 'Vũ trụ'];

interface Template {
  name: string;
  type?: Kind;
  action?: string;
  deepLink?: string;
  daily?: boolean;
}

/** The ten steps of a level. */
const steps = (level: number): Template[] => [
  { name: `Đố vui: ${TOPICS[level]}`, type: 'MISSION_QUIZ' },
  { name: 'Check mood cùng Pako', action: 'VELKOR_CHECKMOOD', daily: true },
  { name: 'Quay số may mắn', type: 'MISSION_MINIGAME', deepLink: 'velkor://?action=MiniApp&appId=201' },
  [
    { name: 'Rủ bạn cùng trường', action: 'SHARE_APP' },
    {
      name: 'Kết bạn bốn phương',
      action: 'ADD_FRIENDS',
      deepLink: 'velkor://?action=CommunitySearchFriendScreen',
    },
  ][level % 2],
  { name: `Thử thách ${TOPICS[(level + 2) % LEVELS]}`, type: 'MISSION_QUIZ' },
  [
    { name: 'Lật lá bài hôm nay', action: 'FLIP_CARD', daily: true },
    { name: 'Nạp tiền lấy đà', type: 'MISSION_INTERACT_TOPUP' as const },
    { name: 'Nghe một bài hát', action: 'VELKOR_NCT', daily: true },
  ][level % 3],
  { name: 'Đăng ký gói data', type: 'MISSION_INTERACT_REGISTER_PACKAGE' },
  [
    { name: 'Đổi một voucher bất kỳ', action: 'EXCHANGE_VOUCHER', deepLink: 'velkor://?action=ListVoucher' },
    {
      name: 'Trò chuyện cùng bạn bè',
      action: 'CHAT_WITH_FRIENDS',
      deepLink: 'velkor://?action=ChatHomeScreen',
    },
    { name: 'Thay đồ cho Pako', action: 'DRESS_UP' },
    {
      name: 'Kết bạn mới',
      action: 'ADD_FRIENDS',
      deepLink: 'velkor://?action=CommunitySearchFriendScreen',
    },
    { name: 'Gọi video cho bạn thân', action: 'VIDEO_CALL', deepLink: 'velkor://?action=ChatHomeScreen' },
  ][level % 5],
  { name: 'Nạp tiền tiếp sức', type: 'MISSION_INTERACT_TOPUP' },
  { name: `Trận cuối cấp ${level + 1}`, type: 'MISSION_QUIZ' },
];

const monday = dayjs(now())
  .startOf('day')
  .subtract((dayjs(now()).day() + 6) % 7, 'day');
/** This is the contest's third week. Two levels are open, the next one opens on Monday; each stays open to the end. */
export const contestStart = monday.subtract(2, 'week');
const WAITING = 2;
export const contestEnd = contestStart.add(LEVELS + 2, 'week');
const asText = (time: dayjs.Dayjs) => time.format('YYYY-MM-DD HH:mm:ss');

const all = Array.from({ length: LEVELS }, (_, level) =>
  steps(level).map((step, i) => {
    const order = level * OF_A_LEVEL + i + 1;
    const mission: ContestMission = {
      missionId: 500 + order,
      missionType: step.type ?? 'MISSION_INTERACT',
      missionOrder: order,
      level: `LEVEL_${level + 1}`,
      name: step.name,
      point: step.type === 'MISSION_QUIZ' ? 50 + level * 10 : 20 + level * 5,
      turn: i === OF_A_LEVEL - 1 ? 3 : 1,
      startTime: asText(contestStart.add(level < WAITING ? level : level + 1, 'week')),
      endTime: asText(contestEnd),
      requireMission: i === OF_A_LEVEL - 1 ? [500 + order - OF_A_LEVEL + 1] : [],
      streak: step.daily ? -1 : 1,
      status: 1,
    };
    return { mission, step };
  }),
).flat();

export const missions = all.map(({ mission }) => mission);

/** The missions as they stand now: the next level can be told to open at another time. */
export const missionsOf = ({ contestOpensAt }: World) =>
  contestOpensAt
    ? missions.map((one) =>
        one.level === `LEVEL_${WAITING + 1}` ? { ...one, startTime: contestOpensAt } : one,
      )
    : missions;
/** Opens the next level after so many seconds. */
export const openNextLevel = (world: World, seconds: number) => {
  world.contestOpensAt = asText(dayjs(now()).add(seconds, 'second'));
};

export const missionOf = (missionId: unknown) =>
  missions.find((one) => String(one.missionId) === String(missionId));
/** Missions that an invitation completes are named by their order. */
export const missionNamed = ({ actionCode, missionId }: { actionCode?: string; missionId?: unknown }) =>
  ['ADD_FRIENDS', 'INTRODUCE_FRIEND'].includes(actionCode ?? '')
    ? missions.find((one) => String(one.missionOrder) === String(missionId))
    : missionOf(missionId);

const table = (type: Kind) =>
  Object.fromEntries(
    all
      .filter(({ mission }) => mission.missionType === type)
      .map(({ mission, step: { action, deepLink } }) => [mission.missionOrder, { action, deepLink }]),
  );

/** What the missions lead to, by their order. */
export const missionLinks = {
  MISSION_MINIGAME: table('MISSION_MINIGAME'),
  MISSION_INTERACT: table('MISSION_INTERACT'),
};

/** Every week of the contest, Monday to Sunday. */
export const weeks = Array.from({ length: LEVELS + 2 }, (_, i) => ({
  startTime: asText(contestStart.add(i, 'week')),
  endTime: asText(contestStart.add(i + 1, 'week').subtract(1, 'second')),
}));
