import { linkParams, type Fields } from './linkParams';
import type { LinkWriter } from './links/readLink';
import { untyped, type Params } from './moves';

export interface Way {
  /** In the place of the top route. */
  replaces?: boolean;
  /** As a new stack, above this route. */
  resetAbove?: string;
  writer?: LinkWriter;
  /** What the app itself tells the screen: no link takes it away, whoever wrote it. */
  own?: Fields;
}

/** Parts of screens that are routes, too. By themselves they have neither header nor way back, so a link leads to the whole. */
const WHOLE: Record<string, [name: string, fields?: Fields] | undefined> = {
  DoveOtherPackageRow: ['DoveStoreScreen'],
  DoveFriendList: ['DoveChatHomeScreen', { tabIndex: '1' }],
};

/** Opens a route whose name or params come from outside: a link, the server, the configuration. */
export function openNamed(named: string, given: Fields | object = {}, way: Way = {}) {
  const { replaces, resetAbove, writer = 'ours', own } = way;
  // The steps of the purchase take what its own pickers answer: a link leads to the purchase.
  const whole = named.replace(/_step\d$/, '');
  const [name, fields = given] = (Object.hasOwn(WHOLE, whole) && WHOLE[whole]) || [whole];
  const rows: Record<string, ((fields: Fields, isOurs: boolean) => Params) | undefined> = linkParams;
  const asked: Fields = { ...own, ...fields };
  const read = Object.hasOwn(rows, name) ? rows[name]?.(asked, writer === 'ours') : asked;
  if (read === null) return;
  const params = own ? { ...own, ...read } : read;
  if (resetAbove) untyped.resetTo(name, params, undefined, [resetAbove]);
  else if (replaces) untyped.replace(name, params);
  else untyped.navigate(name, params);
}
