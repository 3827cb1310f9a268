import { useList } from '@/hooks/useList';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { CommunityRewardHistory } from '@/store/community/records';

/** Every reward that the student has taken. */
export const useReceivedRewards = () =>
  useList<CommunityRewardHistory>(
    async () => {
      const reply = await CommunityApi.getAllRewardHistories();
      return isSuccess(reply)
        ? { rows: rowsOf<CommunityRewardHistory>(reply.data, 'rewardHistoryId') }
        : null;
    },
    { idOf: ({ rewardHistoryId }) => rewardHistoryId },
  );
