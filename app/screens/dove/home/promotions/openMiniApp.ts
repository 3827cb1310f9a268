import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { coverMiniApp } from '@/services/coverMiniApp';
import type { GiftBoxPromotion } from '@/store/dove/balances';

const open = (appId: unknown, more = '') =>
  NavigatorUtil.gotoDeepLink(`velkor://?action=MiniApp&appId=${String(appId)}${more}`);

/** The shop takes over how many draws each promotion has left. */
export const openBoxShop = (appId: unknown, promotions: GiftBoxPromotion[], passportType = 'NONE') => {
  if (!appId) return;
  coverMiniApp('MINIAPP_ID_BOX_SHOP');
  const turns = promotions.map(({ promotionCode, turn }) => `&${promotionCode}_turn=${turn}`).join('');
  open(appId, `${turns}&passportType=${passportType}`);
};
