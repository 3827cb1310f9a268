/**
 * Writes a file that the phone may throw away, over an older one of that name, and gives its address; rejects when it
 * can't be written.
 */
export type WriteCacheFile = (name: string, content: Uint8Array, type: string) => Promise<string>;
