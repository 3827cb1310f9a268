type Value = readonly unknown[] | number | object;
type FormOf<V> = V extends readonly unknown[] ? 'list' : V extends number ? 'number' : 'record';

/**
 * What a server fills begins as undefined, so the initial state doesn't show which form it has: the slice names it here.
 * A stored value of another form isn't taken.
 */
export type Forms<State> = {
  readonly [
    K in keyof State as undefined extends State[K] ? (NonNullable<State[K]> extends Value ? K : never) : never
  ]-?: FormOf<NonNullable<State[K]>>;
};

export type Form = 'list' | 'number' | 'record';

export const formOf = (value: unknown): string =>
  Array.isArray(value) ? 'list' : typeof value === 'object' && value !== null ? 'record' : typeof value;
