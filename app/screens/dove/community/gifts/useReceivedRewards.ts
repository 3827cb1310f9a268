import { useState } from 'react';
import { useList } from '@/hooks/useList';
import { useReturn } from '@/hooks/useReturn';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { CommunityRewardHistory } from '@/store/community/records';
import { countCollected } from './takeOffer';

/** Every reward that the student has taken. */
export function useReceivedRewards() {
  const list = useList<CommunityRewardHistory>(
    async () => {
      const reply = await CommunityApi.getAllRewardHistories();
      return isSuccess(reply)
        ? { rows: rowsOf<CommunityRewardHistory>(reply.data, 'rewardHistoryId') }
        : null;
    },
    { idOf: ({ rewardHistoryId }) => rewardHistoryId },
  );
  // A gift that was just collected may lead back to a history that was open before.
  const [known, setKnown] = useState(countCollected);
  useReturn(() => {
    if (known === countCollected()) return;
    setKnown(countCollected());
    void list.reload();
  });
  return list;
}
