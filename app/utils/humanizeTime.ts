import { formatTime } from './formatTime';

export const humanizeTime = (value: unknown, pattern = 'HH:mm - DD/MM/YYYY') => formatTime(value, pattern);
