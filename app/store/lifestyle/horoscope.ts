/*
 * Turns the stored horoscope rows into a record keyed by English sign names, with the texts for
 * love, mood and career split into points and reason. The hook at the end reads it from the store.
 */
import { createSelector } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';

/**
 * Names must match exactly, accents included. Scorpio and Aquarius each have two Vietnamese names.
 */
const SIGNS: Record<string, string> = {
  'Bạch Dương': 'aries',
  'Kim Ngưu': 'taurus',
  'Song Tử': 'gemini',
  'Cự Giải': 'cancer',
  'Sư Tử': 'leo',
  'Xử Nữ': 'virgo',
  'Thiên Bình': 'libra',
  'Bọ Cạp': 'scorpio',
  'Thiên Yết': 'scorpio',
  'Nhân Mã': 'sagittarius',
  'Ma Kết': 'capricorn',
  'Bảo Bình': 'aquarius',
  'Thủy Bình': 'aquarius',
  'Song Ngư': 'pisces',
};

/**
 * A missing or unlisted name gives an empty string.
 */
const signOf = (name: unknown) => SIGNS[String(name)] ?? '';

/** "3-A good day" as points out of five and their reason. */
const scoreOf = (text: unknown) => {
  // The points stay text: "3-A good day" gives "3" and "A good day". Null gives an empty `point`
  // and no `detail`.
  const [point, detail] = String(text ?? '').split('-');
  return { point, maxPoint: 5, detail };
};

/**
 * Memoized on the list, so unrelated store changes return the same record and cause no new render.
 * `...entry` comes before `saoHopCa`, or the Vietnamese name would overwrite the English one.
 */
const selectZodiacs = createSelector([({ lifestyle }: RootState) => lifestyle.listHoroscope], (entries) =>
  Object.fromEntries(
    rowsOf<Record<string, unknown>>(entries).map((entry) => [
      signOf(entry.tenCung),
      {
        love: scoreOf(entry.tinhCam),
        emotion: scoreOf(entry.tamTrang),
        career: scoreOf(entry.suNghiep),
        ...entry,
        saoHopCa: signOf(entry.saoHopCa),
      },
    ]),
  ),
);
/** The day's horoscope by the sign's English name. */
export const useHoroscropeZodiacs = () => useAppSelector(selectZodiacs);
