import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { Storage } from 'expo-sqlite/kv-store';
import { AppState } from 'react-native';
import type { DeviceStorage, StorageChange } from './types';

/** What changes together, in a table of our own: the library's one can't look for how a key begins. */
const connect = async () => {
  const database = await openDatabaseAsync('velkor.db');
  await database.execAsync(
    'PRAGMA journal_mode = WAL; CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL);',
  );
  return database;
};

let opening: Promise<SQLiteDatabase> | null = null;
const open = () => {
  opening ??= connect();
  opening.catch(() => (opening = null));
  return opening;
};

/** No key goes on with the last of all characters. */
const rangeOf = (beginning: string) => [beginning, `${beginning}\uffff`];

async function write({ set, remove = [], removeAll = [] }: StorageChange) {
  const database = await open();
  await database.withTransactionAsync(async () => {
    for (const beginning of removeAll)
      await database.runAsync('DELETE FROM entries WHERE key >= ? AND key < ?', rangeOf(beginning));
    if (remove.length)
      await database.runAsync(
        'DELETE FROM entries WHERE key IN (SELECT value FROM json_each(?))',
        JSON.stringify(remove),
      );
    // One call for all of them: each way to the native side costs more than a row.
    await database.runAsync(
      'INSERT OR REPLACE INTO entries (key, value) SELECT key, value FROM json_each(?)',
      JSON.stringify(set),
    );
  });
}

/** One transaction after the other: they share a connection. */
let last: Promise<unknown> = Promise.resolve();

export const storage: DeviceStorage = {
  getItem: (key) => Storage.getItem(key),
  setItem: (key, value) => Storage.setItem(key, value),
  removeItem: (key) => Storage.removeItem(key),
  async getAll(beginning) {
    const rows = await (
      await open()
    ).getAllAsync<{ key: string; value: string }>(
      'SELECT key, value FROM entries WHERE key >= ? AND key < ? ORDER BY key',
      rangeOf(beginning),
    );
    return rows.map(({ key, value }) => [key, value]);
  },
  change(change) {
    const done = last.then(() => write(change));
    last = done.catch(() => {});
    return done;
  },
  onLeave(callback) {
    const subscription = AppState.addEventListener('change', (state) => state !== 'active' && callback());
    return () => subscription.remove();
  },
};
