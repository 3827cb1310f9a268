import dayjs, { type Dayjs } from 'dayjs';
import { now } from '../clock';

/**
 * A year in the life of the subscriber, worked out from the calendar: the same day always holds the same calls,
 * payments and coins, whenever it is asked for.
 */
const DAY_FIRST = 'DD/MM/YYYY HH:mm:ss';
const HOUR = 3_600_000;
/** Vietnam's clock, whatever this machine's is. */
const AHEAD = 7;

/** From 0 up to 1: the same for the same numbers. */
function chance(...numbers: number[]) {
  let mixed = 0x2545f491;
  for (const one of numbers) {
    mixed = Math.imul(mixed ^ one, 0x9e3779b1);
    mixed ^= mixed >>> 15;
  }
  mixed = Math.imul(mixed, 0x85ebca6b);
  return ((mixed ^ (mixed >>> 13)) >>> 0) / 2 ** 32;
}
const pick = <One>(list: readonly One[], ...numbers: number[]) =>
  list[Math.floor(chance(...numbers) * list.length)];

const dayNumber = (day: Dayjs) => day.year() * 400 + day.month() * 31 + day.date();

/** Whom she calls: some are in her contacts, and talking within the network is free. */
const people = [
  { number: '0912345679', free: true },
  { number: '0903112233', free: false },
  { number: '0987654321', free: true },
  { number: '0792161605', free: false },
  { number: '0381234567', free: false },
  { number: '0903456789', free: false },
];
const PER_MINUTE = 590;
const SMS_PRICE = 250;

export const CALL = 1;
export const SMS = 2;
export const DATA = 3;
export const SERVICE = 4;
export const PACKAGE = 6;

type Record_ = Record<string, unknown> & { charge: number };

const call = (number: string, duration: number, free = false): Record_ => ({
  receiver: number,
  duration,
  charge: free ? 0 : Math.ceil(duration / 60) * PER_MINUTE,
});

/** What a day brought, by bill type; `last` is the month before this one, which cost more than any other. */
function dayUsage(type: number, day: Dayjs, isLast: boolean): Record_[] {
  const n = dayNumber(day);
  const date = day.date();
  const many = (most: number) =>
    Array.from({ length: Math.floor(chance(n, type) * (most + 1)) }, (_, i) => i);
  if (type === CALL) {
    const calls = many(3).map((i) => {
      const person = pick(people, n, i);
      return call(person.number, 12 + Math.floor(chance(n, i, 5) ** 2 * 900), person.free);
    });
    // The call that the bill of that month is about.
    return isLast && date === 14 ? [...calls, call('02838123456', 3725)] : calls;
  }
  if (type === SMS)
    return chance(n, 2) > 0.75 ? [{ receiver: pick(people, n, 3).number, charge: SMS_PRICE }] : [];
  if (type === DATA)
    return many(2).map((i) => ({
      volume: 870 + Math.floor(chance(n, i, 7) * 68_000),
      charge: chance(n, i, 8) > 0.93 ? 1125 : 0,
    }));
  if (type === SERVICE) {
    if (date === 5) return [{ name: 'Nhạc chờ Velkor', charge: 9000 }];
    return isLast && date === 16 ? [{ name: 'Gói trò chơi Sao Băng', charge: 25_000 }] : [];
  }
  if (type !== PACKAGE) return [];
  if (date === 2) return [{ name: 'VKMUSIC', charge: 10_000, type: 7 }];
  if (date === 20) return [{ name: 'VK90', charge: 90_000, type: 7 }];
  return chance(n, 6) > 0.92 ? [{ name: 'VKD5', charge: 5000, type: 6 }] : [];
}

