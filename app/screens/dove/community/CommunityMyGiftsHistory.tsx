import { useEffect, useMemo } from 'react';
import { useInView } from '@/hooks/useInView';
import type { List } from '@/hooks/useList';
import DayPage from '@/shared/components/layout/DayPage';
import ServerList from '@/shared/components/lists/ServerList';
import { thunkCommunityConfig } from '@/store/community/operations';
import { useCommunityConfig } from '@/store/community/selectors';
import { useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { askSteadily } from '@/store/known/askSteadily';
import { receivedRows, type Received } from './gifts/received';
import { drawReceived, RECEIVED_HEIGHT } from './gifts/ReceivedRow';
import { useReceivedRewards } from './gifts/useReceivedRewards';

const dayOf = ({ day }: Received) => day;

/** Everything that the contest has given to the student, by days. */
export default function CommunityMyGiftsHistory() {
  const inView = useInView();
  const gifts = useAppSelector(({ loyalty }) => loyalty.danhSachQua);
  const promotions = useCommunityConfig().COMMUNITY_PROMOTIONS;
  const rewards = useReceivedRewards();
  // What has been won can be claimed elsewhere meanwhile.
  useEffect(() => {
    if (inView) askSteadily(LoyaltyAction.thunkGetDanhSachQua);
  }, [inView]);
  // Who comes by a link may not have been in the contest before: it names the promotions whose gifts are listed.
  const isKnown = Boolean(promotions);
  useEffect(() => {
    if (inView && !isKnown) askSteadily(thunkCommunityConfig);
  }, [inView, isKnown]);

  const rows = useMemo(
    () => receivedRows(rewards.rows, gifts ?? [], promotions),
    [rewards.rows, gifts, promotions],
  );
  const list: List<Received> = { ...rewards, rows, idOf: ({ key }) => key };
  return (
    <DayPage title="Lịch sử nhận quà">
      <ServerList
        whole
        foot="parcel"
        list={list}
        row={drawReceived}
        section={dayOf}
        gap={12}
        rowHeight={RECEIVED_HEIGHT}
      />
    </DayPage>
  );
}
