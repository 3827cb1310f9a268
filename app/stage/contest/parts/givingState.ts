import type { CommunityWeek } from '@/store/community/selectors';
import { msOf } from '@/utils/msOf';
import { serverNow } from '@/utils/serverTime';

interface RewardWeek extends CommunityWeek {
  rewardTime?: string[];
}

interface Gifts {
  /** All that there were for that week, and what is left, as numbers or texts. Nobody may have told them yet. */
  total?: unknown;
  remaining?: unknown;
  /** The user has taken one. */
  received: boolean;
}

/** When a week's gifts are handed out. An end that nobody has set never comes. */
export function rewardWindow(weeks: readonly RewardWeek[], { startTime, endTime }: CommunityWeek) {
  const [from, until] =
    weeks.find((week) => week.startTime === startTime && week.endTime === endTime)?.rewardTime ?? [];
  const opens = msOf(from);
  return opens ? { opens, closes: msOf(until) || Infinity } : null;
}

/** What is to say of a week's gifts now. */
export function givingState(
  week: CommunityWeek,
  window: ReturnType<typeof rewardWindow>,
  { received, ...gifts }: Gifts,
  now = serverNow(),
): Partial<Record<'soon' | 'over' | 'notInTop' | 'take' | 'taken', boolean>> {
  const [total, remaining] = [Number(gifts.total), Number(gifts.remaining)];
  const isCurrent = msOf(week.startTime) < now && now < msOf(week.endTime);
  if (!window) return { soon: isCurrent };
  const { opens, closes } = window;
  const isOn = opens < now && now < closes;
  const isOver = now > closes || (isOn && remaining === 0);
  return {
    soon: isCurrent || now < opens,
    over: isOver && total > 0 && !received,
    notInTop: now >= opens && total === 0,
    take: isOn && remaining > 0 && !received,
    taken: now > opens && received,
  };
}

/** Amounts come as numbers or texts. */
export const sumLeft = (rows: readonly { remainingQuantity?: unknown }[]) =>
  rows.reduce((sum, { remainingQuantity }) => sum + (Number(remainingQuantity) || 0), 0);
