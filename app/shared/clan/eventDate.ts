import type { ClanEvent } from '@/store/dove/socialRecords';
import { readDate } from '@/utils/readDate';

const DAYS = ['Chủ Nhật', 'Thứ Hai', 'Thứ Ba', 'Thứ Tư', 'Thứ Năm', 'Thứ Sáu', 'Thứ Bảy'];
type Start = ClanEvent['startTime'] | undefined;

/** "Thứ Bảy, 26 tháng 12", with `form` "DD [tháng] MM". Texts that are no time give nothing. */
const written = (startTime: Start, form: string) => {
  const start = readDate(startTime);
  return start ? `${DAYS[start.day()]}, ${start.format(form)}` : '';
};
export const eventDay = (startTime: Start) => written(startTime, 'DD [tháng] MM');
export const eventDate = (startTime: Start) => written(startTime, 'DD [tháng] MM [năm] YYYY');
/** "Thứ Bảy, ngày 26 tháng 12 lúc 17:30" */
export const eventMoment = (startTime: Start) => written(startTime, '[ngày] DD [tháng] MM [lúc] HH:mm');
