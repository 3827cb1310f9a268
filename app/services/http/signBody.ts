import { serverNow } from '@/utils/serverTime';
import { sha256Hex } from '@/utils/sha256Hex';

/** The same record with its top-level keys in the order of their characters. */
export const sortKeys = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : a > b ? 1 : 0))) as T;

/**
 * Puts the digest that a service checks into the body: over its sorted fields and a text that both sides hold.
 * An earlier digest isn't part of it, so that a body can be signed again.
 */
export function signBody<T extends object>(body: T, key: string): T & { hashed: string } {
  const { hashed: _, ...signed } = body as T & { hashed?: string };
  return Object.assign(body, { hashed: sha256Hex(JSON.stringify(sortKeys(signed)) + key) });
}

/** The same with the present moment among the signed fields. */
export const signWithTime = <T extends object>(body: T, key: string) =>
  signBody(Object.assign(body, { time: serverNow() }), key);
