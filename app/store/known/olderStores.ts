import { isRecord, ruleOf, type Rules } from '@/store/persistence/fields';
import type { StoredState } from '@/store/persistence/rehydrate';
import { sliceLifetimes } from '@/store/persistence/sliceLifetimes';

const saysNothing = (value: unknown) => value === 0 || (Array.isArray(value) && value.length === 0);

/**
 * A stored state from before answers were noted can't tell "none" from "not loaded yet": what is empty there is loaded
 * anew.
 */
export function withoutGuesses(stored: StoredState): StoredState {
  if (stored.known) return stored;
  const slices = Object.entries(sliceLifetimes as Record<string, Rules>).map(([name, rules]) => {
    const slice: unknown = stored[name as keyof StoredState];
    const isGuess = ([field, value]: [string, unknown]) =>
      saysNothing(value) && String(ruleOf(rules, field)).includes('served');
    return [
      name,
      isRecord(slice) ? Object.fromEntries(Object.entries(slice).filter((one) => !isGuess(one))) : slice,
    ];
  });
  return Object.fromEntries(slices) as StoredState;
}
