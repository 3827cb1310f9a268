import { linkParams, type Fields } from './linkParams';
import type { LinkWriter } from './links/readLink';
import { untyped, type Params } from './moves';

interface Way {
  /** In the place of the top route. */
  replaces?: boolean;
  /** As a new stack, above this route. */
  resetAbove?: string;
  writer?: LinkWriter;
}

/** Parts of screens that are routes, too. By themselves they have neither header nor way back, so a link leads to the whole. */
const WHOLE: Record<string, [name: string, fields?: Fields] | undefined> = {
  DoveOtherPackageRow: ['DoveStoreScreen'],
  DoveFriendList: ['DoveChatHomeScreen', { tabIndex: '1' }],
  CommunityMissionMapScreen: ['CommunityMyMissionScreen'],
};

/** Opens a route whose name or params come from outside: a link, the server, the configuration. */
export function openNamed(named: string, given: Fields | object = {}, way: Way = {}) {
  const { replaces, resetAbove, writer = 'ours' } = way;
  const [name, fields = given] = (Object.hasOwn(WHOLE, named) && WHOLE[named]) || [named];
  const rows: Record<string, ((fields: Fields, isOurs: boolean) => Params) | undefined> = linkParams;
  const params = Object.hasOwn(rows, name) ? rows[name]?.(fields as Fields, writer === 'ours') : fields;
  if (params === null) return;
  if (resetAbove) untyped.resetTo(name, params, undefined, [resetAbove]);
  else if (replaces) untyped.replace(name, params);
  else untyped.navigate(name, params);
}
