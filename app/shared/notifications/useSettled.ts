import { useEffect, useState } from 'react';

/** Asks for something of this id; true once that has ended, however it ended. `ask` is a function that stays the same. */
export function useSettled(id: number | string, ask: (id: number | string) => Promise<unknown>): boolean {
  const [settled, setSettled] = useState<number | string | null>(null);
  useEffect(() => {
    let here = true;
    void ask(id).finally(() => here && setSettled(id));
    return () => {
      here = false;
    };
  }, [id, ask]);
  return settled === id;
}
