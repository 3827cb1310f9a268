/** The bytes of a file that the app has written; undefined when nobody can tell. */
export type FileSize = (uri: string) => Promise<number | undefined>;
