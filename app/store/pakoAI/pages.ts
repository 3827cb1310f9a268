import { readDate } from '@/utils/readDate';
import { withoutCopies } from '../chat/withoutCopies';
import type { PakoAIMessage } from './PakoAISlice';

/** The phone's clock and the server's may differ by this much (ms). */
const APART = 10 * 60_000;

const sayerOf = ({ customerId, accountId }: PakoAIMessage) =>
  customerId ? 'user' : accountId ? 'agent' : 'assistant';
const wordsOf = ({ content, image }: PakoAIMessage) => `${image ?? ''} ${String(content ?? '').trim()}`;

/** One message in two copies. The server gives none an id: it is known by who said what, and when. */
function isCopy(one: PakoAIMessage, other: PakoAIMessage) {
  if (sayerOf(one) !== sayerOf(other) || wordsOf(one) !== wordsOf(other)) return false;
  if (!one.bubbleId && !other.bubbleId) return one.datetime === other.datetime;
  const [here, there] = [readDate(one.datetime), readDate(other.datetime)];
  return !here || !there || Math.abs(here.diff(there)) < APART;
}

/**
 * Whether the newest page shows that the line has lost something: the user's last words aren't there, or have an answer
 * that never came.
 */
export function hasLostWords(page: PakoAIMessage[], held: PakoAIMessage[]) {
  const own = held.findLast(({ customerId }) => customerId);
  if (!own) return false;
  const at = page.findLastIndex((one) => isCopy(one, own));
  return at < 0 || at < page.length - 1;
}

/** One of the people who help has the conversation: they answer when they can. */
export const isWithAgent = (held: PakoAIMessage[] = []) =>
  Boolean(held.findLast(({ customerId }) => !customerId)?.accountId);

/** Of an older page: what isn't held yet. New messages have shifted its edge since. */
export const beyond = (page: PakoAIMessage[], held: PakoAIMessage[]) => withoutCopies(page, held, isCopy);

/** Own words at the end that nothing has answered. */
const unansweredOf = (held: PakoAIMessage[]) =>
  held.slice(held.findLastIndex((one) => !one.customerId) + 1).filter(({ bubbleId }) => bubbleId);

/**
 * What stays of the held messages when the newest page arrives: everything that was said since it was asked for
 * (`asked` are the own copies of that time), and what only this phone knows because the line broke.
 */
export function keptBeside(
  page: PakoAIMessage[],
  held: PakoAIMessage[],
  asked: string[],
  isAsking: boolean,
): PakoAIMessage[] {
  const unanswered = unansweredOf(held);
  const last = page.at(-1)?.datetime;
  /** Said after all of the page, whatever the phone's clock says. */
  const later = (one: PakoAIMessage) =>
    (readDate(one.datetime)?.valueOf() ?? 0) < (readDate(last)?.valueOf() ?? 0)
      ? { ...one, datetime: last }
      : one;
  const isWhole = (part: PakoAIMessage) =>
    page.some((one) => !one.customerId && String(one.content).startsWith(String(part.content).trim()));
  return withoutCopies(held, page, isCopy).flatMap((one) => {
    if (!one.bubbleId) return [];
    if (!asked.includes(one.bubbleId)) return [one];
    if (one.isCut) return isWhole(one) ? [] : [one];
    if (!unanswered.includes(one)) return [];
    return [later(isAsking ? one : { ...one, sendStatus: 'not_sent' })];
  });
}

/** The held messages from before a page that overlaps with them. */
export function olderThan(page: PakoAIMessage[], held: PakoAIMessage[]) {
  const at = page.length ? held.findIndex((one) => isCopy(one, page[0])) : -1;
  return held.slice(0, Math.max(0, at));
}
