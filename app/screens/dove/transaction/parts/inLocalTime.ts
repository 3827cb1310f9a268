import { readDate } from '@/utils/readDate';
import { vietnamTime } from '@/utils/vietnamTime';

/** Rows whose server writes world time, with the local one as lists by day read it. */
export const inLocalTime = <Row extends object>(rows: Row[], field: keyof Row): (Row & { time: string })[] =>
  rows.map((row) => {
    const time = readDate(row[field]);
    return { ...row, time: time ? vietnamTime(time) : '' };
  });
