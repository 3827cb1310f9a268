import { useEffect, useState, useSyncExternalStore } from 'react';
import { isBusy, onBusyChange } from '@/utils/once';

/** An impatient second tap comes at the same spot (ms). */
const STAY = 700;

/**
 * For rows that leave their list when one of their buttons is pressed: each stays at its place, `gone`, until the
 * answer is there. Else the next row slides under the finger, and a second tap answers for that one, too. `keyOf` is
 * the key under which `once` sends a row's answer.
 */
export function useStayingRows<Row>(rows: Row[], keyOf: (row: Row) => string) {
  const [shown, setShown] = useState(rows);
  const keys = new Set(rows.map(keyOf));
  const leaving = shown.filter((row) => !keys.has(keyOf(row)));
  const isWaiting = useSyncExternalStore(onBusyChange, () => leaving.some((row) => isBusy(keyOf(row))));

  useEffect(() => {
    if (rows === shown || isWaiting) return undefined;
    const timer = setTimeout(() => setShown(rows), leaving.length ? STAY : 0);
    return () => clearTimeout(timer);
  }, [rows, shown, isWaiting, leaving.length]);

  const all = rows.map((row) => ({ row, gone: false }));
  shown.forEach((row, at) => {
    if (!keys.has(keyOf(row))) all.splice(at, 0, { row, gone: true });
  });
  return all;
}
