import { settings } from '@/constants/settings';
import { appBridge } from '@/services/appBridge';
import { readConfig } from '@/store/app/readConfig';

const hostOf = (address: string) => {
  try {
    const { protocol, hostname } = new URL(address);
    return /^https?:$/.test(protocol) ? hostname : '';
  } catch {
    return '';
  }
};

/** The brand's domain, its sites, and every host that the configuration and the banners lead to. */
function knownHosts() {
  const domain = settings.apiHost.replace(/^[^.]*\./, '');
  const sites = [domain, ...Object.values(settings.sites)].map((host) => hostOf(`https://${host}`));
  const given = JSON.stringify([readConfig(), appBridge.store?.getState().app.bannerList]);
  const configured = Array.from(given.matchAll(/https?:\/\/[^\s"'\\]+/g), ([address]) => hostOf(address));
  return [...sites, ...configured].filter(Boolean).map((host) => host.replace(/^www\./, ''));
}

/** Whether a page may learn who the user is when a link opens it. */
export function isKnownPage(address: unknown) {
  const host = hostOf(String(address));
  return host !== '' && knownHosts().some((known) => host === known || host.endsWith(`.${known}`));
}
