import dayjs from 'dayjs';
import { readDate } from './readDate';

/** A date as it stands on an identity card; today when there is none. */
export const formatDateCCCD = (value?: unknown): string =>
  (value ? readDate(value) : dayjs())?.format('DD/MM/YYYY') ?? String(value);
