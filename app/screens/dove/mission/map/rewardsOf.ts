import type { ClosetItem, JourneyMission } from '@/store/dove/DoveSlice';

/** What a mission brings, by kind; nothing of a kind is 0. */
export const rewardsOf = (mission: JourneyMission, items: ClosetItem[]) => ({
  coin: Number(mission.coin) || 0,
  badges: mission.badgeIds?.length ?? 0,
  boxes: mission.giftBoxIds?.length ?? 0,
  /** The closet's own list says what is a costume. */
  costumes: items.filter(
    ({ itemId, itemType }) => itemType === 'COSTUME' && mission.itemIds?.includes(itemId),
  ).length,
});
