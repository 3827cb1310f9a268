import { DoveApi, DoveUtils } from '@/services/api/DoveApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { inTurn } from '@/services/http/afterChanges';
import { isSuccess } from '@/services/http/isSuccess';
import { refused } from '@/services/http/ResponseHandlers';
import { tellUntold } from '@/services/http/tellFailure';
import { orReload, untilAnswered } from '@/services/http/untilAnswered';
import { askSteadily } from '@/store/known/askSteadily';
import { Toast } from '@/services/Toast';
import { isToday } from '@/utils/days';
import { lastWish } from '@/services/http/lastWish';
import { sameId } from '@/utils/sameId';
import { sleep } from '@/utils/sleep';
import { vietnamNow } from '@/utils/vietnamTime';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import type { RootState } from '../RootState';
import { mascot, thunkGetDoveUser } from './profile';

type Id = string | number;

export const thunkGetDoveSeason = createAppAsyncThunk('dove/thunkGetDoveSeason', () => DoveApi.getSeason());
export const thunkGetDoveConfig = createAppAsyncThunk('dove/thunkGetDoveConfig', () =>
  DoveApi.getDoveConfig(),
);
export const thunkGetRankRaces = createAppAsyncThunk('dove/thunkGetRankRaces', (page: number | undefined) =>
  DoveApi.getRankRace(page),
);
export const thunkGetAllItem = createAppAsyncThunk('dove/thunkGetAllItem', () => DoveApi.getAllItem());
export const thunkGetAllMission = createAppAsyncThunk('dove/thunkGetAllMission', () =>
  DoveApi.getAllMissions(),
);
const progress = inTurn();
/** A mission that is counted also pays the mascot. */
const count = <Reply>(request: Promise<Reply>) => mascot.changing(progress.changing(request));

/** What the user has done, with everything that was counted until the list is here. */
export const thunkGetUserMission = createAppAsyncThunk('dove/thunkGetUserMission', () =>
  progress.reading(() => DoveApi.getUserMission(vietnamNow())),
);
export const thunkGetAllBadges = createAppAsyncThunk('dove/thunkGetAllBadge', () => DoveApi.getAllBadges());

export interface Feeding {
  /** Taken from the balance at once. */
  coin?: number;
  eatDurationInSeconds?: number;
}

/** The mascot is seen eating before the request leaves. A refusal without its record loads it anew. */
export const thunkFeed = createAppAsyncThunk(
  'dove/thunkFeed',
  async ({ eatDurationInSeconds = 0 }: Feeding, { getState, rejectWithValue }) => {
    const eater = getState().account.userInfo.userId;
    const meal = async () => {
      await sleep(eatDurationInSeconds * 1000);
      // Who logs in during the meal pays for no other mascot's.
      if (getState().account.userInfo.userId !== eater) throw new Error('The user has logged out');
      return DoveApi.feed();
    };
    const reply = await mascot.changing(meal());
    if (isSuccess(reply)) return reply;
    if (!reply.user) askSteadily(thunkGetDoveUser);
    return rejectWithValue(reply);
  },
);

export interface Bedtime {
  coin?: number;
  sleepTimeInSeconds?: number;
  wakeTimeInSeconds?: number;
}

export const thunkSleep = createAppAsyncThunk('dove/thunkSleep', async (_: Bedtime, { rejectWithValue }) => {
  const reply = await mascot.changing(DoveApi.sleep());
  if (isSuccess(reply)) return reply;
  if (!reply.user) askSteadily(thunkGetDoveUser);
  return rejectWithValue(reply);
});

export const thunkPakoHungry = createAppAsyncThunk('dove/thunkPakoHungry', () =>
  mascot.changing(DoveApi.pakoHungry()),
);

export const thunkBuyItem = createAppAsyncThunk(
  'dove/thunkBuyItem',
  (purchase: { itemId: string; missionCommunityId?: string | null }) =>
    mascot.changing(DoveApi.buyItem(purchase)),
);

/** Failures here pass in silence: the game goes on. Only when the true list has come, the user hears what is missing. */
const orSay = async (text: string, list: Promise<ApiResponse>, isThere: () => boolean) => {
  const reply = await list;
  if (isSuccess(reply) && !isThere()) Toast.show(text);
  return reply;
};

