import { openAddress } from '@/platform/openAddress';
import { isUrl } from '@/utils/isUrl';
import { gotoDeepLink } from './gotoDeepLink';
import { isAppLink } from './readLink';

const STORES = ['https://play.google.com', 'https://apps.apple.com', 'https://itunes.apple.com'];

/** A page of an app store: the phone opens it in the store itself. */
export const isStorePage = (address: string) => STORES.some((store) => address.startsWith(store));

/**
 * Whether a page inside of the app may move to an address. The app's own links are followed in the app; stores, other
 * apps and whatever is no page go to the phone. `mayLead`: a page runs on below other screens, and would change there
 * what its visitor is about to pay. What it wants then is dropped: later it would throw them off the page again.
 */
export function staysInPage(address: string, mayLead = () => true): boolean {
  if (isAppLink(address)) {
    if (mayLead()) gotoDeepLink(address, 'page');
    return false;
  }
  if (address === 'about:blank' || (isUrl(address) && !isStorePage(address))) return true;
  if (mayLead()) openAddress(address);
  return false;
}
