import { formOf } from '@/utils/overBuiltIn';
import { withoutNulls } from '@/utils/withoutNulls';
import type { End, InnerLifetimes, Lifetime } from '@/store/lifetimes';

export type Fields = Record<string, unknown>;
type Rule = Lifetime | InnerLifetimes;
/** Lifetimes of a whole slice, or of a record in it. */
export type Rules = { readonly [field: string]: Rule };

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Texts, numbers and switches break nothing; in lists and records one odd entry is enough. */
export function plain(fields: unknown): Fields {
  const kept: Fields = {};
  if (isRecord(fields))
    for (const name in fields) if (typeof fields[name] !== 'object') kept[name] = fields[name];
  return kept;
}

/** The record with the plain values of the records that it names, too. Long histories pass here row by row. */
export function outline<Row extends object>(row: Row, ...inner: (keyof Row & string)[]): Fields {
  const kept = plain(row);
  for (const name of inner) if (isRecord(row[name])) kept[name] = plain(row[name]);
  return kept;
}

export const ruleOf = (rules: Rules, field: string): Rule => rules[field] ?? rules.rest ?? 'always, unstored';
/** What ends fields: one of the ends, or that all which servers have said is to be asked for again. */
export type Ending = End | 'served';
const placeOf = (lifetime: Lifetime) => /unstored|safe/.exec(lifetime)?.[0] ?? 'stored';

const valueAfter = (value: unknown, initial: unknown, rule: Rule, ends: readonly Ending[]): unknown => {
  const whole = typeof rule === 'string' ? rule : isRecord(value) ? null : rule.rest;
  if (whole) return ends.some((end) => whole.includes(end)) ? initial : value;
  const left = withoutEnded(value as Fields, isRecord(initial) ? initial : {}, rule as Rules, ends);
  return initial === undefined && Object.keys(left).length === 0 ? undefined : left;
};

/** The fields as they are after one of the ends: back to their initial values. The same record if none is touched. */
export function withoutEnded(fields: Fields, initial: Fields, rules: Rules, ends: readonly Ending[]): Fields {
  let left = fields;
  for (const field of new Set([...Object.keys(fields), ...Object.keys(initial)])) {
    const kept = valueAfter(fields[field], initial[field], ruleOf(rules, field), ends);
    if (kept === fields[field]) continue;
    if (left === fields) left = { ...fields };
    if (kept === undefined) delete left[field];
    else left[field] = kept;
  }
  return left;
}

/** The part of the fields that is kept in one place; undefined when there is nothing. */
export function partFor(place: 'stored' | 'safe', fields: Fields, rules: Rules): Fields | undefined {
  const part = Object.entries(fields).flatMap(([field, value]) => {
    const rule = ruleOf(rules, field);
    if (typeof rule === 'string') return placeOf(rule) === place ? [[field, value]] : [];
    const inner = isRecord(value) ? partFor(place, value, rule) : undefined;
    return inner ? [[field, inner]] : [];
  });
  return part.length ? Object.fromEntries(part) : undefined;
}

/** Whether anything of a slice is stored. */
export const isStored = (rules: Rules): boolean =>
  Object.values(rules).some((rule) =>
    typeof rule === 'string' ? placeOf(rule) === 'stored' : isStored(rule),
  );

/** Whether it has the field's form, as its initial value shows it or else its lifetime. */
function fits(value: unknown, initial: unknown, rule: Rule) {
  const served = /served (\w+)/.exec(String(rule))?.[1];
  return formOf(value) === (served ?? formOf(initial ?? value));
}

/**
 * Stored fields over the live ones, each whole. What has another form than the field it goes to isn't taken: an older
 * build or a damaged entry wrote it.
 */
export function layOver(live: Fields, stored: Fields, rules: Rules): Fields {
  const laid = { ...live };
  for (const [field, value] of Object.entries(stored)) {
    const rule = rules[field] ?? rules.rest;
    if (!rule || !fits(value, live[field], rule)) continue;
    // What a server has left empty is missing. In the phone's own records a null says something: it comes back.
    if (typeof rule === 'string' || !isRecord(value))
      laid[field] = withoutNulls(value, !String(rule).includes('served'));
    else laid[field] = layOver(isRecord(live[field]) ? live[field] : {}, value, rule);
  }
  return laid;
}