/** A newer wish has taken the place of this one: neither a success nor anything to tell. */
const replaced = (): ApiResponse => refused().data;

const canEquip = (itemId: string, { dove }: RootState) =>
  Boolean(dove.pako) && dove.allItems?.some((item) => item.itemId === itemId);

export const thunkEquipItem = createAppAsyncThunk(
  'dove/thunkEquipItem',
  async (itemId: string, { dispatch, getState }) => {
    const key = `wear ${DoveUtils.getItemType(itemId)}`;
    const send = () => DoveApi.equipItem(itemId);
    const reply = (await mascot.changing(lastWish({ key, wish: itemId, send }))) ?? replaced();
    // What the server refuses stays on until the mascot comes anew.
    if (reply.answered === false)
      void untilAnswered('mascot', () =>
        orSay('Chưa thay đồ được, bạn thử lại nhé!', dispatch(thunkGetDoveUser()).unwrap(), () =>
          Boolean(getState().dove.pako?.equippedItems?.includes(itemId)),
        ),
      );
    return reply;
  },
  { condition: (itemId, { getState }) => canEquip(itemId, getState()) },
);
export const thunkUnequipItem = createAppAsyncThunk('dove/thunkUnequipItem', (itemId: string, { dispatch }) =>
  orReload(mascot.changing(DoveApi.unequipItem(itemId)), 'mascot', () =>
    dispatch(thunkGetDoveUser()).unwrap(),
  ),
);
export const thunkFlexBadge = createAppAsyncThunk('dove/thunkFlexBadge', async (badgeId: Id) => {
  const send = () => DoveApi.flexBadge(badgeId);
  const reply = (await mascot.changing(lastWish({ key: 'badge', wish: badgeId, send }))) ?? replaced();
  if (!isSuccess(reply)) tellUntold(reply);
  return reply;
});

export interface MissionResult {
  missionId: Id;
  /** What the feature that did the mission has to say. */
  customData?: unknown;
}

const isKnown = ({ missionId }: MissionResult, { dove }: RootState) =>
  dove.missions?.some((mission) => String(mission.missionId) === String(missionId));

export const thunkCompleteMission = createAppAsyncThunk(
  'dove/thunkCompleteMission',
  ({ missionId, customData }: MissionResult, { dispatch, getState }) =>
    orReload(count(DoveApi.completeMission({ missionId, customData })), `mission ${missionId}`, () =>
      orSay(
        'Nhiệm vụ vừa rồi chưa được ghi nhận. Lát nữa bạn thử lại nhé!',
        dispatch(thunkGetUserMission()).unwrap(),
        () => {
          const isCounted = (getState().dove.userMissions ?? []).some(
            (row) => sameId(row.missionId, missionId) && (row.isCompleted || isToday(row.completedAt)),
          );
          // What it paid was in the reply that got lost.
          if (isCounted) askSteadily(thunkGetDoveUser);
          return isCounted;
        },
      ),
    ),
  { condition: (result, { getState }) => isKnown(result, getState()) },
);

/** Pays for a mission instead of doing it. */
export const thunkExchangeMission = createAppAsyncThunk(
  'dove/thunkExchangeMission',
  ({ missionId, customData }: MissionResult) => count(DoveApi.exchangeMission({ missionId, customData })),
);

interface MissionChange {
  userMissionId: Id;
  customData: { data?: unknown }[];
  missionCommunityId?: string | null;
}

export const thunkUpdateUserMission = createAppAsyncThunk(
  'dove/thunkUpdateUserMission',
  async (change: MissionChange, { dispatch, getState }) => {
    const key = `progress ${change.userMissionId}`;
    const send = () => DoveApi.updateUserMission({ ...change });
    const reply = await count(lastWish({ key, wish: change.customData, send }));
    if (!reply) return replaced();
    return orReload(Promise.resolve(reply), key, () =>
      orSay(
        'Thay đổi vừa rồi chưa được lưu, bạn thử lại nhé!',
        dispatch(thunkGetUserMission()).unwrap(),
        () => {
          const row = getState().dove.userMissions?.find((one) =>
            sameId(one.userMissionId, change.userMissionId),
          );
          const now = Array.isArray(row?.customData) ? (row.customData as MissionChange['customData']) : [];
          return now.at(-1)?.data === change.customData.at(-1)?.data;
        },
      ),
    );
  },
);
