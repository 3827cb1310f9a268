import dayjs from 'dayjs';

/** The present moment as the state holds times: local, "YYYY-MM-DD HH:mm:ss". */
export const localNow = () => dayjs().format('YYYY-MM-DD HH:mm:ss');

/** A time to the second as a readable text with its zone, "Tue Dec 22 2026 20:45:00 GMT+0700". */
export const zonedNow = () => {
  const now = new Date();
  return now.toString().replace(/ \(.*\)$/, '');
};
