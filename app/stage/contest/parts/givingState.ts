import { readDate } from '@/utils/readDate';
import type { CommunityWeek } from '@/store/community/selectors';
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

const at = (time: unknown) => readDate(time)?.valueOf() ?? null;

/** When a week's gifts are handed out. An end that nobody has set never comes. */
export function rewardWindow(weeks: readonly RewardWeek[], { startTime, endTime }: CommunityWeek) {
  const [from, until] =
    weeks.find((week) => week.startTime === startTime && week.endTime === endTime)?.rewardTime ?? [];
  const opens = at(from);
  return opens === null ? null : { opens, closes: at(until) ?? Infinity };
}

/** What is to say of a week's gifts now. */
export function givingState(
  week: CommunityWeek,
  window: ReturnType<typeof rewardWindow>,
  { received, ...gifts }: Gifts,
  now = serverNow(),
): Partial<Record<'soon' | 'over' | 'notInTop' | 'take' | 'taken', boolean>> {
  const [total, remaining] = [Number(gifts.total), Number(gifts.remaining)];
  const [begins, ends] = [at(week.startTime), at(week.endTime)];
  const isCurrent = begins !== null && ends !== null && begins < now && now < ends;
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
