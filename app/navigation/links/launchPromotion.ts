import { CmsApi } from '@/services/api/CmsApi';
import { get } from '@/services/api/send';
import { appBridge } from '@/services/appBridge';
import { readConfig } from '@/store/app/readConfig';
import { afterReply, untyped } from '../moves';
import { withFields } from './readLink';

const userId = () => appBridge.store?.getState().account.userInfo?.userId;

/** Opens a promotion's page with a fresh token. `page`: the web view of the presentation in use. */
export async function launchPromotion(code: unknown, page: string, replaces = false) {
  if (!code) return;
  const asker = userId();
  const mayReplace = afterReply(replaces);
  const { promotions } = await CmsApi.getPromotion();
  const found = Array.isArray(promotions)
    ? promotions.find(({ promotionCode }) => promotionCode === code)
    : undefined;
  if (!found?.urlGetToken) return;
  // A token opens the page once: an earlier one is of no use.
  const { token } = await get<unknown, { token?: string }>(found.urlGetToken, null, { noCache: true });
  if (!token || !found.url || userId() !== asker) return;
  const closeLink = String(readConfig().closeLink);
  const url = withFields(found.url, { token, closeLink });
  (mayReplace() ? untyped.replace : untyped.navigate)(page, { fullscreen: true, url, closeLink });
}
