import { settings } from '@/constants/settings';
import { appBridge } from '@/services/appBridge';
import { readConfig } from '@/store/app/readConfig';
import { sameValue } from '@/utils/sameValue';
import { isAppLink, readLink, withFields } from './readLink';

/** The address of a web page; null for any other. */
export const readPage = (address: string) => {
  try {
    const url = new URL(address);
    return /^https?:$/.test(url.protocol) ? url : null;
  } catch {
    return null;
  }
};

/** The brand's domain, and the sites that have pages: the assistant's has none. */
function ownHosts() {
  const { assistant: _1, assistantDev: _2, ...sites } = settings.sites;
  return [settings.apiHost.replace(/^[^.]*\./, ''), ...Object.values(sites)];
}

/** What a link of the app says beside the address makes another page of it. */
function pageOf(link: string) {
  const { action: _1, title: _2, fullscreen: _3, closeLink: _4, url, ...more } = readLink(link);
  return withFields(String(url), more as Record<string, string>);
}

/** Every page that the configuration and the banners lead to, by its address or a link of the app. */
function configuredPages() {
  const given = JSON.stringify([readConfig(), appBridge.store?.getState().app.bannerList]);
  const addresses = Array.from(given.matchAll(/(?:https?|velkor):\/\/[^\s"'\\]+/g), ([address]) => address);
  return addresses.flatMap((one) => readPage(isAppLink(one) ? pageOf(one) : one) ?? []);
}

const readable = (text: string) => {
  try {
    return decodeURI(text);
  } catch {
    return text;
  }
};

/** Whether two addresses are one, however their letters are encoded. */
const partsOf = ({ origin, pathname, searchParams, hash }: URL) => [
  origin,
  readable(pathname),
  [...searchParams],
  readable(hash),
];

const bare = (host: string) => host.replace(/^www\./, '');

const isAt = ({ hostname }: URL, host: string) =>
  bare(hostname) === bare(host) || hostname.endsWith(`.${bare(host)}`);

/**
 * A page of our own, whatever else its address says. What users have sent lies on other hosts of the brand's domain: only
 * our own servers' links (`isOurs`) name pages there, others' those of its sites alone.
 */
export const isOwnPage = (url: URL, isOurs: boolean) =>
  ownHosts()
    .flatMap((host) => readPage(`https://${host}`)?.hostname ?? [])
    .some((host) => (isOurs ? isAt(url, host) : bare(url.hostname) === bare(host)));

/**
 * Whether a page on somebody else's host may learn who the user is when a link opens it. Many share such a host with
 * strangers, as forms do: only our own servers' links (`isOurs`) may name another page there than exactly the one that
 * is configured.
 */
export const isConfiguredPage = (url: URL, isOurs: boolean) =>
  configuredPages().some((page) =>
    isOurs ? isAt(url, page.hostname) : sameValue(partsOf(url), partsOf(page)),
  );
