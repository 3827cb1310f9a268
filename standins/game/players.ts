import { now } from '../clock';
import { bad, type Handler } from '../http';
import { walletOf } from '../chat/loyalty';
import { coinMovements } from '../data/history';
import { subscriberOf, type World } from '../world';
import { filmUrl } from './art';

declare module '../world' {
  interface World {
    game?: Record<string, Player>;
  }
}

const HOUR = 3600_000;
const after = (ms: number) => new Date(now() + ms).toISOString();
const isOver = (time: string | null) => Boolean(time) && now() >= Date.parse(String(time));

const NAMES = ['Pako Sơ Sinh', 'Pako Bé', 'Pako Nhí', 'Pako Tinh Nghịch', 'Pako Khám Phá', 'Pako Vũ Trụ'];
const STICKERS = ['IDLE', 'SLEEPY', 'SLEEPING', 'WAKING_UP', 'WANT_TO_PLAY', 'EATING', 'HUNGRY'];
const IDLE = ['IDLE_DECISION_MAKING', 'IDLE_WAVING'];

/** Each level takes 500 points more than the one before. */
export const levels = NAMES.map((name, i) => {
  const level = i + 1;
  return {
    levelCode: `LEVEL_${level}`,
    name,
    expStart: 250 * i * level,
    expEnd: 250 * level * (level + 1),
    pakoSticker: [...STICKERS, ...IDLE].map((film) => ({ name: film, url: filmUrl(level, film) })),
    pakoSpine2d: null,
    feedConfig: { priceByCoin: 50, eatDurationInSeconds: 4 },
    sleepConfig: { priceByCoin: 30, sleepTimeInSeconds: 8 * 3600, wakeTimeInSeconds: 16 * 3600 },
  };
});

export interface Progress {
  userMissionId: number;
  missionId: number;
  streak: number;
  completedAt: string;
  isCompleted: 0 | 1;
  customData?: unknown;
}

export interface Player {
  exp: number;
  coin: number;
  lifetimeCoin: number;
  badgeIds: number[];
  flexBadge: number | null;
  ownedItems: string[];
  equippedItems: string[];
  petUserId: number | null;
  createdAt: string;
  FEED_STATUS: 'FULL' | 'HUNGRY';
  requireFeedAt: string | null;
  lastFeeding: string | null;
  SLEEP_STATUS: 'AWAKE' | 'SLEEPY' | 'SLEEPING';
  requireSleepAt: string | null;
  wakeAt: string | null;
  lastSleeping: string | null;
  missions: Progress[];
  /** The mission that the user has set out to do, as the app told. */
  doing: string | null;
  transactions: {
    transactionId: number;
    transactionType: string;
    coin: number;
    description: string;
    createdAt: string;
  }[];
}

const DAY = 24 * HOUR;
const moods = ['Happy', 'Duroz', 'Happy', 'Sad'];

/** A player on level 5 who has been around for a while, with a hungry mascot. */
const newPlayer = (): Player => ({
  exp: 6600,
  coin: 12450,
  lifetimeCoin: 31200,
  badgeIds: [1, 2],
  flexBadge: 1,
  ownedItems: ['COSTUME_EXPLORER'],
  equippedItems: [],
  petUserId: null,
  createdAt: '2025-03-12T08:00:00.000Z',
  FEED_STATUS: 'HUNGRY',
  requireFeedAt: after(-HOUR),
  lastFeeding: after(-7 * HOUR),
  SLEEP_STATUS: 'AWAKE',
  requireSleepAt: after(2 * HOUR),
  wakeAt: after(-14 * HOUR),
  lastSleeping: after(-22 * HOUR),
  doing: null,
  missions: [
    {
      userMissionId: 200,
      missionId: 1,
      streak: moods.length,
      completedAt: after(-DAY),
      isCompleted: 0,
      customData: moods.map((data, i) => ({ data, date: after((i - moods.length) * DAY) })),
    },
  ],
  transactions: coinMovements().map(({ description, amount, time }, i, { length }) => ({
    transactionId: length - i,
    transactionType: amount > 0 ? 'EARN' : 'SPEND',
    coin: amount,
    description,
    createdAt: time,
  })),
});

export const playerOf = (world: World, userId: string): Player =>
  ((world.game ??= {})[userId] ??= newPlayer());

/** Hunger and tiredness come with time, whether the app runs or not. */
function live(player: Player) {
  if (player.FEED_STATUS === 'FULL' && isOver(player.requireFeedAt)) player.FEED_STATUS = 'HUNGRY';
  if (player.SLEEP_STATUS === 'SLEEPING' && isOver(player.wakeAt)) {
    player.SLEEP_STATUS = 'AWAKE';
    player.requireSleepAt = new Date(Date.parse(player.wakeAt!) + 16 * HOUR).toISOString();
  }
  if (player.SLEEP_STATUS === 'AWAKE' && isOver(player.requireSleepAt)) player.SLEEP_STATUS = 'SLEEPY';
}

export const levelOf = ({ exp }: Player) => levels.findLast(({ expStart }) => exp >= expStart) ?? levels[0];

/** Points for the mascot. A new level brings its gifts at once, and the app is told of them with the reply. */
export function grow(player: Player, exp: number) {
  const before = levelOf(player);
  player.exp += exp;
  const { levelCode } = levelOf(player);
  if (levelCode === before.levelCode) return undefined;
  const [coins, costume] = [300, 'COSTUME_EXPLORER'];
  moveCoins(player, coins, 'LEVEL_UP', 'Pako lên cấp');
  if (!player.ownedItems.includes(costume)) player.ownedItems.push(costume);
  return { levelCode, rewardItemCode: [`COIN_${coins}`, costume], rewardGiftBoxIds: [1] };
}

/** The gamified user as the app loads it. */
export function profileOf(world: World, userId: string) {
  const player = playerOf(world, userId);
  live(player);
  const level = levelOf(player);
  const { missions: _, transactions: __, ...record } = player;
  const { point, lifetimePoint } = walletOf(world, userId);
  return {
    ...record,
    userId,
    levelCode: level.levelCode,
    Level: level,
    zorbit: point,
    lifetimeZorbit: lifetimePoint,
    DOB: subscriberOf(world, userId)?.birthday,
  };
}

/** An endpoint of the game that only answers its players. */
export const playing =
  (answer: (player: Player, request: Parameters<Handler>[0], world: World) => unknown): Handler =>
  (request, world) => {
    if (!request.userId) return bad('Vui lòng đăng nhập để tiếp tục', 401);
    const player = playerOf(world, request.userId);
    live(player);
    return answer(player, request, world);
  };

/** Takes or gives coins and notes it. */
export function moveCoins(player: Player, coin: number, transactionType: string, description: string) {
  player.coin += coin;
  if (coin > 0) player.lifetimeCoin += coin;
  player.transactions.unshift({
    transactionId: player.transactions.length + 1,
    transactionType,
    coin,
    description,
    createdAt: new Date(now()).toISOString(),
  });
}
