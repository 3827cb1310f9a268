import type { ActionReducerMapBuilder, PayloadAction } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { Reward } from '@/services/api/DoveApi';
import { inForm } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import type { DoveState, PakoProfile, PakoLevel } from '../DoveSlice';
import type * as operations from '../operations';
import type { thunkGetDoveUser } from '../profile';
import { isoNow } from './isoNow';

export interface MascotState {
  /** Null while nobody is logged in or before the first load. */
  pako: PakoProfile | null;
}

/** True once the clock has reached a deadline; false without a valid one. */
const hasPassed = (time: string | null | undefined) => (readDate(time)?.valueOf() ?? Infinity) <= serverNow();

const after = (start: dayjs.Dayjs, seconds = 0) => start.add(Number(seconds) || 0, 'second');

const pakoOf = (data: PakoProfile | null | undefined): PakoProfile | null => {
  if (!data) return null;
  const pako = inForm(data, { ownedItems: [], equippedItems: [], badgeIds: [], levelCode: '' });
  return pako.Level
    ? { ...pako, Level: inForm(pako.Level, { levelCode: '', pakoSticker: [{ name: '', url: '' }] }) }
    : pako;
};

export const setBalances = (pako: PakoProfile | null, data: Reward | undefined) => {
  if (!pako) return;
  if (typeof data?.coin === 'number') pako.coin = data.coin;
  if (typeof data?.zorbit === 'number') pako.zorbit = data.zorbit;
};

const setCare = (pako: PakoProfile, data: { exp?: number; coin?: number } | undefined) => {
  if (data?.exp) pako.exp = data.exp;
  if (typeof data?.coin === 'number') pako.coin = data.coin;
};

const pay = (pako: PakoProfile, coin: unknown) => {
  if (typeof coin === 'number') pako.coin -= coin;
};

/**
 * A refusal of care brings the mascot's record as it really is. Without one, only what the operation itself changed is
 * put back, unless a newer record has done so: the server's own word follows as soon as it can be asked.
 */
const refused =
  <Care extends { coin?: number }>(putBack: (pako: PakoProfile) => boolean) =>
  (state: DoveState, reply: unknown, { coin }: Care) => {
    const user = (reply as { user?: PakoProfile } | undefined)?.user;
    if (user) state.pako = pakoOf(user);
    else if (state.pako && putBack(state.pako) && typeof coin === 'number') pay(state.pako, -coin);
  };

/** Only a hungry mascot is fed, and only a sleepy one put to bed. */
const stillHungry = (pako: PakoProfile) => {
  if (pako.FEED_STATUS !== 'EATING') return false;
  pako.FEED_STATUS = 'HUNGRY';
  return true;
};
const stillSleepy = (pako: PakoProfile) => {
  if (pako.SLEEP_STATUS !== 'SLEEPING') return false;
  Object.assign(pako, { SLEEP_STATUS: 'SLEEPY', requireSleepAt: pako.lastSleeping, wakeAt: null });
  return true;
};

const start: MascotState = {
  pako: null,
};

/** The mascot, as the server sends him, and his care. */
export const mascot = {
  state: start,
  lifetimes: {
    pako: 'untilLogout, served',
  } satisfies Lifetimes<MascotState>,
  reducers: {
    updateFeedStatus({ pako }: MascotState) {
      const isFull = pako && (pako.FEED_STATUS || 'FULL') === 'FULL';
      if (isFull && hasPassed(pako.requireFeedAt)) pako.FEED_STATUS = 'HUNGRY';
    },
    /** Takes the level's `sleepConfig`. It runs every second, so it writes only valid times. */
    updateSleepStatus(
      { pako }: MascotState,
      { payload }: PayloadAction<Partial<PakoLevel['sleepConfig']> | undefined>,
    ) {
      if (!pako) return;
      const isAwake = (pako.SLEEP_STATUS || 'AWAKE') === 'AWAKE';
      if (isAwake && hasPassed(pako.requireSleepAt)) pako.SLEEP_STATUS = 'SLEEPY';
      if (pako.SLEEP_STATUS !== 'SLEEPING' || !hasPassed(pako.wakeAt)) return;
      pako.SLEEP_STATUS = 'AWAKE';
      const awake = Number(payload?.wakeTimeInSeconds);
      if (Number.isFinite(awake)) pako.requireSleepAt = new Date(serverNow() + awake * 1000).toISOString();
    },
  },
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof thunkGetDoveUser>('dove/thunkGetDoveUser', (state, { data }) => {
      state.pako = pakoOf(data);
    });
    on<typeof operations.thunkFeed>(
      'dove/thunkFeed',
      ({ pako }, { data }) => {
        if (!pako) return;
        setCare(pako, data);
        Object.assign(pako, {
          lastFeeding: isoNow(),
          requireFeedAt: data?.requireFeedAt,
          FEED_STATUS: 'FULL',
        });
      },
      {
        before: ({ pako }, { coin }) => {
          if (!pako) return;
          pay(pako, coin);
          pako.FEED_STATUS = 'EATING';
        },
        failed: refused(stillHungry),
      },
    );
    on<typeof operations.thunkSleep>(
      'dove/thunkSleep',
      ({ pako }, { data }) => {
        if (!pako) return;
        setCare(pako, data);
        const { requireSleepAt, wakeAt } = data ?? {};
        Object.assign(pako, { lastSleeping: isoNow(), requireSleepAt, wakeAt, SLEEP_STATUS: 'SLEEPING' });
      },
      {
        before: ({ pako }, { coin, sleepTimeInSeconds, wakeTimeInSeconds }) => {
          if (!pako) return;
          pay(pako, coin);
          const start = dayjs(serverNow());
          const wake = after(start, sleepTimeInSeconds);
          pako.lastSleeping = start.toISOString();
          pako.SLEEP_STATUS = 'SLEEPING';
          pako.wakeAt = wake.toISOString();
          pako.requireSleepAt = after(wake, wakeTimeInSeconds).toISOString();
        },
        failed: refused(stillSleepy),
      },
    );
  },
};
