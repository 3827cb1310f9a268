import { useEffect, useState } from 'react';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { keepAsking } from '@/services/http/untilAnswered';

/**
 * Asks for something of this id; true once the first try has ended, however it ended. A lost answer is asked for again:
 * it may bring the words and the button that the list doesn't know. `ask` is a function that stays the same.
 */
export function useSettled(
  id: number | string,
  ask: (id: number | string) => Promise<ApiResponse<unknown>>,
): boolean {
  const [settled, setSettled] = useState<number | string | null>(null);
  useEffect(
    () =>
      keepAsking(
        () => ask(id),
        () => setSettled(id),
      ),
    [id, ask],
  );
  return settled === id;
}
