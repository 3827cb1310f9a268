import type { ReactElement } from 'react';
import { useList } from '@/hooks/useList';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import ServerList from '@/shared/components/lists/ServerList';
import type { CommunityRewardHistory } from '@/store/community/records';

const none = () => null;

/** A reward that the student has collected. `notice` stands in its place until it is here, or when it doesn't come. */
export function useReward(id: string | number | undefined): {
  reward?: CommunityRewardHistory;
  notice?: ReactElement;
} {
  const list = useList<CommunityRewardHistory>(
    async () => {
      if (id === undefined) return { rows: [] };
      const reply = await CommunityApi.rewardHistoryDetail(id);
      return isSuccess(reply) ? { rows: rowsOf<CommunityRewardHistory>([reply.data]) } : null;
    },
    { question: id, idOf: ({ rewardHistoryId }) => rewardHistoryId },
  );
  const [reward] = list.rows;
  if (reward) return { reward };
  if (list.status === 'failed')
    return {
      notice: (
        <LoadFailed
          message={'Chưa xem được món quà này.\nBạn thử lại sau ít phút nhé.'}
          onAgain={() => void list.again()}
        />
      ),
    };
  return { notice: <ServerList list={list} row={none} empty="Không tìm thấy món quà này" /> };
}
