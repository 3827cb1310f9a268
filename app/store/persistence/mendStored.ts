import dayjs from 'dayjs';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { BaseIcons } from '@/theme/BaseIcons';
import type { StoredState } from './rehydrate';
import type { RootState } from '@/store/RootState';

/** A day-scoped list counts for the day of its last record only. */
const ofToday = <T extends { time: string }>(list: T[] | undefined) =>
  list?.length && !dayjs(list.at(-1)?.time).isSame(dayjs(), 'day') ? [] : list;

/** The stored state as this start needs it; the settings object takes the session's identity from it. */
export function mendStored(stored: StoredState, live: RootState | undefined): StoredState {
  const mended = { ...stored };
  const { account, app, dove, chat, notification } = stored;

  if (dove) {
    mended.dove = { ...dove };
    for (const key of ['checkinWatering', 'checkinRoastTurkey'] as const) {
      if (dove[key]) mended.dove[key] = ofToday(dove[key]);
    }
  }
  if (chat?.chatgpt?.user1?.avatar) {
    // Every build packs its pictures under handles of its own.
    const user1 = { ...chat.chatgpt.user1, avatar: BaseIcons.icVelkorGPTLogo };
    mended.chat = { ...chat, chatgpt: { ...chat.chatgpt, user1 } };
  }
  if (notification) {
    // The phone may have issued a push token before the stored state was read: that one is the newer.
    mended.notification = { ...notification };
    for (const key of ['deviceToken', 'pushKitToken'] as const) {
      if (live?.notification[key]) mended.notification[key] = live.notification[key];
    }
  }

  const { userId, phone } = account?.userInfo ?? {};
  if (account && userId) {
    if (account.gafType) GlobalSettings.gafType = account.gafType;
    else mended.account = { ...account, gafType: 'VELKOR' };
    GlobalSettings.UserId = userId;
    GlobalSettings.phone = phone?.[0]?.phone ?? null;
  }
  if (app?.isDoveVersion) GlobalSettings.isDoveVersion = true;
  return mended;
}
