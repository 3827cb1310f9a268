import type { MiniAppLaunchLink } from '@/navigation/links/MiniAppLaunchLink';

/** What a page learns of the user and the app. */
export interface LaunchFacts {
  isDoveVersion: boolean;
  coin?: number;
  zorbit?: number;
  phone?: string | null;
  env?: string;
  primary?: string;
  theme?: string;
  fullname?: string | null;
  uuid?: string;
  userId?: string | number;
}

/** Some services wrap the token into a record. */
const textOf = (token: unknown) => {
  const value = token && typeof token === 'object' ? (token as { verifyToken?: unknown }).verifyToken : token;
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
};

/** These come from the app alone, whatever an outside link says. */
const OWN = ['verifyToken', 'userId', 'uuid', 'closeLink'];

/** The page's address with everything that it is to know; `extra` is what the opener adds. */
export function launchAddress(
  link: MiniAppLaunchLink,
  facts: LaunchFacts,
  extra: Record<string, unknown> = {},
) {
  const { isDoveVersion, coin, zorbit, primary } = facts;
  const query: Record<string, unknown> = {
    ...(isDoveVersion && { type: 'DOVE', coin: coin ?? '', zorbit: zorbit ?? '' }),
    verifyToken: textOf(link.verifyToken),
    phone: link.phone || facts.phone,
    env: facts.env,
    primary: primary?.replace('#', '0x'),
    theme: facts.theme,
    fullname: facts.fullname,
    closeLink: link.urlClose,
    uuid: facts.uuid,
    userId: facts.userId,
  };
  const conditional = Object.entries(query).filter(
    ([key, value]) =>
      key === 'coin' || key === 'zorbit' || (value !== undefined && value !== null && value !== ''),
  );
  const added = Object.entries(extra).filter(
    ([key, value]) => !OWN.includes(key) && value !== undefined && value !== null,
  );
  const own = Object.fromEntries([...conditional, ...added]);

  // The address may have a query and an anchor already.
  const [, path = '', before = '', anchor = ''] =
    /^([^?#]*)(?:\?([^#]*))?(#.*)?$/.exec(String(link.urlOpen ?? '').trim()) ?? [];
  const nameOf = (pair: string) => [...new URLSearchParams(pair).keys()][0] ?? '';
  const kept = before.split('&').filter((pair) => pair && !Object.hasOwn(own, nameOf(pair)));
  const pairs = Object.entries(own).map(
    ([key, value]) =>
      `${encodeURIComponent(key)}=${encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : String(value))}`,
  );
  return `${path}?${[...kept, ...pairs].join('&')}${anchor}`;
}
