import { formatTime } from './formatTime';
import { serverNow } from './serverTime';

/** A date as it stands on an identity card; today when there is none. */
export const formatDateCCCD = (value?: unknown): string => formatTime(value || serverNow(), 'DD/MM/YYYY');
