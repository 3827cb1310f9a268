import dayjs, { type Dayjs } from 'dayjs';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import { vietnamTime } from '@/utils/vietnamTime';

/** Vietnam's times, "YYYY-MM-DD HH:mm:ss". They are shown and chosen on the phone's clock. */
export interface EventTimes {
  startTime: string;
  endTime: string;
}
type End = keyof EventTimes;

export const asText = (time: Dayjs) => vietnamTime(time);
export const momentOf = (time: unknown) => readDate(time) ?? dayjs(serverNow());

/** From the next full hour on, for an hour. */
export function nextHour(): EventTimes {
  const start = dayjs(serverNow()).add(1, 'hour').startOf('hour');
  return { startTime: asText(start), endTime: asText(start.add(1, 'hour')) };
}

/** The form was left open past the hour that had been chosen (`at`, by the server's time). */
export function hasPassedSince(at: number, { startTime }: EventTimes) {
  const start = momentOf(startTime).valueOf();
  return start > at && start <= serverNow();
}

/** The start pushes an end that it has passed an hour ahead. */
function withStart({ endTime }: EventTimes, start: Dayjs): EventTimes {
  const isPassed = start.isAfter(momentOf(endTime));
  return { startTime: asText(start), endTime: isPassed ? asText(start.add(1, 'hour')) : endTime };
}

/** A wheel has come to rest on an hour or a minute. */
export function withClock(times: EventTimes, which: End, unit: 'hour' | 'minute', value: number): EventTimes {
  const moved = momentOf(times[which]).set(unit, value);
  if (which === 'startTime') return withStart(times, moved);
  const isBefore = moved.isBefore(momentOf(times.startTime));
  return {
    endTime: asText(moved),
    startTime: isBefore ? asText(moved.subtract(1, 'hour')) : times.startTime,
  };
}

const onDay = (time: string, day: Dayjs) => {
  const old = momentOf(time);
  return day.hour(old.hour()).minute(old.minute()).second(old.second()).millisecond(0);
};

/** A day was chosen; the time of day stays. */
export function withDay(times: EventTimes, which: End, day: Dayjs): EventTimes {
  const moved = onDay(times[which], day);
  return which === 'startTime' ? withStart(times, moved) : { ...times, endTime: asText(moved) };
}

/** Whether an event can end on a day: neither before it begins, nor in the past. */
export const canEndOn = (times: EventTimes, day: Dayjs) => {
  const end = onDay(times.endTime, day);
  return !end.isBefore(dayjs(serverNow()).startOf('second')) && !end.isBefore(momentOf(times.startTime));
};

export const wholeDays = ({ startTime, endTime }: EventTimes): EventTimes => ({
  startTime: asText(momentOf(startTime).startOf('day')),
  endTime: asText(momentOf(endTime).endOf('day')),
});
