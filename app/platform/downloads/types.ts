/**
 * Brings a file from an address to where users find their files: Documents on an iPhone, Downloads on Android and in
 * the browser. Rejects when it can't be had whole: an error page is no file.
 */
export type SaveDownload = (url: string, name: string) => Promise<void>;
