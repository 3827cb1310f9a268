import type { CommunityWeek, RewardWeek } from '@/store/community/selectors';
import { msOf } from '@/utils/msOf';
import { serverNow } from '@/utils/serverTime';

/** When a week's gifts begin to be handed out. */
export const rewardStartOf = (week: CommunityWeek, times: readonly RewardWeek[] | undefined) =>
  times?.find(({ startTime, endTime }) => startTime === week.startTime && endTime === week.endTime)
    ?.rewardTime?.[0];

/** Why a week has no gifts; null when nobody can say. */
export function whyEmpty({ startTime, endTime }: CommunityWeek, rewardStart: unknown, now = serverNow()) {
  const handedOut = msOf(rewardStart);
  if (now > handedOut) return 'notInTop';
  if (now < msOf(startTime)) return 'notCome';
  if (!(now > msOf(endTime))) return 'notDoneYet';
  return now < handedOut ? 'beforeRewards' : null;
}
