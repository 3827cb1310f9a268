import { useMemo } from 'react';
import type { CommunityState } from './CommunitySlice';
import type { CommunityReward } from './records';
import { useAppSelector } from '@/store/hooks';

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
const useSetting = <T>(key: string) =>
  useAppSelector(({ community }) => community.config?.[key] as T | undefined);

/** The server sends some lists as records of numbered entries. */
function useSettingList<Week extends CommunityWeek = CommunityWeek>(key: string): Week[] {
  const value = useSetting<Record<string, Week>>(key);
  return useMemo(() => Object.values(value ?? {}), [value]);
}

export const useMyCommunity = () => useField('myCommunity');
export const useCommunityConfig = () => useField('config');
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
