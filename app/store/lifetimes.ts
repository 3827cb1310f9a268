/**
 * What ends a field's value: the user's logout, a login by somebody else, or nothing. A logout leaves what makes the
 * next login of the same person pleasant; whatever says something about a person goes when another one comes.
 */
export type End = 'untilLogout' | 'untilOtherUser' | 'always';

type FormOf<Value> = Value extends readonly unknown[] ? 'list' : Value extends number ? 'number' : 'record';
type Served<Value> = undefined extends Value ? `served ${FormOf<NonNullable<Value>>}` : 'served';

/**
 * How long a field lives. It outlives a restart unless it is `unstored`; what opens an account stands in the phone's
 * safe instead. A server brings again what is `served`, all else only this phone knows. What begins as undefined shows
 * no form: so its lifetime names it, and a stored value of another form isn't taken.
 */
export type Lifetime<By extends string = Served<unknown[] | number | object | undefined> | 'served'> =
  'untilLogout, safe' | `${End}${'' | ', unstored'}${'' | `, ${By}`}`;

/** Fields within a record may live differently: `rest` is for those that aren't named. */
export interface InnerLifetimes {
  readonly rest: Lifetime;
  readonly [field: string]: Lifetime | InnerLifetimes;
}

/** Says it for each field of a slice; a new field without it is a type error. */
export type Lifetimes<State> = {
  readonly [K in keyof State]-?: Lifetime<Served<State[K]>> | InnerLifetimes;
};
