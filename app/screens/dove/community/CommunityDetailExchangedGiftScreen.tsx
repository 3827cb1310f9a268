import type { ScreenProps } from '@/navigation/params';
import { rowsOf } from '@/services/http/rowsOf';
import PartnerVoucher from '@/shared/vouchers/PartnerVoucher';
import type { ExchangedVoucherItem } from '@/store/loyalty/LoyaltySlice';
import { useReward } from './gifts/useReward';

/** A partner's voucher that the contest has given: to be used at the partner, never to be marked here. */
export default function CommunityDetailExchangedGiftScreen({
  route,
}: ScreenProps<'CommunityDetailExchangedGiftScreen'>) {
  const { reward, notice } = useReward(route.params?.rewardHistoryId);
  const transaction = reward?.VELKOR_COMMUNITY_URBOX_TRANSACTION;
  const [item] = rowsOf<ExchangedVoucherItem>(transaction?.gifts);
  return (
    <PartnerVoucher
      gift={reward?.VELKOR_COMMUNITY_URBOX_GIFT}
      item={item}
      transaction={transaction}
      disableMarkUser
    >
      {notice}
    </PartnerVoucher>
  );
}
