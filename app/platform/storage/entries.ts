import type { StorageChange } from './types';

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

/** Nothing is read or written before it is this tab's turn, which names it (platform/oneTab). */
let turn: Promise<string | undefined> = Promise.resolve(undefined);
/** Names of tabs that slept or hung when the app went on in another one. */
const OUT = 'out/';

/** `work` asks for all it needs at once and gives the way to what came of it. */
async function run<T>(
  mode: IDBTransactionMode,
  work: (table: IDBObjectStore) => () => T,
  mine = turn,
): Promise<T> {
  const [opened, name] = await Promise.all([connect(), mine]);
  const transaction = opened.transaction(TABLE, mode);
  const table = transaction.objectStore(TABLE);
  if (name && mode === 'readwrite') {
    // Fails, and with it all of this, where that stands already.
    table.add(0, OUT + name);
    table.delete(OUT + name);
  }
  const result = work(table);
  // A page that closes has no further turn in which the browser would end the transaction by itself. A read must not
  // be ended: a large value arrives later than that.
  if (mode === 'readwrite') transaction.commit();
  return new Promise((done, fail) => {
    transaction.oncomplete = () => done(result());
    transaction.onabort = () => fail(transaction.error);
  });
}

/** No key goes on with the last of all characters. */
const rangeOf = (beginning: string) => IDBKeyRange.bound(beginning, `${beginning}\uffff`);

function changeMemory(held: Map<string, unknown>, { set, remove = [], removeAll = [] }: StorageChange) {
  for (const key of held.keys())
    if (remove.includes(key) || removeAll.some((one) => key.startsWith(one))) held.delete(key);
  for (const [key, value] of Object.entries(set)) held.set(key, value);
}

/** The browser's database as a table of entries: unlike its local storage it has no limit that a state meets. */
export const entries = {
  waitFor: (next: typeof turn) => void (turn = next),
  /** Whatever the tab of this name still writes is refused, also when its page closes. */
  shutOut(name = '') {
    const shut = (table: IDBObjectStore) => {
      table.put(0, OUT + name);
      return () => {};
    };
    return run('readwrite', shut, Promise.resolve(undefined));
  },
  async get<T>(key: string) {
    if (memory) return memory.get(key) as T | undefined;
    return run('readonly', (table) => {
      const request = table.get(key);
      return () => request.result as T | undefined;
    });
  },
  set: (key: string, value: unknown) => entries.change({ set: { [key]: value } }),
  remove: (key: string) => entries.change({ set: {}, remove: [key] }),
  /** All whose keys begin so, in the order of their keys. */
  async all<T>(beginning: string): Promise<[string, T][]> {
    if (memory) {
      const found = [...memory].filter(([key]) => key.startsWith(beginning)) as [string, T][];
      return found.sort(([a], [b]) => (a < b ? -1 : 1));
    }
    return run('readonly', (table) => {
      const keys = table.getAllKeys(rangeOf(beginning));
      const values = table.getAll(rangeOf(beginning));
      return () => keys.result.map((key, i) => [key as string, values.result[i] as T]);
    });
  },
  async change(change: Omit<StorageChange, 'set'> & { set: Record<string, unknown> }) {
    if (memory) return changeMemory(memory, change as StorageChange);
    return run('readwrite', (table) => {
      for (const beginning of change.removeAll ?? []) table.delete(rangeOf(beginning));
      for (const key of change.remove ?? []) table.delete(key);
      for (const [key, value] of Object.entries(change.set)) table.put(value, key);
      return () => {};
    });
  },
};
