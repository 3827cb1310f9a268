import { entries } from '../storage/entries';
import type { SecretStorage } from './types';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const KEY = 'secret-key';
/** Browsers seal only on pages that came over a safe road; elsewhere secrets last as long as the page. */
const seals = typeof crypto !== 'undefined' && Boolean(crypto.subtle);
const memory = new Map<string, string>();

/** The key lives in the browser's own keeping: scripts can use it, but nobody can read it out. */
async function keyOfThisBrowser() {
  const known = await entries.get<CryptoKey>(KEY);
  if (known) return known;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await entries.set(KEY, fresh);
  return fresh;
}

let key: Promise<CryptoKey> | undefined;
const ownKey = () => {
  key ??= keyOfThisBrowser();
  // Whoever asks next tries again.
  key.catch(() => (key = undefined));
  return key;
};

export const secretStorage: SecretStorage = {
  async getItem(name) {
    if (!seals) return memory.get(name) ?? null;
    // Asked for even when there is nothing to open yet: a first login is then sealed before the page can close.
    const held = ownKey();
    const sealed = await entries.get<Sealed>(name);
    if (!sealed) return null;
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await held, sealed.data);
    return new TextDecoder().decode(text);
  },
  async setItem(name, value) {
    if (!seals) return void memory.set(name, value);
    const held = ownKey();
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await held,
      new TextEncoder().encode(value),
    );
    await entries.set(name, { iv, data } satisfies Sealed);
  },
  async removeItem(name) {
    memory.delete(name);
    await entries.remove(name);
  },
};
