import dayjs, { type Dayjs } from 'dayjs';

/** A time as the state holds it: local, "YYYY-MM-DD HH:mm:ss". */
export const localTime = (time: Dayjs) => time.format('YYYY-MM-DD HH:mm:ss');
export const localNow = () => localTime(dayjs());

/** A time to the second as a readable text with its zone, "Tue Dec 22 2026 20:45:00 GMT+0700". */
export const zonedNow = () => new Date().toString().replace(/ \(.*\)$/, '');
