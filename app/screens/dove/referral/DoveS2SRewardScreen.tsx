import { useCallback } from 'react';
import type { ScreenProps } from '@/navigation/params';
import ServerList from '@/shared/components/lists/ServerList';
import { useS2SRewardBg } from '@/store/dove/season';
import type { S2SReward } from '@/store/dove/socialRecords';
import OfferCard from './parts/OfferCard';
import ReferralPage, { listStyles } from './parts/ReferralPage';
import { useOffers } from './useOffers';
import { copyOffer, useReferral } from './useReferral';

const TITLES: Record<string, string> = { PTM: 'Mời mua SIM kèm gói này', PACKAGE: 'Mời mua gói cước này' };

/** All that friends can buy through the user's link. */
export default function DoveS2SRewardScreen({ route }: ScreenProps<'DoveS2SRewardScreen'>) {
  const { type } = route.params;
  useReferral();
  const row = useCallback(
    (offer: S2SReward) => (
      <OfferCard
        offer={offer}
        title={TITLES[type] ?? 'Mua ngay'}
        onPress={() => void copyOffer(type, offer.Package?.code)}
      />
    ),
    [type],
  );
  return (
    <ReferralPage title="Danh sách phần thưởng" picture={useS2SRewardBg(type)}>
      <ServerList
        open
        onBlue
        list={useOffers(type)}
        row={row}
        rowHeight={220}
        gap={12}
        empty={null}
        contentStyle={listStyles.content}
      />
    </ReferralPage>
  );
}
