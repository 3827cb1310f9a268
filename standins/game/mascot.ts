import { now } from '../clock';
import { isBetween } from '../data/history';
import { bad, fine, type Routes } from '../http';
import { grow, levelOf, moveCoins, playing, profileOf } from './players';

const HOUR = 3600_000;
const after = (ms: number) => new Date(now() + ms).toISOString();

const TALKS = [
  'Chơi thôi nào!',
  'Hôm nay đi đâu chơi nhỉ?',
  'Nạp data rồi mình xem phim nha',
  'Yêu bạn nhất vũ trụ',
];

/** The mascot's care: each answer brings the balances that follow from it. */
export const routes: Routes = {
  'GET /api/dove/app/user': playing((_, { userId }, world) => fine(profileOf(world, userId!))),

  'POST /api/dove/app/pako/feed': playing((player, { userId }, world) => {
    const { priceByCoin } = levelOf(player).feedConfig;
    const refuse = (message: string) => bad(message, 1, { user: profileOf(world, userId!) });
    if (player.FEED_STATUS === 'FULL') return refuse('Pako đang no rồi');
    if (player.coin < priceByCoin) return refuse('Bạn không đủ xu');
    moveCoins(player, -priceByCoin, 'FEED', 'Cho Pako ăn');
    const levelUp = grow(player, 10);
    player.FEED_STATUS = 'FULL';
    player.lastFeeding = after(0);
    player.requireFeedAt = after(6 * HOUR);
    return fine({ requireFeedAt: player.requireFeedAt, exp: player.exp, coin: player.coin, levelUp });
  }),

  'POST /api/dove/app/pako/sleep': playing((player, { userId }, world) => {
    const { priceByCoin, sleepTimeInSeconds, wakeTimeInSeconds } = levelOf(player).sleepConfig;
    const refuse = (message: string) => bad(message, 1, { user: profileOf(world, userId!) });
    if (player.SLEEP_STATUS !== 'SLEEPY') return refuse('Pako chưa buồn ngủ');
    if (player.coin < priceByCoin) return refuse('Bạn không đủ xu');
    moveCoins(player, -priceByCoin, 'SLEEP', 'Cho Pako đi ngủ');
    const levelUp = grow(player, 10);
    player.SLEEP_STATUS = 'SLEEPING';
    player.lastSleeping = after(0);
    player.wakeAt = after(sleepTimeInSeconds * 1000);
    player.requireSleepAt = after((sleepTimeInSeconds + wakeTimeInSeconds) * 1000);
    const { requireSleepAt, wakeAt, exp, coin } = player;
    return fine({ requireSleepAt, wakeAt, exp, coin, levelUp });
  }),

  'POST /api/dove/app/pako/hungry': playing((player) => {
    player.FEED_STATUS = 'HUNGRY';
    player.requireFeedAt = after(0);
    return fine();
  }),

  'GET /api/dove/app/transaction': playing(({ transactions }, { query }) => {
    const [type, limit, page] = ['transactionType', 'limit', 'page'].map((key) => query.get(key));
    const found = transactions.filter(
      ({ coin, createdAt }) =>
        isBetween(createdAt, query.get('from'), query.get('to')) &&
        (type === 'EARN' ? coin > 0 : type === 'SPEND' ? coin <= 0 : true),
    );
    const start = Number(page) * (Number(limit) || 20);
    return fine({ rows: found.slice(start, start + (Number(limit) || 20)), count: found.length });
  }),

  'GET /api/dove/app/random-talk': () => fine(TALKS[Math.floor(Math.random() * TALKS.length)]),
};
