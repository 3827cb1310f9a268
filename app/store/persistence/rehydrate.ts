import type { RootState } from '@/store/RootState';

export const REHYDRATE = 'persist/REHYDRATE';

/** A stored state: slices of this or an older build, each possibly with fields missing. */
export type StoredState = { [K in keyof RootState]?: Partial<RootState[K]> };

/** Carries the stored state into the store; without one on a first start. */
export const rehydrate = (payload?: StoredState) => ({ type: REHYDRATE, payload }) as const;

export const HEAL = 'persist/HEAL';

/** Leaves only what this phone alone knows, as if no server had answered yet. */
export const FORGET_ANSWERS = 'persist/FORGET_ANSWERS';

/** Drops what may have broken the app: see `withoutRisks`. */
export const heal = () => ({ type: HEAL }) as const;
