import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { store } from '@/store/store';
import { recordCTEvent } from '@/utils/recordCTEvent';

/** From a card of the catalogue to the gift itself. */
export function openGift({ giftId, catId, title, category }: LoyaltyGift) {
  recordCTEvent('qozlove_doidiem', {
    so_thuebao: store.getState().account.userInfo?.phone?.[0]?.phone,
    category: category?.title,
  });
  NavigatorUtil.gotoDoveGiftDetailScreen({ giftId, catId, 'quan tam chuong trinh': title });
}
