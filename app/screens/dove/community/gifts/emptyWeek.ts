import type { CommunityWeek, RewardWeek } from '@/store/community/selectors';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

/** When a week's gifts begin to be handed out. */
export const rewardStartOf = (week: CommunityWeek, times: readonly RewardWeek[] | undefined) =>
  times?.find(({ startTime, endTime }) => startTime === week.startTime && endTime === week.endTime)
    ?.rewardTime?.[0];

/** Why a week has no gifts; null when nobody can say. */
export function whyEmpty({ startTime, endTime }: CommunityWeek, rewardStart: unknown, now = serverNow()) {
  const at = (time: unknown) => readDate(time)?.valueOf() ?? NaN;
  const handedOut = at(rewardStart);
  if (now > handedOut) return 'notInTop';
  if (now < at(startTime)) return 'notCome';
  if (!(now > at(endTime))) return 'notDoneYet';
  return now < handedOut ? 'beforeRewards' : null;
}
