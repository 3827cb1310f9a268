import { isJSONStringified } from '@/utils/isJSONStringified';
import { plainAddress } from '@/utils/plainAddress';
import { DefaultConfig, type AppConfig } from './DefaultConfig';
import { switches } from './switches';

/** Without a note none is shown, and without a page of answers the app shows its own. */
const MAY_BE_EMPTY = ['payment_subscriber_note', 'activate_subscriber_note', 'faqUrl'];

/** Addresses, telephone numbers and words: nobody means nothing by them. Switches, numbers and lists may be empty. */
const needed = new Set(
  Object.entries(DefaultConfig).flatMap(([key, builtIn]) =>
    typeof builtIn === 'string' && builtIn && !(key in switches) && !isJSONStringified(builtIn) ? [key] : [],
  ),
);
for (const key of MAY_BE_EMPTY) needed.delete(key);

const saysSomething = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

/** The server's word for "no value"; a real null is one. */
const isNothing = (value: unknown) => value === undefined || value == 'null' || value == 'undefined';

const QUOTED_OR_COMMA_TOO_MANY = /("[^"\\]*(?:\\.[^"\\]*)*")|,(?=\s*[,\]}])/g;
/** A sentence may begin with a bracket, too. */
const BEGINS_LIST = /^(\{|\[[\s,]*[[{"])/;

/** As it was meant by whoever has typed it; undefined for a list or a record that can't be read. */
function meant(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(meant);
  if (typeof value === 'object' && value !== null)
    return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, meant(one)]));
  if (typeof value !== 'string') return value;
  const text = plainAddress(value);
  if (!/^[[{]/.test(text)) return text;
  const list = text.replace(QUOTED_OR_COMMA_TOO_MANY, (_, quoted: string = '') => quoted);
  if (isJSONStringified(list)) return JSON.stringify(meant(JSON.parse(list)));
  return BEGINS_LIST.test(text) ? undefined : text;
}

/**
 * What a configuration says. People type it by hand: a blank at the edge, a comma too many and an address in capitals
 * change nothing, and what is empty or broken counts as not sent where the app can't do without it.
 */
export const sentConfig = (config: Partial<AppConfig> | null | undefined) =>
  Object.fromEntries(
    Object.entries(config ?? {})
      .map(([key, value]) => [key, meant(value)] as const)
      .filter(([key, value]) => !isNothing(value) && (!needed.has(key) || saysSomething(value))),
  ) as Partial<AppConfig>;
