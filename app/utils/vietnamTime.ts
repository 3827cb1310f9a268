import type { Dayjs } from 'dayjs';
import { serverNow } from './serverTime';

/** Vietnam is seven hours ahead, all year. */
const AHEAD = 7 * 60 * 60_000;

type Moment = number | Date | Dayjs;

/** When Vietnam's clocks show this; months count from 0. */
export const vietnamMoment = (year: number, month: number, day: number, ...clock: number[]) =>
  new Date(Date.UTC(year, month, day, ...clock) - AHEAD);

const shown = (moment: Moment) => new Date(Number(moment) + AHEAD).toISOString();

/** "YYYY-MM-DD HH:mm:ss" on Vietnam's clocks: how the state and the servers hold a time. */
export const vietnamTime = (moment: Moment) => shown(moment).slice(0, 19).replace('T', ' ');
export const vietnamNow = () => vietnamTime(serverNow());

/** The day in Vietnam, "YYYY-MM-DD": the day that missions, streaks and vouchers go by. */
export const vietnamDay = (moment: Moment) => shown(moment).slice(0, 10);
export const today = () => vietnamDay(serverNow());

/** So many days after a day, or before it; empty when there is no such day, since servers name both. */
export function daysAfter(day: string, count: number) {
  const then = new Date(Date.parse(`${day}T00:00:00Z`) + count * 24 * 60 * 60_000);
  return Number.isNaN(then.getTime()) ? '' : then.toISOString().slice(0, 10);
}
export const thisYear = () => Number(today().slice(0, 4));
