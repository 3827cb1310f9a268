import type { ApiResponse } from './ApiResponse';
import { developmentUrl } from './developmentUrl';

const FRESH = 30_000;

interface Entry {
  time: number;
  data: ApiResponse;
  params: string;
}

/** Answers of the last half minute by address. They belong to the secret that they were asked with. */
const entries = new Map<string, Entry>();
let owner: unknown;

const asText = (params: unknown) => JSON.stringify(params ?? null);

export const getResponseCache = {
  /** Another secret than before: what the last user was told isn't for the next. */
  claim(secret: unknown) {
    if (secret === owner) return;
    owner = secret;
    entries.clear();
  },
  read(url: string, params: unknown): ApiResponse | undefined {
    const entry = entries.get(url);
    const fresh = entry && Date.now() - entry.time < FRESH && entry.params === asText(params);
    return fresh ? entry.data : undefined;
  },
  /** A reply that arrives after the user has changed is nobody's any more. */
  store(url: string, params: unknown, data: ApiResponse, secret: unknown) {
    if (secret !== owner || data?.status === 'error' || data?.result === 'failed') return;
    entries.set(url, { time: Date.now(), data, params: asText(params) });
  },
};

/** Forgets what was said under an address, after an action that changed it. */
export function dropCachedReplies(address: string) {
  const start = developmentUrl(address);
  for (const url of entries.keys()) if (url.startsWith(start)) entries.delete(url);
}
