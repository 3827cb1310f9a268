/**
 * Writes a UTF-8 text to where users find their files: Documents on an iPhone, Downloads on Android and in the browser.
 * Resolves with the file's place, to be read; rejects when it can't be written.
 */
export type SaveTextFile = (name: string, text: string) => Promise<string>;
