import type { ApiResponse } from './ApiResponse';
import { developmentUrl } from './developmentUrl';

const FRESH = 30_000;

interface Entry {
  time: number;
  data: ApiResponse;
  params: string;
}

/** The last answer of each address. All of them belong to the secret that they were asked with. */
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
    entries.clear();
  },

  read(url: string, params: unknown): ApiResponse | undefined {
    const entry = entries.get(url);
    const isFresh = entry && Date.now() - entry.time < FRESH && entry.params === asText(params);
    return isFresh ? entry.data : undefined;
  },

  /** Call it when the question leaves; what it gives stores the answer, unless that is outdated by then. */
  expect(url: string, params: unknown, secret: unknown) {
    const asked = drops;
    return (data: ApiResponse) => {
      if (secret !== owner || asked !== drops) return;
      if (data?.status === 'error' || data?.result === 'failed') return;
      entries.set(url, { time: inSeconds(Date.now()), data, params: asText(params) });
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
