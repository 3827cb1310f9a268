import type { DeviceStorage } from './types';

const NAME = 'velkor';
const TABLE = 'entries';

const open = () =>
  new Promise<IDBDatabase>((done, fail) => {
    const request = indexedDB.open(NAME, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(TABLE);
    request.onsuccess = () => done(request.result);
    request.onerror = () => fail(request.error);
  });

let database: Promise<IDBDatabase> | null = null;
/** Where a browser refuses its database (a private window, a test page), entries last as long as the page. */
const memory = new Map<string, string>();

async function run<T>(
  mode: IDBTransactionMode,
  work: (table: IDBObjectStore) => IDBRequest<T>,
): Promise<T | undefined> {
  database ??= open();
  const transaction = (await database).transaction(TABLE, mode);
  const request = work(transaction.objectStore(TABLE));
  return new Promise((done, fail) => {
    transaction.oncomplete = () => done(request.result);
    transaction.onerror = () => fail(transaction.error);
    transaction.onabort = () => fail(transaction.error);
  });
}

const usable = typeof indexedDB !== 'undefined';

export const storage: DeviceStorage = {
  async getItem(key) {
    if (!usable) return memory.get(key) ?? null;
    return ((await run('readonly', (table) => table.get(key))) as string | undefined) ?? null;
  },
  async setItem(key, value) {
    if (usable) await run('readwrite', (table) => table.put(value, key));
    else memory.set(key, value);
  },
  async removeItem(key) {
    if (usable) await run('readwrite', (table) => table.delete(key));
    else memory.delete(key);
  },
  onLeave(callback) {
    const hidden = () => document.visibilityState === 'hidden' && callback();
    document.addEventListener('visibilitychange', hidden);
    window.addEventListener('pagehide', callback);
    return () => {
      document.removeEventListener('visibilitychange', hidden);
      window.removeEventListener('pagehide', callback);
    };
  },
};
