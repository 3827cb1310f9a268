import { serverNow } from '@/utils/serverTime';

/** A time to the second as a readable text with its zone, "Tue Dec 22 2026 20:45:00 GMT+0700". */
export const zonedNow = () => new Date(serverNow()).toString().replace(/ \(.*\)$/, '');
