import { settings } from '@/constants/settings';
import { shallow } from '@/platform/network/readJson';
import { parsed } from '@/utils/parsed';
import type { Fields } from '../linkParams';

/** The fields of a link's query. JSON texts of records and lists arrive parsed, everything else as text. */
export interface LinkQuery extends Fields {
  action?: string;
  method?: string;
}

/**
 * Who wrote a link. Our servers, and the app itself, may do what a page in the app or anybody outside may not: claim
 * rewards, and name pages that learn who the user is.
 */
export type LinkWriter = 'ours' | 'page' | 'outside';

/** Who the user is: only our servers may say so in the place of the app. */
const WHO = ['fullname', 'phone', 'uuid', 'velkorPhoneNumber'];

export const withoutUser = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => !WHO.includes(name)));

const under = (site: string) => `${settings.secure ? 'https' : 'http'}://${site}/app`;

/** The app's links as web addresses: those that are shared, and those of the earlier presentation. */
export const appLinkPrefix = under(settings.sites.appLink);
export const classicLinkPrefix = under(settings.sites.web);

/** A link that the app follows itself. Any other page may have a name that begins with "app". */
export const isAppLink = (address: string) =>
  address.startsWith('velkor:') ||
  (address.startsWith(appLinkPrefix) && /^([?/#]|$)/.test(address.slice(appLinkPrefix.length)));

export function readLink(address: string): LinkQuery {
  const [, text = ''] = /\?([^#]*)/.exec(address) ?? [];
  const query: LinkQuery = {};
  for (const [key, value] of new URLSearchParams(text)) {
    // Nested thousands deep, a record would end the app as soon as something makes a text of it.
    const field = parsed(shallow(value));
    query[key] = Object.hasOwn(query, key) ? [query[key], field].flat() : field;
  }
  return query;
}

/** Adds fields to the query that an address has, in the place of those with their names. */
export function withFields(address: string, fields: Record<string, string | string[]>) {
  try {
    const url = new URL(address);
    for (const [name, value] of Object.entries(fields)) {
      url.searchParams.delete(name);
      for (const one of [value].flat()) url.searchParams.append(name, one);
    }
    return url.href;
  } catch {
    return address;
  }
}

/** The address without what it says of its user. */
export const namingNobody = (address: string) =>
  withFields(address, Object.fromEntries(WHO.map((name) => [name, []])));
