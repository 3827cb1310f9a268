import vietnamese from 'dayjs/locale/vi';
import type { S2SHistoryRow } from '@/store/dove/socialRecords';
import { readDate } from '@/utils/readDate';

export interface HistoryDay {
  day: string;
  /** "21/12/2026 - Thứ hai" */
  title: string;
  rows: S2SHistoryRow[];
}

/** The rows of each day, whatever page they came with. */
export function byDay(rows: readonly S2SHistoryRow[], language: string): HistoryDay[] {
  const days = new Map<string, HistoryDay>();
  for (const row of rows) {
    const date = readDate(row.createdAt);
    const day = date?.format('YYYY-MM-DD') ?? '';
    const name = date?.locale(language === 'vi' ? vietnamese : language).format('dddd') ?? '';
    const title = date
      ? `${date.format('DD/MM/YYYY')} - ${name.slice(0, 1).toUpperCase()}${name.slice(1).toLowerCase()}`
      : '';
    if (!days.has(day)) days.set(day, { day, title, rows: [] });
    days.get(day)!.rows.push(row);
  }
  return [...days.values()];
}
