import { isJSONStringified } from './isJSONStringified';
import { plainAddress } from './plainAddress';

const QUOTED_OR_COMMA_TOO_MANY = /("[^"\\]*(?:\\.[^"\\]*)*")|,(?=\s*[,\]}])/g;
/** A sentence may begin with a bracket, too. */
const BEGINS_LIST = /^(\{|\[[\s,]*[[{"])/;

/**
 * A setting as it was meant by whoever has typed it: without a blank at the edge, a comma too many or an address in
 * capitals. Undefined for a list or a record that can't be read.
 */
export function asMeant(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(asMeant);
  if (typeof value === 'object' && value !== null)
    return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, asMeant(one)]));
  if (typeof value !== 'string') return value;
  const text = plainAddress(value);
  if (!/^[[{]/.test(text)) return text;
  const list = text.replace(QUOTED_OR_COMMA_TOO_MANY, (_, quoted: string = '') => quoted);
  if (isJSONStringified(list)) return JSON.stringify(asMeant(JSON.parse(list)));
  return BEGINS_LIST.test(text) ? undefined : text;
}
