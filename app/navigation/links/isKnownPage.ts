import { settings } from '@/constants/settings';
import { appBridge } from '@/services/appBridge';
import { readConfig } from '@/store/app/readConfig';

/** The address of a web page; null for any other. */
export const readPage = (address: string) => {
  try {
    const url = new URL(address);
    return /^https?:$/.test(url.protocol) ? url : null;
  } catch {
    return null;
  }
};

/** The brand's domain and its sites. */
const ownHosts = () => [settings.apiHost.replace(/^[^.]*\./, ''), ...Object.values(settings.sites)];

/** Every page that the configuration and the banners lead to. */
function configuredPages() {
  const given = JSON.stringify([readConfig(), appBridge.store?.getState().app.bannerList]);
  return Array.from(given.matchAll(/https?:\/\/[^\s"'\\]+/g), ([address]) => readPage(address)).filter(
    (url) => url !== null,
  );
}

/** A configured page may be told more than its own address says. */
const isSamePage = (url: URL, configured: URL) =>
  url.origin === configured.origin &&
  url.pathname === configured.pathname &&
  [...configured.searchParams].every(([name, value]) => url.searchParams.getAll(name).includes(value));

/**
 * Whether a page may learn who the user is when a link opens it. Many share a host with strangers, such as that of a
 * form: only our own servers' links (`isOurs`) may name another page there than the one that is configured.
 */
export function isKnownPage(address: unknown, isOurs: boolean) {
  const url = readPage(String(address));
  if (!url) return false;
  const isAt = (host: string) => {
    const known = host.replace(/^www\./, '');
    return url.hostname === known || url.hostname.endsWith(`.${known}`);
  };
  const own = ownHosts().flatMap((host) => readPage(`https://${host}`)?.hostname ?? []);
  if (own.some(isAt)) return true;
  return configuredPages().some((page) => (isOurs ? isAt(page.hostname) : isSamePage(url, page)));
}
