import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { giftDeadline, writtenDay } from '@/shared/vouchers/giftBox';
import type { CommunityRewardHistory } from '@/store/community/records';
import { isContestGift } from '@/store/community/selectors';

/** What the student has got from the contest, whichever way. */
export interface Received {
  key: string;
  /** "DD/MM/YYYY" */
  day: string;
  name?: string;
  about?: string;
  picture?: string;
  until?: string;
  opens?: 'gift' | 'voucher' | 'coupon';
  id: string | number;
}

export const ofReward = (row: CommunityRewardHistory): Received => {
  const { name, desciption, images, source, voucherExpirationDate } = row.VELKOR_COMMUNITY_REWARD ?? {};
  return {
    key: `reward ${row.rewardHistoryId}`,
    day: writtenDay(row.createdAt) ?? '',
    name,
    about: desciption,
    picture: images?.[0],
    until: writtenDay(row.expirationDate) ?? writtenDay(voucherExpirationDate),
    opens: source === 'URBOX' ? 'voucher' : source === 'SNB' ? 'coupon' : undefined,
    id: row.rewardHistoryId,
  };
};

const ofGift = (gift: GiftBoxTransaction): Received => ({
  key: `gift ${gift.id}`,
  day: writtenDay(gift.createdAt) ?? '',
  name: gift.GIFT_BOX_REWARD?.name,
  picture: gift.GIFT_BOX_REWARD?.image,
  until: writtenDay(giftDeadline(gift)),
  opens: 'gift',
  id: gift.id,
});

/** The rewards, then the contest's gifts, under the days of which each is named first. */
export function receivedRows(
  rewards: readonly CommunityRewardHistory[],
  gifts: readonly GiftBoxTransaction[],
  promotions: unknown,
): Received[] {
  const rows = [
    ...rewards.map(ofReward),
    ...gifts.filter((gift) => isContestGift(promotions, gift)).map(ofGift),
  ];
  const days = new Set(rows.map(({ day }) => day));
  return [...days].flatMap((day) => rows.filter((row) => row.day === day));
}
