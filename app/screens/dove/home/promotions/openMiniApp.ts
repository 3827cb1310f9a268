import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { GiftBoxPromotion } from '@/store/dove/balances';

const open = (appId: unknown, more = '') =>
  NavigatorUtil.gotoDeepLink(`velkor://?action=MiniApp&appId=${String(appId)}${more}`);

/** The shop takes over how many draws each promotion has left. */
export const openBoxShop = (appId: unknown, promotions: GiftBoxPromotion[], passportType = 'NONE') => {
  if (!appId) return;
  const turns = promotions.map(({ promotionCode, turn }) => `&${promotionCode}_turn=${turn}`).join('');
  open(appId, `${turns}&passportType=${passportType}`);
};
