const NAME = 'velkor';
const TABLE = 'entries';

/** Where a browser has no database (a test page), entries last as long as the page. */
const memory = typeof indexedDB === 'undefined' ? new Map<string, unknown>() : null;

const open = () =>
  new Promise<IDBDatabase>((done, fail) => {
    const request = indexedDB.open(NAME, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(TABLE);
    request.onsuccess = () => done(request.result);
    request.onerror = () => fail(request.error);
  });

let database: Promise<IDBDatabase> | null = null;

const connect = () => {
  database ??= open().then((opened) => {
    opened.onclose = () => (database = null);
    return opened;
  });
  database.catch(() => (database = null));
  return database;
};

async function run<T>(mode: IDBTransactionMode, work: (table: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const transaction = (await connect()).transaction(TABLE, mode);
  const request = work(transaction.objectStore(TABLE));
  // A page that closes has no further turn in which the browser would end the transaction by itself. A read must not
  // be ended: a large value arrives later than that.
  if (mode === 'readwrite') transaction.commit();
  return new Promise((done, fail) => {
    transaction.oncomplete = () => done(request.result);
    transaction.onabort = () => fail(transaction.error);
  });
}

/** The browser's database as a table of entries: unlike its local storage it has no limit that a state meets. */
export const entries = {
  get: async <T>(key: string) =>
    (memory ? memory.get(key) : await run('readonly', (table) => table.get(key))) as T | undefined,
  async set(key: string, value: unknown) {
    if (memory) memory.set(key, value);
    else await run('readwrite', (table) => table.put(value, key));
  },
  async remove(key: string) {
    if (memory) memory.delete(key);
    else await run('readwrite', (table) => table.delete(key));
  },
};
