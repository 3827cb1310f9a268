import { CommunityApi } from '@/services/api/CommunityApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { rowsOf } from '@/services/http/rowsOf';
import { isLapsed, readDeadline } from '@/shared/vouchers/giftBox';
import type { CommunityOffer, SchoolOffer } from '@/store/community/records';
import type { CommunityWeek } from '@/store/community/selectors';
import { parseBoolean } from '@/utils/parseBoolean';
import { serverNow } from '@/utils/serverTime';

type Id = string | number;

/** A gift that the student may choose, whoever has earned it. */
export interface Offer {
  id: Id;
  /** Tells it from the gifts of all other lists. */
  key: string;
  name: string;
  picture?: string;
  source?: string;
  voucherExpirationDate?: string;
  left: Id;
  /** The time to collect it is over. */
  isClosed: boolean;
  isTaken: boolean;
  take: () => Promise<ApiResponse>;
}

/** What both kinds of rows have in common. */
const common = (
  reward: Partial<CommunityOffer> | undefined,
  { remainingQuantity, redeemed }: Pick<CommunityOffer, 'remainingQuantity' | 'redeemed'>,
) => ({
  name: reward?.name ?? '',
  picture: reward?.images?.[0],
  source: reward?.source,
  voucherExpirationDate: reward?.voucherExpirationDate,
  left: remainingQuantity ?? 0,
  isTaken: parseBoolean(redeemed) ?? false,
});

const ofSchool = (row: SchoolOffer): Offer => ({
  ...common(row.VELKOR_COMMUNITY_REWARD, row),
  id: row.schoolRewardHistoryId,
  key: `school ${row.schoolRewardHistoryId}`,
  isClosed: false,
  take: () => CommunityApi.redeemSchoolVoucher({ schoolRewardHistoryId: row.schoolRewardHistoryId }),
});

const ofMember = (row: CommunityOffer): Offer => ({
  ...common(row, row),
  id: row.rewardId ?? row.rewardHistoryId,
  key: `member ${row.rewardHistoryId} ${row.rewardId}`,
  isClosed: isLapsed(readDeadline(row.redeemExpirationDate)),
  take: () => CommunityApi.redeemReward({ rewardHistoryId: row.rewardHistoryId, rewardId: row.rewardId }),
});

export const schoolOffers = (data: unknown) =>
  rowsOf<SchoolOffer>(data, 'schoolRewardHistoryId').map(ofSchool);
export const memberOffers = (data: unknown) => rowsOf<CommunityOffer>(data, 'rewardHistoryId').map(ofMember);

/** The moment in the question keeps the last replies out of the answer. */
const within = ({ startTime: from, endTime: to }: CommunityWeek) => ({ from, to, time: serverNow() });

/** Whose gifts a week's list shows. */
export const SIDES = {
  school: {
    ask: (week: CommunityWeek): Promise<ApiResponse<unknown>> =>
      CommunityApi.getSchoolWeekRewardHistories(within(week)),
    read: schoolOffers,
    head: 'img_bts2024_school_reward_tab_head',
    notInTop: 'img_bts2024_school_not_in_top',
  },
  member: {
    ask: (week: CommunityWeek): Promise<ApiResponse<unknown>> => CommunityApi.getWeekRewards(within(week)),
    read: memberOffers,
    head: 'img_bts2024_member_in_top',
    notInTop: 'img_bts2024_member_not_in_top',
  },
} as const;
export type Side = keyof typeof SIDES;

export const canTake = ({ left, isClosed }: Offer) => Boolean(parseBoolean(left)) && !isClosed;
