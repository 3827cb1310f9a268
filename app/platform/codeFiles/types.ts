/**
 * Lets a lazy import name two files of the built app, one that must run before the other. The bundler's own
 * loader knows one address at a time; `tools/splitting.cjs` writes them.
 */
export type LoadInOrder = () => void;
