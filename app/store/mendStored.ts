import dayjs from 'dayjs';
import { GlobalSettings } from '@/constants/GlobalSettings';
import type { StoredState } from './rehydrate';

/** A day-scoped list counts for the day of its last record only. */
const ofToday = <T extends { time: string }>(list: T[] | undefined) =>
  list?.length && !dayjs(list.at(-1)?.time).isSame(dayjs(), 'day') ? [] : list;

/** The stored state as this start needs it; the settings object takes the session's identity from it. */
export function mendStored(stored: StoredState): StoredState {
  const mended = { ...stored };
  const { account, app, dove } = stored;
  const { userId, phone } = account?.userInfo ?? {};
  if (account && userId) {
    if (account.gafType) GlobalSettings.gafType = account.gafType;
    else mended.account = { ...account, gafType: 'VELKOR' };
    GlobalSettings.UserId = userId;
    GlobalSettings.phone = phone?.[0]?.phone ?? null;
  }
  if (app?.isDoveVersion) GlobalSettings.isDoveVersion = true;
  if (dove) {
    mended.dove = { ...dove };
    for (const key of ['checkinWatering', 'checkinRoastTurkey'] as const) {
      if (dove[key]) mended.dove[key] = ofToday(dove[key]);
    }
  }
  return mended;
}
