import { subjectOf } from './routes';
import { doing, inTheWay, rowOf, type OpenRoute } from './underWay';

export const HOME = 'DoveHomeNavigateScreen';
/** What all else lies on. In their place there would be no way back to them. */
const GROUNDS = new Set([HOME, 'DoveHomeLoginScreen']);

/** What a move wants. */
export interface Wish {
  name: string;
  params?: object;
  /** `replace`: in the place of the screen on top, or of an open one. `add`: an open one keeps its params, too. */
  how?: 'open' | 'replace' | 'add';
  /** A link, a push or a notice wants it, not the screen on top: what is under way there stays, too. */
  isOutside?: boolean;
}

/** Where it leads. */
export interface Plan {
  /** What lies open then: open routes with their keys, new ones without. Open ones keep their order. */
  stack: OpenRoute[];
  /** What would end with it: the user is asked first. */
  ends?: OpenRoute[];
  /** There was nothing new in it for what they are still doing. */
  still?: string;
}

/** The topmost open route of this name, and of this subject unless any will do. */
const findOpen = (stack: OpenRoute[], { name, params }: Wish, isAny = false) =>
  stack.findLastIndex(
    (route) => route.name === name && (isAny || subjectOf(name, route.params) === subjectOf(name, params)),
  );

/** Leads back to the open screen of the same subject, else opens one. What is under way in between stays below it. */
function planOpen(stack: OpenRoute[], { name, params, how, isOutside }: Wish): Plan {
  const row = rowOf(name);
  const still = row?.resumes?.(params ?? {}) ? row.underWay : undefined;
  const begun = stack.findLastIndex((route) => typeof still === 'string' && doing(route) === still);
  if (begun >= 0)
    return { stack: stack.slice(0, begun + 1), ends: inTheWay(stack, begun, true), still: String(still) };

  const index = row?.answers ? -1 : findOpen(stack, { name, params });
  const ends = index < 0 ? [] : inTheWay(stack, index, isOutside);
  if (index < 0 || (ends.length && !row?.once)) return { stack: [...stack, { name, params }] };
  const open = stack[index];
  const all = how === 'add' ? { ...open.params, ...params } : params;
  return { stack: [...stack.slice(0, index), { ...open, params: all }], ends };
}

/** Goes back to an open route of that name, where another subject begins anew, else takes the place of the top one. */
function planReplace(stack: OpenRoute[], wish: Wish): Plan {
  const { name, params, isOutside } = wish;
  const index = findOpen(stack, wish, true);
  const open = index < 0 ? undefined : stack[index];
  // The home turns to the tab that new params name, also when they are a copy of the old ones.
  const all = params ? { ...open?.params, ...params } : open?.params;
  const isSame = open && subjectOf(name, all) === subjectOf(name, open.params);
  /** The first that closes. */
  const first = open ? index + Number(isSame) : stack.length - 1;
  const held = inTheWay(stack, isOutside ? first - 1 : index, isOutside);
  if (isOutside && held.length) return planOpen(stack, wish);
  const kept = GROUNDS.has(stack.at(-1)?.name ?? '') ? stack : stack.slice(0, -1);
  if (!open) return { stack: [...kept, { name, params }] };
  // On the way back there lies what is under way.
  const last = held.at(-1);
  if (last && rowOf(name)?.once) return { stack: stack.slice(0, stack.indexOf(last) + 1) };
  if (last) return { stack: [...kept, { name, params }] };
  return { stack: [...stack.slice(0, index), isSame ? { ...open, params: all } : { name, params }] };
}

export const plan = (stack: OpenRoute[], wish: Wish): Plan =>
  wish.how === 'replace' ? planReplace(stack, wish) : planOpen(stack, wish);
