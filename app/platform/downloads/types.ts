/**
 * Brings a file from an address to where users find their files: Downloads on Android and in the browser, and on an
 * iPhone the place that they choose. False when they have chosen none. Rejects when it can't be had whole: an error page
 * is no file.
 */
export type SaveDownload = (url: string, name: string) => Promise<boolean>;
