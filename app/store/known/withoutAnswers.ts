import type { RootState } from '@/store/RootState';
import { servedForms } from './olderStores';

export const FORGET_ANSWERS = 'known/FORGET_ANSWERS';

/** The user's own: no server brings it again. */
const OWN = 'pendingCompleteMission';

/** The state as if no server had answered yet. What only this phone knows stays. */
export function withoutAnswers(state: RootState, initial: RootState): RootState {
  const slices = Object.entries(servedForms).map(([name, own]) => {
    const fields = Object.keys(own).filter((field) => field !== OWN);
    return [
      name,
      { ...state[name as keyof RootState], ...Object.fromEntries(fields.map((field) => [field, undefined])) },
    ];
  });
  const next = { ...state, ...(Object.fromEntries(slices) as Partial<RootState>), known: initial.known };
  const { pako, season, config } = initial.dove;
  return { ...next, dove: { ...next.dove, pako, season, config } };
}
