import type { ChatMediaItem } from '@/store/chat/records';
import { readDate } from '@/utils/readDate';
import { zeroPad } from '@/utils/zeroPad';

/** "01 : 05", and with hours "01 : 00 : 00". */
export function durationText(duration: unknown) {
  const seconds = Math.floor(Number(duration) || 0);
  const hours = Math.floor(seconds / 3600);
  const rest = `${zeroPad(Math.floor((seconds % 3600) / 60), 2)} : ${zeroPad(seconds % 60, 2)}`;
  return hours ? `${zeroPad(hours, 2)} : ${rest}` : rest;
}

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** "1.5 KB" */
export function sizeText(size: unknown) {
  const bytes = Number(size);
  if (!(bytes > 0) || !Number.isFinite(bytes)) return '0 Bytes';
  const unit = Math.min(UNITS.length - 1, Math.max(0, Math.floor(Math.log(bytes) / Math.log(1024))));
  return `${Number((bytes / 1024 ** unit).toFixed(2))} ${UNITS[unit]}`;
}

export type FileLine = { month: string } | { file: ChatMediaItem };

/** The newest file first, under the month in which it was sent. */
export function filesByMonth(files: ChatMediaItem[]): FileLine[] {
  let open: string | undefined;
  return files.toReversed().flatMap((file) => {
    const sent = readDate(file.time);
    const month = sent ? `Tháng ${sent.month() + 1}/${sent.year()}` : '';
    if (month === open) return [{ file }];
    open = month;
    return [{ month }, { file }];
  });
}
