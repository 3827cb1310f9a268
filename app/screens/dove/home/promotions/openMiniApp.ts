import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { coverMiniApp } from '@/services/coverMiniApp';
import { whileBusy } from '@/services/whileBusy';
import { readDraws, type GiftBoxPromotion } from '@/store/dove/balances';
import { once } from '@/utils/once';

const open = (appId: unknown, more = '') =>
  NavigatorUtil.gotoDeepLink(`velkor://?action=MiniApp&appId=${String(appId)}${more}`);

/** The shop takes over how many draws each promotion has left. */
export const openBoxShop = async (
  appId: unknown,
  known: GiftBoxPromotion[] | undefined,
  passportType = 'NONE',
) => {
  if (!appId) return;
  const read = async (isAwaited: () => boolean) => {
    const draws = await readDraws();
    return isAwaited() ? draws : null;
  };
  const promotions = known ?? (await once('draws', () => whileBusy(read)));
  if (!promotions) return;
  coverMiniApp('MINIAPP_ID_BOX_SHOP');
  const turns = promotions.map(({ promotionCode, turn }) => `&${promotionCode}_turn=${turn}`).join('');
  open(appId, `${turns}&passportType=${passportType}`);
};
