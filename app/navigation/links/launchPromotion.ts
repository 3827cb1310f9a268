import { CmsApi, type Promotion } from '@/services/api/CmsApi';
import { get } from '@/services/api/send';
import { appBridge } from '@/services/appBridge';
import { privately } from '@/platform/privately';
import { rowsOf } from '@/services/http/rowsOf';
import { readConfig } from '@/store/app/readConfig';
import { whileHere } from '@/utils/sameLogin';
import { text } from '../linkParams';
import { afterReply, untyped } from '../moves';
import { withFields } from './readLink';

/** Opens the page or the place in the app that a promotion names, with a fresh token. */
export async function openPromotion(
  { url, urlGetToken }: Promotion,
  { page = 'DoveWebViewScreen', mayReplace = (): boolean => false } = {},
) {
  if (!urlGetToken) return;
  // A token opens the page once: an earlier one is of no use.
  const asked = get<unknown, { token?: string }>(privately(urlGetToken), null, { noCache: true });
  const token = (await whileHere(asked))?.token;
  if (!token || !url) return;
  if (url.startsWith('velkor://')) {
    appBridge.NavigatorUtil?.gotoDeepLink(withFields(url, { token }));
    return;
  }
  const closeLink = text(readConfig().closeLink);
  const address = withFields(url, { token, ...(closeLink && { closeLink }) });
  (mayReplace() ? untyped.replace : untyped.navigate)(page, { fullscreen: true, url: address, closeLink });
}

/** Opens a promotion by its code. `page`: the web view of the presentation in use. */
export async function launchPromotion(code: unknown, page: string, replaces = false) {
  if (!code) return;
  const mayReplace = afterReply(replaces);
  const reply = await whileHere(CmsApi.getPromotion());
  const found = rowsOf<Promotion>(reply?.promotions, 'promotionCode').find(
    ({ promotionCode }) => String(promotionCode) === String(code),
  );
  if (found) await openPromotion(found, { page, mayReplace });
}
