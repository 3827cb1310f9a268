import { createSelector } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import type { CommunityState } from './CommunitySlice';
import type { CommunityReward } from './records';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';
import { asMeant } from '@/utils/asMeant';
import { parsed } from '@/utils/parsed';
import { withoutNulls } from '@/utils/withoutNulls';

/** A week of the contest: what is on between its two moments. */
export interface CommunityWeek {
  startTime: string;
  endTime: string;
}

/** What a week invites to. */
interface PromotionWeek extends CommunityWeek {
  deepLink?: string;
  bannerImg?: string;
  disabled?: unknown;
}

export interface RewardWeek extends CommunityWeek {
  /** When that week's rewards are handed out: from, and until. */
  rewardTime?: string[];
}

export interface CommunityMissionIntro {
  key?: string;
  repeat?: unknown;
  background?: string;
  confirmText?: string;
}

const useField = <K extends keyof CommunityState>(key: K) =>
  useAppSelector(({ community }) => community[key]);

/** Also a list that can't be read is searched for its codes. */
const SEARCHED = 'COMMUNITY_PROMOTIONS';

/** The contest's settings as they were meant: people type them by hand, and they are stored as they were sent. */
export const selectContestConfig = createSelector([({ community }: RootState) => community.config], (sent) =>
  Object.fromEntries(
    Object.entries(sent ?? {}).map(([key, value]) => {
      const meant = asMeant(value) ?? (key === SEARCHED ? value : undefined);
      return [key, withoutNulls(parsed(meant))];
    }),
  ),
);
export const useCommunityConfig = () => useAppSelector(selectContestConfig);
const useSetting = <T>(key: string) => useCommunityConfig()[key] as T | undefined;

/** Whether a promotion of the contest has given this. `promotions`: its `COMMUNITY_PROMOTIONS`, a list or a text. */
export const isContestGift = (promotions: unknown, { promotionCode }: GiftBoxTransaction) =>
  (Array.isArray(promotions) || typeof promotions === 'string') && promotions.includes(promotionCode);

/** The server sends some lists as records of numbered entries. */
function useSettingList<Week extends CommunityWeek = CommunityWeek>(key: string): Week[] {
  const value = useSetting<Record<string, Week>>(key);
  return useMemo(() => Object.values(value ?? {}), [value]);
}

export const useMyCommunity = () => useField('myCommunity');
const NONE: never[] = [];
/** The contest's missions; none is a contest that hasn't come, or has none yet. */
export const useCommunityMissions = () => useField('missions') ?? NONE;
export const useMyMissionsToday = () => useField('myMissionToday');
export const useMyMissionsDone = () => useAppSelector(({ community }) => community.myMissions?.length);
export function useCommunityRewards(recipient: CommunityReward['rewardRecipient']) {
  const rewards = useField('rewards') ?? NONE;
  return useMemo(
    () => rewards.filter(({ rewardRecipient }) => rewardRecipient === recipient),
    [rewards, recipient],
  );
}
export const useCommunityRankSchools = () => useField('topSchool');
export const useCommunityGiveAway = () => useField('giveAway');
export const useCommunityNotifications = () => useField('notification');
/** Unread ones among the notifications loaded so far. */
export const useCommunityNotifcation = () =>
  useAppSelector(
    ({ community: { notification } }) =>
      notification.notifications.filter(({ notificationId }) => !notification.read[Number(notificationId)])
        .length,
  );

export const useHallOfFameSchool = () => useSettingList('HALL_OF_FAME_SCHOOL');
export const useHallOfFameMember = () => useSettingList('HALL_OF_FAME_MEMBER');
export const useWeeklyPromotions = () => useSettingList<PromotionWeek>('WEEKLY_PROMOTIONS');
/** Introductions by the order of their mission. */
export const useMissionIntro = () => useSetting<Record<string, CommunityMissionIntro>>('MISSION_INTRO');
export const useCommunityRules = () => useSetting<{ deepLink?: string }>('COMMUNITY_RULES');
export const useCommunityRewardTime = () => useSettingList<RewardWeek>('COMMUNITY_REWARD_GIVING_TIME');
