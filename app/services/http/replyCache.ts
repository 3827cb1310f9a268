import { isRecent, serverNow } from '@/utils/serverTime';
import { today, vietnamDay } from '@/utils/vietnamTime';
import type { ApiResponse } from './ApiResponse';
import { developmentUrl } from './developmentUrl';
import { isSuccess } from './isSuccess';

const FRESH = 30_000;

interface Entry {
  time: number;
  data: ApiResponse;
  params: string;
  /** Whom it was told: what one user hears isn't for the next. */
  secret: unknown;
}

/** What stands for everybody's secret: some answers are the same for all. */
export const EVERYBODY = Symbol('everybody');

/** The last answer of each address. But for what everybody hears, all belong to one secret. */
const entries = new Map<string, Entry>();
let owner: unknown;
let drops = 0;

const asText = (params: unknown) => JSON.stringify(params ?? null);
const inSeconds = (time: number) => Math.floor(time / 1000) * 1000;

export const getResponseCache = {
  /** Another secret than before: what the last user was told isn't for the next. */
  claim(secret: unknown) {
    if (secret === owner) return;
    owner = secret;
    for (const [url, entry] of entries) if (entry.secret !== EVERYBODY) entries.delete(url);
  },

  read(url: string, params: unknown, secret: unknown): ApiResponse | undefined {
    const entry = entries.get(url);
    if (!entry || entry.secret !== secret || entry.params !== asText(params)) return undefined;
    // What was so yesterday needn't be so today.
    const isFresh = isRecent(entry.time, FRESH) && vietnamDay(entry.time) === today();
    return isFresh ? entry.data : undefined;
  },

  /**
   * Call it when the question leaves; what it gives stores the answer, unless that is outdated by then. A refusal is
   * never kept: who tries again would be refused by this phone, unasked and without a word.
   */
  expect(url: string, params: unknown, secret: unknown) {
    const asked = drops;
    return (data: ApiResponse) => {
      if (asked !== drops || (secret !== owner && secret !== EVERYBODY)) return;
      if (!isSuccess(data)) return;
      entries.set(url, { time: inSeconds(serverNow()), data, params: asText(params), secret });
    };
  },
};

/**
 * Forgets what was said under an address (and all that begin with it), after an action that changed it. What is
 * being asked at this moment isn't kept either: the answer may be from before the action.
 */
export function dropCachedReplies(address: string) {
  drops++;
  const start = developmentUrl(address);
  for (const url of entries.keys()) if (url.startsWith(start)) entries.delete(url);
}
