import { serverNow } from '@/utils/serverTime';

export const isoNow = () => new Date(serverNow()).toISOString();
