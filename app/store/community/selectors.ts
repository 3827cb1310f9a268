import { useMemo } from 'react';
import type { ServerValue } from '@/services/http/ApiResponse';
import type { CommunityState } from './CommunitySlice';
import type { CommunityReward } from './records';
import { useAppSelector } from '@/store/hooks';

const useField = <K extends keyof CommunityState>(key: K) =>
  useAppSelector(({ community }) => community[key]);
const useSetting = (key: string): ServerValue => useAppSelector(({ community }) => community.config?.[key]);

/** The server sends some lists as records of numbered entries. */
function useSettingList(key: string): ServerValue[] {
  const value = useSetting(key);
  return useMemo(() => Object.values(value ?? {}), [value]);
}

export const useMyCommunity = () => useField('myCommunity');
export const useCommunityConfig = () => useField('config');
export const useCommunityMissions = () => useField('missions');
export const useMyMissionsToday = () => useField('myMissionToday');
export const useMyMissionsDone = () => useAppSelector(({ community }) => community.myMissions.length);
export function useCommunityRewards(recipient: CommunityReward['rewardRecipient']) {
  const rewards = useField('rewards');
  return useMemo(
    () => rewards.filter(({ rewardRecipient }) => rewardRecipient === recipient),
    [rewards, recipient],
  );
}
export const useCommunityRankSchools = () => useField('topSchool');
export const useCommunityGiveAway = () => useField('giveAway');
/** Unread ones among the notifications loaded so far. */
export const useCommunityNotifcation = () =>
  useAppSelector(
    ({ community: { notification } }) =>
      notification.notifications.filter(({ notificationId }) => !notification.read[Number(notificationId)])
        .length,
  );

export const useHallOfFameSchool = () => useSettingList('HALL_OF_FAME_SCHOOL');
export const useHallOfFameMember = () => useSettingList('HALL_OF_FAME_MEMBER');
export const useWeeklyPromotions = () => useSettingList('WEEKLY_PROMOTIONS');
/** Introductions by the order of their mission. */
export const useMissionIntro = () => useSetting('MISSION_INTRO');
export const useCommunityRules = () => useSetting('COMMUNITY_RULES');
export const useCommunityRewardTime = () => useSetting('COMMUNITY_REWARD_GIVING_TIME');
