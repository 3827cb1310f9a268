/** A random UUID. */
export type RandomId = () => string;
