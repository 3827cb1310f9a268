/**
 * Lets a lazy import name two files of the built app, one that must run before the other. The bundler's own
 * loader knows one address at a time; `tools/splitting.cjs` writes them.
 */
export type LoadInOrder = () => void;

/** Starts the app anew when it has been replaced by a newer one, and its files with it. */
export type RenewOutdated = () => Promise<void>;
