import { storage } from '@/platform/storage';

/**
 * What is to be written. Each write carries all that no earlier one has confirmed, so nothing is lost when one fails or
 * is overtaken by the next.
 */
export function makeChanges() {
  const set = new Map<string, string>();
  const removed = new Set<string>();
  const emptied = new Set<string>();
  let turn = 0;

  return {
    put(key: string, text: string) {
      set.set(key, text);
    },
    remove(key: string) {
      set.delete(key);
      removed.add(key);
    },
    /** Removes every entry whose key begins so. */
    removeAll(beginning: string) {
      for (const key of set.keys()) if (key.startsWith(beginning)) set.delete(key);
      emptied.add(beginning);
    },
    async write() {
      if (set.size + removed.size + emptied.size === 0) return;
      const own = ++turn;
      await storage.change({ set: Object.fromEntries(set), remove: [...removed], removeAll: [...emptied] });
      if (own !== turn) return;
      for (const done of [set, removed, emptied]) done.clear();
    },
  };
}

export type Changes = ReturnType<typeof makeChanges>;
