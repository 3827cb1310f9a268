import { replaceAddress } from '../replaceAddress.web';
import { onStandinEvent, takeFromAddress } from '../standinEvents';
import type { Links } from './types';

/**
 * The address bar plays the phone: `?link=velkor://...` is any link, and an address with an `action` or a payment's
 * return is one itself.
 */
const readLaunch = () => {
  if (typeof location === 'undefined') return null;
  const link = takeFromAddress('link');
  if (link) return link;
  const { href, search } = location;
  const query = new URLSearchParams(search);
  if (!query.has('action') && !query.has('orderType')) return null;
  const os = query.get('os');
  replaceAddress(os ? `/?os=${os}` : '/');
  return href;
};
const launch = readLaunch();

export const links: Links = {
  initial: async () => launch,
  onLink: (listener) => onStandinEvent('link', listener),
};
