/**
 * Lets a lazy import name two files of the built app, one that must run before the other. The bundler's own
 * loader knows one address at a time; `tools/splitting.cjs` writes them.
 */
export type LoadInOrder = () => void;

/**
 * Hears of each press that needs a file which a newer release has removed: only a new start brings that one. Whoever
 * imports such a file gets an error that `isGone`.
 */
export type WhenGone = (tell: (reload: () => void) => void) => void;