/** One month's usage of one bill type, up to this moment. */
export function usageOf(type: number, month: Dayjs) {
  const first = month.startOf('month');
  const isLast = first.isSame(dayjs(now()).subtract(1, 'month'), 'month');
  return Array.from({ length: first.daysInMonth() }, (_, i) => first.add(i, 'day')).flatMap((day) =>
    dayUsage(type, day, isLast)
      .map((record, i) => ({
        ...record,
        time: day.add(7 * 60 + Math.floor(chance(dayNumber(day), i, type, 9) * 900), 'minute'),
      }))
      .filter(({ time }) => time.isBefore(dayjs(now())))
      .map((record) => ({ ...record, time: record.time.format(DAY_FIRST) })),
  );
}

export function billOf(month: Dayjs) {
  const sum = (...types: number[]) =>
    types.flatMap((type) => usageOf(type, month)).reduce((total, { charge }) => total + charge, 0);
  return {
    billCycle: month.format('YYYY-MM-DD'),
    call: sum(CALL),
    cvqt: 0,
    data: sum(DATA),
    package: sum(PACKAGE),
    subscription_fee: 0,
    vas: sum(SMS, SERVICE),
  };
}

const ways = ['VNPAY QR', 'Thẻ ATM nội địa', 'Thẻ quốc tế', 'MOMO'];

/** Top-ups of the year before the newest two. */
export const olderPayments = () =>
  Array.from({ length: 40 }, (_, i) => {
    const day = dayjs(now()).subtract(16 + i * 8, 'day');
    const time = day.startOf('day').add(8 * 60 + Math.floor(chance(i, 1) * 780), 'minute');
    const amount = pick([20_000, 50_000, 100_000, 200_000], i, 2);
    if (chance(i, 3) > 0.65) return { payment_type: 'recharge', time: time.format(DAY_FIRST), amount };
    return {
      payment_type: 'payment',
      timeReceiveFromClient: time.format('YYYY-MM-DD HH:mm:ss'),
      amount,
      paymentAmount: amount,
      totalAmount: amount,
      resultTransaction: chance(i, 4) > 0.9 ? 'Giao dịch thất bại' : 'Giao dịch thành công',
      paymentMethodText: pick(ways, i, 5),
    };
  });

/** What came and went on each day of the last year, newest first, with an ISO time. */
function movements(perDay: number, kinds: readonly (readonly [string, number])[]) {
  const today = Math.floor((now() + AHEAD * HOUR) / (24 * HOUR));
  return Array.from({ length: 365 }, (_, back) => today - back)
    .flatMap((day) =>
      Array.from({ length: Math.floor(chance(day, perDay) * (perDay + 1)) }, (_, i) => {
        const [description, amount] = pick(kinds, day, i);
        const minute = 7 * 60 + Math.floor(chance(day, i, 4) * 900);
        const time = new Date(day * 24 * HOUR + minute * 60_000 - AHEAD * HOUR).toISOString();
        return { description, amount, time };
      }),
    )
    .filter(({ time }) => time < new Date(now()).toISOString())
    .sort((a, b) => (a.time < b.time ? 1 : -1));
}

export const coinMovements = () =>
  movements(5, [
    ['Nhiệm vụ ngày: cho Pako ăn', 50],
    ['Điểm danh mỗi ngày', 100],
    ['Cho Pako ăn bánh mì', -50],
    ['Thắng trò chơi đố vui cùng bạn', 120],
    ['Cho Pako ăn', -50],
    ['Mua áo khoác nhà thám hiểm cho Pako', -1200],
    ['Hoàn thành hành trình', 200],
  ]);

export const zorbitMovements = () =>
  movements(1, [
    ['Đăng ký gói VK90', 90],
    ['Điểm danh hàng ngày', 100],
    ['Nạp tiền qua VNPAY QR', 200],
    ['Đổi voucher trà sữa trân châu đường đen size L', -350],
    ['Xem bói tình yêu', 50],
  ]);

/** Whether a movement lies in the days that were asked for, in Vietnam's calendar. */
export function isBetween(time: string, from: string | null, to: string | null) {
  const day = new Date(Date.parse(time) + AHEAD * HOUR).toISOString().slice(0, 10);
  return (!from || day >= from) && (!to || day <= to);
}
